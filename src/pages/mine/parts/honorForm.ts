import type { Submission } from '@/components/ask/submit'

/** An honour that a member has added. Whatever else the server knows of it goes back with it. */
export interface OwnHonor {
  id: string
  honorName: string
  awardCompany: string
  awardTime: string
  /** File ids and addresses of the proofs, joined by commas. */
  files?: string
  filesOssUrl?: string
  [field: string]: unknown
}

export interface HonorForm { honorName: string, awardCompany: string, awardTimeStr: string }

export const checksOf = (form: HonorForm): Submission<unknown>['checks'] & object => [
  [() => !form.honorName, '荣誉名称不能为空！'],
  [() => !form.awardCompany, '颁奖单位不能为空！'],
  [() => !form.awardTimeStr, '颁奖时间不能为空！'],
]

declare module '@/core/store' {
  interface HandOver {
    /** The honour to edit. */
    myHonorDetail: OwnHonor
  }
}
