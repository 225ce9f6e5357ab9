// The ciphers of all signatures, in a file of their own: they arrive while the vector is fetched.
import { cbc } from '@noble/ciphers/aes.js'
import { md5 } from '@noble/hashes/legacy.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

export const md5Text = (text: string) => bytesToHex(md5(utf8ToBytes(text)))

/** The same text as key and vector opens what the server sent. */
export function decrypt(sent: string, key: string) {
  const bytes = Uint8Array.from(atob(sent), char => char.charCodeAt(0))
  return new TextDecoder('utf-8', { fatal: true }).decode(cbc(utf8ToBytes(key), utf8ToBytes(key)).decrypt(bytes))
}

export const encrypt = (text: string, key: string, vector: string) =>
  btoa(String.fromCharCode(...cbc(utf8ToBytes(key), utf8ToBytes(vector)).encrypt(utf8ToBytes(text))))
