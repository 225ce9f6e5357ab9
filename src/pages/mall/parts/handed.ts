import type { DictItem } from '@/components/forms/dictionary'
import { readJson, writeText } from '@/core/storage'
import type { CancelledOrder, Order, OrderDetail } from './orders'
import type { Product, Store } from './products'

// What must outlast a reload, as at a shop's till. All else goes through `handOver`.

interface Handed {
  /** The product that is shown, from a list or from an order. */
  commodityInfo: Product
  /** The store whose goods, and whose introduction, are shown. */
  mallInfo: Store
  mallIntroduction: Store
  /** The kinds of merchants. */
  getDict: DictItem[]
  orderInfo: Order
  orderDetail: OrderDetail
  revocationDetail: CancelledOrder
}

/** Gives a record to the next screen, which still has it after a reload. Without one, that screen shows none. */
export function hand<K extends keyof Handed>(key: K, record?: Handed[K]) {
  if (record)
    writeText(sessionStorage, key, JSON.stringify(record))
  else
    sessionStorage.removeItem(key)
}

/** What was handed over; nothing is an empty record. A screen asks once, when it opens. */
export const handed = <K extends keyof Handed>(key: K): Partial<Handed[K]> => readJson<Handed[K]>(sessionStorage, key) ?? {}
