import { onActivated } from 'vue'
import { usePagedList } from '@/components/lists/pagedList'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { cache } from '@/core/storage'

export interface Channel { id: string, channelName: string }

const retries: Record<string, number> = {}

/** The channels below a root, for a screen that is kept. */
export function useChannels(root: string | undefined, stored: keyof typeof cache.keys) {
  async function load(): Promise<ApiResponse<Channel[]>> {
    const reply = await fetchService.currentChannel<Channel[]>({ id: root, publicWay: '0' })
    // A server that has just started has none for a while.
    retries[stored] ??= 0
    if (reply.code === 0 && !reply.data?.length && retries[stored]++ < 4) {
      await new Promise(resolve => setTimeout(resolve, 1000))
      return load()
    }
    if (reply.code === 0)
      cache.setVal(stored, reply.data ?? [])
    return reply
  }

  const list = usePagedList<Channel>({ load, whole: true, fail: 'alert' })
  list.rows.value = cache.getVal<Channel[]>(stored) || []

  // On the first visit, and again if there were none yet.
  onActivated(() => {
    if (root && !list.rows.value.length && !list.loading.value && !list.failure.value)
      list.reload()
  })
  return list
}
