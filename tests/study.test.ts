/*
 * Tests the daily quiz, making up for missed days, setting questions and the monthly report.
 * `option` and `group` build quiz answers for the platform to give, `compose` types through an
 * input method, and `submitUntil` deals with a button that ignores quick taps. Many tests queue
 * two wishes for one operation: the later, limited one answers first, and the earlier one takes
 * over when it is used up. The order of these calls therefore decides what the page sees.
 */
import type { Page } from '@playwright/test'
import { answered, back, button, expect, holdBack, sure, test } from './platform'

/**
 * `given` adds what a user has already answered: `choose` for a choice, `enterText` for a gap.
 */
const option = (index: string, title: string, right: string, given = {}) => ({ index, title, right, ...given })
/**
 * `subResult` is '0' for an open quiz and '1' for an answered one. The first topic carries its
 * options as a JSON string and the second as a plain array, so the page has to read both. Each
 * `[@]` is a gap for one character: two for 幸福, three for 共产党.
 */
const group = (subResult: '0' | '1', choose?: string, texts: string[] = []) => ({
  code: 0,
  data: {
    id: 'g1',
    subResult,
    topicList: [
      { id: 't1', topicType: '2', title: '哪些是<b>支部</b>的会议？', ext: JSON.stringify([option('1', '党小组会', '1', { choose }), option('2', '家长会', '0')]) },
      { id: 't2', topicType: '4', title: '为人民谋[@][@]，靠[@][@][@]。', ext: [option('1', '幸福', '1', { enterText: texts[0] }), option('2', '共产党', '1', { enterText: texts[1] })] },
    ],
  },
})
const submit = (page: Page) => button(page, '提交')
/** The button takes one tap a second: of a double tap one counts, or none, and then it is repeated. */
const submitUntil = (page: Page, sign: string) => expect(async () => {
  // When the sign does not appear within a second, the whole block runs again, clicks included.
  // The sign must therefore be one that shows quickly.
  await submit(page).dblclick()
  await page.getByText(sign).waitFor({ timeout: 1000 })
}).toPass()

/** Types as a Chinese keyboard does: the sound first, then the word. */
async function compose(page: Page, sound: string, word: string) {
  // Composition events cannot be made with ordinary key presses, hence the direct session with the
  // browser.
  const keyboard = await page.context().newCDPSession(page)
  // The caret goes behind the sound: for `xingfu` both ends are 6. The unfinished text must not
  // land in the gaps; inserting the word replaces it.
  await keyboard.send('Input.imeSetComposition', { text: sound, selectionStart: sound.length, selectionEnd: sound.length })
  await keyboard.send('Input.insertText', { text: word })
}

