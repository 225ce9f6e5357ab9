import { toOpen } from '@/components/ask/opening'
import { useDict } from '@/components/forms/dictionary'
import type { Time } from '@/core/dates'
import { push } from '@/core/navigation'
import { background, fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { handOver, useAppStore } from '@/core/store'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

declare module '@/core/store' {
  interface HandOver {
    /** The notice is new to the user. */
    showFeedback: boolean
  }
}

/** A notice of the party, as its lists have it. */
export interface NoticeRow {
  msgId: Id
  msgType: string
  msgTypeName?: string
  title?: string
  createTime: Time
  /** "0": not read yet. Those that the user has sent have no such mark. */
  readResult?: Id
}

/** A message of an inbox. One of the party announces a notice. */
export interface InnerMessage {
  recId: Id
  /** The notice. */
  businessId?: Id
  category: Id
  /** "0": not read yet. */
  isRead: Id
  msgTitle?: string
  content: string
  sender?: string
  createTime: Time
  /** What the phone's push service has brought has one. */
  id?: Id
}

/** The phone's push service brings messages, and notices of meetings in this form. */
interface PushedNotice { content: { moduleKey: 'PARTY_NODE_ZZSH', custom?: { sourceId: Id } } }
const isPushedNotice = (message: InnerMessage | PushedNotice): message is PushedNotice =>
  (message as PushedNotice).content?.moduleKey === 'PARTY_NODE_ZZSH'

/** What a `MessageRow` shows of either. */
export interface MessageEntry {
  /** Colour and label, as in "E44B45_学时". */
  badge?: string
  heading: string
  title?: string
  createTime: Time
  /** Not read yet; nothing where there is no such mark. */
  isNew?: boolean
}

/** By the mark of a notice or a message. */
export const isNew = (mark?: Id) => sameId(mark, 0)
const tellNew = (isNew: boolean) => handOver('showFeedback').put(isNew)
const openNotice = (msgId: Id, tabIndex = 0) => push({ name: 'noticeNoticeDetail', params: { msgId, tabIndex } })

/** There is no request for one message, so the screen gets it whole. */
export const openPlain = (message: InnerMessage) => push({ name: 'noticeNewDetail', params: { message } })

export const isPartyNotice = ({ category }: InnerMessage) => String(category).includes('PARTY')

/** Where a message is opened from, and what is known of it there. */
interface Openings {
  /** The notices that the user received. */
  notices: Pick<NoticeRow, 'msgId' | 'readResult'>
  /** The notices that the user sent. */
  sent: Pick<NoticeRow, 'msgId'>
  /** The inbox, which holds notices of the party and others. */
  inbox: InnerMessage
  push: InnerMessage | PushedNotice
  /** The notice that moves across the home screen. */
  marquee: { id: Id }
}

// What is new counts as read once it is open: without a network it may not.
const openers: { [From in keyof Openings]: (entry: Openings[From]) => Promise<unknown> } = {
  async notices(row) {
    const { msgId, readResult } = row
    tellNew(isNew(readResult))
    if (!await openNotice(msgId) || !isNew(readResult))
      return
    row.readResult = '1'
    background.optNodeMsgRead({ msgId })
    background.updateReadByBusinessId({ businessId: msgId, isRead: '1', recUserId: userId() })
  },

  sent({ msgId }) {
    tellNew(false)
    return openNotice(msgId, 1)
  },

  async inbox(row) {
    const { businessId: msgId, recId, isRead } = row
    const isNotice = isPartyNotice(row) && msgId !== undefined
    tellNew(isNew(isRead))
    if (!await (isNotice ? openNotice(msgId) : openPlain(row)) || !isNew(isRead))
      return
    row.isRead = '1'
    if (isNotice)
      background.optNodeMsgRead({ msgId })
    background.updateBox({ isRead: '1', recId })
    useAppStore().readOne()
  },

  async push(message) {
    if (!isPushedNotice(message))
      return openPlain(message)
    const msgId = message.content.custom?.sourceId
    const reply = await toOpen(() => fetchService.optResult({ msgId }))
    if (!msgId || reply?.code !== 0)
      return
    const isOpen = sameId(reply.data?.feedType, 0)
    tellNew(isOpen)
    if (await openNotice(msgId) && isOpen)
      background.optNodeMsgRead({ msgId })
  },

  async marquee({ id }) {
    if (!await openNotice(id))
      return
    background.optNodeMsgRead({ msgId: id })
    background.updateBox({ isRead: '1', recId: id })
  },
}

/** Opens a message, and marks it as read where it must be. */
export const openMessage = <From extends keyof Openings>(entry: Openings[From], from: From) => openers[from](entry)

const badges: Record<string, string> = {
  tzgg: '00c1de_通知',
  hjtx: 'de6d00_换届',
  hytx: 'de6d00_提醒',
  zzsh: '638f24_会议',
  fkqk: '2365b2_反馈',
}

export const noticeEntry = ({ msgType, msgTypeName, title, createTime, readResult }: Omit<NoticeRow, 'msgId'>): MessageEntry => ({
  badge: badges[msgType],
  heading: msgTypeName ?? '',
  title,
  createTime,
  isNew: (readResult ?? undefined) === undefined ? undefined : isNew(readResult),
})

/** The same for the messages of an inbox, once their kinds are known. */
export function useMessageEntries() {
  const { items } = useDict('GBZX', 'XSXG')
  return ({ category, msgTitle, createTime, isRead }: InnerMessage): MessageEntry => {
    const kind = items.value.find(({ key }) => sameId(key, category))
    return { badge: kind?.descp, heading: kind?.name ?? '通知消息', title: msgTitle, createTime, isNew: isNew(isRead) }
  }
}
