import type { RouteLocationRaw } from 'vue-router'
import { getDialogNum, handedBack, hideDialog, onBack } from './layers'
import { callNative } from './native'
import type { Destination } from './navigation'
import { replace, router, stay } from './navigation'

export { getDialogNum, hideDialog, onBack }

declare global {
  interface Window {
    /** Takes the back key over, whole. */
    onBack?(): unknown
  }
}

let lastStep = Date.now()

/** Every way back ends here: the arrow of the header, the phone's key, `history.back`. */
export function back(): unknown {
  if (window.onBack)
    return window.onBack()
  const { name } = router.currentRoute.value
  if (name === 'videoDetail' || name === 'longVideo')
    window.audioPlayer?.show()
  if (hideDialog())
    return
  // While something that was tapped there still loads, the press is for that.
  if (name === 'home')
    return void (stay() || callNative('exitApp'))
  // A second press while the screen still changes would skip one.
  if (Date.now() - lastStep < 300)
    return
  step()
}

let lastLeft: unknown

/** One step, however often it was tapped. */
function step(steps = 1) {
  const here = router.currentRoute.value
  if (here === lastLeft && Date.now() - lastStep < 300)
    return
  lastLeft = here
  lastStep = Date.now()
  history.go(-steps)
}

/** For a screen that is done, such as a picker. A frame may have added steps. */
export function stepBack(steps?: number) {
  handedBack.value = true
  step(steps)
}

/** Ends this screen in another. If that is the one before it, in a step back: twice in a row, it would take two to leave it. */
export function backTo(to: Destination) {
  const before = String(history.state?.back)
  // The one before it may have come with a query that nobody asks for here.
  const isBefore = [before, before.split('?')[0]].includes(router.resolve(to as RouteLocationRaw).fullPath)
  return isBefore ? step() : void replace(to)
}

export const goHome = () => replace({ name: 'home' })
