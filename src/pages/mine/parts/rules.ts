import { settings } from '@/core/settings'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

/** How points are earned: what a day can bring at most (0: any number), and what today has brought. */
export interface Rule {
  pointId: string
  name: string
  desc: string
  dayMaxScore: Id
  hasScore: Id
  /** The screen where they are earned; nothing or "url" where there is none. */
  url?: string
}

/** How far the bar of a rule is filled. */
export const shareOf = ({ pointId, hasScore, dayMaxScore }: Rule) =>
  pointId === settings.fullBarRule && Number(hasScore) >= 1 ? '100%' : `${Number(hasScore) / (Number(dayMaxScore) || 10) * 100}%`

export const isDone = ({ hasScore, dayMaxScore }: Rule) => Number(dayMaxScore) !== 0 && sameId(hasScore, dayMaxScore)
export const leadsOn = ({ url }: Rule) => !!url && !/^url$/i.test(url)
