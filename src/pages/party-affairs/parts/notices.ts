import dayjs from 'dayjs'
import type { FileRecord } from '@/components/content/records'
import type { Time } from '@/core/dates'
import { formatDataUtil } from '@/core/dates'
import type { Id } from '@/core/values'
import { isYes, sameId } from '@/core/values'

export interface Notice {
  title: string
  nodeMsg: string
  createTime: Time
  senderName?: string
  annexList?: FileRecord[]
  msgType: string
  /** "1": the sender wants an answer. */
  feedBack: Id
  /** For so many hours. */
  laterHourFeedback: number
}

/** Is an answer still due? `feedType` is the one that the user gave, "0" for none. Meetings can do without a time limit. */
export function awaitsFeedback({ msgType, feedBack, createTime, laterHourFeedback }: Notice, feedType?: Id, now = Date.now()) {
  if (!isYes(feedBack) || !sameId(feedType, 0))
    return false
  const isLimitless = msgType === 'zzsh' && Number(laterHourFeedback) === 0
  return isLimitless || formatDataUtil(now, dayjs(createTime).add(Number(laterHourFeedback), 'hour').toDate()) > 0
}
