import type { DialogOptions } from 'vant/es/dialog'
import { shallowRef } from 'vue'
import { onBack } from './layers'

export const noNetwork = '网络异常，请稍候再试'

/** The short text that shows now. The root screen draws it, so that a lost network can still be told. */
export const toast = shallowRef('')
let toastEnd: ReturnType<typeof setTimeout> | undefined

/** A short text; a new one replaces the one before. */
export function tip(text?: string, ms?: number) {
  if (text) {
    toast.value = text
    clearTimeout(toastEnd)
    toastEnd = setTimeout(hideTip, ms || 2000)
  }
  return !!text
}
export function hideTip() { toast.value = '' }

/** What the user waits for, the latest last. */
export const waits = shallowRef<readonly { text: string }[]>([])

/** Shows that something is under way, until its result is called. A quick answer shows nothing. */
export function showLoading(text = '数据加载中...', ms = 0) {
  const wait = { text }
  const show = () => { waits.value = [...waits.value, wait] }
  const timer = setTimeout(show, waits.value.length ? 0 : 200)
  // A moment later, so that the layer does not blink when the next wait follows at once.
  const end = () => void setTimeout(() => {
    clearTimeout(timer)
    if (waits.value.includes(wait))
      waits.value = waits.value.filter(other => other !== wait)
  })
  if (ms)
    setTimeout(end, ms)
  return end
}

/** Loads code that the user has just asked for. Where it cannot be had, they are told, and there is none. */
export async function codeOf<T>(load: () => Promise<T>): Promise<T | undefined> {
  const loaded = showLoading()
  try {
    return await load()
  }
  catch (error) {
    console.error(error)
    tip(noNetwork)
  }
  finally {
    loaded()
  }
}

/** Loads code that the app cannot do without: again after growing pauses, and as soon as the phone is online. */
export async function insist<T>(load: () => Promise<T>, pause = 1000): Promise<T> {
  try {
    return await load()
  }
  catch (error) {
    console.error(error)
    await new Promise((resolve) => {
      setTimeout(resolve, pause)
      addEventListener('online', resolve, { once: true })
    })
    return insist(load, Math.min(2 * pause, 30_000))
  }
}

export const loadKit = () => import('./kit')

let last: Promise<unknown> = Promise.resolve()

/** The kit has one dialog, so alerts and questions wait for one another. */
export function inTurn<T>(ask: () => Promise<T>) {
  const answer = last.then(ask)
  last = answer.catch(() => undefined)
  return answer
}

/** A message with one button. The back key answers it too; it stays while the screen under it changes. */
export const notice = (words: DialogOptions & { message: string }) => inTurn(async () => {
  const kit = await loadKit().catch(() => undefined)
  // Better in passing than not at all.
  if (!kit)
    return void tip(words.message, 5000)
  await new Promise((onClosed) => {
    const onClose = onBack(kit.closeDialog)
    // It takes the place of a toast, which often says the same and would lie on the button.
    kit.showDialog({ title: '温馨提示', closeOnPopstate: false, ...words, ...{ onClose, onClosed, onOpened: hideTip, zIndex: 9002 } })
  })
})

/** A text that must be acknowledged. */
export function alert(text?: string, onConfirm?: () => void) {
  if (text)
    notice({ message: text }).then(onConfirm)
  return !!text
}
