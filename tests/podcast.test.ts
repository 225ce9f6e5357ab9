/*
 * Watches the video feed through the `video` elements themselves: `films` reads which scene each
 * one holds and which is really moving, and `plays` polls that until a single expected film runs.
 * Swipes are touch gestures on the body, so paging is tested as a finger does it. Around this the
 * tests check the grids, tabs and searches that lead into the player and what they show after it
 * closes.
 */
import type { Page } from '@playwright/test'
import { button, drag, expect, sure, test } from './platform'

/** The film of each video in the page, and which of them runs. */
const films = (page: Page) => page.locator('video').evaluateAll((videos: HTMLVideoElement[]) => ({
  all: videos.map(({ src }) => /scene-\d+/.exec(src)?.[0]),
  running: videos.filter(video => !video.paused && video.currentTime > 0).map(({ src }) => /scene-\d+/.exec(src)?.[0]),
}))
/**
 * Comparing with a list of one means that a second running video fails the check as well. Polling
 * is needed because a film counts only once its time has moved past zero.
 */
const plays = (page: Page, film: string) => expect.poll(async () => (await films(page)).running).toEqual([film])

/**
 * The vertical way comes first as it is the usual one. A negative `y` moves the finger up and
 * brings the next video; a positive `x` moves it to the right.
 */
const swipe = (page: Page, y: number, x = 0) => drag(page.locator('body'), { x, y })
/** A video in a grid. */
const cell = (page: Page, title: string | RegExp) => page.getByRole('button', { name: title })

test('a video of the home screen opens the feed there; one runs, two wait, none behind another tab', async ({ page, platform }) => {
  await page.goto('/?as=1001#/home')
  await page.getByText('泊岚桥联盟').scrollIntoViewIfNeeded()
  await page.getByText('我在社区当网格员').tap()
  await plays(page, 'scene-48')
  // The order is that of the page: the video before, the running one, the one after. Moving on by
  // one shifts the row, so scene-0 drops out and scene-21 joins at the end.
  await expect.poll(async () => (await films(page)).all).toEqual(['scene-0', 'scene-48', 'scene-19'])

  // Thirty pixels are too short to change the video, eighty are enough.
  await swipe(page, -30)
  await plays(page, 'scene-48')
  await swipe(page, -80)
  await plays(page, 'scene-19')
  await expect.poll(async () => (await films(page)).all).toEqual(['scene-48', 'scene-19', 'scene-21'])
  // Just two entries, in the order of watching: the short swipe added none.
  expect((await platform.sent('historyAdd')).map(({ values }) => values)).toEqual([
    { contentId: '41d29e002', newsType: 3 },
    { contentId: '41d29e003', newsType: 3 },
  ])

  await page.getByRole('tab', { name: '岚桥故事大赛' }).tap()
  await expect(cell(page, '岚桥的早晨')).toBeVisible()
  // Paused videos would not be enough here; the elements themselves have to be gone.
  await expect(page.locator('video')).toHaveCount(0)
  await swipe(page, 0, 200)
  await plays(page, 'scene-19')
  await page.getByLabel('搜索').tap()
  await expect(page.getByText('搜索记录')).toBeVisible()
  await expect(page.locator('video')).toHaveCount(0)
})

test('whoever follows a first author finds the videos under the tab that was empty', async ({ page }) => {
  await page.goto('/?as=1021#/home')
  await page.getByText('泊岚桥联盟').scrollIntoViewIfNeeded()
  await page.getByText('我在社区当网格员').tap()
  await plays(page, 'scene-48')
  await page.getByRole('tab', { name: '关注' }).tap()
  await expect(page.getByText('暂无数据')).toBeVisible()
  await page.getByRole('tab', { name: '推荐' }).tap()
  await plays(page, 'scene-48')
  await button(page, '关注').tap()
  await expect(button(page, '关注')).toBeHidden()
  // The tab was opened before and found empty. An empty result kept from then would fail here.
  await page.getByRole('tab', { name: '关注' }).tap()
  await plays(page, 'scene-48')
})

test('a video that could not be had can be asked for again in its place', async ({ page, platform }) => {
  // Refuses each request for a video until `reset`, which therefore has to come before the retry
  // is tapped.
  await platform.refuse('contentDetailNew', '视频正在转码')
  await page.goto('/?as=1001#/podcast')
  const retry = page.getByText('视频正在转码').first()
  await retry.waitFor()
  await platform.reset()
  await retry.tap()
  // Which film runs is left open; what matters is that one does.
  await expect.poll(async () => (await films(page)).running).toHaveLength(1)
})

test('another region fills the grid anew; its player goes on where the grid stopped', async ({ page, platform }) => {
  await page.goto('/?as=1004#/podcast')
  await page.getByRole('tab', { name: '党工委' }).tap()
  await expect(page.getByText('共有5个视频')).toBeVisible()
  await page.getByText('切换').tap()
  await page.getByText('澄湖街道党工委').tap()
  await expect(page.getByText('共有12个视频')).toBeVisible()
  await expect(cell(page, /^推荐/)).toHaveCount(2)

  const guide = cell(page, '小小讲解员带你看老码头')
  // Takes the number at the end of the card's text. Without one the result is NaN, which is not
  // greater than zero, so the poll below waits until the card has its count.
  const likes = async () => Number(/\d+\s*$/.exec(await guide.innerText())?.[0])
  await expect.poll(likes).toBeGreaterThan(0)
  const before = await likes()
  await guide.tap()
  await plays(page, 'scene-22')
  await button(page, '点赞').tap()
  // Only the next page request fails. The swipe brings the message, yet the next video must still
  // play.
  await platform.refuse('contentPage', '播客服务忙', 1)
  await swipe(page, -200)
  await expect(page.getByText('播客服务忙', { exact: true })).toBeVisible()
  await sure(page)
  await expect(page.getByText('播客服务忙', { exact: true })).toBeHidden()
  await plays(page, 'scene-25')
  await swipe(page, -200)
  await plays(page, 'scene-13')
  // The last two requests are the refused one and its repetition. Both ask for page 2 of area 10:
  // a failed page is neither skipped nor counted as loaded.
  await expect.poll(async () => (await platform.sent('contentPage')).slice(-2).map(({ values }) => [values.areaCode, values.pageNo])).toEqual([['10', '2'], ['10', '2']])

  await page.getByLabel('关闭').tap()
  await expect(page.getByText('共有12个视频')).toBeVisible()
  // The like given in the player must show in the grid behind it.
  await expect.poll(likes).toBe(before + 1)
})

test('a search is remembered, and still there after its player; the last video says so', async ({ page }) => {
  await page.goto('/?as=1001#/podcastSearch')
  const field = page.getByPlaceholder('请输入搜索内容')
  await field.press('Enter')
  // Text search does not look at placeholders, so this is the message and not the field's own
  // hint.
  await expect(page.getByText('请输入搜索内容')).toBeVisible()
  await field.fill('老')
  await field.press('Enter')
  await page.getByText('小小讲解员带你看老码头').tap()
  await plays(page, 'scene-22')
  await swipe(page, -200)
  await plays(page, 'scene-34')
  await expect(page.getByText('最后一条视频')).toBeVisible()
  await page.getByLabel('关闭').tap()
  // A name given as a string fits any part of a title, so this counts the hits that contain 老.
  await expect(cell(page, '老')).toHaveCount(2)
  await page.getByLabel('清空').tap()
  // Exact, because the remembered word also occurs inside video titles.
  await page.getByText('老', { exact: true }).tap()
  await expect(cell(page, '老')).toHaveCount(2)
})
