import type { Component } from 'vue'
import { markRaw, onDeactivated, onUnmounted, readonly, ref, shallowReactive } from 'vue'
import { onBack } from '@/core/back'

export interface DialogHandle {
  show(): DialogHandle
  back(): void
}

/** Something over a screen: one press of the back key closes it, and so does leaving the screen. */
export function useLayer() {
  const shown = ref(false)
  let forget = () => {}

  const layer: DialogHandle = {
    show() {
      if (!shown.value)
        forget = onBack(layer.back)
      shown.value = true
      return layer
    },
    back() {
      forget()
      shown.value = false
    },
  }
  onDeactivated(layer.back)
  onUnmounted(layer.back)

  return { ...layer, shown: readonly(shown) }
}

interface Dialog { view: Component, props: object, opening: number, shown: boolean, back(): void }

/** Every dialog opened so far, the latest on top. The root screen draws them. */
export const dialogs = shallowReactive<Dialog[]>([])
let openings = 0

/**
 * Makes the function that opens a component over whatever screen is shown. The component closes itself by emitting
 * `back`. There is one dialog of each kind in the app, and every opening starts it afresh, unless `same` says that the
 * new properties mean what it already shows. Until then a closed one lives on, and can still report what it sent.
 */
export function dialogOf<P extends object, E extends object = object>(view: Component, { same }: { same?(now: P, next: P): boolean } = {}) {
  let forget = () => {}
  const dialog = shallowReactive<Dialog>({
    view: markRaw(view),
    props: {},
    opening: 0,
    shown: false,
    back() {
      forget()
      dialog.shown = false
    },
  })

  function open(props: object) {
    dialog.back()
    if (!dialog.opening || !same?.(dialog.props as P, props as P))
      dialog.opening = ++openings
    dialog.props = props
    dialog.shown = true
    forget = onBack(dialog.back)
    if (dialogs.includes(dialog))
      dialogs.splice(dialogs.indexOf(dialog), 1)
    dialogs.push(dialog)
  }

  return (props: P, on: Partial<E> = {}): DialogHandle => {
    const mine = { ...props, ...on }
    const isMine = () => dialog.shown && dialog.props === mine
    const handle: DialogHandle = {
      show() {
        if (!isMine())
          open(mine)
        return handle
      },
      back() {
        if (isMine())
          dialog.back()
      },
    }
    return handle.show()
  }
}
