import { nextTick } from 'vue'
import type { LocationQueryRaw, RouteLocationNormalized, Router, RouteRecordRaw } from 'vue-router'
import { createRouter, createWebHashHistory, START_LOCATION, useRoute } from 'vue-router'
import { useAppStore } from './store'

/** One screen of the app. Its file in the feature's folder is named as its route. */
export interface ScreenRecord {
  name?: string
  path: string
  /** The file, where several routes share one. */
  screen?: string
  /** The screens behind which this one stays alive; 'always' for the whole run. */
  keptFor?: readonly string[] | 'always' | { readonly allBut: string }
  /** One screen for all its addresses: it rewrites its own. */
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

// What the address cannot carry (parameters beside the path, typed query values), by history position.
// It comes back with the back key and is gone after a reload.
const carried = new Map<number, Carried>()
// The same for the navigations under way, by address.
const sent = new Map<string, Carried>()
let times = 0

/** From here on, going back brings the addresses alone. */
export const forgetCarried = () => carried.clear()

export function createNavigation(records: RouteRecordRaw[]) {
  router = createRouter({
    history: createWebHashHistory(),
    // A parameter that an opener leaves out must not stop the navigation.
    routes: records.map(record => ({ ...record, path: record.path.replace(/:(\w+)/g, ':$1?') }) as RouteRecordRaw),
  })

  const sentTo = (to: RouteLocationNormalized) => sent.get((to.redirectedFrom ?? to).fullPath)

  router.beforeEach((to) => {
    const stored = carried.get(history.state?.position)
    const values = sentTo(to) ?? (stored?.path === to.fullPath ? stored : undefined)
    if (values) {
      Object.assign(to.params, values.params)
      Object.assign(to.query, values.query)
      to.meta.again = values.again
    }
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

  router.afterEach((to, _from, failure) => {
    const values = sentTo(to)
    if (!failure && values)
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
  const record = router.getRoutes().find(route => route.name === name)
  const pick = (inPath: boolean) => Object.fromEntries(Object.entries(params)
    .filter(([key, value]) => value !== undefined && new RegExp(`:${key}\\b`).test(record?.path ?? '') === inPath))
  let values: Carried | undefined
  try {
    const at = path === undefined ? undefined : router.resolve(path)
    const target = at
      ? { path: at.path, query: { ...at.query, ...query } as LocationQueryRaw }
      : { name, params: pick(true) as Record<string, string>, query: query as LocationQueryRaw }
    values = { path: router.resolve(target).fullPath, params: at ? params : pick(false), query }
    const here = router.currentRoute.value
    if (here !== START_LOCATION && here.fullPath === values.path) {
      if (!Object.keys(values.params).length)
        return
      values.again = ++times
    }
    sent.set(values.path, values)
    return await router[how]({ ...target, force: true })
  }
  catch (failure) {
    return failure
  }
  finally {
    if (values && sent.get(values.path) === values)
      sent.delete(values.path)
  }
}

/** Opens a screen by name or path. What goes wrong is the result, never a rejection. */
export const push = (to: Destination | string) => go('push', to)
export const replace = (to: Destination | string) => go('replace', to)

/** Another address is another screen, except for the screens that rewrite their own. */
export const viewKey = ({ name, fullPath, meta: { oneScreen, again } }: RouteLocationNormalized) =>
  oneScreen ? String(name) : fullPath + (again ? ` ${again}` : '')

/** The screen's own route, as it was opened: a kept, hidden screen must not follow the addresses of others. */
export function useScreen() {
  const { name, path, fullPath, params, query } = useRoute()
  return { name: name as RouteName, path, fullPath, params: params as Values, query: query as Values }
}
