import { watch } from 'vue'
import { read } from '@/core/lost'
import { showLoading, tip } from '@/core/messages'
import { fromHere, startOpening, visits } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'

/**
 * Waits for what a tap needs, and shows that the tap counted. There is nothing for a user who has gone elsewhere
 * meanwhile, or has tapped on something else.
 */
export async function forTap<T>(wait: () => Promise<T>): Promise<T | undefined> {
  const isWanted = startOpening()
  const answer = await wait()
  return isWanted() ? answer : undefined
}

/** Asks the servers for what a tap is to open. */
export async function toOpen<R extends ApiResponse>(ask: () => Promise<R>): Promise<R | undefined> {
  const reply = await forTap(() => read(ask))
  if (reply?.lost)
    tip(reply.message)
  return reply
}

/** Whether somebody still waits for it. */
const unfolding = new WeakMap<object, () => boolean>()
/** Asks for what a tap unfolds under a row. Taps elsewhere do not make it void, and the same one does not ask twice. */
export async function toUnfold<R extends ApiResponse>(row: object, ask: () => Promise<R>): Promise<R | undefined> {
  if (unfolding.get(row)?.())
    return
  const isHere = fromHere()
  unfolding.set(row, isHere)
  const loaded = showLoading()
  // Nobody waits on the next screen.
  watch(visits, loaded, { once: true })
  const reply = await read(ask)
  loaded()
  if (unfolding.get(row) === isHere)
    unfolding.delete(row)
  return isHere() ? reply : undefined
}
