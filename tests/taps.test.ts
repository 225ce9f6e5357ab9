/*
 * Browser tests for taps and back keys that arrive while something else is still on its way, such
 * as the code of a screen or an answer from the platform. Several of them hold requests back, tap
 * in the meantime, then call the returned function and check which screen or picture is left. The
 * holding has to start before the tap that causes the request. Where nothing may happen, a fixed
 * wait comes before the check, since an absence would pass at once.
 */
import type { Locator, Page } from '@playwright/test'
import { back, button, drag, expect, holdBack, login, rested, row, sure, test } from './platform'

/** The code of whatever is opened from now on waits until the result is called. */
const holdCode = (page: Page) => holdBack(page, '**/assets/*.js')

/** Two taps at the same place, so long apart, whatever lies there by then. */
async function tapTwice(target: Locator, ms: number) {
  const page = target.page()
  await rested(page)
  await target.scrollIntoViewIfNeeded()
  // Measured once, before the first tap, so the second tap lands on the same spot even if the
  // target has moved or gone by then.
  const { x, y, width, height } = (await target.boundingBox())!
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2)
  await tap()
  await page.waitForTimeout(ms)
  await tap()
}

/**
 * Has to be called before `goto`: an init script runs ahead of the page's own scripts, so the app
 * finds `android` from its start. Leaving the app just puts a mark on window, which `hasLeft`
 * looks for.
 */
const phone = (page: Page) => page.addInitScript(() => Object.assign(window, { android: { exitApp: () => Object.assign(window, { hasLeft: true }) } }))
const hasLeft = (page: Page) => page.evaluate(() => 'hasLeft' in window)
const systemBack = (page: Page) => page.evaluate(() => (window as any).systemGoBack())

test('a picture tapped twice closes, tells a lost network, and goes with its screen', async ({ page, context }) => {
  await page.goto('/?as=1001#/noticeNotice')
  await row(page, '关于召开全市基层党建工作推进会的通知').tap()
  await button(page, '取消').tap()
  const file = page.getByText('会场指引.JPG')
  const picture = page.locator('.van-image-preview')
  await context.setOffline(true)
  await file.tap()
  await page.getByText('网络异常，请稍候再试').waitFor()
  await context.setOffline(false)

  const code = await holdCode(page)
  // Both taps are over before the code arrives. The picture must open all the same, although the
  // first attempt to load it failed offline.
  await tapTwice(file, 400)
  code()
  await expect(picture).toBeVisible()
  await systemBack(page)
  await expect(picture).toBeHidden()

  await file.tap()
  await expect(picture).toBeVisible()
  // The notice takes the place of the screen under the picture, and the picture has to go without
  // a back key. Two steps back then reach the list, so the picture may leave no step of its own in
  // the history.
  await page.evaluate(() => (window as any).H5Open(13, 'notice-4'))
  await expect(page.getByRole('article')).toContainText('本周主题党日集合时间')
  await expect(picture).toBeHidden()
  await back(page)
  await button(page, '取消').tap()
  await back(page)
  await expect(page).toHaveURL(/noticeNotice$/)
})

test('the latest tap counts while a screen is on its way', async ({ page }) => {
  await page.goto('/?as=1002#/home')
  await page.getByText('泊岚桥联盟').waitFor()
  const headlines = await holdCode(page)
  const right = await holdBack(page, /partyPrem/)
  await page.getByText('岚桥头条').first().tap()
  await button(page, '党务').tap()
  // The older tap gets its code first and half a second to act on it, while the newer one still
  // waits for its answer. If the older tap still counted, the headlines would open now.
  headlines()
  await page.waitForTimeout(500)
  right()
  await expect(page).toHaveURL(/partyAffairs/)
  await page.waitForTimeout(1000)
  await expect(page).toHaveURL(/partyAffairs/)
})

test('a list can be moved while no tap counts yet', async ({ page }) => {
  await page.removeLocatorHandler(page.locator('.tap-rest'))
  await page.goto('/?as=1001#/setting')
  await rested(page)
  // With the animation put off for 99 seconds, the time in which no tap counts outlasts the test.
  await page.addStyleTag({ content: '.tap-rest { animation-delay: 99s !important; }' })
  await page.evaluate(() => { location.hash = '#/newsChannel?id=2&channelName=推荐' })
  const rows = page.getByRole('group')
  const top = (await rows.first().boundingBox())!.y
  await drag(rows.nth(2), { y: -200 })
  expect((await rows.first().boundingBox())!.y).toBeLessThan(top - 100)
  await rows.nth(3).tap()
  await page.waitForTimeout(500)
  await expect(page).toHaveURL(/newsChannel/)
})

test('the second tap of a slow finger leaves the form alone that a picker hands back to', async ({ page }) => {
  await page.goto('/?as=1001#/ReportForm?goType=edit')
  await row(page, '服务时间').tap()
  await button(page, '周一-下午').tap()
  // By the second tap, half a second later, the form may lie under the finger again. That tap must
  // neither leave the form nor undo the time just chosen.
  await tapTwice(button(page, '立即提交'), 500)
  await page.waitForTimeout(500)
  await expect(page).toHaveURL(/ReportForm/)
  await expect(row(page, '服务时间')).toContainText('周一下午')
})

test('the back key closes the start-up picture, and gives up a screen on its way', async ({ page }) => {
  await phone(page)
  await page.goto('/')
  await login(page, '1002')
  const picture = page.getByAltText('红色地图')
  await expect(picture).toBeVisible()
  await systemBack(page)
  await expect(picture).toBeHidden()

  const code = await holdCode(page)
  await page.getByText('岚桥头条').first().tap()
  await systemBack(page)
  // The code comes after the back key, when its screen is no longer wanted. That key is used up by
  // giving the screen up, so the app is left on the next one.
  code()
  await page.waitForTimeout(1000)
  await expect(page).toHaveURL(/home/)
  expect(await hasLeft(page)).toBe(false)
  await systemBack(page)
  expect(await hasLeft(page)).toBe(true)
})

test('the tip of the day waits for the home screen', async ({ page }) => {
  const hint = page.getByText('连续答题七天可得双倍积分')
  const tip = await holdBack(page, /sytxView/)
  await page.goto('/?as=1010#/home')
  // Listening starts before the tip is let go, or its answer could pass unnoticed.
  const asked = page.waitForResponse(/sytxView/)
  await page.getByText('泊学习').waitFor()
  await page.evaluate(() => { location.hash = '#/noticeNotice' })
  tip()
  await asked
  await page.waitForTimeout(500)
  await expect(hint).toBeHidden()
  await back(page)
  await expect(hint).toBeVisible()
})

// Both orders are tried. In each, the code of the picker arrives while the form still waits for
// its answer, and the form must close as usual afterwards.
for (const taps of [['提交', '点击选择'], ['点击选择', '提交']]) {
  test(`a form that is being sent opens no picker: ${taps.join()}`, async ({ page }) => {
    await page.goto('/?as=1002#/setting')
    await page.evaluate(() => { location.hash = '#/learningMaterialsesAdd' })
    await page.getByRole('radio', { name: '我的收藏' }).tap()
    await sure(page)
    await page.getByPlaceholder('请填写标题').fill('冬训书目')
    await page.getByPlaceholder('请填写内容').fill('先看第一篇。')
    const picker = await holdCode(page)
    const answer = await holdBack(page, /saveSpaceInfo/)
    for (const name of taps)
      await button(page, name).tap()
    picker()
    await page.waitForTimeout(500)
    answer()
    await page.getByText('提交成功').waitFor()
    await expect(page).toHaveURL(/setting/)
  })
}
