/*
 * Turns a person's record into the post, the place and the labelled rows of a detail screen.
 * usePersonView picks a view by screen name, and the screen then passes its record to that view's
 * functions. Four views are constants that read texts from the record; the one for assistants is
 * built on demand, because it has to look codes up in dictionaries.
 */
import { useDict } from '@/components/forms/dictionary'
import type { Time } from '@/core/dates'
import { formatDate } from '@/core/dates'
import type { Id } from '@/core/values'
import { sameId, trimPathName } from '@/core/values'
import { joinPosts } from './posts'

type Text = string | null
export type Row = [label: string, value: Id | null | undefined]

/** A person of the village records. Each kind has a record of its own in it; codes come with their texts. */
export interface Person {
  photo?: string
  userName?: string
  mobile?: string
  sexText?: string
  mzText?: string
  csrq?: Time
  csd?: string
  xlText?: string
  xwText?: string
  zzmmText?: string
  rdsj?: Time
  lywydbText?: string
  lyqdText?: string
  /** The two parts of the pay, in yuan. */
  gzbzYjcbc?: Id
  gzbzJx?: Id
  pathName?: string
  dzbzwText?: Text
  lwUserXr?: { lwZwText?: Text } | null
  lwUserJd?: { zwText?: Text } | null
  lwUserZc?: { pcdwsrzw?: string, rzkssj?: Time, cjgzsj?: Time, sfdyText?: string, sfdysjText?: string } | null
  lwUserXds?: { rzcmjzw?: string, rzkssj?: Time } | null
  school?: { byxx?: string, zy?: string } | null
}

/** An assistant has codes in place of texts. */
interface Assistant {
  photo?: string
  userName?: string
  gzdwZw?: string
  pathName?: string
  lxdh?: string
  sex?: Id
  mz?: Id
  xl?: Id
  csrq?: Time
  xpdw?: string
  xpsjStart?: Time
  cjgzsj?: Time
  rdsj?: Time
}

/** What a detail screen tells about its kind of person. */
export interface PersonView {
  /**
   * The parameter is any because the views take different records; the caller must pass the kind
   * that belongs to the screen.
   */
  post(person: any): string
  place?(person: any): string | undefined
  rows(person: any): Row[]
}

export const month = (time: Time) => formatDate(time).slice(0, 7)
/**
 * An empty post stays empty, so the label never stands alone.
 */
const titled = (post: string) => post && `职务：${post}`

/**
 * Both parts must be numbers other than zero: 3000 and 500 give "3500元", but 3000 with a missing
 * or zero second part gives an empty text, and memberRows then drops the row.
 */
function payOf({ gzbzYjcbc, gzbzJx }: Person) {
  const parts = [Number(gzbzYjcbc), Number(gzbzJx)]
  const sum = parts[0] + parts[1]
  return parts.every(Boolean) && sum > 0 ? `${sum}元` : ''
}

/**
 * Rows inside given vanish when empty; the others keep their label without a value. given is
 * declared further down, which works because this function is first called after the module has
 * loaded.
 */
const memberRows = (person: Person): Row[] => [
  ['联系电话', person.mobile],
  ['性别', person.sexText],
  ['民族', person.mzText],
  ...given(['出生日期', month(person.csrq)]),
  ['出身地', person.csd],
  ['最高学历', person.xlText],
  ['最高学位', person.xwText],
  ['政治面貌', person.zzmmText],
  ...given(['入党时间', month(person.rdsj)], ['两代表一委员', person.lywydbText], ['待遇标准', payOf(person)]),
]
/**
 * Drops each row whose value is falsy, which includes 0 as well as null and the empty text.
 */
const given = (...rows: Row[]) => rows.filter(([, value]) => value)

const member: PersonView = {
  // The supervisory post counts only when the other two are both empty or "无". With "书记" and "无"
  // the result is "职务：书记".
  post: ({ dzbzwText, lwUserXr, lwUserJd }: Person) =>
    titled(joinPosts(dzbzwText, lwUserXr?.lwZwText) || joinPosts(lwUserJd?.zwText)),
  rows: memberRows,
}

const supervisor: PersonView = {
  post: ({ lwUserJd }: Person) => titled(joinPosts(lwUserJd?.zwText)),
  rows: memberRows,
}

const cadre: PersonView = {
  post: ({ lwUserZc }: Person) => lwUserZc?.pcdwsrzw ?? '',
  place: ({ pathName }: Person) => trimPathName(pathName),
  // Without lwUserZc the last row has no value; with it, whatever is not "是" reads 队员, even a
  // missing text.
  rows: ({ lwUserZc, ...person }: Person) => [
    ['联系电话', person.mobile],
    ['性别', person.sexText],
    ['民族', person.mzText],
    ['出生日期', formatDate(person.csrq)],
    ['驻村时间', formatDate(lwUserZc?.rzkssj)],
    ['最高学历', person.xlText],
    ['参加工作时间', formatDate(lwUserZc?.cjgzsj)],
    ['是否党员', lwUserZc?.sfdyText],
    ['是否第一书记', lwUserZc && (lwUserZc.sfdysjText === '是' ? '是' : '队员')],
  ],
}

const graduate: PersonView = {
  post: ({ lwUserXds }: Person) => lwUserXds?.rzcmjzw ?? '',
  place: ({ pathName }: Person) => trimPathName(pathName),
  rows: ({ school, ...person }: Person) => [
    ['联系电话', person.mobile],
    ['性别', person.sexText],
    ['民族', person.mzText],
    ['出生日期', formatDate(person.csrq)],
    ['出身地', person.csd],
    ['最高学历', person.xlText],
    ['毕业学校', school?.byxx],
    ['专业', school?.zy],
    ['到村任职时间', formatDate(person.lwUserXds?.rzkssj)],
  ],
}

function useAssistant(): PersonView {
  const dictionary = (catKey: string, treeKey: string) => {
    const { items } = useDict(catKey, treeKey)
    // The items are read at each call, so entries that arrive later are found the next time. A
    // code without a match gives undefined.
    return (code?: Id) => items.value.find(({ key }) => sameId(key, code))?.value
  }
  const nationality = dictionary('DJSJK_', 'MZ_')
  const sex = dictionary('DJSJK_', 'XB')
  const education = dictionary('LW', 'XL')
  return {
    post: ({ gzdwZw = '' }: Assistant) => gzdwZw,
    place: ({ pathName }: Assistant) => pathName,
    rows: (person: Assistant) => [
      ['联系电话', person.lxdh],
      ['性别', sex(person.sex)],
      ['民族', nationality(person.mz)],
      ['出生日期', formatDate(person.csrq)],
      ['选派单位', person.xpdw],
      ['选派时间', formatDate(person.xpsjStart)],
      ['最高学历', education(person.xl)],
      ['参加工作时间', formatDate(person.cjgzsj)],
      ['入党时间', formatDate(person.rdsj)],
    ],
  }
}

const views: Partial<Record<string, PersonView>> = { personInfo: member, personInfoByJd: supervisor, cadresInfo: cadre, selectedInfo: graduate }
/**
 * A screen name without an entry gets the assistant's view. The dictionaries are requested only in
 * that case, and anew at each call.
 */
export const usePersonView = (screen: string) => views[screen] ?? useAssistant()
