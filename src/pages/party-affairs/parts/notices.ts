import type { FileRecord } from '@/components/content/records'
import { formatDataUtil } from '@/core/dates'

export interface Notice {
  title: string
  nodeMsg: string
  createTime: number
  senderName?: string
  annexList?: FileRecord[]
  msgType: string
  /** "1": the sender wants an answer. */
  feedBack: string
  /** For so many hours. */
  laterHourFeedback: number
}

/** Is an answer still due? `feedType` is the one that the user gave, "0" for none. Meetings can do without a time limit. */
export function awaitsFeedback({ msgType, feedBack, createTime, laterHourFeedback }: Notice, feedType: unknown, now = Date.now()) {
  if (feedBack !== '1' || feedType !== '0')
    return false
  const isLimitless = msgType === 'zzsh' && Number(laterHourFeedback) === 0
  return isLimitless || formatDataUtil(now, createTime + laterHourFeedback * 3_600_000) > 0
}
