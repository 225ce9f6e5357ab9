import { useEventListener } from '@vueuse/core'
import type { Ref } from 'vue'
import { onActivated, onBeforeUnmount, onDeactivated, onMounted, onUpdated } from 'vue'
import { $sessionStorage } from '@/core/storage'

/**
 * Elements forget how far they were scrolled when their kept screen is left. This one does not; with a key it
 * remembers even when the screen is built afresh, as soon as there are rows to scroll.
 */
export function useKeptScroll(box: Readonly<Ref<HTMLElement | null | undefined>>, key?: string) {
  let top = (key && $sessionStorage.get<number>(key)) || 0
  let waiting = top > 0

  const restore = () => { box.value!.scrollTop = top }
  const store = () => { if (key) $sessionStorage.set(key, top) }
  function restoreOnce() {
    if (!waiting || box.value!.scrollHeight <= box.value!.clientHeight)
      return
    waiting = false
    restore()
  }

  useEventListener(box, 'scroll', () => {
    if (box.value?.isConnected && !waiting)
      top = box.value.scrollTop
  }, { passive: true })
  onMounted(restoreOnce)
  onUpdated(restoreOnce)
  onActivated(restore)
  onDeactivated(store)
  onBeforeUnmount(store)
}