test('the quiz of the day is answered once and comes back with the right answers', async ({ page, platform }) => {
  await platform.reply('findGroup', group('1', '1', ['幸福', '共产员']))
  // Covers two loads, the opening and the later tap on the tab, both with an open quiz. The third
  // load gets the answered one.
  await platform.reply('findGroup', group('0'), 2)
  await page.goto('/?as=1001#/home')
  await button(page, '泊学习').tap()
  await sure(page)
  // The tags have to appear as written and not be taken as markup.
  await expect(page.getByText('哪些是<b>支部</b>的会议？')).toBeVisible()

  await page.getByText('A.党小组会').tap()
  const blanks = page.getByText('为人民谋')
  await blanks.tap()
  await compose(page, 'xingfu', '幸福')
  await compose(page, 'gongchan', '共产')
  // Four of the five gaps are filled, which is not enough to send.
  await submit(page).tap()
  await page.getByText('请答完所有题目再提交').waitFor()
  // One gap is left for two characters: 员 goes in and 工 is dropped.
  await compose(page, 'yuanjing', '员工')
  await expect(blanks).toHaveText('为人民谋幸福，靠共产员。')

  // Held back so that the quiz can be tapped again and loaded anew while its answers are still
  // travelling.
  const arrive = await holdBack(page, '**/saveGroupSubResult')
  await submitUntil(page, '提交中...')
  // The button takes taps again, but the answers are still on their way.
  await submit(page).evaluate(button => new Promise<void>(resolve => setTimeout(() => resolve((button as HTMLElement).click()), 1100)))
  // Their result is for the quiz that stands there when it comes.
  await page.getByRole('tab', { name: '学习问答' }).tap()
  // The second open quiz has replaced the first, so the gaps are empty again.
  await expect(blanks).toHaveText('为人民谋，靠。')
  arrive()
  // The choice was right, but 共产员 differs from 共产党 in its last character, so the second topic
  // counts as wrong.
  await page.getByText('您答对了1题！').waitFor()
  await sure(page)
  await expect(submit(page)).toHaveCount(0)
  await expect(page.getByText('正确答案：幸福、共产党')).toBeVisible()
  await expect(page.getByText('员', { exact: true })).toHaveClass(/error/)
  await expect(button(page, '90% 我的答题率')).toBeVisible()

  const sent = await platform.sent('saveGroupSubResult')
  // The double taps and the later click together must save only once.
  expect(sent).toHaveLength(1)
  // The answers travel as a JSON string. Options that were not chosen are sent as '0', and one
  // wrong gap makes the whole topic '0', though 幸福 was right.
  expect(JSON.parse(sent[0].values.subTopics)).toEqual([
    { topicId: 't1', subRight: '1', subResult: [{ choose: '1', index: '1' }, { choose: '0', index: '2' }] },
    { topicId: 't2', subRight: '0', subResult: [{ choose: '1', index: '1', title: '幸福', enterText: '幸福' }, { choose: '1', index: '2', title: '共产党', enterText: '共产员' }] },
  ])
})

