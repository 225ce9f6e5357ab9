import { useTimeoutFn } from '@vueuse/core'
import { onActivated, ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import { fetchService } from '@/core/service'
import { cache } from '@/core/storage'

export interface Channel { id: string, channelName: string }

const retries: Record<string, number> = {}

/** The channels below a root, for a screen that is kept: what failed is tried again when it is shown again. */
export function useChannels(root: string | undefined, stored: keyof typeof cache.keys) {
  const channels = ref(cache.getVal<Channel[]>(stored) || [])
  const loading = ref(false)
  const failed = ref(false)

  async function load() {
    loading.value = true
    failed.value = false
    const reply = await fetchService.currentChannel<Channel[]>({ id: root, publicWay: '0' })
    // A server that has just started has none for a while.
    retries[stored] ??= 0
    if (reply.code === 0 && !reply.data?.length && retries[stored]++ < 4)
      return later()
    loading.value = false
    failed.value = reply.code !== 0
    if (failed.value)
      return showFailure(reply, 'alert')
    channels.value = reply.data ?? []
    cache.setVal(stored, channels.value)
  }
  const { start: later } = useTimeoutFn(load, 1000, { immediate: false })

  onActivated(() => {
    if (root && !channels.value.length && !loading.value)
      void load()
  })
  return { channels, loading, failed, load }
}
