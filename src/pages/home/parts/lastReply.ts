import { shallowRef } from 'vue'
import type { ApiResponse } from '@/core/service'
import { $localStorage } from '@/core/storage'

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
