import type { Ref } from 'vue'
import { ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import type { ApiResponse } from '@/core/service'
import { $localStorage } from '@/core/storage'

export interface RecordState<T> {
  record: Ref<T | undefined>
  loading: Ref<boolean>
  netFailed: Ref<boolean>
  reload(): Promise<void>
}

interface RecordOptions {
  /** The phone's storage has it under this key, and shows it until the server answers. */
  stored?: string
  /** A refusal is not worth a message. */
  quiet?: boolean
  /** For a screen without `RecordView`: how it says every failure, the missing network too. */
  fail?: 'tip' | 'alert'
  /** Said when the server gives no reason. */
  failText?: string
}

/** The one record that a screen shows. `RecordView` draws it and what may come in its place. */
export function useRecord<T = any>(load: () => Promise<ApiResponse<T>>, { stored, quiet, fail, failText }: RecordOptions = {}): RecordState<T> {
  const record = ref(stored && $localStorage.get<T>(stored)) as Ref<T | undefined>
  const loading = ref(false)
  const netFailed = ref(false)

  async function reload() {
    loading.value = true
    netFailed.value = false
    const reply = await load()
    loading.value = false
    netFailed.value = reply.code === 444
    if (reply.code === 0) {
      record.value = reply.data ?? undefined
      if (stored)
        $localStorage.set(stored, record.value)
    }
    else if (fail || (!netFailed.value && !quiet))
      showFailure(reply, fail, failText)
  }

  void reload()

  return { record, loading, netFailed, reload }
}
