import type { App, ComponentInternalInstance, Directive } from 'vue'
import { onActivated } from 'vue'
import { $sessionStorage, readJson, writeText } from '@/core/storage'
import { saveImage } from './saveImage'

/** A directive for listeners, which always see the value of the latest render. */
function listening<V>(listen: (el: HTMLElement, value: () => V, screen: ComponentInternalInstance) => void) {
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

/** Writes a limited number back, so that the bound field follows. */
const limitOn = (event: string, limit: (value: number, bound: number) => number) => listening<number>((el, bound) => {
  el.addEventListener(event, ({ target }) => {
    const input = target as HTMLInputElement
    const value = String(limit(parseFloat(input.value) || 0, Number(bound())))
    if (value === input.value)
      return
    input.value = value
    input.dispatchEvent(new Event('input', { bubbles: true }))
  })
})
export const vMaxNumber = limitOn('keyup', Math.min)
// Only when the field is left: on the way to 12, a 1 is not yet too small.
export const vMinNumber = limitOn('change', Math.max)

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

/** Gives a text of several lines a class. */
export const vAlign: Directive<HTMLElement, string> = {
  mounted(el, { value }) {
    if (el.offsetHeight >= 2 * parseInt(getComputedStyle(el).lineHeight))
      el.classList.add(value)
  },
}

type Position = [left: number, top: number]

/** Brings an element back to where it was scrolled, on every visit of this run. `ScrollView` does it by itself. */
function remaining(read: (key: string) => Position, write: (key: string, position: Position) => void): Directive<HTMLElement, string> {
  const restore = (el: HTMLElement, key: string) => { [el.scrollLeft, el.scrollTop] = read(key) }
  return {
    ...listening<string>((el, key, screen) => {
      el.addEventListener('scroll', () => write(key(), [el.scrollLeft, el.scrollTop]), { passive: true })
      onActivated(() => restore(el, key()), screen)
    }),
    mounted: (el, { value }) => restore(el, value),
    updated: (el, { value }) => restore(el, value),
  }
}
export const vRemainScroll = remaining(
  key => [0, readJson<number>(sessionStorage, key) ?? 0],
  (key, [, top]) => writeText(sessionStorage, key, String(top)),
)
export const vRemainScrollCube = remaining(
  (key) => {
    const { x = 0, y = 0 } = $sessionStorage.get<{ x: number, y: number }>(key) ?? {}
    return [-x, -y]
  },
  (key, [left, top]) => $sessionStorage.set(key, { x: -left, y: -top }),
)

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
}

export function install(app: App) {
  app.directive('maxNumber', vMaxNumber)
  app.directive('minNumber', vMinNumber)
  app.directive('preventReClick', vPreventReClick)
  app.directive('saveImage', vSaveImage)
  app.directive('hold', vHold)
  app.directive('align', vAlign)
  app.directive('remainScroll', vRemainScroll)
  app.directive('remainScrollCube', vRemainScrollCube)
  app.config.globalProperties.$noMultipleClicks = $noMultipleClicks
}
