/*
 * Lists the screens of this section with their names and paths. A record with `screen` uses the
 * screen of that name instead of one of its own, so `myCollection` and `browseHistory` share
 * theirs.
 */
import type { ScreenRecord } from '@/core/navigation'

/**
 * `as const` keeps the names and paths as literal types, and `satisfies` still checks the records
 * against `ScreenRecord`.
 */
export default [
  { name: 'personalcenter', path: '/personalcenter' },
  { name: 'browseHistory', path: '/browseHistory' },
  { name: 'browseHistoryEdit', path: '/browseHistoryEdit', screen: 'noContent' },
  { name: 'integralRule', path: '/integralRule', screen: 'noContent' },
  { name: 'myActivities', path: '/myActivities' },
  { name: 'myCollection', path: '/myCollection', screen: 'browseHistory' },
  { name: 'myHonor', path: '/myHonor' },
  { name: 'myHonorUpload', path: '/myHonorUpload' },
  { name: 'mySubscriptions', path: '/mySubscriptions' },
  { name: 'myScore', path: '/myScore' },
  { name: 'pointsDetails', path: '/pointsDetails' },
  { name: 'myHonorDetail', path: '/myHonorDetail' },
  { name: 'myCollectionDetail', path: '/myCollectionDetail/:id', screen: 'browseHistoryDetail' },
  { name: 'browseHistoryDetail', path: '/browseHistoryDetail/:id' },
  { name: 'scoreDetail', path: '/scoreDetail' },
  { name: 'scoreMonthSummary', path: '/scoreMonthSummary' },
] as const satisfies readonly ScreenRecord[]
