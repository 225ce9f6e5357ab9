import { createPinia } from 'pinia'
import { createApp, h } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import { beforeAll, expect, it, vi } from 'vitest'
import App from '@/App.vue'
import { noNetwork, toast } from './messages'
import type { Destination, ScreenRecord } from './navigation'
import { createNavigation, fromHere, push, replace, rewrite, router, startOpening, stay, useScreen } from './navigation'
import { loginOut } from './session'

let instances = 0
const screen = (name: string) => ({
  name,
  setup() {
    const instance = ++instances
    const { params, query } = useScreen()
    return () => h('p', `${name}${instance} ${JSON.stringify({ ...params, ...query })}`)
  },
})

const records: (ScreenRecord & { name: string })[] = [
  { name: 'login', path: '/' },
  { name: 'home', path: '/home', keptFor: 'always' },
  { name: 'list', path: '/List', keptFor: ['detail'] },
  { name: 'feed', path: '/feed', keptFor: { allBut: 'home' } },
  { name: 'detail', path: '/detail/:id' },
  { name: 'search', path: '/search/:title', oneScreen: true },
]

type Target = Omit<Destination, 'name'> & { name: string } | string
const shown = () => document.querySelector('#app p')!.textContent!
const instance = () => Number(/\d+/.exec(shown()))
const go = (to: Target) => push(to as Destination)
const step = (delta: number) => new Promise<void>((resolve) => {
  const done = router.afterEach(() => { done(); setTimeout(resolve) })
  history.go(delta)
})

const routes = records.map(({ name, path, keptFor, oneScreen }): RouteRecordRaw =>
  ({ name, path, component: screen(name), meta: { keptFor, oneScreen } }))

const lost = vi.fn(async () => screen('lost')).mockRejectedValueOnce(new Error('offline'))
const slow = () => new Promise<void>(resolve => setTimeout(resolve, 20))
routes.push({ name: 'lost', path: '/lost', component: lost }, { name: 'slow', path: '/slow', component: screen('slow'), beforeEnter: slow }, { path: '/list/:id', component: screen('entry') })

beforeAll(async () => {
  document.body.innerHTML = '<div id="app"></div>'
  createApp(App).use(createPinia()).use(createNavigation(routes)).mount('#app')
  await router.isReady()
})

it('hands over what the address cannot carry, also on the way back', async () => {
  await go({ name: 'detail', params: { id: 7, title: '动态', isComment: false }, query: { zhuanji: 1 } })
  const opened = '{"id":"7","title":"动态","isComment":false,"zhuanji":1}'
  expect(shown()).toContain(opened)
  expect(location.hash).toBe('#/detail/7?zhuanji=1')
  await go('/detail/8')
  expect(shown()).toContain('{"id":"8"}')
  await step(-1)
  expect(shown()).toContain(opened)
  await step(1)
  expect(shown()).toContain('{"id":"8"}')
})

it('has only the texts of the address after a reload', async () => {
  await go({ name: 'detail', params: { id: 7, title: '动态' }, query: { zhuanji: 1 } })
  vi.resetModules()
  const reloaded = (await import('./navigation')).createNavigation(routes)
  await reloaded.push(location.hash.slice(1))
  const { params, query } = reloaded.currentRoute.value
  expect({ ...params, ...query }).toEqual({ id: '7', zhuanji: '1' })
})

it('has no more than the address once the user has logged out', async () => {
  await go({ name: 'detail', params: { id: 7, message: { text: 'private' } } })
  await go('/feed')
  loginOut()
  await vi.waitFor(() => expect(shown()).toContain('login'))
  await step(-1)
  expect(shown()).toContain('{"id":"7"}')
})

it('keeps the values apart when one navigation overtakes another', async () => {
  go({ name: 'detail', params: { id: 1, title: 'first' } })
  await go({ name: 'detail', params: { id: 2, title: 'second' } })
  expect(shown()).toContain('"title":"second"')
  await go({ name: 'login' })
  await step(-1)
  expect(shown()).toContain('{"id":"2","title":"second"}')
})

