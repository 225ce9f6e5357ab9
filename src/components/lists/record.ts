import type { Ref } from 'vue'
import { ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import { forTap } from '@/components/ask/opening'
import { tip } from '@/core/messages'
import type { ApiResponse } from '@/core/service'
import { $localStorage } from '@/core/storage'
import { useQuestions } from './questions'

export interface RecordState<T, Of extends unknown[] = []> {
  record: Ref<T | undefined>
  loading: Ref<boolean>
  /** Why it could not be had. */
  failure: Ref<string>
  /** Asks about something else, and takes away what was shown before. */
  ask(...of: Of): Promise<void>
  /** Repeats the last question. What is shown stays until the answer. */
  reload(): Promise<void>
  /** Waits for the answer under way, or asks again. */
  answered(): Promise<void>
  /**
   * For a tap that cannot do without it: waits for the answer, or asks again. Nothing if there is none, which the user is
   * told, or if they have gone elsewhere.
   */
  needed(): Promise<T | undefined>
  /** For a record that outlives its screen: the calling screen looks after it too. */
  follow(): void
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
  /** Once it is here it stays: a table, or what the user goes on writing in. */
  once?: boolean
}

const isEmpty = (value: unknown) => Array.isArray(value) ? !value.length : value === undefined

/**
 * The one record that a screen shows or decides by. `RecordView` draws it and what may come in its place. What it could
 * not have it asks for again (see `useQuestions`).
 */
export function useRecord<T = any, Of extends unknown[] = []>(
  load: (...of: Of) => Promise<ApiResponse<T>>,
  { later, stored, quiet, fail, failText, once }: RecordOptions = {},
): RecordState<T, Of> {
  const record = ref(stored && $localStorage.get<T>(stored)) as Ref<T | undefined>
  const { loading, failure, ask: question, follow } = useQuestions(() => once && record.value ? undefined : repeat(true))
  let asked = [] as unknown as Of
  let answer: Promise<void> | undefined

  const repeat = (quietly = false) => answer = question(() => load(...asked), { take, again: repeat, quietly })

  function take(reply: ApiResponse<T>) {
    if (reply.code === 0) {
      record.value = reply.data ?? undefined
      if (stored)
        $localStorage.set(stored, record.value)
    }
    else if (fail || !quiet) {
      // The block in the place of the record tells the rest.
      showFailure(reply, reply.lost && !record.value ? 'tip' : fail, failText)
    }
  }

  const reload = () => repeat()

  async function answered() {
    await (loading.value ? answer : reload())
    // Another question has taken its place.
    if (loading.value)
      await answered()
  }

  function ask(...of: Of) {
    asked = of
    record.value = undefined
    return reload()
  }

  async function needed() {
    if (isEmpty(record.value)) {
      const isHere = await forTap(() => answered().then(() => true))
      if (!isHere)
        return
    }
    if (!isEmpty(record.value))
      return record.value
    tip(failure.value || '暂无数据')
  }

  if (!later)
    reload()
  return { record, loading, failure, ask, reload, answered, needed, follow }
}
