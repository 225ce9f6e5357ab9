import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import type { ScreenRecord } from '@/core/navigation'
import Login from './account/login.vue'
import account from './account/routes'
import branch from './branch/routes'
import circle from './circle/routes'
import home from './home/routes'
import mall from './mall/routes'
import media from './media/routes'
import mine from './mine/routes'
import news from './news/routes'
import partyAffairs from './party-affairs/routes'
import study from './study/routes'
import training from './training/routes'
import village from './village/routes'
import volunteer from './volunteer/routes'

const screens = [
  ...account,
  ...home,
  ...partyAffairs,
  ...news,
  ...study,
  ...training,
  ...branch,
  ...media,
  ...mine,
  ...mall,
  ...circle,
  ...volunteer,
  ...village,
] as const

declare module '@/core/navigation' {
  interface Screens { name: Extract<(typeof screens)[number], { name: string }>['name'] }
}

/** What the app starts with does not wait for the list of all screens, and its login for nothing at all. */
const first: Record<string, () => Promise<{ default: Component }>> = {
  login: async () => ({ default: Login }),
  home: () => import('./home/start'),
}

/** A screen's component is named as its route, so that each route is kept alive on its own. */
function load({ name, screen = name }: ScreenRecord) {
  // One for the whole run: the router asks again while the file still loads, and a kept screen knows its own.
  let made: Component | undefined
  return async () => {
    if (made)
      return made
    const view = await (first[name!]?.() ?? (await import('./files')).screenFile(screen))
    return made ??= { ...view.default, name }
  }
}

export const routes: RouteRecordRaw[] = (screens as readonly ScreenRecord[]).map(record => ({
  path: record.path,
  name: record.name,
  component: load(record),
  meta: { keptFor: record.keptFor, oneScreen: record.oneScreen },
}))
