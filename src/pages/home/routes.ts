/*
 * Declares the home screens by name and path. `as const` keeps the names as literal types, while
 * `satisfies` checks the records against `ScreenRecord` without widening them.
 */
import type { ScreenRecord } from '@/core/navigation'

export default [
  { name: 'routerlist', path: '/routerlist', keptFor: 'always' },
  { name: 'home', path: '/home', keptFor: 'always' },
  { name: 'moreItem', path: '/moreItem' },
  { name: 'indexSearch', path: '/indexSearch/:title', oneScreen: true },
  { name: 'test', path: '/test' },
  { name: 'testAudio', path: '/testAudio' },
  { name: 'shareIMGroup', path: '/shareIMGroup' },
  { name: 'picAd', path: '/picAd/iframe' },
] as const satisfies readonly ScreenRecord[]
