/*
 * Follows quiz topics from the server's form through answering to the verdict. Topics are built
 * from a string of rights, one character per option, and an answer is a list of indexes or, for
 * fill-in topics, of single characters. The same `ext` serves to score an answer, to restore a
 * given one and to show the right one.
 */
import { describe, expect, it } from 'vitest'
import type { QuizTopic } from './topics'
import { givenAnswer, isAnswered, rightAnswer, scored, topicsOf, verdict } from './topics'

/** Its options have the indexes "1", "2" … */
const topic = (topicType: string, rights: string, titles = [...rights].map(String)): QuizTopic =>
  ({ id: 't', title: '', topicType, ext: titles.map((title, at) => ({ title, right: rights[at], index: String(at + 1) })) })
const fillIn = topic('4', '11', ['雾桥', '澄湖水'])

// Type 2 needs the exact set: of "1010", "123" fails for the wrong option 2 and "1" for the
// missing option 3.
it.each([
  // type, rights, chosen, verdict
  ['1', '0100', '2', '1'],
  ['1', '0100', '1', '0'],
  ['3', '10', '1', '1'],
  ['2', '1010', '13', '1'],
  ['2', '1010', '123', '0'],
  ['2', '1010', '1', '0'],
  ['2', '0000001', '7', '1'], // without a letter, but right
  ['2', '1x', '12', '1'], // neither right nor wrong
])('type %s with the rights %s, answered %s: %s', (type, rights, chosen, subRight) => {
  const result = scored(topic(type, rights), [...chosen])
  expect(result.subRight).toBe(subRight)
  expect(result.subResult).toEqual([...rights].map((_, at) => ({ choose: chosen.includes(String(at + 1)) ? '1' : '0', index: String(at + 1) })))
})

describe('a fill-in topic', () => {
  it('cuts the characters into blanks', () => {
    // Compared as text, so the order of the keys counts too. The titles' lengths, 2 and 3, cut the
    // five characters.
    expect(JSON.stringify(scored(fillIn, [...'雾桥澄湖冰']))).toBe('{"topicId":"t","subRight":"0","subResult":['
      + '{"choose":"1","index":"1","title":"雾桥","enterText":"雾桥"},{"choose":"1","index":"2","title":"澄湖水","enterText":"澄湖冰"}]}')
    expect(scored(fillIn, [...'雾桥澄湖水']).subRight).toBe('1')
  })

  // A space or a missing cell leaves the topic unanswered; wrong characters do not.
  it.each([['雾桥澄湖', false], ['雾桥 湖水', false], ['一二三四五', true]])('%s: answered %s', (text, answered) =>
    expect(isAnswered(fillIn, [...text])).toBe(answered))

  it('shows each blank in its own cells', () => {
    // A short text is padded with spaces to its title's length and a long one is cut, so later
    // blanks keep their cells.
    const given = (...texts: string[]) => givenAnswer({ ...fillIn, ext: fillIn.ext.map((option, at) => ({ ...option, enterText: texts[at] })) })
    expect(given('雾', '澄湖水边').join('')).toBe('雾 澄湖水')
    expect(given()).toEqual([])
  })
})

// The seventh option is right too, but has no letter, hence "AC".
it.each([
  ['1', '0010', 'C'],
  ['2', '1010001', 'AC'],
  ['4', '11', '1、1'],
])('type %s with the rights %s: the right answer is %s', (type, rights, text) => expect(rightAnswer(type, topic(type, rights).ext)).toBe(text))

it('reads options that came as text', () => {
  const { ext, ...rest } = topic('1', '10')
  const read = (text: string) => topicsOf({ id: 'g', topicList: [{ ...rest, ext: text }] })[0].ext
  expect(read(JSON.stringify(ext))).toEqual(ext)
  expect(['', 'null'].map(read)).toEqual([[], []])
})

// `topicsOf` must turn type 2 into "2": `scored` compares strictly, and would otherwise accept "1"
// and "2" together because one of them is right.
it('takes codes that came as numbers', () => {
  const ext = [1, 0].map((right, at) => ({ title: '', right, choose: right, index: String(at + 1) }))
  const [numeric] = topicsOf({ id: 1, topicList: [{ id: 2, title: '', topicType: 2 as any, ext }] })
  expect(givenAnswer(numeric)).toEqual(['1'])
  expect(scored(numeric, ['1']).subRight).toBe('1')
  expect(scored(numeric, ['1', '2']).subRight).toBe('0')
  expect(rightAnswer(2, ext)).toBe('A')
})

// With no results, 0 right equals 0 in all, and that comparison comes first.
it.each([
  ['11111', '恭喜您全部答对！'],
  ['00000', '很遗憾，一题未对！'],
  ['01100', '您答对了2题！'],
  ['', '恭喜您全部答对！'],
])('verdicts %s: %s', (rights, text) => expect(verdict([...rights].map(subRight => ({ subRight })))).toBe(text))
