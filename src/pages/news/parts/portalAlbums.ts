import { allowed, isVillageUser } from '@/components/chrome/allowed'
import { openAlbum } from '@/components/content/open'
import type { ContentRecord } from '@/components/content/records'
import { push } from '@/core/navigation'
import { settings } from '@/core/settings'
import { $localStorage } from '@/core/storage'

const { villageRecordsAlbum, pioneersAlbum, volunteersAlbum, meetingsAlbum } = settings

/** Albums that stand for another screen, which starts as if nobody had been there. */
const screens: Record<string, () => unknown> = {
  [villageRecordsAlbum]: () => push({ name: 'villageGeneral' }),
  [pioneersAlbum]: () => allowed() && push({ name: 'goodPartyMembersAround' }),
  [volunteersAlbum]: () => push({ name: 'sbdHomeMgr' }),
  [meetingsAlbum]() {
    $localStorage.remove('sanhuiyikeIndex')
    return push({ path: '/sanhuiyike/shyk', query: { tIndex: 1 } })
  },
}

/** Opens an album of the sub-portal. */
export const openPortalAlbum = ({ id, title }: ContentRecord) =>
  void (screens[id] ?? (() => openAlbum(id, title, 'kqvMistbridgeHeadlineList')))()

/** The village records are for those who work with them. */
export const mayOpenAlbum = ({ id }: ContentRecord) =>
  id !== villageRecordsAlbum || isVillageUser()
