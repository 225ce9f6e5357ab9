import { shallowRef } from 'vue'
import type { ApiResponse } from '@/core/service'
import { $localStorage, StorageKeys } from '@/core/storage'

type Key = 'HOME_BANNER' | 'HOME_VIDEO_LIST' | 'HOME_PARTY_LIST'

/**
 * A list of the home screen, which shows at once as it was stored and is asked for again after an hour. All these lists
 * go by one time, that of the videos. An empty or refused reply changes nothing. There are no rows, not even none, before
 * the first answer.
 */
export function useStoredList<T>(key: Key, ask: () => Promise<ApiResponse<T[]>>) {
  const stored = $localStorage.get<T[]>(key)
  const rows = shallowRef(Array.isArray(stored) && stored.length ? stored : undefined)

  function put(list: T[]) {
    rows.value = list
    $localStorage.set(key, list)
  }

  async function load() {
    const reply = await ask()
    if (reply.code === 0 && reply.data?.length) {
      put(reply.data)
      if (key === 'HOME_VIDEO_LIST')
        $localStorage.set(StorageKeys.HOME_FETCH_TIME, Date.now())
    }
    rows.value ??= []
    return reply
  }

  const isOld = () => Date.now() - ($localStorage.get<number>(StorageKeys.HOME_FETCH_TIME) ?? 0) > 3_600_000

  return {
    rows,
    put,
    load,
    isDue: () => !rows.value?.length || isOld(),
  }
}

/**
 * A record that takes its place in the page at once, as the server last gave it, so that nothing jumps when the answer
 * comes. Null when there was none; undefined, and the place is kept, while nobody knows.
 */
export function useLastReply<T extends object>(key: string, ask: () => Promise<ApiResponse<T>>, isShown: (record: T) => unknown) {
  const record = shallowRef($localStorage.get<T | null>(key))

  async function load() {
    const { code, data } = await ask()
    record.value = code === 0 && data && isShown(data) ? data : null
    if (code === 0)
      $localStorage.set(key, record.value)
  }

  return { record, load }
}
