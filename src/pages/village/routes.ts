import type { ScreenRecord } from '@/core/navigation'

export default [
  { name: 'VillageTwoCom', path: '/VillageTwoCom' },
  { name: 'villageSearch', path: '/villageSearch/:id' },
  { name: 'villageGeneral', path: '/villageGeneral' },
  { name: 'villageInfo', path: '/villageInfo' },
  { name: 'villageMember', path: '/villageMember' },
  { name: 'villageSupervise', path: '/villageSupervise' },
  { name: 'villageCadres', path: '/villageCadres' },
  { name: 'villageSelected', path: '/villageSelected' },
  { name: 'villageReserve', path: '/villageReserve' },
  { name: 'villageAssistant', path: '/villageAssistant' },
  { name: 'personalSearch', path: '/personalSearch' },
  { name: 'personInfo', path: '/personInfo' },
  { name: 'personInfoByJd', path: '/personInfoByJd' },
  { name: 'cadresInfo', path: '/cadresInfo' },
  { name: 'selectedInfo', path: '/selectedInfo' },
  { name: 'assistantInfo', path: '/assistantInfo' },
  { name: 'personRandP', path: '/personRandP' },
  { name: 'personSocialR', path: '/personSocialR' },
] as const satisfies readonly ScreenRecord[]
