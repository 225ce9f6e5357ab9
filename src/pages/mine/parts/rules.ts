import { settings } from '@/core/settings'

/** How points are earned: what a day can bring at most (0: any number), and what today has brought. */
export interface Rule {
  pointId: string
  name: string
  desc: string
  dayMaxScore: number
  hasScore: number
  /** The screen where they are earned; nothing or "url" where there is none. */
  url?: string
}

/** How far the bar of a rule is filled. */
export const shareOf = ({ pointId, hasScore, dayMaxScore }: Rule) =>
  pointId === settings.fullBarRule && hasScore >= 1 ? '100%' : `${hasScore / (dayMaxScore || 10) * 100}%`

export const isDone = ({ hasScore, dayMaxScore }: Rule) => dayMaxScore !== 0 && hasScore === dayMaxScore
export const leadsOn = ({ url }: Rule) => !!url && !/^url$/i.test(url)
