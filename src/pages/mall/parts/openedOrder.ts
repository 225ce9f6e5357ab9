import { reactive } from 'vue'
import { handOver } from '@/core/store'
import type { Id } from '@/core/values'
import { hand, handed } from './handed'
import type { Order } from './orders'

declare module '@/core/store' {
  interface HandOver {
    /** A row of the list of orders. */
    openedOrder: Order
  }
}

export function handOrder(order: Order) {
  handOver('openedOrder').put(order)
  hand('orderInfo', order)
}

/** The order that was opened; an empty record if none was. The list of orders has the same record. */
export const useOpenedOrder = () => reactive<Partial<Order>>(handOver('openedOrder').peek() ?? handed('orderInfo'))

/** What has become of it shows in the list too, and after a reload. */
export function setStatus(order: Partial<Order>, status: Id) {
  order.status = status
  hand('orderInfo', order as Order)
}
