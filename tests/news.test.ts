/*
 * Opens articles from the places that lead to them and checks what the app keeps when the user
 * goes back, loses the network, or moves on before an answer has come. Changing the hash leaves
 * the running app and its memory in place, which is how several tests put one screen over another.
 * `platform` scripts answers, delays and refusals and lists what was sent; `holdBack` keeps an
 * answer waiting until the function it returns is called. Listeners and routes are set up before
 * the step that triggers them, or the event could be missed.
 */
import { back, button, expect, holdBack, row, sure, test } from './platform'

test('the headlines come back from an article as they were left, with its new numbers', async ({ page, platform }) => {
  await page.goto('/?as=1001#/mistbridgeHeadline?index=1')
  const rows = page.getByRole('group')
  await expect(rows).toHaveCount(10)
  // Reaching the last of the ten rows loads the second page, which brings two more.
  await rows.last().scrollIntoViewIfNeeded()
  await expect(rows).toHaveCount(12)

  const article = row(page, '驻村干部召回培训班开班')
  await expect(article).toContainText('阅读 910')
  await article.tap()
  await page.getByText('阅读量 911').waitFor()
  await button(page.getByRole('toolbar'), '点赞').tap()
  await page.getByText('点赞成功').waitFor()
  // Noted just before going back. If the list is the same afterwards, the 911 in the row came from
  // the opened article and not from a fresh request.
  const asked = await platform.sent('specialList')
  await back(page)
  await expect(article).toBeInViewport()
  await expect(article).toContainText('阅读 911')
  expect(await platform.sent('specialList')).toEqual(asked)
  expect(asked.map(({ values }) => values.pageNo)).toEqual([1, 2])
})

test('a film among the headlines opens as one, however early the tap', async ({ page, platform }) => {
  // Three seconds are long enough for the tap to fall before this answer.
  await platform.delay('dictValue', 3000)
  await platform.reply('recommendPage', { code: 0, data: { page: [{ id: '5001', title: '支部的一天', channelId: 'video' }] } })
  await page.goto('/?as=1001#/mistbridgeHeadline')
  await row(page, '支部的一天').tap()
  await page.waitForURL(/Detail/)
  // Read once and not polled: the first detail address reached has to be the film's, and a later
  // correction would not do.
  expect(page.url()).toContain('videoDetail')
})

test('what is written and liked belongs to the article in the address, whatever the list handed over', async ({ page, platform }) => {
  await page.goto('/?as=1001#/mistbridgeHeadline?index=1')
  const first = row(page, '全市组织工作会议召开')
  await first.tap()
  // The list has handed over 5001 by now, which is what could get mixed up with the next address.
  await page.waitForURL(/Detail\/5001/)
  // As a deep link would: another article over the open one, which nobody has commented on yet.
  await platform.reply('commentPage', { code: 0, data: [], count: 0 })
  await page.evaluate(() => { location.hash = '#/mistbridgeNewsDetail/5004' })
  await page.getByRole('heading', { name: '基层减负十条措施落地见效' }).waitFor()

  await page.getByPlaceholder('说些什么').fill('<b>写得好</b>')
  await button(page, '提交').tap()
  // Found as exact text, so the tags are shown as typed and not turned into bold print.
  await page.getByText('<b>写得好</b>', { exact: true }).waitFor()
  // From the scripted 0 to 1, without leaving the article.
  await expect(button(page.getByRole('toolbar'), '评论')).toHaveText('1')
  await button(page, '收藏').tap()
  await page.getByText('收藏成功').waitFor()
  // One request each, both for 5004; anything filed under 5001 would show up here.
  for (const operation of ['commentAdd', 'addCollection'])
    expect((await platform.sent(operation)).map(({ values }) => values.contentId)).toEqual(['5004'])

  await back(page)
  await page.waitForURL(/Detail\/5001/)
  await back(page)
  await expect(first).toBeVisible()
  // Still a single row with this title: the second article has not overwritten the row of the
  // first.
  await expect(page.getByText('基层减负十条措施落地见效')).toHaveCount(1)
})

