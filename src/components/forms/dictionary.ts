import type { Ref } from 'vue'
import { ref } from 'vue'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'

export interface DictItem { key: string, value: string, name?: string, descp?: string }

const withoutZeros = (key: Id) => String(key).replace(/^0+(?=\d)/, '')
/** Records may have the key "01" as 1. */
export const sameKey = (a: Id, b: Id) => withoutZeros(a) === withoutZeros(b)

const asked = new Map<string, Promise<unknown[] | undefined>>()

/** A table is asked for once in a run of the app; after a failure, by its next user. */
function askOnce<T>(key: string, ask: () => Promise<ApiResponse<T[]>>) {
  const answer = asked.get(key) ?? ask().then(({ code, data }) => {
    if (code === 0)
      return data ?? []
    asked.delete(key)
  })
  asked.set(key, answer)
  return answer as Promise<T[] | undefined>
}

/** The entries of a table; the fallback until they arrive, and when there are none. */
export function useTable<T>(key: string, ask: () => Promise<ApiResponse<T[]>>, fallback: T[] = []) {
  const items = ref(fallback) as Ref<T[]>
  const failed = ref(false)

  async function load() {
    failed.value = false
    const entries = await askOnce(key, ask)
    failed.value = !entries
    if (entries?.length)
      items.value = entries
  }
  load()

  return { items, failed, load }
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
