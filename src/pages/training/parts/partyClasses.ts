import { formateZh } from '@/core/dates'

/** A class of the party organisation that members sign up for. */
export interface TrainClass {
  id: string
  pxbmc: string
  zbdw: string
  pxdx: string
  pxrs: number | string
  pxdd: string
  pxlb: string
  pxkssj: string
  pxjssj: string
  pxxs: string
  pxfsjqd: string
  trjf: string
  sfcgcjpx: string
  sfdkzypx: string
  pxlx: string
  /** Written by editors. */
  jxap: string
  pxnr: string
}

export const periodOf = ({ pxkssj, pxjssj }: TrainClass) => `${formateZh(pxkssj)} - ${formateZh(pxjssj)}`
