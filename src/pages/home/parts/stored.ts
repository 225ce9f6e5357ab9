import { onActivated } from 'vue'
import type { RecordState } from '@/components/lists/record'
import { useRecord } from '@/components/lists/record'
import { anyAnswer } from '@/core/lost'
import type { ApiResponse } from '@/core/service'
import { $localStorage, StorageKeys } from '@/core/storage'

type Key = 'HOME_BANNER' | 'HOME_VIDEO_LIST' | 'HOME_PARTY_LIST'

/**
 * A list of the home screen, which shows at once as it was stored and is asked for again after an hour. All these lists
 * go by one time, that of the videos. An empty or refused reply changes nothing. There are no rows, not even none, before
 * the first answer.
 */
export function useStoredList<T>(key: Key, ask: () => Promise<ApiResponse<T[]>>, how = { quiet: true }) {
  const list: RecordState<T[]> = useRecord<T[]>(async () => {
    const reply = await ask()
    if (!reply.lost)
      rows.value ??= []
    if (reply.code !== 0)
      return reply
    if (!reply.data?.length)
      return { ...reply, data: rows.value! }
    if (key === 'HOME_VIDEO_LIST')
      $localStorage.set(StorageKeys.HOME_FETCH_TIME, Date.now())
    return reply
  }, { ...how, later: true, once: true, stored: key })
  const { record: rows, reload: load } = list
  if (!rows.value?.length)
    rows.value = undefined

  const isOld = () => Date.now() - ($localStorage.get<number>(StorageKeys.HOME_FETCH_TIME) ?? 0) > 3_600_000

  return { rows, load, isDue: () => !rows.value?.length || isOld() }
}

/** What the home screen asks for on every visit. */
export function askOnVisit<T>(load: () => Promise<ApiResponse<T>>, stored?: string) {
  const { record, reload } = useRecord<T>(load, { later: true, quiet: true, stored })
  onActivated(reload)
  return record
}

/**
 * A record that takes its place in the page at once, as the server last gave it, so that nothing jumps when the answer
 * comes. False when there was none; undefined, and the place is kept, while nobody knows.
 */
export const useLastReply = <T extends object>(key: string, ask: () => Promise<ApiResponse<T>>, isShown: (record: T) => unknown) =>
  askOnVisit<T | false>(() => anyAnswer(ask(), ({ code, data }) => code === 0 && !!data && !!isShown(data) && data), key)
