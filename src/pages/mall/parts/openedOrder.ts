import { reactive, watch } from 'vue'
import { handOver } from '@/core/store'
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

/**
 * The order that was opened; an empty record if none was. The list of orders has the same record: whatever the user does
 * with it sets its `status`, and both show it. A reload finds it too.
 */
export function useOpenedOrder() {
  const order = reactive<Partial<Order>>(handOver('openedOrder').peek() ?? handed('orderInfo'))
  watch(() => order.status, () => hand('orderInfo', order as Order), { flush: 'sync' })
  return order
}
