import { settings } from '@/core/settings'
import type { Id } from '@/core/values'

interface Shared {
  /** How the app opens it. */
  kind: 'article' | 'video' | 'audio' | 'album' | 'branch' | 'bulletin'
  /** Its address as a branch space keeps it. */
  material(id: string): string
  /** Its public page; without one only the app shows it. */
  page?: string
}

const article = (id: string) => `/mistbridgeNewsDetail/${id}?`
const media = (id: string) => `/videoDetail?id=${id}&zhuanji=1&`
const bare = (id: string) => `${id}?`

/** What a shared item is. Posts of the circle and materials of a branch space store the code and are opened by it. */
export const shareTypes: Record<Id, Shared | undefined> = {
  0: { kind: 'article', material: article, page: 'news' },
  1: { kind: 'video', material: media, page: 'video' },
  2: { kind: 'branch', material: bare },
  3: { kind: 'album', material: bare },
  4: { kind: 'branch', material: bare },
  5: { kind: 'branch', material: id => `/branchMemorabiliaDetail/${id}/5?` },
  6: { kind: 'audio', material: media, page: 'audio' },
  7: { kind: 'bulletin', material: id => `/groupInfoDetail?id=${id}&`, page: 'group' },
  8: { kind: 'article', material: article },
}

/** The public page of an item; empty for what only the app shows. */
export function sharePageLink(type: Id, id: string) {
  const page = shareTypes[type]?.page
  return page ? `${settings.sharePageBase}/share/${page}.html?newsId=${id}` : ''
}

/** The text under which a branch space keeps a shared item. It finds the code behind the last "=". */
export function sharedMaterialLink(type: Id, id: string) {
  const place = shareTypes[type]?.material(id)
  return place ? `${place}source=${type}` : ''
}

declare module '@/core/store' {
  /** The tab with which a branch space opens; 5 are its materials. */
  interface HandOver { branchIndex: number }
}
