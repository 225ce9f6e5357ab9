import { useDict } from '@/components/forms/dictionary'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'
import type { ProjectType } from './projects'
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

/** A report as the member sends it. */
export interface ReportForm {
  fullname: string
  mobile: string
  address: string
  gzdw: string
  gzzw: string
  /** The community, and its names from the top down. */
  sssqId: Id
  userId: Id
  sssq: string
  /** Why the member moves to another community. */
  changeSqCause: string
  sex: string
  userFwsjs: ServiceTime[]
  qq: string
  userFwxmList: ServiceProject[]
  userZytcList: Skill[]
  birthday: string
  auditStatus: Id
}

/** A report as the server has it. */
export interface MemberReport extends ReportForm {
  photo?: string
  /** Stars. */
  yhxj?: number
  /** Why it was rejected. */
  cause?: string
  totalTime?: string
  [figure: string]: any
}

export const reportState = { pending: 0, rejected: 1, approved: 2 }

export const partsOfDay = ['上午', '下午', '晚上']
export const serviceTime = (weekDay: Id, dayName: string, type: Id): ServiceTime =>
  ({ weekDay: String(weekDay), type: String(type), xqAndSjdText: `${dayName}-${partsOfDay[Number(type) - 1]}` })
export const useWeekdays = () => useDict('SBD_', 'FWSJ-XQ')
export const useSkills = () => useDict('SBD_', 'ZYTZ')

const serviceValue = ({ fwxmId }: ServiceProject) => String(fwxmId).replace(/^[^,]*,/, '')
export const isSameService = (one: ServiceProject, other: ServiceProject) => serviceValue(one) === serviceValue(other)

/** What can be chosen of a type: the types below it, else itself. */
export const servicesOf = ({ value, label, children }: ProjectType): ServiceProject[] => children?.length
  ? children.map(child => ({ fwxmId: `${value},${child.value}`, name: child.label }))
  : [{ fwxmId: String(value), name: label }]

/** The lists of a report in words, without what their tables do not have. */
export function useReportLabels() {
  const { items: types } = useProjectTypes()
  const { label: skillName } = useSkills()
  const { label: dayName } = useWeekdays()

  const inWords = <Entry>(nameOf: (entry: Entry) => string | undefined) => (entries: Entry[] | null, mark = '、') =>
    (entries ?? []).map(nameOf).filter(Boolean).join(mark)
  const skills = inWords<Skill>(({ zytcId }) => skillName(zytcId))
  const times = inWords<ServiceTime>(({ weekDay, type }) => dayName(weekDay) && dayName(weekDay) + (partsOfDay[Number(type) - 1] ?? '晚上'))
  const services = inWords<ServiceProject>(service => types.value
    .flatMap(type => [type, ...type.children ?? []])
    .find(({ value }) => sameId(value, serviceValue(service)))?.label)

  return {
    skills,
    times,
    services,
    /** The lines of a member's card. */
    offers: ({ userZytcList, userFwsjs, userFwxmList }: ReportForm) => [
      ...userZytcList?.length ? [{ title: '特长', text: skills(userZytcList) }] : [],
      { title: '服务时间', text: times(userFwsjs) },
      { title: '服务项目', text: services(userFwxmList) },
    ],
  }
}