test('an article read aloud makes way for a film, stays silent once it is paused, and ends with the session', async ({ page, context }) => {
  // Counts the elements that can be heard; the one running along muted is left out.
  const heard = () => page.locator('audio').evaluateAll((all: HTMLAudioElement[]) => all.filter(({ muted, paused }) => !muted && !paused).length)
  await page.goto('/?as=1001#/mistbridgeHeadline?index=2')
  // The list has to be there before the network goes, or there would be no button to tap.
  await button(page, '播报').first().waitFor()
  await context.setOffline(true)
  await button(page, '播报').first().tap()
  await page.getByText('网络异常').waitFor()
  await context.setOffline(false)
  // Waited out, so that the old message is not taken for a new failure.
  await page.getByText('网络异常').waitFor({ state: 'hidden' })
  await button(page, '播报').first().tap()
  await expect.poll(heard).toBe(1)
  const article = page.url()

  async function watchFilm() {
    await page.evaluate(() => { location.hash = '#/groupInfoColletion' })
    await page.getByText('三十秒看懂组工数据').tap()
    // The film has to have moved, not just appeared, before silence means anything.
    await expect.poll(() => page.locator('video').evaluateAll((all: HTMLVideoElement[]) => all.some(({ currentTime }) => currentTime > 0))).toBe(true)
    // Not polled: with the film running, the voice must already be quiet.
    expect(await heard()).toBe(0)
    await page.getByRole('dialog').getByRole('button', { name: '关闭' }).tap()
    await expect(page.locator('video')).toHaveCount(0)
  }
  await watchFilm()
  // Closing the film is enough; the reading goes on without a tap.
  await expect.poll(heard).toBe(1)

  await page.goto(article)
  await button(page, '暂停').first().tap()
  await watchFilm()
  // The user paused it himself, so the end of the film must not start it again.
  expect(await heard()).toBe(0)

  await page.goto(article)
  await button(page, '播报').first().tap()
  await expect.poll(heard).toBe(1)
  await page.evaluate(() => { location.hash = '#/setting' })
  await page.getByText('退出登录').tap()
  // The element itself has to be gone, not merely paused.
  await expect(page.locator('audio')).toHaveCount(0)
})

test('an article goes into the materials of the branch; the way there is for whoever is still with it', async ({ page, platform }) => {
  await page.goto('/?as=1001#/mistbridgeHeadline?index=1')
  const article = row(page, '全市组织工作会议召开')
  async function share() {
    await article.tap()
    await button(page.getByRole('toolbar'), '分享').tap()
    await page.getByText('支部空间-资料').tap()
  }
  // Keeps the answer to the first sharing waiting until the user has left the article.
  const answer = await holdBack(page, /shareToZl/)
  await share()
  await back(page)
  // Released after going back: the user gets the plain message, but no question that would pull
  // him away from the list.
  answer()
  await page.getByText('分享成功', { exact: true }).waitFor()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  // This time he stays, and the same success comes with the question.
  await share()
  await page.getByText('分享成功，是否前往支部空间？').waitFor()
  await sure(page)
  await page.waitForURL(/branchSpace/)
  await expect(page.getByText('全市组织工作会议召开').first()).toBeVisible()
  // One request per sharing, both with the same address inside the app.
  expect((await platform.sent('topic_shareToZl')).map(({ values }) => values.externalUrl)).toEqual(Array(2).fill('/mistbridgeNewsDetail/5001?source=0'))
})

test('a paper is read inside the article of the sub-portal', async ({ page }) => {
  await page.goto('/?as=1001#/kqvMistbridgeNewsDetail/silent001')
  const sheet = page.locator('canvas').first()
  // The check below counts different byte values, not colours: an empty canvas has just 0 and a
  // white one just 255, and black on white makes two. More than two needs shades or colours, as
  // drawn text has at its edges. A width of 0 is caught first, because reading pixels from such a
  // canvas throws.
  await sheet.scrollIntoViewIfNeeded()
  // Drawn: not all of one colour.
  await expect.poll(() => sheet.evaluate((canvas: HTMLCanvasElement) => canvas.width
    && new Set(canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height).data).size)).toBeGreaterThan(2)
  await expect(page.getByText('点击下载')).toHaveCount(0)
})

