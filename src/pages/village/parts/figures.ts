/*
 * Holds the labelled figures of villages, communities and their economy as tables, and turns a
 * record of values into rows to show. Each entry names the field to read and either a unit to
 * append or a function that words the value; rowsOf applies them in table order.
 */
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

export type Values = Record<string, Id | null | undefined>
type Figure = [label: string, field: string, unit: string | ((value?: Id | null) => string)]

/**
 * A missing value reads as 否, like any other than 1.
 */
const yesOrNo = (value?: Id | null) => sameId(value, 1) ? '是' : '否'

export const villageFigures: Figure[] = [
  ['党员数量', 'dyCount', '人'],
  ['是否软弱涣散村', 'sfrlhs', yesOrNo],
  ['辖区面积', 'xqmj', '平方公里'],
  ['村民小组', 'cmxzsl', '个'],
  ['户', 'hjsl', '户'],
  ['总人口', 'zrksl', '人'],
  ['少数民族人口情况', 'ssmzrk', '人'],
  ['常住人口', 'czrk', '人'],
  ['村综合楼所占面积', 'czhlmj', '平方米'],
  ['建筑面积', 'jzmj', '平方米'],
]

/** `premises` names the way in which a community has its rooms. */
export const communityFigures = (premises: (code?: Id | null) => string): Figure[] => [
  ['党员数量', 'dyCount', '人'],
  ['户', 'hjsl', '户'],
  ['总人口', 'zrksl', '人'],
  ['常住人口', 'czrk', '人'],
  ['社区工作人员总数', 'zrs', '人'],
  ['社区“两委”人员数', 'lwrys', '人'],
  ['社区聘用人员数', 'pyrys', '人'],
  ['社区“两委”后备力量', 'hbgbs', '人'],
  ['社区党务工作者数', 'dwgzzs', '人'],
  ['社区办公场所面积', 'bgcsmj', '平方米'],
  ['社区党群服务站面积', 'dwfwzmj', '平方米'],
  ['社区活动阵地保障方式', 'bzfs', premises],
  ['是否软弱涣散村', 'sfrlhs', yesOrNo],
  ['社区运转经费', 'yzjf', '万元'],
  ['社区党建工作经费', 'djjf', '万元'],
]

export const economyFigures: Figure[] = [
  ['集体经济收入', 'jtjjlj', '万元'],
  ['经营收入', 'jyxsr', '万元'],
  ['收益', 'sy', '万元'],
  ['是否集体经济强村', 'sfjtjjqc', yesOrNo],
]

/**
 * Zero is kept, so 0 gives "0人", while null or undefined leaves the bare unit "人". Functions get
 * the raw value and must cope with its absence.
 */
export const rowsOf = (figures: Figure[], values: Values) => figures.map(([label, field, unit]) =>
  [label, typeof unit === 'string' ? `${values[field] ?? ''}${unit}` : unit(values[field])] as const)
