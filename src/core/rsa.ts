import { utf8ToBytes } from '@noble/hashes/utils.js'
import { JSEncrypt } from 'jsencrypt'
import { settings } from './settings'

const keyOf = (text: string) => {
  const key = new JSEncrypt()
  key.setKey(text)
  return key
}

export const rsaCrypto = {
  /** Nothing for more than the 117 bytes that the key takes. */
  encrypt: (text: string) => utf8ToBytes(text).length > 117 ? undefined : keyOf(settings.rsaPublicKey).encrypt(text) || undefined,
  /** Nothing for a text that cannot be read, or without the private key. */
  decrypt(text: string) {
    if (!settings.rsaPrivateKey)
      return ''
    const key = keyOf(settings.rsaPrivateKey)
    try {
      const blocks = atob(text).match(/[^]{1,128}/g) ?? []
      const parts = blocks.map(block => key.decrypt(btoa(block)))
      return parts.every(part => typeof part === 'string') ? decodeURIComponent(parts.join('').replace(/\+/g, '')) : ''
    }
    catch {
      return ''
    }
  },
}
