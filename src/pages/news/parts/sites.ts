import { push } from '@/core/navigation'

/** A party branch that the consolidation project shows as an example. */
export interface Site {
  groupId: string
  groupName: string
  /** The organisation above it. */
  dgwName?: string
  /** 1: this week's recommendation. */
  isRecommendNow?: number
  currRecommend?: boolean
  listPic?: string
  views?: number
  ups?: number
}

/** Opens a point for observation. */
export const openSite = ({ groupId, groupName, dgwName, isRecommendNow, currRecommend }: Site, more: object) =>
  push({ name: 'demoObserve', query: { partyGroupId: groupId, groupName, dgwName, isRecommendNow, currRecommend, ...more } })
