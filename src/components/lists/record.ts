import type { Ref } from 'vue'
import { ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import type { ApiResponse } from '@/core/service'

export interface RecordState<T> {
  record: Ref<T | undefined>
  loading: Ref<boolean>
  netFailed: Ref<boolean>
  reload(): Promise<void>
}

/** The one record that a screen shows. `RecordView` draws it and what may come in its place. */
export function useRecord<T = any>(load: () => Promise<ApiResponse<T>>): RecordState<T> {
  const record = ref() as Ref<T | undefined>
  const loading = ref(false)
  const netFailed = ref(false)

  async function reload() {
    loading.value = true
    netFailed.value = false
    const reply = await load()
    loading.value = false
    netFailed.value = reply.code === 444
    if (reply.code === 0)
      record.value = reply.data ?? undefined
    else if (!netFailed.value)
      showFailure(reply)
  }
  void reload()

  return { record, loading, netFailed, reload }
}
