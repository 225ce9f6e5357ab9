import { apiCrypto } from './crypto'
import { apiEndpoints, isTrusted } from './endpoints'
import { plainName } from './files'
import { layerChanges } from './layers'
import { tip } from './messages'
import { callNative, isIos, offers } from './native'
import { push } from './navigation'
import { getToken, getUserInfo, useSession } from './session'
import { settings } from './settings'

type Query = Record<string, any>

export const getQuery = (url: string): Record<string, string> => Object.fromEntries(new URLSearchParams(url.split('?')[1] ?? ''))
export const setQuery = (url: string, query: Query) => `${url.split('?')[0]}?${new URLSearchParams(query)}`
export const addQuery = (url: string, query: Query) => setQuery(url, { ...getQuery(url), ...query })

/** Nothing for what is no web address. */
function webAddress(address: string) {
  try {
    const url = new URL(address)
    return /^https?:$/.test(url.protocol) ? url.href : ''
  }
  catch {
    return ''
  }
}

/** The address of a page outside the app. People also share it amid other words, or leave out its "https://". */
export function pageAddress(text: string) {
  const words = text.trim().replace(/^webs/, 'http')
  const isBare = /^[\w-]+(\.[\w-]+)+([/?#:]|$)/.test(words)
  return webAddress(isBare ? `https://${words}` : /https?:[^\s，。；！”】》]+/i.exec(words)?.[0] ?? '')
}

/** Adds who the user is, for our own servers and the partners of the settings alone. */
export function withToken(address: string) {
  const url = pageAddress(address)
  if (!url || !isTrusted(url))
    return url
  // At the very end: partner pages read it behind their "#" as well.
  return `${url}${url.includes('?') ? '&' : '?'}${new URLSearchParams({ access_token: getToken(), userId: getUserInfo().id ?? '' })}`
}

/** Opens a page in a window of the phone: with a title it has a bar. The frame, which stands in for it, always has one. */
export function openOutside(address: string, { title, frameTitle = title, token }: { title?: string, frameTitle?: string, token?: false } = {}) {
  const url = pageAddress(address)
  if (!url)
    return void tip(address && '链接无效')
  // It comes under the user's finger: the second tap of a double tap must not open another.
  layerChanges.value++
  const full = token === false ? url : withToken(url)
  if (!offers('openUrlAdapt') && isIos() && settings.inAppFrameHosts?.includes(new URL(url).host))
    push({ name: 'picAd', params: { url, title: frameTitle } })
  else
    callNative('openUrlAdapt', full, ...title ? [title] : [])
}

/** Lets the phone save a file. Only our own and trusted hosts learn the token. */
export async function nativeDownLoad(address: string, fileName: string) {
  const name = plainName(fileName)
  tip(`下载: ${name}`)
  if (!offers('downloadFile'))
    return
  let url = webAddress(address)
  // The address of a file id is signed already.
  if (url && isTrusted(url) && !getQuery(url).sign) {
    await apiCrypto.ready(tip)
    url = apiCrypto.EncryptUrl(addQuery(url, { token: getToken() }))
  }
  if (url)
    callNative('downloadFile', url, name)
}

const signed = new Map<string, string>()

/** A signed address stays the same for five minutes, or its picture would load again at every redraw. */
function signedAddress(address: string) {
  const { token, logins } = useSession()
  const key = `${logins} ${address}`
  const known = signed.get(key)
  if (known || !token)
    return known ?? ''
  const url = apiCrypto.EncryptUrl(`${address}?${new URLSearchParams({ access_token: token })}`)
  if (url) {
    signed.set(key, url)
    setTimeout(() => signed.delete(key), 300_000)
  }
  return url
}

export const getImgUrl = (fileId: string) => signedAddress(apiEndpoints.downLoadFile + encodeURIComponent(fileId))
export const getAvatarUrl = (userId: string) => signedAddress(apiEndpoints.userAvatar + encodeURIComponent(userId))
