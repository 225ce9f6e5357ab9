import type { RouteLocationRaw } from 'vue-router'
import { callNative } from './native'
import type { Destination } from './navigation'
import { replace, router } from './navigation'

declare global {
  interface Window {
    /** Takes the back key over, whole. */
    onBack?(): unknown
  }
}

const handlers: { run(): void }[] = []
let lastStep = Date.now()

/** Takes the next press of the back key: a layer that opens, or a screen that asks before it is left. Gives the removal. */
export function onBack(run: () => void) {
  const entry = { run }
  handlers.push(entry)
  return () => {
    const at = handlers.indexOf(entry)
    if (at >= 0)
      handlers.splice(at, 1)
  }
}

/** Lets the newest layer close itself; false when none is open. */
export function hideDialog() {
  const newest = handlers[handlers.length - 1]
  newest?.run()
  return !!newest
}

export const getDialogNum = () => handlers.length

/** Every way back ends here: the arrow of the header, the phone's key, `history.back`. */
export function back(): unknown {
  if (window.onBack)
    return window.onBack()
  const { name } = router.currentRoute.value
  if (name === 'videoDetail' || name === 'longVideo')
    window.audioPlayer?.show()
  if (hideDialog())
    return
  if (name === 'home')
    return void callNative('exitApp')
  // A second press while the screen still changes would skip one.
  if (Date.now() - lastStep < 300)
    return
  stepBack()
}

let lastLeft: unknown

/** For a screen that is done, such as a picker: one step back, however often it was tapped. */
export function stepBack() {
  const here = router.currentRoute.value
  if (here === lastLeft && Date.now() - lastStep < 300)
    return
  lastLeft = here
  lastStep = Date.now()
  history.go(-1)
}

/** One step back after a last word, unless the user has left by then. */
export function backAfter(ms: number) {
  const here = router.currentRoute.value
  setTimeout(() => {
    if (router.currentRoute.value === here)
      stepBack()
  }, ms)
}

/** Ends this screen in another. If that is the one before it, in a step back: twice in a row, it would take two to leave it. */
export const backTo = (to: Destination) =>
  history.state?.back === router.resolve(to as RouteLocationRaw).fullPath ? stepBack() : void replace(to)

export const goHome = () => replace({ name: 'home' })
