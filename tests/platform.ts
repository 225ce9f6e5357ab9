import type { Locator, Page } from '@playwright/test'
import { test as base } from '@playwright/test'
import { password } from '../platform/people'

export { expect } from '@playwright/test'

interface Sent { operation: string, values: Record<string, any>, headers: Record<string, string>, at: number }

/** What the stand-in platform does for this page alone. `times` limits a wish to so many requests. */
export function platformOf({ request }: Page) {
  const wish = async (operation: string, what: object) => void await request.post('/control', { data: { operation, ...what } })
  return {
    delay: (operation: string, delay: number, times?: number) => wish(operation, { delay, times }),
    /** The whole envelope, such as `{ code: 0, data: [] }`. */
    reply: (operation: string, reply: object, times?: number) => wish(operation, { reply, times }),
    refuse: (operation: string, message: string, times?: number) => wish(operation, { reply: { code: 1, message }, times }),
    /** An HTTP status other than 200, with a body if one is given. */
    fail: (operation: string, status: number, reply?: object, times?: number) => wish(operation, { status, reply, times }),
    reset: async () => void await request.delete('/control'),
    /** What was sent to an operation, the oldest first. */
    sent: async (operation: string): Promise<Sent[]> => (await request.get('/control/requests', { params: { operation } })).json(),
  }
}

/** For a moment after something new has come under the finger the app takes no tap: that is for users who tap twice. */
export const rested = async (page: Page) => void await page.waitForFunction(() => !document.querySelector('.tap-rest'))

/** Open a page with `?as=1001` before the "#" to be logged in: `page.goto('/?as=1001#/home')`. */
export const test = base.extend<{ platform: ReturnType<typeof platformOf> }>({
  async page({ page }, use) {
    await page.addLocatorHandler(page.locator('.tap-rest'), () => rested(page), { noWaitAfter: true })
    await use(page)
  },
  platform: ({ page }, use) => use(platformOf(page)),
})

/** On the login screen. */
export async function login(page: Page, name: string, secret = password) {
  await page.getByPlaceholder('请输入党员ID/手机号').fill(name)
  await page.getByPlaceholder('请输入密码').fill(secret)
  await button(page, '登  录').tap()
}
export const back = (page: Page) => button(page, '返回').tap()
export const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true })
/** A row of a form, by its label. */
export const row = (page: Page, label: string) => page.getByRole('group', { name: label })
/** Agrees to the question on top. */
export const sure = (page: Page) => page.getByRole('dialog').last().getByRole('button', { name: /^(确定|确认)$/ }).tap()

/** Requests to an address, or the next so many of them, wait until the result is called. */
export async function holdBack(page: Page, address: string | RegExp, times?: number) {
  let release = () => {}
  const released = new Promise<void>((resolve) => { release = resolve })
  await page.route(address, route => released.then(() => route.continue()), { times })
  return release
}

/** Until the answer to a request with these words has come, and the page has drawn what it brings. */
export async function answered(page: Page, words: string) {
  const reply = await page.waitForResponse(reply => `${reply.url()} ${reply.request().postData()}`.includes(words))
  await reply.finished()
  await page.evaluate(() => new Promise(requestAnimationFrame))
}

/** A finger goes down in the middle of an element, moves by so many pixels, rests there, and is lifted. */
export async function drag(target: Locator, { x = 0, y = 0, ms = 0 }) {
  const page = target.page()
  // Swipes count at once.
  if (!x && !y)
    await rested(page)
  await target.scrollIntoViewIfNeeded()
  const box = (await target.boundingBox())!
  const from = { x: box.x + box.width / 2, y: box.y + box.height / 2 }
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', way = 0) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: type === 'touchEnd' ? [] : [{ x: from.x + x * way, y: from.y + y * way }] })
  await touch('touchStart')
  for (let step = 1; step <= 8 && (x || y); step++)
    await touch('touchMove', step / 8)
  await page.waitForTimeout(ms)
  await touch('touchEnd')
  await finger.detach()
}
/** A long press. */
export const hold = (target: Locator) => drag(target, { ms: 700 })
