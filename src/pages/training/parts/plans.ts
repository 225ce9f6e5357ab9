import dayjs from 'dayjs'
import { watch } from 'vue'
import { useRecord } from '@/components/lists/record'
import { useScreen } from '@/core/navigation'
import { fetchService } from '@/core/service'
import { handOver } from '@/core/store'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'
import type { TrainingBase, TrainingplanClass, TrainingplanCurriculum, TrainingplanUserContact } from './records'

/** A training that a unit intends to hold. */
export interface TrainingPlan extends TrainingBase {
  id: Id
  /** The trainees and the place, as the form has them and as the detail gives them. */
  trainees: string
  text?: string
  place: string
  div?: string
  number: string
  days: string
  /** "2026-03-01 - 2026-03-05" */
  time: string
  /** In units of 10,000 yuan: cost, savings, fees of the teachers. */
  trainmoney: string
  jsje: string
  teachersmoney: string
  trainingcontent: string
  type: string
  classList?: TrainingplanClass[]
  curriculumList?: TrainingplanCurriculum[]
  userContactList?: TrainingplanUserContact[]
}

declare module '@/core/store' {
  interface HandOver {
    /** The plan that was opened last. */
    trainingPlanDetail: TrainingPlan
  }
}

export const planStates: Record<string, { label: string, color: string }> = {
  0: { label: '计划填报', color: 'color-red' },
  1: { label: '计划审核中', color: 'color-red' },
  2: { label: '计划审核通过', color: 'color-green' },
  3: { label: '计划审核不通过', color: 'color-red' },
  4: { label: '计划取消审核中', color: 'color-red' },
  5: { label: '计划取消审核通过', color: 'color-red' },
  6: { label: '计划取消审核不通过', color: 'color-red' },
  7: { label: '培训完成', color: 'color-tip' },
}

/** A plan that is cancelled or finished stays as it is: each change would put it under review again. */
export const isClosed = ({ type }: TrainingPlan) => ['5', '7'].includes(String(type))

/** The plan in the address, as the screen before had it. `complete` adds what only the server knows. */
export function usePlan({ complete = false } = {}) {
  const { id, numberofperiods } = useScreen().query
  const held = handOver('trainingPlanDetail')
  const known = () => sameId(held.peek()?.id, id) ? held.peek() : undefined

  const plan = useRecord<TrainingPlan>(async () => {
    const reply = await fetchService.trainingPlanInfo<TrainingPlan>({ id, numberofperiods })
    return { ...reply, data: known() ? { ...known(), ...reply.data } : reply.data }
  }, { later: true, once: !complete })
  plan.record.value = known()
  watch(plan.record, now => now && held.put(now))
  if (complete || !plan.record.value)
    plan.reload()

  return plan
}

/** The last day that can be planned. */
export function lastDay() {
  const inFiveYears = dayjs().add(5, 'year')
  const day = dayjs('2030-12-31')
  return (inFiveYears.isAfter(day) ? inFiveYears : day).toDate()
}
