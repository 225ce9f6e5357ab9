import type { Ref } from 'vue'
import { ref } from 'vue'
import { reasonOf, showFailure } from '@/components/ask/failure'
import type { ApiResponse } from '@/core/service'
import { $localStorage } from '@/core/storage'

export interface RecordState<T, Of extends unknown[] = []> {
  record: Ref<T | undefined>
  loading: Ref<boolean>
  /** Why it could not be had. */
  failure: Ref<string>
  /** Asks about something else, and takes away what was shown before. */
  ask(...of: Of): Promise<void>
  /** Repeats the last question. What is shown stays until the answer. */
  reload(): Promise<void>
}

interface RecordOptions {
  /** The screen itself asks first: for what depends on a month, an area or a choice. */
  later?: boolean
  /** The phone's storage has it under this key, and shows it until the server answers. */
  stored?: string
  /** A refusal is not worth a message. */
  quiet?: boolean
  /** For a screen without `RecordView`: how it says every failure, the missing network too. */
  fail?: 'tip' | 'alert'
  /** Said when the server gives no reason. With an empty one nothing is. */
  failText?: string
}

/**
 * The one record that a screen shows. `RecordView` draws it and what may come in its place. Only the latest question
 * counts.
 */
export function useRecord<T = any, Of extends unknown[] = []>(
  load: (...of: Of) => Promise<ApiResponse<T>>,
  { later, stored, quiet, fail, failText }: RecordOptions = {},
): RecordState<T, Of> {
  const record = ref(stored && $localStorage.get<T>(stored)) as Ref<T | undefined>
  const loading = ref(false)
  const failure = ref('')
  let latest = 0
  let asked = [] as unknown as Of

  function ask(...of: Of) {
    asked = of
    record.value = undefined
    return reload()
  }

  async function reload() {
    const mine = ++latest
    loading.value = true
    failure.value = ''
    const reply = await load(...asked)
    if (mine !== latest)
      return
    loading.value = false
    if (reply.code === 0) {
      record.value = reply.data ?? undefined
      if (stored)
        $localStorage.set(stored, record.value)
    }
    else {
      failure.value = reasonOf(reply)
      // `RecordView` tells of a missing network in the place of a record; behind one, nobody would see it.
      if (fail || (!quiet && (reply.code !== 444 || (record.value && !stored))))
        showFailure(reply, fail, failText)
    }
  }

  if (!later)
    reload()
  return { record, loading, failure, ask, reload }
}
