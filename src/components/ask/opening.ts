import { showLoading } from '@/core/messages'
import { fromHere } from '@/core/navigation'

let latest = 0

/**
 * Asks for what a tap is to open, and shows that the tap counted. There is no answer for a user who has gone elsewhere
 * meanwhile, or has tapped on something else.
 */
export async function toOpen<T>(ask: () => Promise<T>): Promise<T | undefined> {
  const mine = ++latest
  const isHere = fromHere()
  const loaded = showLoading()
  const answer = await ask()
  loaded()
  return mine === latest && isHere() ? answer : undefined
}
