/*
 * Lists meetings by year, state and subject, and calls off single ones. `useMeetingList` joins a
 * filter with a paged list; `useCancel` returns a function that asks the user, calls the server
 * and then takes the row out of the list it was given.
 */
import { reactive } from 'vue'
import { confirmBox } from '@/components/ask/questions'
import { useSubmit } from '@/components/ask/submit'
import { usePagedList } from '@/components/lists/pagedList'
import { tip } from '@/core/messages'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import type { MeetingRow } from './meetings'
import { canCancel } from './meetings'

export const thisYear = () => new Date().getFullYear()

/** The meetings of one year, narrowed by their state and by words of their subject. */
export function useMeetingList(ask: (query: object) => Promise<ApiResponse>, more: (state: string) => object, state = '') {
  const filter = reactive({ state, words: '', year: thisYear() })
  const list = usePagedList<MeetingRow>({
    // The filter is read anew for each page. What `more` returns comes last and replaces fields of
    // the same name, such as the empty `userId`.
    load: pageNo => ask({
      dataYear: String(filter.year),
      id: '',
      initiatorFlag: '',
      pageNo,
      pageSize: 20,
      subType: '',
      theme: filter.words,
      userId: '',
      ...more(filter.state),
    }),
    key: row => row.id,
  })
  return { filter, ...list }
}
export type MeetingList = ReturnType<typeof useMeetingList>

/** Calls off one of the user's own meetings. */
export function useCancel() {
  const { submit } = useSubmit()

  async function ask({ startTime }: MeetingRow) {
    if (!await confirmBox('确认取消？'))
      return false
    // The question may have stood there for a while.
    const inTime = canCancel(startTime)
    if (!inTime)
      tip('距离会议开始只剩一小时，无法取消会议！')
    return inTime
  }

  return (list: MeetingList, row: MeetingRow) => submit({
    // Declining and being too late both give false, but only the latter shows a tip.
    ask: () => ask(row),
    call: () => fetchService.meet_updateUndo({ id: row.id, userId: userId() }),
    wait: '数据加载中...',
    ok: '操作成功',
    done: () => list.drop(row),
  })
}
