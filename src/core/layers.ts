import { ref } from 'vue'

/** What lies over the screens, the newest last. */
const handlers: { run(): void }[] = []

/** Grows whenever something else comes under the user's finger: a layer has opened or closed. */
export const layerChanges = ref(0)

/** What is there now has come by itself: the screen before it was done. */
export const handedBack = ref(false)

/** Takes the next press of the back key: a layer that opens, or a screen that asks before it is left. Gives the removal. */
export function onBack(run: () => void) {
  const entry = { run }
  handlers.push(entry)
  layerChanges.value++
  return () => {
    const at = handlers.indexOf(entry)
    if (at < 0)
      return
    handlers.splice(at, 1)
    layerChanges.value++
  }
}

/** Lets the newest layer close itself; false when none is open. */
export function hideDialog() {
  const newest = handlers[handlers.length - 1]
  newest?.run()
  return !!newest
}

export const getDialogNum = () => handlers.length
