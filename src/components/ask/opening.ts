import { showLoading, tip } from '@/core/messages'
import { fromHere } from '@/core/navigation'
import { read } from '@/core/lost'
import type { ApiResponse } from '@/core/service'

let latest = 0

/**
 * Waits for what a tap needs, and shows that the tap counted. There is nothing for a user who has gone elsewhere
 * meanwhile, or has tapped on something else.
 */
export async function forTap<T>(wait: () => Promise<T>): Promise<T | undefined> {
  const mine = ++latest
  const isHere = fromHere()
  const loaded = showLoading()
  const answer = await wait()
  loaded()
  return mine === latest && isHere() ? answer : undefined
}

/** Asks the servers for what a tap is to open. */
export async function toOpen<R extends ApiResponse>(ask: () => Promise<R>): Promise<R | undefined> {
  const reply = await forTap(() => read(ask))
  if (reply?.lost)
    tip(reply.message)
  return reply
}
