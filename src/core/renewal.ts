import { background } from './service'
import { useSession } from './session'

/** When to renew a token that lives for so many seconds; never, if that is unknown. */
export function refreshDelay(expires_in: number, first = true) {
  if (!(expires_in > 0))
    return
  const delay = expires_in < 30 ? expires_in : 1000 * (expires_in - 30)
  // A longer timer would fire at once.
  return Math.min(Math.max(delay, first ? 0 : 1000), 2 ** 31 - 1)
}

let renewal: number | undefined

/** Renews the token shortly before it expires, for as long as it is the one in force. */
export function keepToken(expires_in: number, token: string, first = true) {
  clearTimeout(renewal)
  const delay = refreshDelay(expires_in, first)
  if (delay === undefined)
    return
  renewal = window.setTimeout(async () => {
    const session = useSession()
    if (session.token !== token)
      return
    const { code, data } = await background.refreshToken({ access_token: token })
    if (code !== 0 || session.token !== token)
      return
    session.setToken(data.access_token)
    keepToken(data.expires_in, data.access_token, false)
  }, delay)
}
