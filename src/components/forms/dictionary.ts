import { ref } from 'vue'
import { fetchService } from '@/core/service'
import { sameId } from '@/core/values'

export interface DictItem { key: string, value: string, name?: string, descp?: string }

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
  void load()

  return {
    items,
    load,
    /** The name of a code, else its value; empty for an unknown one. */
    label(code: string | number) {
      const entry = items.value.find(({ key }) => sameId(key, code))
      return entry?.name ?? entry?.value ?? ''
    },
  }
}
