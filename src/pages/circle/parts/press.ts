import { onScopeDispose, shallowRef } from 'vue'

/** Tells a tap on a row from a press of half a second. A press that `hold` does not want counts as a tap. */
export function usePress<T>(tap: (row: T) => void, hold: (row: T) => boolean) {
  const pressed = shallowRef<T>()
  let timer: number | undefined

  function cancel() {
    clearTimeout(timer)
    pressed.value = undefined
  }
  function start(row: T) {
    cancel()
    pressed.value = row
    timer = window.setTimeout(() => {
      if (hold(row))
        pressed.value = undefined
    }, 500)
  }
  function end(event: Event) {
    // No click may follow: by then a question can lie under the finger.
    if (event.cancelable)
      event.preventDefault()
    const row = pressed.value
    cancel()
    if (row)
      tap(row)
  }
  onScopeDispose(cancel)

  return { pressed, start, end, cancel }
}