test('without network an article offers a retry, and comes by itself', async ({ page, platform }) => {
  await platform.fail('contentDetailNew', 502)
  await page.goto('/?as=1001#/mistbridgeNewsDetail/5004')
  await page.getByText('网络开小差了，请点击重试').waitFor()
  // From here on the platform answers again. Nobody taps the retry, so the article has to come by
  // itself.
  await platform.reset()
  await expect(page.getByRole('heading', { name: '基层减负十条措施落地见效' })).toBeVisible()
})

test('an article that was refused comes with a tap, and counts one reader', async ({ page, platform }) => {
  await platform.refuse('contentDetailNew', '稿件维护中', 1)
  await page.goto('/?as=1001#/goodPartyMembersAroundDetail/5004')
  // Unlike a lost network, a refusal waits for the user's tap.
  await page.getByText('稿件维护中，请点击重试').tap()
  await expect(page.getByRole('heading', { name: '基层减负十条措施落地见效' })).toBeVisible()
  // Two attempts to load, one reader: the refused one must not count.
  await expect.poll(() => platform.sent('updateCount')).toHaveLength(1)
})

test('an article whose text needs code that got lost on the way has it once the phone is online again', async ({ page }) => {
  // Listened for before the page loads, since the request may fail early on.
  const lost = page.waitForEvent('requestfailed')
  await page.route(/\/clean-/, route => route.abort())
  await page.goto('/?as=1001#/mistbridgeNewsDetail/5001')
  await lost
  await page.unrouteAll()
  // The browser was never offline, so the event is sent by hand; the route must be lifted before
  // it, or the new attempt would fail too.
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await expect(page.getByText('变化不只在路上')).toBeVisible()
})

test('another day of the party history is read from its top, and can be chosen again when it failed', async ({ page, platform }) => {
  await page.goto('/?as=1001#/todayDetail?channelName=党史上的今天')
  const title = page.getByRole('heading', { name: '日：' })
  // Kept to show later that the refused day did not change the heading.
  const today = await title.innerText()
  // Yesterday, except on the first of a month.
  const day = `${String(Math.max(1, new Date().getDate() - 1)).padStart(2, '0')}日`

  // Set after today has loaded, so that it hits the chosen day. On the 9th that day is 08日, on the
  // 1st it is 01日 itself.
  await platform.refuse('contentHistory', '稍后再试', 1)
  await page.getByText('更多 “党史上的今天”').tap()
  await page.getByText(day, { exact: true }).tap()
  await button(page, '确定').tap()
  await page.getByText('稍后再试', { exact: true }).waitFor()
  await expect(title).toHaveText(today)

  await page.getByText('更多 “党史上的今天”').tap()
  // Confirmed without choosing again: the picker still holds the day, and the failed attempt must
  // not make it count as already shown.
  await button(page, '确定').tap()
  await expect(title).toContainText(day)
  await expect(title).toBeInViewport()
})

test('channels that the server does not have yet are asked for again, and once more on the next visit', async ({ page, platform }) => {
  // Installed before the page loads, so that the app's timers run on this clock and can be pushed
  // ahead.
  await page.clock.install()
  await platform.reply('currentChannel', { code: 0, data: [] }, 5)
  await page.goto('/?as=1001#/mistbridgeHeadline')
  for (let asked = 1; asked <= 5; asked++) {
    // Each request is awaited before the clock moves on; a little over a second then brings the
    // next one. After the fifth the clock moves once more, and the number must stay at five.
    await expect.poll(async () => (await platform.sent('currentChannel')).length).toBe(asked)
    await page.clock.runFor(1100)
  }
  await page.getByText('暂无数据').waitFor()
  expect(await platform.sent('currentChannel')).toHaveLength(5)

  await button(page, '专题').tap()
  await page.getByText('清廉雾桥').waitFor()
  // The five empty answers are used up, so asking again on the way back brings the real channels.
  await page.goBack()
  await expect(page.getByRole('tab', { name: '基层动态' })).toBeVisible()
})

