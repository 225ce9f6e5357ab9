import { noNetwork } from './messages'
import type { ApiResponse } from './service'

/** What a request gives that no server has answered. */
export const lostReply = (message = noNetwork): ApiResponse => ({ code: 444, resp_msg: message, message, data: undefined, lost: true })

const sleep = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/**
 * For what changes nothing on the servers: an answer that has not come within half a minute is lost, and what is lost is
 * asked for once more, before anybody is told.
 */
export async function read<R extends ApiResponse>(ask: () => Promise<R>, isWanted = () => true): Promise<R> {
  const inTime = () => Promise.race([ask(), sleep(30_000).then(() => lostReply() as R)])
  const reply = await inTime()
  if (!reply.lost)
    return reply
  await sleep(400)
  return isWanted() ? inTime() : reply
}

/** For what a refusal answers too: whatever the servers say makes a record. */
export async function anyAnswer<R, T>(asked: Promise<ApiResponse<R>>, recordOf: (reply: ApiResponse<R>) => T): Promise<ApiResponse<T>> {
  const reply = await asked
  return reply.lost ? reply as ApiResponse : { ...reply, code: 0, data: recordOf(reply) }
}
