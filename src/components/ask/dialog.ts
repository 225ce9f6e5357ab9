import type { Component } from 'vue'
import { markRaw, onDeactivated, onUnmounted, readonly, ref, shallowReactive } from 'vue'
import { onBack } from '@/core/back'
import { codeOf } from '@/core/messages'
import { fromHere } from '@/core/navigation'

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

interface Dialog { view?: Component, props: object, opening: number, shown: boolean, back(): void }

/** Every dialog opened so far, the latest on top. The root screen draws them. */
export const dialogs = shallowReactive<Dialog[]>([])
let openings = 0

/**
 * Makes the function that opens a component over whatever screen is shown. Its code is loaded with the first opening.
 * The component closes itself by emitting `back`. There is one dialog of each kind in the app, and every opening starts
 * it afresh, unless `same` says that the new properties mean what it already shows. Until then a closed one lives on,
 * and can still report what it sent.
 */
export function dialogOf<P extends object, E extends object = object>(
  load: () => Promise<{ default: Component }>,
  { same }: { same?(now: P, next: P): boolean } = {},
) {
  let forget = () => {}
  let wanted: object | undefined
  const dialog = shallowReactive<Dialog>({
    props: {},
    opening: 0,
    shown: false,
    back() {
      forget()
      wanted = undefined
      dialog.shown = false
    },
  })

  function show(props: object) {
    if (!dialog.opening || !same?.(dialog.props as P, props as P))
      dialog.opening = ++openings
    dialog.props = props
    dialog.shown = true
    forget = onBack(dialog.back)
    if (dialogs.includes(dialog))
      dialogs.splice(dialogs.indexOf(dialog), 1)
    dialogs.push(dialog)
  }

  async function open(props: object) {
    dialog.back()
    wanted = props
    if (!dialog.view) {
      const isHere = fromHere()
      const code = await codeOf(load)
      if (wanted !== props)
        return
      if (!code || !isHere())
        return dialog.back()
      dialog.view = markRaw(code.default)
    }
    show(props)
  }

  return (props: P, on: Partial<E> = {}): DialogHandle => {
    const mine = { ...props, ...on }
    const handle: DialogHandle = {
      show() {
        if (wanted !== mine)
          open(mine)
        return handle
      },
      back() {
        if (wanted === mine)
          dialog.back()
      },
    }
    return handle.show()
  }
}
