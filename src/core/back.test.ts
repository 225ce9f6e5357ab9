/*
 * Drives the back key through its order of precedence: a page's own handler, then open layers,
 * then leaving the app from home, then a step in the history. The router is real, but `history.go`
 * only records, so the current route stays put after a step. Time is faked because steps are
 * limited by a 300 ms window.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { back, backTo, getDialogNum, onBack } from './back'
import { createNavigation, push, router } from './navigation'

const go = vi.spyOn(history, 'go').mockImplementation(() => {})
const exitApp = vi.fn()

beforeEach(async () => {
  vi.useFakeTimers()
  // The time of the last step lives in the module and outlasts a test; without this jump the first
  // press could fall within its 300 ms.
  vi.setSystemTime(Date.now() + 1000)
  go.mockClear()
  exitApp.mockClear()
  window.android = { exitApp }
})

setActivePinia(createPinia())
createNavigation([{ path: '/home', name: 'home', component: {} }, { path: '/other', component: {} }, { path: '/form', component: {} }])
const at = async (path: string) => void await push(path)

it('closes one layer after the other, the newest first, before it leaves the screen', async () => {
  await at('/other')
  const closed: string[] = []
  const layer = (name: string) => {
    const forget = onBack(() => { closed.push(name); forget() })
    return forget
  }
  layer('lower')
  const closedByItself = layer('middle')
  layer('upper')
  closedByItself()
  // Forgetting a layer twice must not take another one off the stack.
  closedByItself()
  back()
  back()
  expect(closed).toEqual(['upper', 'lower'])
  expect([getDialogNum(), go.mock.calls.length]).toEqual([0, 0])
  back()
  expect(go).toHaveBeenCalledExactlyOnceWith(-1)
})

it('takes a second press within 300 ms for a slip', async () => {
  await at('/other')
  back()
  vi.advanceTimersByTime(200)
  back()
  expect(go).toHaveBeenCalledTimes(1)
  // Now 200 + 100 = 300 ms have passed since the step, and the window covers only less than that.
  vi.advanceTimersByTime(100)
  back()
  expect(go).toHaveBeenCalledTimes(2)
})

it('leaves the app from the home screen, at once', async () => {
  await at('/home')
  back()
  back()
  expect([exitApp.mock.calls.length, go.mock.calls.length]).toEqual([2, 0])
})

it('ends a screen in the one before it, or in a new one', async () => {
  await at('/home')
  await at('/other?id=1')
  await at('/form')
  backTo({ path: '/other', query: { id: 1 } })
  // The route hasn't changed, so within 300 ms a second step from it would count as the same tap.
  vi.advanceTimersByTime(300)
  // Matches `/other?id=1` too, once its query is cut off; home, next, isn't the screen before and
  // replaces this one.
  backTo({ path: '/other' })
  expect(go.mock.calls).toEqual([[-1], [-1]])
  backTo({ name: 'home' })
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('home'))
  expect(go).toHaveBeenCalledTimes(2)
})

it('gives way to a page that handles the key itself', async () => {
  await at('/home')
  window.onBack = vi.fn()
  const layer = vi.fn()
  const forget = onBack(layer)
  back()
  expect(window.onBack).toHaveBeenCalledOnce()
  expect(layer).not.toHaveBeenCalled()
  forget()
  delete window.onBack
})
