import { ref, shallowRef } from 'vue'
import { apiEndpoints } from './endpoints'
import { noNetwork, tip } from './messages'
import { settings } from './settings'
import { writeText } from './storage'

const ciphers = shallowRef<typeof import('./ciphers')>()

/** The vector behind all signatures, encrypted as the server sent it. */
const vector = ref(localStorage.getItem('CRYPTOJS_IV') ?? '')
/** By address: a replacement server must not wait for the one that is down. */
const asked: Record<string, Promise<string>> = {}

/** Gives what went wrong, or nothing. */
async function fetchVector(address: string) {
  try {
    const { code, message } = await (await fetch(address, { method: 'POST' })).json()
    if (code !== 0 || !message)
      return message || '网络异常'
    vector.value = message
    writeText(localStorage, 'CRYPTOJS_IV', message)
    return ''
  }
  catch {
    return noNetwork
  }
}

/** A connection that died on the way between two networks answers never, and every request waits for this one. */
const tooLate = () => new Promise<string>(resolve => setTimeout(resolve, 20_000, noNetwork))

let plain: { from?: string, text: string } = { text: '' }
function plainVector() {
  const from = vector.value
  if (plain.from !== from)
    plain = { from, text: ciphers.value!.decrypt(from, settings.ivKey) }
  return plain.text
}

/** Proves to the servers that a request comes from the app. */
export const apiCrypto = {
  /** Is there a vector? Without one it is fetched, once for all who wait. */
  async ready(say: (text: string) => void = () => {}) {
    const loaded = ciphers.value ?? import('./ciphers').catch(() => undefined)
    if (!vector.value) {
      const address = apiEndpoints.getApiIv
      const fault = await (asked[address] ??= Promise.race([fetchVector(address), tooLate()]).finally(() => delete asked[address]))
      if (fault)
        say(fault)
    }
    ciphers.value = await loaded
    return !!vector.value && !!ciphers.value
  },
  has: () => !!vector.value,
  /** The server refused the vector, or may have: the next request brings a new one. */
  forget() {
    vector.value = ''
    localStorage.removeItem('CRYPTOJS_IV')
  },

  getUUID() {
    const bytes = crypto.getRandomValues(new Uint8Array(16))
    bytes[6] = bytes[6] & 0x0f | 0x40
    bytes[8] = bytes[8] & 0x3f | 0x80
    return Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  },
  /** Throws while there is no vector that can be read. */
  Encrypt(text: string) {
    const iv = plainVector()
    if (!iv) {
      tip('获取lv错误')
      return ''
    }
    return ciphers.value!.encrypt(text, settings.signingKey, iv)
  },
  EncryptMd5(text: string) {
    const { md5Text } = ciphers.value!
    return md5Text(md5Text(text))
  },
  sign: (text: string) => apiCrypto.EncryptMd5(apiCrypto.Encrypt(text)),
  signature() {
    const uuid = apiCrypto.getUUID()
    const timestamp = String(Date.now())
    return { uuid, timestamp, sign: apiCrypto.sign(uuid + timestamp) }
  },
  /** Nothing until a vector is there; whoever shows the address is drawn again then. */
  EncryptUrl(url: string) {
    if (!vector.value || !ciphers.value) {
      apiCrypto.ready()
      return ''
    }
    try {
      const { uuid, timestamp, sign } = apiCrypto.signature()
      return `${url}${url.includes('?') ? '&' : '?'}uuid=${uuid}&timestamp=${timestamp}&sign=${sign}&version=${settings.appVersion}`
    }
    catch {
      return ''
    }
  },
}
