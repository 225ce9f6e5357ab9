/*
 * Declares the mall's screens by name and path. `openProduct` goes to `mallForRecordDetail` by its
 * name, after `hand` has stored the product, so the path carries no id.
 */
import type { ScreenRecord } from '@/core/navigation'

/**
 * The names under `keptFor` are those of other routes in this table, so a screen renamed here has
 * to be renamed in those lists too.
 */
export default [
  { name: 'superMarket', path: '/superMarket' },
  { name: 'supermarketHome', path: '/supermarketHome', keptFor: ['mallDetail', 'mallForRecordDetail', 'mallIntroduction'] },
  { name: 'settlementAdd', path: '/settlementAdd' },
  { name: 'settlementList', path: '/settlementList' },
  { name: 'happyShopping', path: '/happyShopping' },
  { name: 'ticketDetail', path: '/ticketDetail' },
  { name: 'mallForRecordList', path: '/mallForRecordList', keptFor: ['mallOrderDetail', 'mallAppointment'] },
  { name: 'mallForRecordDetail', path: '/mallForRecordDetail' },
  { name: 'mallAppointment', path: '/mallAppointment' },
  { name: 'mallRevocationList', path: '/mallRevocationList' },
  { name: 'mallRevocationDetail', path: '/mallRevocationDetail' },
  { name: 'mallOrderDetail', path: '/mallOrderDetail' },
  { name: 'mallDetail', path: '/mallDetail', keptFor: ['mallForRecordDetail'] },
  { name: 'mallIntroduction', path: '/mallIntroduction' },
] as const satisfies readonly ScreenRecord[]
