import type { DialogOptions } from 'vant/es/dialog'
import { shallowRef } from 'vue'
import { onBack } from './back'

export const loadKit = () => import('./kit')

/** A short text; a new one replaces the one before. */
export function tip(text?: string, ms?: number) {
  if (text)
    void loadKit().then(kit => kit.showToast({ message: text, duration: ms || 2000, zIndex: 9001 }))
  return !!text
}
export const hideTip = () => void loadKit().then(kit => kit.closeToast())

let last: Promise<unknown> = Promise.resolve()

/** The kit has one dialog, so alerts and questions wait for one another. */
export function inTurn<T>(ask: () => Promise<T>) {
  const answer = last.then(ask)
  last = answer.catch(() => undefined)
  return answer
}

/** A message with one button. The back key answers it too; it stays while the screen under it changes. */
export const notice = (words: DialogOptions) => inTurn(async () => {
  const { showDialog, closeDialog, closeToast } = await loadKit()
  await new Promise((onClosed) => {
    const onClose = onBack(closeDialog)
    // It takes the place of a toast, which often says the same and would lie on the button.
    void showDialog({ title: '温馨提示', closeOnPopstate: false, ...words, ...{ onClose, onClosed, onOpened: closeToast, zIndex: 9002 } })
  })
})

/** A text that must be acknowledged. */
export function alert(text?: string, onConfirm?: () => void) {
  if (text)
    void notice({ message: text }).then(onConfirm)
  return !!text
}

/** What the user waits for, the latest last. The root screen draws it, so that no message takes its place. */
export const waits = shallowRef<readonly { text: string }[]>([])

/** Shows that something is under way, until its result is called. */
export function showLoading(text = '数据加载中...', ms = 0) {
  const wait = { text }
  // A moment later, so that the layer does not blink when the next wait follows at once.
  const end = () => void setTimeout(() => { waits.value = waits.value.filter(other => other !== wait) })
  waits.value = [...waits.value, wait]
  if (ms)
    setTimeout(end, ms)
  return end
}

export function hideLoading() { waits.value = waits.value.slice(0, -1) }
