import { computed, onScopeDispose, reactive } from 'vue'
import { backTo, stepBack } from '@/core/back'
import { showChange } from '@/components/lists/questions'
import { handedBack } from '@/core/layers'
import { alert, showLoading, tip } from '@/core/messages'
import type { Destination } from '@/core/navigation'
import { fromHere, push, stay } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { showFailure } from './failure'

export interface Submission<A> {
  /** In order: the first that is wrong says its text, and nothing is sent. */
  checks?: [wrong: () => unknown, text: string][]
  /** What the user answers first; null and false mean that they gave up. */
  ask?(): Promise<A | null | false>
  call(answer: A): Promise<ApiResponse>
  /** What it is about, such as a row: only another submission about the same has to wait for it. */
  of?: unknown
  /** Text of the loading layer, which shows unless the answer is quick. With an empty one the screen tells it itself. */
  wait?: string
  /** On success: what to do, which may depend on whether the user is still here; then what to say; true: what the server says. */
  done?(reply: ApiResponse, isHere: boolean): unknown
  ok?: string | true
  /** Then another screen over this one, unless the user has gone elsewhere by then. A function may open something else. */
  open?: Destination | ((reply: ApiResponse) => Destination | void)
  /** The same for one step back, or another screen in place of this one. The form takes no further tap. */
  leave?: boolean | Destination | ((reply: ApiResponse) => Destination)
  /** So many ms later, for a last word that wants to be read. */
  after?: number
  fail?: 'tip' | 'alert' | 'none'
  failText?: string
  /** Takes no further tap for at least so many ms; true: none after a success. */
  hold?: number | true
}

const sleep = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** Sends things one at a time: a tap while one is under way does nothing. */
export function useSubmit({ say = 'tip' }: { say?: 'tip' | 'alert' } = {}) {
  const underWay = reactive(new Set<unknown>())
  const tell = say === 'tip' ? tip : alert
  /** Whoever pulls a list down has its rows built afresh: these do not learn what was sent from the ones before. */
  let isGone = false
  onScopeDispose(() => { isGone = true }, true)

  async function send<A>({ call, done, ok, open, wait = open ? undefined : '提交中...', leave, after, fail = say, failText }: Submission<A>, answer: A) {
    // A picker that still loads would come over the form, which then could not be left.
    if (open || leave)
      stay()
    const isHere = fromHere()
    const endWait = wait === '' ? undefined : showLoading(wait)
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
      if (fail !== 'none' || reply.lost)
        showFailure(reply, fail === 'none' ? say : fail, failText)
      // It may have arrived all the same: the lists tell whoever looks before they send it again.
      if (reply.lost)
        showChange()
      return false
    }
    const wasGone = isGone
    const doing = done?.(reply, isHere())
    tell(ok === true ? reply.message : ok)
    await doing
    if (after && isHere())
      await sleep(after)
    if (wasGone || !isHere())
      showChange()
    if (isHere() && (open || leave))
      await goOn(typeof open === 'function' ? open(reply) : open, typeof leave === 'function' ? leave(reply) : leave)
    return true
  }

  async function goOn(open?: Destination | void, leave?: boolean | Destination) {
    if (open)
      await push(open)
    else if (leave === true)
      stepBack()
    else if (leave) {
      handedBack.value = true
      backTo(leave)
    }
  }

  /** True after a success. */
  async function submit<A = undefined>(what: Submission<A>): Promise<boolean> {
    const { checks, ask, of, hold, leave } = what
    if (underWay.has(of))
      return false
    const wrong = checks?.find(([isWrong]) => isWrong())
    if (wrong) {
      tell(wrong[1])
      return false
    }

    underWay.add(of)
    let sent = false
    let rest = 0
    try {
      const answer = ask ? await ask() : undefined
      if (answer === null || answer === false)
        return false
      const start = Date.now()
      sent = await send(what, answer as A)
      rest = typeof hold === 'number' ? start + hold - Date.now() : 0
      return sent
    }
    finally {
      if (rest > 0)
        setTimeout(() => underWay.delete(of), rest)
      else if (!sent || (hold !== true && !leave))
        underWay.delete(of)
    }
  }

  return { busy: computed(() => underWay.size > 0), submit }
}
