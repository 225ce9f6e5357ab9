/*
 * Follows the two tabs of the working trends: a list of articles, and a guide map that leads to
 * single branches. Both tests go back with `backKey`, which acts as the phone's key, and expect
 * one press to undo one step, be it a dialog, a film or a page. Request lists show what the screen
 * can't: that no page is loaded twice and no like is sent twice.
 */
import type { Page } from '@playwright/test'
import { button, expect, row, test } from './platform'

const backKey = (page: Page) => page.evaluate(() => (window as any).systemGoBack())
const pageNumbers = (sent: { values: Record<string, any> }[]) => sent.map(({ values }) => values.pageNo)

test('no page of the working trends is lost, and they come back from an article as they were left', async ({ page, platform }) => {
  // The first page takes two seconds, so both taps on the tab fall into the wait for it.
  await platform.delay('contentPage', 2000, 1)
  await page.goto('/?as=1002#/workingTrends')
  const tab = page.getByRole('tab', { name: '动态' })
  await tab.tap()
  await tab.tap()
  const rows = page.getByRole('group')
  await expect(rows).not.toHaveCount(0)
  await tab.tap()
  await expect(rows).toHaveCount(28)
  const asked = pageNumbers(await platform.sent('contentPage'))
  // A `Set` drops repeated values, so the two lists are equal only if no page number was asked for
  // twice.
  expect(asked).toEqual([...new Set(asked)])

  const article = row(page, '桑岙村梯田上的主题党日')
  await article.tap()
  await page.waitForURL(/NewsDetail/)
  await backKey(page)
  await expect(article).toBeInViewport()
  // Coming back must draw the list from what is there already, without a new request.
  expect(pageNumbers(await platform.sent('contentPage'))).toEqual(asked)

  // A message of the phone opens the recommended points, over an article too.
  await article.tap()
  await page.waitForURL(/NewsDetail/)
  await page.evaluate(() => (window as any).H5Open(11))
  await page.getByText('岫澄市委·本周推荐').tap()
  await expect(page.getByRole('heading', { name: '松坳岭村党支部' })).toBeVisible()
})

test('the way over the guide map to a branch, which everybody likes once', async ({ page, platform }) => {
  await page.goto('/?as=1002#/workingTrends')
  await platform.refuse('newsQuery', '示范点暂未开放', 1)
  await page.getByRole('tab', { name: '示范点' }).tap()
  await page.getByText('示范点暂未开放', { exact: true }).waitFor()
  // The refused tab is chosen already, and tapping it again has to repeat the request.
  await page.getByRole('tab', { name: '示范点' }).tap()

  const introduction = page.getByRole('dialog')
  await expect(introduction).toContainText('沿着澄湖绿道走一圈')
  await backKey(page)
  await expect(introduction).toBeHidden()
  await button(page, '曦岭小学党支部').tap()

  await button(page, '点赞').tap()
  await page.getByText('点赞成功').waitFor()
  // The second tap is answered by the page itself: just one id was sent.
  await button(page, '已点赞').tap()
  await page.getByText('您已点赞过').waitFor()
  expect((await platform.sent('recommendRecordDianZan')).map(({ values }) => values.id)).toEqual(['999009013009'])

  await page.getByRole('tab', { name: '荣誉橱窗' }).tap()
  await expect(page.getByText(/^.{2,3}\S*级$/)).toHaveText(['国家级', '厅(局)级', '厅(局)级'])
  await page.getByRole('tab', { name: '固本有方' }).tap()
  await page.getByText('把支部建在产业链上').tap()
  // A time above zero proves that the film is really playing, not just that there is a player.
  await expect.poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
  await backKey(page)
  await expect(page.locator('video')).toHaveCount(0)

  await backKey(page)
  await button(page, '桐溪县').tap()
  await button(page, '岫澄市').tap()
  await expect(button(page, '杏坞村党支部')).toBeVisible()
  // The introduction was closed once and must not greet again on the way back to the map.
  await expect(introduction).toBeHidden()
})
