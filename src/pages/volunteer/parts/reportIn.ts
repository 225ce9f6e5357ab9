import { useDict } from '@/components/forms/dictionary'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'
import { useProjectTypes } from './projects'

/** What a member who reports in to a community offers: when, for what, and with which skills. */
export interface ServiceTime {
  /** Key of the weekday in its dictionary. */
  weekDay: Id
  /** 1 morning, 2 afternoon, 3 evening. */
  type: Id
  /** Both in words; the server may leave it out. */
  xqAndSjdText?: string
}
/** `fwxmId` is the value of a service, after that of its group and a comma when it has one. */
export interface ServiceProject { fwxmId: string, name?: string }
export interface Skill { zytcId: Id, name?: string }

export const partsOfDay = ['上午', '下午', '晚上']
export const useWeekdays = () => useDict('SBD_', 'FWSJ-XQ')
export const useSkills = () => useDict('SBD_', 'ZYTZ')

/** The words for the entries of a report, empty for what its table does not have. */
export function useReportLabels() {
  const types = useProjectTypes()
  const skills = useSkills()
  const weekdays = useWeekdays()

  return {
    skillName: ({ zytcId }: Skill) => skills.label(zytcId),
    timeName({ weekDay, type }: ServiceTime) {
      const day = weekdays.label(weekDay)
      return day && day + (partsOfDay[Number(type) - 1] ?? '晚上')
    },
    serviceName({ fwxmId }: ServiceProject) {
      const value = String(fwxmId).replace(/^[^,]*,/, '')
      return types.value.flatMap(type => [type, ...type.children ?? []]).find(type => sameId(type.value, value))?.label ?? ''
    },
  }
}
