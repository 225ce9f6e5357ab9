import { onActivated, onBeforeUnmount, onDeactivated, onMounted, readonly, ref } from 'vue'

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
  onMounted(turn(true))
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
