import type { App, Directive } from 'vue'
import { onActivated } from 'vue'
import { listening } from '@/components/frame/directives'
import { $sessionStorage, readJson, writeText } from '@/core/storage'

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

export function install(app: App) {
  app.directive('maxNumber', vMaxNumber)
  app.directive('minNumber', vMinNumber)
  app.directive('align', vAlign)
  app.directive('remainScroll', vRemainScroll)
  app.directive('remainScrollCube', vRemainScrollCube)
}
