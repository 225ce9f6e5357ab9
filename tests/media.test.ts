/*
 * Drives albums, films and the daily news in a real browser and checks that playing survives
 * leaving, failing and returning. Places are read from and written to the media elements
 * themselves, while `platform` scripts refusals and tells which requests were sent. Play counts
 * are noted before an action and compared after it, so the tests depend on differences and not on
 * the numbers in the data.
 */
import type { Page } from '@playwright/test'
import { back, expect, sure, test } from './platform'

/** The places (in seconds) of the sounds that can be heard now. */
const heard = (page: Page) => page.locator('audio').evaluateAll((all: HTMLAudioElement[]) =>
  all.filter(({ muted, paused, currentTime }) => !muted && !paused && currentTime).map(({ currentTime }) => currentTime))
/** How often each entry of a list was played. */
const counts = (page: Page) => page.getByText(/^播放量/)
/** With what runs along in silence. */
const jump = (page: Page, media: string, seconds: number) =>
  page.locator(media).evaluateAll((all: HTMLMediaElement[], seconds) => all.forEach((element) => { element.currentTime = seconds }), seconds)

test('an album plays on by itself, and goes on where it was when the user leaves', async ({ page, platform }) => {
  await page.goto('/?as=1001#/longVideo')
  await page.getByRole('tab', { name: '岚桥FM' }).tap()
  await expect(page).toHaveURL(/index=3$/)
  await page.getByText('方言说政策').tap()
  await expect(counts(page)).toHaveCount(3)
  // Taken before anything plays; the last comparison of the counts needs these as its base.
  const before = await counts(page).allInnerTexts()

  await page.getByText('宅基地怎么办').tap()
  const playing = page.locator('[aria-current=true]')
  await expect(playing).toContainText('宅基地怎么办')
  await expect.poll(() => heard(page)).toHaveLength(1)
  // Close enough to the end for the title to run out; nothing is tapped for the next one.
  await jump(page, 'audio', 11.3)
  await expect(playing).toContainText('医保怎么报')
  await expect.poll(() => heard(page)).toHaveLength(1)
  expect(await platform.sent('getcontentRead')).toHaveLength(1)
  // One entry per title started, with the album's `newsType` 2. Polled, since the second request
  // may trail the sound.
  await expect.poll(async () => (await platform.sent('historyAdd')).map(({ values }) => values.newsType)).toEqual([2, 2])

  // The user drags the track of the screen; what runs along in silence follows.
  await page.locator('audio').first().evaluate((audio: HTMLAudioElement) => { audio.currentTime = 6 })
  // Only the first element was moved to 6, so a second `true` shows that the other one was brought
  // along.
  await expect.poll(() => page.locator('audio').evaluateAll((all: HTMLAudioElement[]) => all.map(({ currentTime }) => currentTime > 6))).toEqual([true, true])
  await back(page)
  await expect(page.getByRole('heading', { name: '岚桥FM' })).toBeVisible()
  await expect.poll(async () => (await heard(page)).map(place => place > 6)).toEqual([true])
  // The entry at index 1 keeps its number, the others gain one: 播放量 12 becomes 播放量 13.
  expect(await counts(page).allInnerTexts()).toEqual(before.map((text, nr) => nr === 1 ? text : text.replace(/\d+/, count => String(Number(count) + 1))))

  await page.goBack()
  await expect(page.getByRole('tab', { name: '岚桥FM' })).toHaveAttribute('aria-selected', 'true')
  expect(await platform.sent('fmPage')).toHaveLength(1)
})

test('a film goes on where it was left, and begins anew after its end', async ({ page, platform }) => {
  await page.goto('/?as=1001#/longVideo')
  // Stored after `goto`, because storage belongs to the origin of the loaded page, and before the
  // film opens and looks for its place.
  await page.evaluate(() => localStorage.setItem('kiosk_videoPlayTimecourses002', '4'))
  const film = page.getByText('望桥故事：一座桥与一个支部')
  await platform.refuse('contentDetailNew', '该内容已下架', 1)
  await film.tap()
  await expect(page.getByText('该内容已下架，请点击重试')).toBeVisible()
  await back(page)
  // Its film, too, may get lost on the way.
  const films = /\.(mp4|webm)/
  await page.route(films, request => request.abort())
  await film.tap()
  const lost = page.getByText('播放出错啦！')
  await lost.waitFor()
  // Lifted before the tap, or the second try would be aborted as well.
  await page.unroute(films)
  await lost.tap()
  const time = () => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
  await expect.poll(time).toBeGreaterThan(4)
  // From 7.7 the film reaches its end; a place below 2 then means that it began again, and the
  // stored 4 must have become 0.
  await jump(page, 'video', 7.7)
  await expect.poll(time).toBeLessThan(2)
  await expect.poll(() => platform.sent('getwatchVideo')).toHaveLength(1)
  expect(await page.evaluate(() => localStorage.getItem('kiosk_videoPlayTimecourses002'))).toBe('0')
})

test('daily news: the newspaper opens its page, whatever its channel says', async ({ page, context, platform }) => {
  await platform.refuse('channel', '栏目维护中', 1)
  await page.goto('/?as=1001#/longVideo?index=4')
  await expect(page.getByText('栏目维护中，请点击重试')).toBeVisible()
  await page.reload()
  await platform.refuse('contentPage', '报纸服务忙', 1)
  // Listened for before the tap, since the window may open before a later listener is there.
  const paper = context.waitForEvent('page')
  await page.getByText('澜坪日报').tap()
  expect((await paper).url()).toMatch(/paper\.html$/)
  await (await paper).close()
  await expect(page.getByText('报纸服务忙')).toBeVisible()
  await sure(page)

  await page.getByText('党建播报').tap()
  for (const source of ['融媒体中心', '北岭镇党委', '未知'])
    await expect(page.getByText(source)).toBeVisible()
  // Films that stand elsewhere open there.
  await page.goto('/?as=1001#/longVideoList?id=courses-album-1&videoType=2')
  const elsewhere = context.waitForEvent('page')
  // `allInnerTexts` does not wait: on an empty list the sum would be 0.
  await counts(page).first().waitFor()
  const played = async () => (await counts(page).allInnerTexts()).reduce((sum, text) => sum + Number(text.split(' ')[1]), 0)
  const before = await played()
  // Whoever taps twice opens one window.
  await page.getByText('网上展厅').dblclick()
  expect((await elsewhere).url()).not.toContain('token')
  await (await elsewhere).close()
  await expect.poll(played).toBe(before + 1)
  // A second window from the double tap would still be open here and make this 2.
  expect(context.pages()).toHaveLength(1)
})
