import type { App, ComponentInternalInstance, Directive } from 'vue'
import { saveImage } from './saveImage'

/** A directive for listeners, which always see the value of the latest render. */
export function listening<V>(listen: (el: HTMLElement, value: () => V, screen: ComponentInternalInstance) => void) {
  const values = new WeakMap<HTMLElement, V>()
  return {
    // Before the element's own handlers.
    created(el, { value, instance }) {
      values.set(el, value)
      listen(el, () => values.get(el)!, instance!.$)
    },
    beforeUpdate: (el, { value }) => void values.set(el, value),
  } satisfies Directive<HTMLElement, V>
}

/** Swallows further clicks for a while, 3 seconds by default. */
export const vPreventReClick = listening<number | undefined>((el, period) => {
  let resting = false
  el.addEventListener('click', (event) => {
    if (resting) {
      event.preventDefault()
      event.stopImmediatePropagation()
      return
    }
    resting = true
    setTimeout(() => { resting = false }, period() || 3000)
  }, true)
})

/** For a press of half a second. What `wish` gives is called then, in place of the tap that would follow. */
const holding = <V>(wish: (pressed: EventTarget | null, value: V) => (() => void) | false | undefined) => listening<V>((el, value) => {
  let timer: number | undefined
  let held = false

  function press({ target }: Event) {
    held = false
    clearTimeout(timer)
    const run = wish(target, value())
    if (!run)
      return
    timer = window.setTimeout(() => {
      held = true
      run()
    }, 500)
  }
  const cancel = () => clearTimeout(timer)
  function release(event: Event) {
    cancel()
    if (!held)
      return
    if (event.cancelable)
      event.preventDefault()
    event.stopPropagation()
  }
  el.addEventListener('touchstart', press, { capture: true, passive: true })
  el.addEventListener('mousedown', press, true)
  for (const end of ['touchmove', 'touchcancel', 'mouseleave'])
    el.addEventListener(end, cancel, { passive: true })
  for (const end of ['touchend', 'mouseup', 'click'])
    el.addEventListener(end, release, true)
  // The phone has a menu of its own for a long press.
  el.addEventListener('contextmenu', event => wish(event.target, value()) && event.preventDefault())
})

/** Calls this on a long press; without a function a press of any length is a tap. */
export const vHold = holding<(() => void) | false | undefined>((_, run) => run)

/** A long press on a picture saves it, or calls the given function with its address. False switches this off. */
export const vSaveImage = holding<((src: string) => void) | boolean | undefined>((pressed, own) =>
  pressed instanceof HTMLImageElement && own !== false && (() => (typeof own === 'function' ? own : saveImage)(pressed.src)))

let open = true

/** One call for the whole app in a period; the others are told that they are blocked. */
export function $noMultipleClicks<A>(run: (argument?: A) => void, argument?: A, period = 3000, blocked?: () => void) {
  if (!open)
    return blocked?.()
  open = false
  setTimeout(() => { open = true }, period)
  if (argument)
    run(argument)
  else
    run()
}

declare module 'vue' {
  interface ComponentCustomProperties { $noMultipleClicks: typeof $noMultipleClicks }
  interface GlobalDirectives {
    vPreventReClick: typeof vPreventReClick
    vSaveImage: typeof vSaveImage
    vHold: typeof vHold
  }
}

export function install(app: App) {
  app.directive('preventReClick', vPreventReClick)
  app.directive('saveImage', vSaveImage)
  app.directive('hold', vHold)
  app.config.globalProperties.$noMultipleClicks = $noMultipleClicks
}
