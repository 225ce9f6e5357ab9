/*
 * Lists the screens of the circle with their addresses. The feed is kept `always`, so its changes
 * reach it through the hand-over `circleDue`, not through a fresh start.
 */
import type { ScreenRecord } from '@/core/navigation'

export default [
  { name: 'mistfriendscircle', path: '/mistfriendscircle/:from', keptFor: 'always' },
  { name: 'mistfriendsAdd', path: '/mistfriendsAdd' },
  { name: 'mistfriendsRelease', path: '/mistfriendsRelease/:from' },
  { name: 'applicationList', path: '/applicationList' },
  { name: 'mistfriendscircleShare', path: '/mistfriendscircleShare/:from', keptFor: 'always' },
  { name: 'evaluate', path: '/evaluate' },
  { name: 'friendInfo', path: '/friendInfo/:id' },
] as const satisfies readonly ScreenRecord[]
