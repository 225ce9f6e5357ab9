import { usePagedList } from '@/components/lists/pagedList'
import { push } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { settings } from '@/core/settings'
import type { Id } from '@/core/values'
import { hand } from './handed'

/** As the mall's lists have it. */
export interface Product {
  productId: Id
  productName: string
  pic: string
  /** A store's name may carry markup. */
  storeName?: string
  /** The `groupId` of the store that sells it. */
  storeId: Id
  pointPrice: number
  nowStock: number
  categoryKey?: string
  /** "1": used on a day that is booked with the merchant. */
  sfyy?: string
}

export interface ProductDetail {
  productName: string
  pointPrice: number
  nowStock: number
  /** Addresses joined by commas. */
  albumPics?: string
  /** First and last day of use, as they are shown. */
  expireStartTimeStr?: string
  expireEndTimeStr?: string
  /** Rich text */
  detailMobileHtml?: string
}

export interface Store {
  groupId: Id
  name: string
  key?: string
  logo?: string
  /** Rich text */
  introduce?: string
  /** Its banner */
  url?: string
}

/** The goods of the featured store are shown, not sold: they have no price. */
export const isFeatured = (storeKey?: Id) => !!settings.featuredStoreKey && String(storeKey) === settings.featuredStoreKey

/** Pays for the quiz of a day that was missed. */
export const isQuizCoupon = ({ categoryKey }: { categoryKey?: string }) => categoryKey === 'BDT_KEY'
/** The text alone counts. */
export const needsBooking = ({ sfyy }: { sfyy?: unknown }) => sfyy === '1'

export function openProduct(product: Product) {
  hand('commodityInfo', product)
  push({ name: 'mallForRecordDetail' })
}

/** How the mall's pages join: one that holds the first row again begins the list anew, and no row stands twice. */
export const joinBy = <T>(key: (row: T) => Id) => (old: T[], fresh: T[]) => {
  const known = new Set(old.map(key))
  return old.length && fresh.some(row => key(row) === key(old[0])) ? fresh : [...old, ...fresh.filter(row => !known.has(key(row)))]
}

export const useProducts = (load: (pageNo: number) => Promise<ApiResponse>) =>
  usePagedList<Product>({ load, merge: joinBy(({ productId }) => productId) })
