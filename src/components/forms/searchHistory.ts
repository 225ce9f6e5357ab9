/*
 * Keeps a list in memory and in local storage alike: additions, removals and clearing all pass
 * through `keep`, which cuts and writes it.
 */
import type { Ref } from 'vue'
import { ref } from 'vue'
import { confirmBox } from '@/components/ask/questions'
import { $localStorage } from '@/core/storage'

/** The last ten things searched for, the newest first, kept on the phone. */
export function useSearchHistory<T>(key: string, id: (item: T) => string | number) {
  const items = ref($localStorage.get<T[]>(key) ?? []) as Ref<T[]>

  function keep(next: T[]) {
    items.value = next.slice(0, 10)
    $localStorage.set(key, items.value)
  }
  const without = (item: T) => items.value.filter(other => id(other) !== id(item))

  return {
    items,
    // Taking out the equal item first moves a repeated search to the front, not into a second
    // entry.
    add: (item: T) => keep([item, ...without(item)]),
    remove: (item: T) => keep(without(item)),
    async clear() {
      if (await confirmBox('是否清空历史记录？'))
        keep([])
    },
  }
}
