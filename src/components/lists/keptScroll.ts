import type { MaybeElement } from '@vueuse/core'
import { unrefElement, useEventListener } from '@vueuse/core'
import type { Ref } from 'vue'
import { computed, onActivated, onBeforeUnmount, onDeactivated, onMounted, onUpdated } from 'vue'
import { $sessionStorage } from '@/core/storage'

type Position = [left: number, top: number]

const canScroll = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight

/**
 * Elements forget how far they were scrolled when their kept screen is left. This one does not; with a key it
 * remembers even when the screen is built afresh, as soon as there are rows to scroll. The result is for rows that are
 * drawn by another component.
 */
export function useKeptScroll(place: Readonly<Ref<MaybeElement>>, key?: string) {
  const box = computed(() => unrefElement(place) as HTMLElement | null | undefined)
  let position: Position = (key && $sessionStorage.get<Position>(key)) || [0, 0]
  let waiting = position.some(Boolean)

  // To set it makes the browser lay out the whole page at once: not for a place at the start.
  function restore() {
    if (waiting || !position.some(Boolean))
      return
    const [left, top] = position
    box.value!.scrollTo(left, top)
    // Rows that are loaded again begin at the top.
    position = [box.value!.scrollLeft, box.value!.scrollTop]
  }
  const store = () => { if (key) $sessionStorage.set(key, position) }
  function restoreOnce() {
    if (!waiting || !canScroll(box.value!))
      return
    waiting = false
    restore()
  }

  useEventListener(box, 'scroll', () => {
    if (box.value?.isConnected && !waiting)
      position = [box.value.scrollLeft, box.value.scrollTop]
  }, { passive: true })
  onMounted(restoreOnce)
  onUpdated(restoreOnce)
  onActivated(restore)
  onDeactivated(store)
  onBeforeUnmount(store)
  return restoreOnce
}