test('a quiz whose answers have arrived says so by itself, though nobody confirmed them', async ({ page, platform }) => {
  await platform.reply('findGroup', group('1', '1', ['幸福', '共产党']))
  // One open quiz, then the answered one: the page sees its result only if it asks again after the
  // failed sending.
  await platform.reply('findGroup', group('0'), 1)
  await page.goto('/?as=1001#/oneAnswerEveryday')
  await page.getByText('A.党小组会').tap()
  await page.getByText('为人民谋').tap()
  // Five characters at once, which must spread over both groups of gaps.
  await compose(page, 'xingfu', '幸福共产党')
  // `fetch` passes the answers on to the platform, then `abort` lets the page see a broken
  // connection: saved, but without confirmation.
  await page.route('**/saveGroupSubResult', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await submit(page).tap()
  await expect(page.getByText('正确答案：幸福、共产党')).toBeVisible()
  await expect(submit(page)).toHaveCount(0)
  await expect(button(page, '90% 我的答题率')).toBeVisible()
})

test('without its questions the quiz cannot be sent', async ({ page, platform }) => {
  await platform.refuse('findGroup', '题目正在更新', 1)
  await page.goto('/?as=1001#/oneAnswerEveryday')
  await page.getByText('题目正在更新，请点击重试').waitFor()
  await expect(submit(page)).toHaveCount(0)
  // Tapping the open tab loads the quiz again, and the single refusal is used up by now.
  await page.getByRole('tab', { name: '学习问答' }).tap()
  await expect(submit(page)).toBeVisible()

  await page.context().setOffline(true)
  await page.getByRole('tab', { name: '学习问答' }).tap()
  await page.getByText('请点击重试').waitFor()
  // Nothing is tapped after this: being online again must be enough for the quiz to load.
  await page.context().setOffline(false)
  await expect(submit(page)).toBeVisible()
})

test('a missed day is made up for, and never that of another month', async ({ page, platform }) => {
  // Decides the month the calendar opens on, here January 2021.
  await platform.reply('getLatelyWeiDaMonth', { code: 0, data: '2021-01-20' })
  // Limited to one request, so the next month asked for can be given a different answer.
  await platform.reply('orderForMonthDtCalendar', { code: 0, data: [{ day: 5, sfdt: 0, sfbdt: 0, length: 5 }, { day: 6, sfdt: 1, sfbdt: 0, length: 5 }] }, 1)
  await page.goto('/?as=1001#/dateDetail?orderId=order-1')
  const day = (number: string) => button(page, number)
  await expect(day('5')).toHaveClass(/wdt/)

  await platform.refuse('orderForMonthDtCalendar', '日历暂时无法打开', 1)
  await page.getByLabel('上一月').tap()
  await page.getByText('日历暂时无法打开，请点击重试').waitFor()
  // The heading has moved on although the month could not be loaded.
  await expect(page.getByRole('heading', { name: '2020年12月' })).toBeVisible()
  // January's day 5 was open, but December is on the screen now, so this tap must ask for nothing.
  await day('5').tap()

  // The day comes once as a string and once as a number; both have to find their place in the
  // calendar.
  await platform.reply('orderForMonthDtCalendar', { code: 0, data: [{ day: '5', sfdt: 0, sfbdt: 0 }, { day: 6, sfdt: 1, sfbdt: 0 }] })
  await page.getByLabel('下一月').tap()
  await expect(day('6')).toHaveClass(/sfdt/)
  // A day already answered must not open a quiz either.
  await day('6').tap()
  const missed = group('0')
  await platform.reply('orderApplyGetDtInfo', { ...missed, data: { ...missed.data, pointExchangeId: 'e1' } })
  await day('5').tap()
  await expect(page.getByRole('heading', { name: '积分兑换补答题' })).toBeVisible()
  // Of the three taps on days only the last one asked for a quiz. Day 5 of January is sent padded,
  // as 2021-01-05.
  expect((await platform.sent('orderApplyGetDtInfo')).map(({ values }) => values)).toEqual([{ orderId: 'order-1', groupTime: '2021-01-05' }])

  await page.getByText('B.家长会').tap()
  await page.getByText('为人民谋').tap()
  // Five characters for five gaps, wrong in both words; with the wrong choice above, no topic is
  // right.
  await page.keyboard.insertText('安宁某某某')
  await submit(page).tap()
  await page.getByText('很遗憾，一题未对！').waitFor()
  await sure(page)
  await expect(page).toHaveURL(/mallForRecordList/)
  const [{ values }] = await platform.sent('saveOrderApplyDt')
  // `pointExchangeId` came with the questions and must go back with the answers.
  expect(values).toMatchObject({ loginId: '1001', groupId: 'g1', orderId: 'order-1', pointExchangeId: 'e1' })
})

test('a member sets a question, finds it on its day and corrects it', async ({ page, platform }) => {
  // Opened first so that going back from the quiz has a screen to lead to.
  await page.goto('/?as=1001#/mySchoolReport')
  const arrive = await holdBack(page, '**/findUserQuestion')
  await page.goto('/?as=1001#/oneAnswerEveryday')
  await button(page, '我要出题').tap()
  // Who has left by the time of the answer stays where they are.
  await back(page)
  // Listening begins before the answer is let go and is awaited afterwards, so a quick reply is
  // not missed.
  const late = answered(page, 'findUserQuestion')
  arrive()
  await late
  await expect(page.getByRole('heading', { name: '我的学习' })).toBeVisible()
  await page.goForward()
  await button(page, '我要出题').tap()
  await sure(page)
  await submit(page).tap()
  await page.getByText('请填写问题题目！').waitFor()
  await page.getByPlaceholder('请填写问题题目').fill('河长每周巡河几次？')
  await page.getByPlaceholder('请填写学习内容').fill('每周两次。资料来源：社区公告')
  for (const [at, text] of ['一次', '两次', '三次', '四次'].entries())
    await page.getByPlaceholder('请输入内容').nth(at).fill(text)
  // One mark moves from row to row; the other types keep rows of their own.
  await page.getByRole('checkbox').nth(0).tap()
  await page.getByRole('checkbox').nth(1).tap()
  // Marking an answer must not put the caret into its text.
  await expect(page.getByPlaceholder('请输入内容').first()).not.toBeFocused()
  await page.getByRole('radio', { name: '多选' }).tap()
  await expect(page.getByPlaceholder('请输入内容').first()).toHaveValue('')
  // The four texts and the mark have to be there again, as the request below shows.
  await page.getByRole('radio', { name: '单选' }).tap()
  await submitUntil(page, '提交成功，感谢参与！')
  await expect(page).toHaveURL(/oneAnswerEveryday/)

  const [first, ...more] = await platform.sent('saveUserExam')
  // However often the button was tapped, one question is saved.
  expect(more).toEqual([])
  // `addItems` is a JSON string, so it is taken out and parsed before it is compared.
  const { addItems, ...values } = first.values
  expect(values).toEqual({ loginId: '1001', title: '河长每周巡河几次？', topicType: 1, learnTxt: '每周两次。资料来源：社区公告' })
  // Counting starts at 1 in the request but at 0 in the array: the second text has `at` 1, so it
  // gets index '2' and is the right one.
  expect(JSON.parse(addItems)).toEqual(['一次', '两次', '三次', '四次'].map((title, at) => ({ title, index: String(at + 1), right: at === 1 ? '1' : '0' })))
  // The saved question uses up the day, so the same button now brings a message instead of the
  // form.
  await button(page, '我要出题').tap()
  await page.getByText('今日已出题').waitFor()
  await sure(page)

  await page.goto('/?as=1001#/myQuestion')
  await button(page, String(new Date().getDate())).tap()
  await page.getByText('河长每周巡河几次？').waitFor()
  await expect(page.getByText('正确答案：B')).toBeVisible()
  await expect(page.getByText('B、两次')).toBeVisible()

  await page.goto('/?as=1001#/problemList')
  await page.getByRole('heading', { name: '出题列表' }).waitFor()
  await page.getByText('河长每周巡河几次？').tap()
  await expect(page.getByRole('checkbox').nth(1)).toBeChecked()
  await page.getByPlaceholder('请输入内容').nth(3).fill('五次')
  await button(page, '修改').tap()
  await page.getByText('提交成功，感谢参与！').waitFor()
  // The second request of the test; the first one created the question.
  const changed = (await platform.sent('saveUserExam'))[1].values
  // The id marks a change to a stored question, where the first request had none.
  expect(changed.id).toBeTruthy()
  expect(JSON.parse(changed.addItems)[3]).toEqual({ title: '五次', index: '4', right: '0', id: expect.any(String) })
})

test('the report opens on the month before', async ({ page, platform }) => {
  await platform.reply('countMonthAchievement', { code: 0, data: { userTotal: 2, wdtTotal: 9, averageDtl: 62, averageBfb: 50, userList: [{ rank: 1, userName: '沈予安', wdtNum: 9, dtl: '70%', zql: '81%' }] } })
  // Set last and used once, so the first opening fails and the tap on the retry text gets the
  // report above.
  await platform.refuse('countMonthAchievement', '成绩单正在生成', 1)
  await page.goto('/?as=1001#/mySchoolReport')
  await page.getByText('成绩单正在生成，请点击重试').tap()
  await expect(page.getByText('62%')).toBeVisible()
  await expect(page.getByLabel('第1名')).toBeVisible()
  const now = new Date()
  // Day 0 of a month is the last day of the one before. In January 2024 it gives 31 December 2023,
  // so the year goes back too. The Swedish format writes 2023-12-31, which splits into a year and
  // a two-digit month.
  const [year, month] = new Date(now.getFullYear(), now.getMonth(), 0).toLocaleDateString('sv').split('-')
  expect((await platform.sent('countMonthAchievement'))[0].values).toEqual({ loginId: '1001', year, month })
})
