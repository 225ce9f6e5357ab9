/** A question on its way to a tutor. Its departments and its tutor are picked on screens of their own. */
export const newQuestion = () => ({
  /** "1" city, "2" county */
  coachinglevel: '',
  coachinglevelLabel: '',
  cityDept: '',
  cityDeptLabel: '',
  areaList: '',
  areaListLabel: '',
  areaDept: '',
  areaDeptLabel: '',
  tearcher: '',
  tearcherLabel: '',
  mobile: '',
  contents: '',
  /** The county of the county's department, and the department of the tutor: after another choice there, these count no more. */
  areaDeptOf: '',
  tearcherOf: '',
})

export type AskForm = ReturnType<typeof newQuestion>

declare module '@/core/store' {
  interface HandOver {
    /** The question, while one of its pickers is open. */
    tutoringVillageAdd: AskForm
  }
}
