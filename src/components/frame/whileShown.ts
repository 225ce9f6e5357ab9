import type { ComponentInternalInstance } from 'vue'
import { getCurrentInstance, onActivated, onBeforeUnmount, onDeactivated, onMounted, readonly, ref } from 'vue'

/** A kept screen that was left still builds what comes late. */
const isHidden = (view: ComponentInternalInstance | null): boolean => !!view && (view.isDeactivated || isHidden(view.parent))

/** For what runs only while its screen is on top: a kept screen lives on when it is left. */
export function useWhileShown(start: () => void, stop?: () => void) {
  let shown = false
  const turn = (now: boolean) => () => {
    if (now === shown)
      return
    shown = now
    if (now)
      start()
    else
      stop?.()
  }
  onMounted(() => isHidden(getCurrentInstance()) || turn(true)())
  onActivated(turn(true))
  onDeactivated(turn(false))
  onBeforeUnmount(turn(false))
}

/** Whether the screen is on top, for what it shows then alone. */
export function useShown() {
  const shown = ref(false)
  useWhileShown(() => { shown.value = true }, () => { shown.value = false })
  return readonly(shown)
}
