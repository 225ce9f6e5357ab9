// The life of a navigation: `push` notes in `sent` what the address cannot carry, `beforeEach` lays it over the route,
// `beforeResolve` settles which lists stay alive, `afterEach` keeps it in `carried` for the way back.
import { nextTick, ref } from 'vue'
import type { LocationQueryRaw, RouteLocationNormalized, Router, RouteRecordRaw } from 'vue-router'
import { START_LOCATION, useRoute } from 'vue-router'
import { noNetwork, showLoading, tip } from './messages'
import { createScreens } from './screens'
import { useAppStore } from './store'

/** One screen of the app. Its file in the feature's folder is named as its route. */
export interface ScreenRecord {
  name?: string
  path: string
  /** The file, where several routes share one. */
  screen?: string
  /** The screens behind which this one stays alive; 'always' for the whole run. */
  keptFor?: readonly string[] | 'always' | { readonly allBut: string }
  /** One screen for all its addresses: it writes its own, by `rewrite`. */
  oneScreen?: boolean
}

declare module 'vue-router' {
  interface RouteMeta {
    keptFor?: ScreenRecord['keptFor']
    oneScreen?: boolean
    /** Tells the screens of one address apart, where something else than the address was handed over anew. */
    again?: number
  }
}

/** The table of the screens names itself here, so that a misspelt route does not compile. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Screens {}
export type RouteName = Screens extends { name: infer Name extends string } ? Name : string

type Values = Record<string, any>
export interface Destination { name?: RouteName, path?: string, params?: Values, query?: Values }
interface Carried { path: string, params: Values, query: Values, again?: number }

export let router: Router
let paths: Map<unknown, string>

// What the address cannot carry (parameters beside the path, typed query values), by history position.
// It comes back with the back key and is gone after a reload.
const carried = new Map<number, Carried>()
// The same for the navigations under way, by address.
const sent = new Map<string, Carried>()
const sentTo = (to: RouteLocationNormalized) => sent.get((to.redirectedFrom ?? to).fullPath)
let times = 0

/** Grows with each change of the screen. */
export const visits = ref(0)
let heading: RouteLocationNormalized | undefined

/** Notes the screen that the user is on. The result tells whether they are still there, and have not set out elsewhere since. */
export function fromHere() {
  const here = visits.value
  const way = heading
  return () => visits.value === here && (!heading || heading === way)
}

/** What a tap is opening: one thing at a time, as the latest tap counts. */
let opening: { loaded(): void, screen?: Carried } | undefined

/** Gives up what a tap is opening, and tells whether there was anything. */
export function stay() {
  const last = opening
  opening = undefined
  last?.loaded()
  if (last?.screen && heading && sentTo(heading) === last.screen)
    heading = undefined
  return !!last
}

/** Shows that a tap counted, in place of the one before. The result ends that, and tells whether the user still waits for it here. */
export function startOpening(screen?: Carried) {
  stay()
  const isHere = fromHere()
  const mine = opening = { loaded: showLoading(), screen }
  return () => opening === mine && stay() && isHere()
}

/** From here on, going back brings the addresses alone. */
export const forgetCarried = () => carried.clear()

