import { noNetwork } from './messages'
import { fromHere } from './navigation'
import type { ApiResponse } from './service'

/** What a request gives that no server has answered. */
export const lostReply = (message = noNetwork): ApiResponse => ({ code: 444, resp_msg: message, message, data: undefined, lost: true })

const sleep = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** The first of the answers; lost if none has come by then. */
function firstOf<R extends ApiResponse>(answers: Promise<R>[], ms: number): Promise<R> {
  let timer: ReturnType<typeof setTimeout>
  const tooLate = new Promise<R>((resolve) => { timer = setTimeout(() => resolve(lostReply() as R), ms) })
  return Promise.race([...answers, tooLate]).finally(() => clearTimeout(timer))
}

/** Whether anybody is still to hear what the servers say to the request that goes out now. */
export let isHeard = () => true
function send<R>(ask: () => Promise<R>, heard: () => boolean) {
  const before = isHeard
  isHeard = heard
  try {
    return ask()
  }
  finally {
    isHeard = before
  }
}

/**
 * For what changes nothing on the servers: what got lost, or has not come within half a minute, is asked for once more
 * before anybody is told. A busy server may still answer the first time.
 */
export async function read<R extends ApiResponse>(ask: () => Promise<R>, isWanted = () => true): Promise<R> {
  // What a screen reads does not matter on the next one.
  const isHere = fromHere()
  const first = send(ask, isHere)
  const reply = await firstOf([first], 30_000)
  if (!reply.lost)
    return reply
  await sleep(400)
  if (!isWanted())
    return reply
  const late = first.then(answer => answer.lost ? new Promise<never>(() => {}) : answer)
  return firstOf([late, send(ask, isHere)], 30_000)
}

/** The same where nobody waits, and somebody else asks again: a server in trouble is spared the second question. */
export const readOnce = <R extends ApiResponse>(ask: () => Promise<R>) => firstOf([send(ask, () => false)], 60_000)

/** For what a refusal answers too: whatever the servers say makes a record. */
export async function anyAnswer<R, T>(asked: Promise<ApiResponse<R>>, recordOf: (reply: ApiResponse<R>) => T): Promise<ApiResponse<T>> {
  const reply = await asked
  return reply.lost ? reply as ApiResponse : { ...reply, code: 0, data: recordOf(reply) }
}
