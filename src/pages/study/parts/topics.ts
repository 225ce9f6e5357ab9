import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

export interface QuizOption {
  title: string
  /** 1: it is right; 0: it is wrong. */
  right: Id
  index: string
  /** What the user had answered: 1 for a chosen option, the text of a blank. */
  choose?: Id
  enterText?: string
}

export interface QuizTopic {
  id: Id
  /** Of a fill-in topic, with one mark "[@]" for each character; its options are the right texts of the blanks. */
  title: string
  topicType: string
  ext: QuizOption[]
  learnTxt?: string
  fileId?: string
  /** 2 and 4: members set it, and are named. */
  originFlag?: Id
  originOrgName?: string
  originName?: string
}

export interface QuizGroup {
  id: Id
  /** 1: answered */
  subResult?: Id
  /** 1: each topic comes with what there is to learn. */
  topicFlag?: Id
  topicList?: (Omit<QuizTopic, 'ext'> & { ext: QuizOption[] | string })[]
  /** What paid for a group that is made up for. */
  pointExchangeId?: Id
}

declare module '@/core/store' {
  interface HandOver {
    /** The group of a missed day, bought for points. */
    answerScoreData: QuizGroup
  }
}

export const typeLabels: Record<string, string> = { 1: '【单选】', 2: '【多选】', 3: '【判断题】', 4: '【填空】' }

/** An option's letter with the sign behind it. From the seventh on there is none. */
export const letter = (at: number, sign = '') => 'ABCDEF'[at] ? 'ABCDEF'[at] + sign : ''

export const topicsOf = ({ topicList }: QuizGroup) => (topicList ?? []).map((topic): QuizTopic =>
  ({ ...topic, topicType: String(topic.topicType), ext: (typeof topic.ext === 'string' ? JSON.parse(topic.ext || '[]') : topic.ext) ?? [] }))

export const rightAnswer = (topicType: Id, options: Pick<QuizOption, 'title' | 'right'>[]) => sameId(topicType, 4)
  ? options.map(({ title }) => title).join('、')
  : options.map(({ right }, at) => sameId(right, 1) ? letter(at) : '').join('')

/** The characters that fill the cells of a topic. */
export const rightCells = ({ ext }: QuizTopic) => [...ext.map(({ title }) => title).join('')]

/** What somebody answers: the `index` of each chosen option, or the characters in the cells. */
export type Answer = string[]

/** The answer that the server has. */
export function givenAnswer({ topicType, ext }: QuizTopic): Answer {
  if (topicType !== '4')
    return ext.filter(({ choose }) => sameId(choose, 1)).map(({ index }) => index)
  return ext.some(({ enterText }) => enterText)
    ? ext.flatMap(({ title, enterText }) => Array.from(title, (_, at) => [...enterText ?? ''][at] ?? ' '))
    : []
}

export function isAnswered(topic: QuizTopic, answer: Answer) {
  if (topic.topicType === '4')
    return rightCells(topic).every((_, at) => answer[at]?.trim())
  return !(topic.topicType in typeLabels) || answer.length > 0
}

/** An answer as it is sent, with our verdict. */
export function scored({ id: topicId, topicType, ext }: QuizTopic, answer: Answer) {
  const isChosen = ({ index }: QuizOption) => answer.includes(index)
  const result = (isRight: boolean, subResult: object[]) => ({ topicId, subRight: isRight ? '1' : '0', subResult })

  if (topicType === '4') {
    const cells = [...answer]
    const texts = ext.map(({ title }) => cells.splice(0, [...title].length).join(''))
    return result(
      ext.every(({ title }, at) => texts[at] === title),
      ext.map(({ index, title }, at) => ({ choose: '1', index, title, enterText: texts[at] })),
    )
  }
  return result(
    topicType === '2'
      ? ext.every(option => sameId(option.right, 1) ? isChosen(option) : !sameId(option.right, 0) || !isChosen(option))
      : ext.some(option => sameId(option.right, 1) && isChosen(option)),
    ext.map(option => ({ choose: isChosen(option) ? '1' : '0', index: option.index })),
  )
}

export function verdict(results: { subRight: string }[]) {
  const count = results.filter(({ subRight }) => subRight === '1').length
  if (count === results.length)
    return '恭喜您全部答对！'
  return count ? `您答对了${count}题！` : '很遗憾，一题未对！'
}
