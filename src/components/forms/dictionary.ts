import { ref } from 'vue'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'

export interface DictItem { key: string, value: string, name?: string, descp?: string }

const withoutZeros = (key: Id) => String(key).replace(/^0+(?=\d)/, '')
/** Records may have the key "01" as 1. */
export const sameKey = (a: Id, b: Id) => withoutZeros(a) === withoutZeros(b)

const asked = new Map<string, Promise<DictItem[]>>()

/** A dictionary is asked once in a run of the app; after a failure, by its next user. */
function ask(catKey: string, treeKey: string) {
  const key = `${catKey} ${treeKey}`
  const answer = asked.get(key) ?? fetchService.dictValue<DictItem[]>({ catKey, treeKey }).then(({ code, data }) => {
    if (code === 0)
      return data ?? []
    asked.delete(key)
    return []
  })
  asked.set(key, answer)
  return answer
}

/** The entries of a dictionary; the fallback until they arrive, and when there are none. */
export function useDict(catKey: string, treeKey: string, fallback: DictItem[] = []) {
  const items = ref(fallback)

  async function load() {
    const entries = await ask(catKey, treeKey)
    if (entries.length)
      items.value = entries
  }
  load()

  return {
    items,
    load,
    /** The name of a code, else its value; empty for an unknown one. */
    label(code: Id) {
      const entry = items.value.find(({ key }) => sameKey(key, code))
      return entry?.name ?? entry?.value ?? ''
    },
  }
}
