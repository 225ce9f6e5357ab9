import { computed } from 'vue'
import type { RecordState } from '@/components/lists/record'
import { useRecord } from '@/components/lists/record'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'

export interface DictItem { key: string, value: string, name?: string, descp?: string }

const withoutZeros = (key: Id) => String(key).replace(/^0+(?=\d)/, '')
/** Records may have the key "01" as 1. */
export const sameKey = (a: Id, b: Id) => withoutZeros(a) === withoutZeros(b)

/** A table is asked for once in a run of the app, and all who use it see the same. */
const tables = new Map<string, RecordState<any[]>>()

/** The entries of a table; the fallback until they arrive, and when there are none. */
export function useTable<T>(key: string, ask: () => Promise<ApiResponse<T[]>>, fallback: T[] = []) {
  const known = tables.get(key) as RecordState<T[]> | undefined
  known?.follow()
  const table = known ?? useRecord(ask, { quiet: true, once: true })
  tables.set(key, table)
  const { record, failure, answered, needed } = table
  return { items: computed(() => record.value?.length ? record.value : fallback), record, failure, load: answered, needed }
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
