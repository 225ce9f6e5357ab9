import { readonly, ref } from 'vue'
import { backAfter, backTo } from '@/core/back'
import { alert, showLoading, tip } from '@/core/messages'
import type { Destination } from '@/core/navigation'
import { router } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { showFailure } from './failure'

export { showFailure }

export interface Submission<A> {
  /** In order: the first that is wrong says its text, and nothing is sent. */
  checks?: [wrong: () => unknown, text: string][]
  /** What the user answers first; null and false mean that they gave up. */
  ask?(): Promise<A | null | false>
  call(answer: A): Promise<ApiResponse>
  /** Text of the loading layer. */
  wait?: string
  /** On success: what to do, then what to say; true: what the server says. */
  done?(reply: ApiResponse): unknown
  ok?: string | true
  /** Then one step back, or another screen in place of this one, unless the user has left by then. The form takes no further tap. */
  leave?: boolean | Destination | ((reply: ApiResponse) => Destination)
  fail?: 'tip' | 'alert' | 'none'
  failText?: string
  /** Takes no further tap for at least so many ms; true: none after a success. */
  hold?: number | true
}

/** Sends things one at a time: a tap while one is under way does nothing. */
export function useSubmit({ say = 'tip' }: { say?: 'tip' | 'alert' } = {}) {
  const busy = ref(false)
  const tell = say === 'tip' ? tip : alert

  async function send<A>({ call, wait, done, ok, leave, fail = say, failText }: Submission<A>, answer: A) {
    const here = leave && router.currentRoute.value
    const endWait = wait === undefined ? undefined : showLoading(wait)
    let reply: ApiResponse
    try {
      reply = await call(answer)
    }
    catch (error) {
      console.error(error)
      reply = { code: -1, message: '', data: undefined }
    }
    endWait?.()
    if (reply.code !== 0) {
      if (fail !== 'none')
        showFailure(reply, fail, failText)
      return false
    }
    const after = done?.(reply)
    tell(ok === true ? reply.message : ok)
    await after
    if (leave && router.currentRoute.value === here)
      void (leave === true ? backAfter(0) : backTo(typeof leave === 'function' ? leave(reply) : leave))
    return true
  }

  /** True after a success. */
  async function submit<A = undefined>(what: Submission<A>): Promise<boolean> {
    if (busy.value)
      return false
    const wrong = what.checks?.find(([isWrong]) => isWrong())
    if (wrong) {
      tell(wrong[1])
      return false
    }

    busy.value = true
    let sent = false
    let rest = 0
    try {
      const answer = what.ask ? await what.ask() : undefined
      if (answer === null || answer === false)
        return false
      const start = Date.now()
      sent = await send(what, answer as A)
      rest = typeof what.hold === 'number' ? start + what.hold - Date.now() : 0
      return sent
    }
    finally {
      if (rest > 0)
        setTimeout(() => { busy.value = false }, rest)
      else
        busy.value = sent && (what.hold === true || !!what.leave)
    }
  }

  return { busy: readonly(busy), submit }
}
