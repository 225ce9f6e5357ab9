import type { RouteLocationRaw, Router, RouteRecordRaw } from 'vue-router'
import { createRouter, createWebHashHistory } from 'vue-router'

const firstPart = (path: string) => /^[./]*([^/?#]*)/.exec(path)![1].toLowerCase()

/** The router. It learns a screen when that is first asked for: to take in all addresses at once would hold up the start. */
export function createScreens(records: RouteRecordRaw[]): Router {
  const history = createWebHashHistory()
  const router = createRouter({ history, routes: [] })
  const unknown = new Set(records)

  function learn(isAsked: (record: RouteRecordRaw) => boolean) {
    for (const record of unknown) {
      if (isAsked(record)) {
        unknown.delete(record)
        router.addRoute(record)
      }
    }
  }
  function learnFor(to: RouteLocationRaw) {
    const { name, path } = typeof to === 'string' ? { path: to } : to as { name?: string, path?: string }
    const part = path === undefined ? undefined : firstPart(path)
    learn(record => name ? record.name === name : firstPart(record.path) === part)
  }

  const { listen } = history
  history.listen = callback => listen((to, from, info) => {
    learnFor(to)
    callback(to, from, info)
  })
  learnFor(history.location)

  const { getRoutes, push, replace, resolve } = router
  const learned = <T, R>(go: (to: RouteLocationRaw, more: T) => R) => (to: RouteLocationRaw, more: T) => {
    learnFor(to)
    return go(to, more)
  }
  return Object.assign(router, {
    push: learned(push),
    replace: learned(replace),
    resolve: learned(resolve as (to: RouteLocationRaw, from: any) => any),
    getRoutes() {
      learn(() => true)
      return getRoutes()
    },
  })
}