it('opens the address shown anew only for something new beside it', async () => {
  await go({ name: 'detail', params: { id: 3 } })
  const [first, length] = [instance(), history.length]
  await go({ name: 'detail', params: { id: '3' } })
  expect([instance(), history.length]).toEqual([first, length])
  await go({ name: 'detail', params: { id: 3, recId: 'b' } })
  expect(shown()).toContain('"recId":"b"')
  expect(instance()).toBeGreaterThan(first)
  await step(-1)
  expect(shown()).toContain('{"id":"3"}')
})

it.each<[string, Target, Target, boolean]>([
  ['back from its detail', '/list', { name: 'detail', params: { id: 1 } }, true],
  ['back from elsewhere', '/list', { name: 'login' }, false],
  ['all but one', '/feed', { name: 'home' }, false],
  ['all others', '/feed', { name: 'login' }, true],
  ['for the whole run', '/home', { name: 'login' }, true],
  ['not a detail', { name: 'detail', params: { id: 5 } }, { name: 'login' }, false],
])('keeps a screen as its record says: %s', async (_, list, other, kept) => {
  await replace('/search/x')
  await go(list)
  const first = instance()
  await go(other)
  await step(-1)
  expect(instance() === first).toBe(kept)
})

it('keeps one screen while it rewrites its own address', async () => {
  await go({ name: 'search', params: { title: 'a/b?c' } })
  const first = instance()
  expect(shown()).toContain('"title":"a/b?c"')
  await replace('/search/d')
  expect(instance()).toBe(first)
})

it('rewrites an address for nobody who has gone on', async () => {
  const write = (title: string) => rewrite({ name: 'search' as never, params: { title } })
  await go('/search/a')
  await write('b')
  expect(location.hash).toBe('#/search/b')
  const going = go('/slow')
  await new Promise(resolve => setTimeout(resolve))
  write('c')
  expect(await going).toBe(true)
  await write('d')
  expect(location.hash).toBe('#/slow')
})

it.each([
  ['list', '/list', 'list'],
  ['./feed', '/feed', 'feed'],
  ['/LIST/', '/LIST/', 'list'],
  ['/list/7', '/list/7', undefined],
])('finds the path %s', async (path, full, name) => {
  await go('/home')
  await go(path)
  expect([router.currentRoute.value.fullPath, router.currentRoute.value.name]).toEqual([full, name])
})

it('stays where it is for a screen that nobody has', async () => {
  const before = shown()
  expect(await go({ name: 'erweima' })).toBe(false)
  expect(await go('/erweima/1')).toBe(false)
  expect(await go('')).toBe(false)
  expect(shown()).toBe(before)
})

it('says so when a screen\'s code cannot be had, and tries again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await go('/home')
  expect(await go('/lost')).toBe(false)
  expect([toast.value, router.currentRoute.value.name]).toEqual([noNetwork, 'home'])
  expect(await go('/lost')).toBe(true)
})

it('knows whether the user is still where they were', async () => {
  await go('/search/a')
  const isHere = fromHere()
  await replace('/search/b')
  expect(isHere()).toBe(true)
  const going = go('/slow')
  await new Promise(resolve => setTimeout(resolve))
  expect(isHere()).toBe(false)
  await going
  await go('/search/b')
  expect(isHere()).toBe(false)
})

it.each<[string, () => unknown, string]>([
  ['something that asks first', startOpening, 'home'],
  ['another screen', () => go('/feed'), 'feed'],
  ['the one shown', () => go('/home'), 'home'],
  ['the back key', stay, 'home'],
])('gives up a screen on its way for %s', async (_, tap, shownThen) => {
  await go('/home')
  const isWanted = startOpening()
  const going = go('/slow')
  expect(isWanted()).toBe(false)
  await new Promise(resolve => setTimeout(resolve))
  const isHere = fromHere()
  tap()
  expect(isHere()).toBe(true)
  expect(await going).toBe(false)
  expect(router.currentRoute.value.name).toBe(shownThen)
})

it('a screen that the phone asks for while the first one loads is shown', async () => {
  const starting = createNavigation(routes)
  const start = starting.push('/slow')
  location.hash = '#/feed'
  await start
  expect(starting.currentRoute.value.name).toBe('feed')
})
