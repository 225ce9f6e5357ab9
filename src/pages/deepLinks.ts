/*
 * Turns a number and an argument from the phone into a screen. `openDeepLink` looks the number up
 * in a table of handlers, some of which first ask the server for the record that their screen
 * needs. On the login screen it stores the pair in the hand-over `deepLink` instead, and a router
 * guard calls it again once the home screen is reached.
 */
import { toOpen } from '@/components/ask/opening'
import { openMedia } from '@/components/content/open'
import { openMessage, openPlain } from '@/components/notices/notices'
import { openOutside } from '@/core/links'
import { offers } from '@/core/native'
import { push, router } from '@/core/navigation'
import { background, fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { $localStorage, StorageKeys } from '@/core/storage'
import { handOver, useAppStore } from '@/core/store'

declare module '@/core/store' {
  interface HandOver {
    /** What the phone wants to open as soon as the user is in. */
    deepLink: [code: number | string, argument: string]
  }
}

const openMeeting = (orgLifeId: string) => push({ name: 'sanhuiyikeDetail', params: { orgLifeId }, query: { fromType: 'shyk' } })

/** What the phone opens by number, from its messages and its own screens. */
const h5OpenHandlers: Record<string, (argument: string) => unknown> = {
  1: id => push({ name: 'mistbridgeNewsDetail', params: { id } }),
  // Without the phone's `openUrlAdapt` the address is only logged.
  2: address => offers('openUrlAdapt') ? openOutside(address, { token: false }) : console.error('需在手机上操作:', address),
  3: () => push({ name: 'oneAnswerEveryday' }),
  4: () => push({ name: 'applicationList', params: { index: 1 } }),
  async 5(id) {
    const reply = await toOpen(() => fetchService.contentDetailNew(id))
    // A refused reply still opens the video: the id alone, with an empty title, stands in for the
    // record. An audio, number 6, opens only with its record.
    if (reply)
      openMedia(reply.data?.newsContent ?? { id, title: '' }, true, [], { query: { id } })
  },
  async 6(id) {
    const reply = await toOpen(() => fetchService.contentPageDetail(id))
    if (reply?.code === 0 && reply.data?.newsContent)
      openMedia(reply.data.newsContent, false, [], { query: { id } })
  },
  7: () => push({ name: 'groupInfoList' }),
  8: id => push({ name: 'mistbridgeNewsDetail', params: { id, title: '动态' } }),
  9: id => push({ name: 'mistbridgeNewsDetail', params: { id, title: '示范带' } }),
  10: () => push({ name: 'onlineObservation', params: { title: '现场会导览' } }),
  11() {
    useAppStore().workingTrends_tabIndex = 3
    push({ name: 'workingTrends' })
  },
  12: id => push({ name: 'policyActivityDetail', query: { id, flag: 3 } }),
  13: msgId => openMessage({ msgId, readResult: '0' }, 'notices'),
  14: openMeeting,
  15: openMeeting,
  16: openMeeting,
  17: () => push({ name: 'newTermReminderDetail' }),
  18() {
    // The argument is ignored: the branch is the one remembered in storage, and without it nothing
    // opens.
    const branch = $localStorage.get<{ id: string }>(StorageKeys.MEMORABILIA_DATA)
    if (branch?.id)
      push({ name: 'branchSpace', params: { id: branch.id } })
  },
  19: id => push({ name: 'notifyDetail', params: { id } }),
  async 20(msgId) {
    const id = userId()
    const reply = await toOpen(() => fetchService.pageMsg({ loginId: id, recUserId: id, limit: 1, page: 1, pageSize: '20', msgId }))
    const message = reply?.code === 0 && reply.data?.[0]
    // The message is marked as read only after `openPlain` has reported success, so one that did
    // not open stays unread.
    if (message && await openPlain(message))
      background.updateBox({ isRead: '1', recId: message.recId })
  },
}

/**
 * A push message may open the closed app: it comes while the remembered user is being logged in, or is about to be. What
 * it names then opens over the home screen, unless somebody else logs in.
 */
export function openDeepLink(code: number | string, argument: string) {
  // Keys of an object are text, so 15 and `'15'` find the same handler. A number without one does
  // nothing.
  if (router.currentRoute.value.name !== 'login')
    return void h5OpenHandlers[code]?.(argument)
  const waiting = handOver('deepLink')
  waiting.put([code, argument])
  const forget = router.afterEach(({ name }, _from, failure) => {
    // A failed navigation, or one to another screen such as `findPwd`, leaves the guard in place.
    if (failure || name !== 'home')
      return
    // The guard goes first, so that later visits to the home screen don't run it again.
    forget()
    const link = waiting.take()
    if (link)
      openDeepLink(...link)
  })
}
