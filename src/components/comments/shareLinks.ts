import { settings } from '@/core/settings'

/** What a shared item is. Posts of the circle and materials of a branch space store the code and are opened by it. */
export type ShareType = number

const publicPages: Record<ShareType, string | undefined> = { 0: 'news', 1: 'video', 6: 'audio', 7: 'group' }

/** The public page of an item; empty for what only the app shows. */
export const sharePageLink = (type: ShareType, id: string) =>
  publicPages[type] ? `${settings.sharePageBase}/share/${publicPages[type]}.html?newsId=${id}` : ''

const materials: Record<ShareType, ((id: string) => string) | undefined> = {
  0: id => `/mistbridgeNewsDetail/${id}?`,
  1: id => `/videoDetail?id=${id}&zhuanji=1&`,
  2: id => `${id}?`,
  3: id => `${id}?`,
  4: id => `${id}?`,
  5: id => `/branchMemorabiliaDetail/${id}/5?`,
  6: id => `/videoDetail?id=${id}&zhuanji=1&`,
  7: id => `/groupInfoDetail?id=${id}&`,
  8: id => `/mistbridgeNewsDetail/${id}?`,
}

/** The text under which a branch space keeps a shared item. It finds the code behind the last "=". */
export const sharedMaterialLink = (type: ShareType, id: string) => {
  const place = materials[type]
  return place ? `${place(id)}source=${type}` : ''
}

declare module '@/core/store' {
  /** The tab with which a branch space opens; 5 are its materials. */
  interface HandOver { branchIndex: number }
}