export function createNavigation(records: RouteRecordRaw[]) {
  // A parameter that an opener leaves out must not stop the navigation. What has no name is opened by its whole path.
  router = createScreens(records.map(record => record.name ? { ...record, path: record.path.replace(/:(\w+)/g, ':$1?') } as RouteRecordRaw : record))
  paths = new Map(records.map(({ name, path }) => [name, path]))

  router.beforeEach((to) => {
    const own = sentTo(to)
    // The way back takes the place of what a tap was opening.
    if (!own)
      stay()
    heading = to
    const stored = carried.get(history.state?.position)
    const values = own ?? (stored?.path === to.fullPath ? stored : undefined)
    if (values) {
      Object.assign(to.params, values.params)
      Object.assign(to.query, values.query)
      to.meta.again = values.again
    }
  })

  // The user may have given it up meanwhile.
  router.beforeResolve(to => to === heading)

  // The phone may ask for another screen while the first one still loads.
  let address = location.hash
  router.beforeResolve((_, from) => {
    if (from !== START_LOCATION || location.hash === address)
      return
    address = location.hash
    return router.resolve(address.slice(1))
  })

  // A list stays alive behind the screens it names, and is built afresh on any other arrival.
  router.beforeResolve(async (to, from) => {
    const store = useAppStore()
    if (from.meta.keptFor && !isKept(from, to))
      store.removeRoute(String(from.name))
    if (to.meta.keptFor && !isKept(to, from)) {
      store.removeRoute(String(to.name))
      await nextTick()
    }
    if (to.meta.keptFor)
      store.addRoute(String(to.name))
  })

  const arrive = (to: RouteLocationNormalized) => {
    if (heading === to)
      heading = undefined
  }
  router.onError((error, to, from) => {
    console.error(error)
    // Whoever still waits for it is told; the first screen is asked for again.
    if (from !== START_LOCATION && to === heading)
      tip(noNetwork)
    arrive(to)
  })
  router.afterEach((to, from, failure) => {
    arrive(to)
    if (failure)
      return
    if (viewKey(to) !== viewKey(from))
      visits.value++
    const values = sentTo(to)
    if (values)
      carried.set(history.state.position, { ...values, path: to.fullPath })
  })

  return router
}

function isKept({ meta: { keptFor } }: RouteLocationNormalized, other: RouteLocationNormalized) {
  if (typeof keptFor === 'object' && 'allBut' in keptFor)
    return other.name !== keptFor.allBut
  return keptFor === 'always' || !!keptFor?.includes(String(other.name))
}

async function go(how: 'push' | 'replace', to: Destination | string) {
  const { name, path, params = {}, query = {} }: Destination = typeof to === 'string' ? { path: to } : to
  const at = path ? router.resolve(path) : undefined
  const pattern = at ? at.matched[0]?.path : name && paths.get(name)
  // Some names and paths come from the servers.
  if (!pattern)
    return false
  const pick = (inPath: boolean) => Object.fromEntries(Object.entries(params)
    .filter(([key, value]) => value !== undefined && new RegExp(`:${key}\\b`).test(pattern) === inPath))
  const target = at
    ? { path: at.path, query: { ...at.query, ...query } as LocationQueryRaw }
    : { name, params: pick(true) as Record<string, string>, query: query as LocationQueryRaw }
  const values: Carried = { path: router.resolve(target).fullPath, params: at ? params : pick(false), query }
  const here = router.currentRoute.value
  if (here !== START_LOCATION && here.fullPath === values.path) {
    if (!Object.keys(values.params).length) {
      if (how === 'push')
        stay()
      return true
    }
    values.again = ++times
  }
  sent.set(values.path, values)
  // What takes the place of a screen that is done comes whatever is tapped there.
  const loaded = how === 'push' ? startOpening(values) : showLoading()
  try {
    return !await router[how]({ ...target, force: true })
  }
  catch {
    return false
  }
  finally {
    loaded()
    if (sent.get(values.path) === values)
      sent.delete(values.path)
  }
}

/** Opens a screen by name or path, and tells whether it did. */
export const push = (to: Destination | string) => go('push', to)
export const replace = (to: Destination | string) => go('replace', to)

/** The user is on the way to another screen. */
export const isLeaving = () => !!heading && viewKey(heading) !== viewKey(router.currentRoute.value)

/** A screen writes into its own address what it shows. That may come late: whoever has gone on stays where they are. */
export const rewrite = (to: Destination & { name: RouteName }) =>
  to.name === router.currentRoute.value.name && !isLeaving() && replace(to)

/** Another address is another screen, except for the screens that rewrite their own. */
export const viewKey = ({ name, fullPath, meta: { oneScreen, again } }: RouteLocationNormalized) =>
  oneScreen ? String(name) : fullPath + (again ? ` ${again}` : '')

/** The screen's own route, as it was opened: a kept, hidden screen must not follow the addresses of others. */
export function useScreen() {
  const { name, path, fullPath, params, query } = useRoute()
  return { name: name as RouteName, path, fullPath, params: params as Values, query: query as Values }
}
