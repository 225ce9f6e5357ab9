import type { Id } from '@/core/values'

/** A question on its way to a tutor. Its departments and its tutor are picked on screens of their own. */
export const newQuestion = () => ({
  /** "1" city, "2" county */
  coachinglevel: '',
  coachinglevelLabel: '',
  cityDept: '' as Id,
  cityDeptLabel: '',
  areaList: '' as Id,
  areaListLabel: '',
  areaDept: '' as Id,
  areaDeptLabel: '',
  tearcher: '' as Id,
  tearcherLabel: '',
  mobile: '',
  contents: '',
  /** The county of the county's department, and the department of the tutor: after another choice there, these count no more. */
  areaDeptOf: '' as Id,
  tearcherOf: '' as Id,
})

export type AskForm = ReturnType<typeof newQuestion>

declare module '@/core/store' {
  interface HandOver {
    /** The question, while one of its pickers is open. */
    tutoringVillageAdd: AskForm
  }
}
