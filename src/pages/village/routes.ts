/*
 * Lists the village screens by route name and path. An entry with `screen` gives the name of
 * another entry in the list, so villageCadres and villageReserve both refer to villageMember while
 * keeping a name and path of their own.
 */
import type { ScreenRecord } from '@/core/navigation'

/**
 * `as const` keeps each name as a literal type, and `satisfies` checks the entries against
 * `ScreenRecord` without widening them.
 */
export default [
  { name: 'VillageTwoCom', path: '/VillageTwoCom' },
  { name: 'villageSearch', path: '/villageSearch/:id' },
  { name: 'villageGeneral', path: '/villageGeneral' },
  { name: 'villageInfo', path: '/villageInfo' },
  { name: 'villageMember', path: '/villageMember' },
  { name: 'villageSupervise', path: '/villageSupervise', screen: 'villageMember' },
  { name: 'villageCadres', path: '/villageCadres', screen: 'villageMember' },
  { name: 'villageSelected', path: '/villageSelected', screen: 'villageMember' },
  { name: 'villageReserve', path: '/villageReserve', screen: 'villageMember' },
  { name: 'villageAssistant', path: '/villageAssistant', screen: 'villageMember' },
  { name: 'personalSearch', path: '/personalSearch' },
  { name: 'personInfo', path: '/personInfo' },
  { name: 'personInfoByJd', path: '/personInfoByJd', screen: 'personInfo' },
  { name: 'cadresInfo', path: '/cadresInfo', screen: 'personInfo' },
  { name: 'selectedInfo', path: '/selectedInfo', screen: 'personInfo' },
  { name: 'assistantInfo', path: '/assistantInfo', screen: 'personInfo' },
  { name: 'personRandP', path: '/personRandP' },
  { name: 'personSocialR', path: '/personSocialR', screen: 'personRandP' },
] as const satisfies readonly ScreenRecord[]
