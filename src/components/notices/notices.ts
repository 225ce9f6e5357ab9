import { useDict } from '@/components/forms/dictionary'
import { push } from '@/core/navigation'
import { background, fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { handOver, useAppStore } from '@/core/store'
import { sameId } from '@/core/values'

declare module '@/core/store' {
  interface HandOver {
    /** The notice is new to the user. */
    showFeedback: boolean
  }
}

type Id = string | number

const tellNew = (isNew: boolean) => handOver('showFeedback').put(isNew)
const openNotice = (msgId: Id, tabIndex = 0) => push({ name: 'noticeNoticeDetail', params: { msgId, tabIndex } })

/** There is no request for one message, so the screen gets it whole. */
export const openPlain = (message: any) => push({ name: 'noticeNewDetail', params: { message } })

export const isPartyNotice = ({ category }: { category?: string }) => !!category?.includes('PARTY')

// What is new counts as read once it is open: without a network it may not.
const openers = {
  /** Of the notices that the user received. */
  async notices(row: any) {
    const isNew = row.readResult === '0'
    tellNew(isNew)
    if (!await openNotice(row.msgId) || !isNew)
      return
    row.readResult = '1'
    void background.optNodeMsgRead({ msgId: row.msgId })
    void background.updateReadByBusinessId({ businessId: row.msgId, isRead: '1', recUserId: userId() })
  },

  /** Of the notices that the user sent. */
  sent(row: any) {
    tellNew(false)
    return openNotice(row.msgId, 1)
  },

  /** Of the inbox, which holds notices of the party and others. */
  async inbox(row: any) {
    const { businessId, recId } = row
    const isNotice = isPartyNotice(row)
    const isNew = row.isRead === '0'
    tellNew(isNew)
    if (!await (isNotice ? openNotice(businessId) : openPlain(row)) || !isNew)
      return
    row.isRead = '1'
    if (isNotice)
      void background.optNodeMsgRead({ msgId: businessId })
    void background.updateBox({ isRead: '1', recId })
    useAppStore().readOne()
  },

  /** Of the phone's push service. */
  async push(message: any) {
    if (message.content?.moduleKey !== 'PARTY_NODE_ZZSH')
      return openPlain(message)
    const msgId = message.content.custom?.sourceId
    const { code, data } = await fetchService.optResult({ msgId })
    if (code !== 0)
      return
    const isOpen = String(data?.feedType) === '0'
    tellNew(isOpen)
    if (await openNotice(msgId) && isOpen)
      void background.optNodeMsgRead({ msgId })
  },

  /** The one that moves across the home screen. */
  async marquee({ id }: any) {
    if (!await openNotice(id))
      return
    void background.optNodeMsgRead({ msgId: id })
    void background.updateBox({ isRead: '1', recId: id })
  },
}

/** Opens a message, and marks it as read where it must be. */
export const openMessage = (entry: any, from: keyof typeof openers): Promise<unknown> => openers[from](entry)

const noticeBadges: Record<string, string> = {
  tzgg: '00c1de_通知',
  hjtx: 'de6d00_换届',
  hytx: 'de6d00_提醒',
  zzsh: '638f24_会议',
  fkqk: '2365b2_反馈',
}

/** What a `MessageRow` says about the kind of a notice. */
export const noticeKind = ({ msgType, msgTypeName }: any) => ({ heading: msgTypeName ?? '', badge: noticeBadges[msgType] })

/** The same for the messages of an inbox. */
export function useMessageKinds() {
  const { items } = useDict('GBZX', 'XSXG')
  return ({ category }: any) => {
    const kind = items.value.find(({ key }) => sameId(key, category))
    return { heading: kind?.name ?? '通知消息', badge: kind?.descp }
  }
}
