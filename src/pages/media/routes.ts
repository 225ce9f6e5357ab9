/*
 * Declares the media screens by name and path. `keptFor` takes two forms here: a list of route
 * names from this table, or `allBut` with one name, `home`, which stands in the table of the home
 * screens.
 */
import type { ScreenRecord } from '@/core/navigation'

/**
 * `kqvLongVideoList` has a name and path of its own but gives `longVideoList` as its `screen`;
 * both entries carry the same `keptFor`, so a change to one may be due in the other.
 */
export default [
  { name: 'videoHotList', path: '/videoHotList' },
  { name: 'radioStation', path: '/radioStation' },
  { name: 'shortVideo', path: '/shortVideo' },
  { name: 'longVideo', path: '/longVideo', keptFor: ['longVideoList', 'videoDetail'], oneScreen: true },
  { name: 'douyin', path: '/douyin', oneScreen: true },
  { name: 'podcast', path: '/podcast', keptFor: { allBut: 'home' } },
  { name: 'podcastRegionalChoice', path: '/podcastRegionalChoice' },
  { name: 'podcastSearch', path: '/podcastSearch', keptFor: ['videoSlidePlayerJump'] },
  { name: 'videoSlidePlayerJump', path: '/videoSlidePlayerJump' },
  { name: 'postVideo', path: '/postVideo' },
  { name: 'videoDetail', path: '/videoDetail' },
  { name: 'microVideo', path: '/microVideo' },
  { name: 'myFollow', path: '/myFollow' },
  { name: 'sfdVideoMore', path: '/sfdVideoMore', keptFor: ['videoDetail'] },
  { name: 'longVideoList', path: '/longVideoList', keptFor: ['videoDetail'] },
  { name: 'kqvLongVideoList', path: '/kqvLongVideoList', screen: 'longVideoList', keptFor: ['videoDetail'] },
] as const satisfies readonly ScreenRecord[]