test('channels that come late leave the user alone who writes elsewhere, and are there on the way back', async ({ page }) => {
  const release = await holdBack(page, /appCurrentChannel/)
  const asked = page.waitForRequest(/appCurrentChannel/)
  await page.goto('/?as=1001#/mistbridgeHeadline?index=1')
  // Leaving before the request is out would not test a late answer.
  await asked
  await page.evaluate(() => { location.hash = '#/demandSurveyFeedback' })
  await sure(page)
  const text = page.getByPlaceholder('请填写反馈内容')
  await text.fill('草稿')
  const answered = page.waitForResponse(/appCurrentChannel/)
  release()
  await answered
  // Gives a late redirect or redraw time to happen; without the pause the draft would be checked
  // too early to notice.
  await page.waitForTimeout(500)
  await expect(text).toHaveValue('草稿')

  await back(page)
  // The late answer was kept, and the `index=1` of the address still selects its tab.
  await expect(page.getByRole('tab', { name: '要闻', selected: true })).toBeVisible()
  await expect(row(page, '全市组织工作会议召开')).toBeVisible()
})

test('a tribute names a profession, and its author can take it back', async ({ page, platform }) => {
  await page.goto('/?as=1001#/special')
  await page.getByText('致敬“最美逆行者”').tap()
  await page.getByRole('tab', { name: '留言寄语' }).tap()
  await page.getByPlaceholder('填写您希望').fill('辛苦了')
  // No profession chosen yet: this must end in the dialog and send nothing, as the single
  // `commentAdd` further down confirms.
  await button(page, '提交').tap()
  await page.getByRole('dialog').getByText('请选择致敬职业').waitFor()
  await sure(page)

  await button(page, '请选择').tap()
  await page.getByText('社区工作者').tap()
  await button(page, '确定').tap()
  await button(page, '提交').tap()
  const own = page.getByRole('article').filter({ hasText: '辛苦了' })
  await expect(own).toHaveCount(1)
  await expect(own).toContainText('社区工作者 致敬！')
  expect((await platform.sent('commentAdd')).map(({ values }) => values)).toEqual([{ replyToUser: '社区工作者', content: '辛苦了', contentId: '8880001' }])

  await button(own, '删除').tap()
  await sure(page)
  await expect(own).toHaveCount(0)
})

test('theme activities: a tab that failed tries again, an album stays as it was left, the title comes with the second visit', async ({ page, platform }) => {
  await page.goto('/?as=1001#/themeActivity')
  const title = page.getByRole('heading', { level: 1 })
  await page.getByText('一条红船的航程').waitFor()
  await expect(title).toHaveText('建党100周年')
  await platform.refuse('specialList', '栏目维护中', 1)
  await page.getByRole('tab', { name: '歌声嘹亮' }).tap()
  await page.getByText('栏目维护中', { exact: true }).waitFor()
  await sure(page)
  // Away and back again is what makes the refused tab try once more.
  await page.getByRole('tab', { name: '百年故事' }).tap()
  await page.waitForURL(/index=0/)
  await page.getByRole('tab', { name: '歌声嘹亮' }).tap()
  await expect(page.getByText('公交车队快闪记')).toBeInViewport()

  await page.getByRole('tab', { name: '百年故事' }).tap()
  await page.getByText('口述史里的雾桥').tap()
  await expect(title).toHaveText('[评]百年故事')
  await page.getByText('第一任供销社主任的算盘').tap()
  await page.getByText('阅读量').waitFor()
  // Counts just the requests for albums, as the tabs use the same operation.
  const albums = async () => (await platform.sent('specialList')).filter(({ values }) => /album/.test(values.channelId)).length
  expect(await albums()).toBe(1)
  await back(page)
  await page.getByText('第一任供销社主任的算盘').waitFor()
  // Still one: the album was kept while the article was open.
  expect(await albums()).toBe(1)
  await back(page)
  // On the first visit this heading was 建党100周年; the channel's own title is there from the second
  // on.
  await expect(title).toHaveText('红色雾桥')
})
