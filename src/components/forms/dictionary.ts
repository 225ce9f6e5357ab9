import type { Ref } from 'vue'
import { ref } from 'vue'
import { reasonOf } from '@/components/ask/failure'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'

export interface DictItem { key: string, value: string, name?: string, descp?: string }

const withoutZeros = (key: Id) => String(key).replace(/^0+(?=\d)/, '')
/** Records may have the key "01" as 1. */
export const sameKey = (a: Id, b: Id) => withoutZeros(a) === withoutZeros(b)

const asked = new Map<string, Promise<ApiResponse>>()

/** A table is asked for once in a run of the app; after a failure, by its next user. */
function askOnce<T>(key: string, ask: () => Promise<ApiResponse<T[] | null>>): Promise<ApiResponse<T[] | null>> {
  const answer = asked.get(key) ?? ask().then((reply) => {
    if (reply.code !== 0)
      asked.delete(key)
    return reply
  })
  asked.set(key, answer)
  return answer
}

/** The entries of a table; the fallback until they arrive, and when there are none. */
export function useTable<T>(key: string, ask: () => Promise<ApiResponse<T[]>>, fallback: T[] = []) {
  const items = ref(fallback) as Ref<T[]>
  const failure = ref('')

  async function load() {
    failure.value = ''
    const reply = await askOnce(key, ask)
    if (reply.code !== 0)
      failure.value = reasonOf(reply)
    else if (reply.data?.length)
      items.value = reply.data
  }
  load()

  return { items, failure, load }
}

export function useDict(catKey: string, treeKey: string, fallback?: DictItem[]) {
  const table = useTable(`${catKey} ${treeKey}`, () => fetchService.dictValue<DictItem[]>({ catKey, treeKey }), fallback)
  return {
    ...table,
    /** The name of a code, else its value; empty for an unknown one. */
    label(code: Id) {
      const entry = table.items.value.find(({ key }) => sameKey(key, code))
      return entry?.name ?? entry?.value ?? ''
    },
  }
}
