import type { Page } from '@playwright/test'
import { test as base } from '@playwright/test'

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

/** Open a page with `?as=1001` before the "#" to be logged in: `page.goto('/?as=1001#/home')`. */
export const test = base.extend<{ platform: ReturnType<typeof platformOf> }>({
  // For a moment after something new has come under the finger the app takes no tap: that is for users who tap twice.
  async page({ page }, use) {
    await page.addLocatorHandler(page.locator('.tap-rest'), async () => {})
    await use(page)
  },
  platform: ({ page }, use) => use(platformOf(page)),
})

export const back = (page: Page) => page.getByRole('button', { name: '返回', exact: true }).tap()
