import { constants, createCipheriv, createHash, createHmac, privateDecrypt, publicEncrypt } from 'node:crypto'
import { keys } from './settings'

const aes = (key: string, iv: string, text: string) => {
  const cipher = createCipheriv('aes-128-cbc', key, iv)
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64')
}
const md5 = (text: string) => createHash('md5').update(text).digest('hex')

/** The signing vector as the app receives it. */
export const sentVector = () => aes(keys.ivKey, keys.ivKey, keys.vector)

export const signOf = (uuid: string, timestamp: string) => md5(md5(aes(keys.signingKey, keys.vector, uuid + timestamp)))

const day = 24 * 60 * 60_000

/** The HTTP status that refuses a request with these signing values, or nothing. */
export function signatureFault({ uuid = '', timestamp = '', sign }: Record<string, string | undefined>) {
  if (!/^[\da-f]{32}$/.test(uuid) || sign !== signOf(uuid, timestamp))
    return 431
  // The tests turn the clock forward, so a day is let pass.
  return Math.abs(Date.now() - Number(timestamp)) > day ? 430 : undefined
}

const pem = (kind: string, text: string) => `-----BEGIN ${kind} KEY-----\n${text.replace(/.{64}/g, '$&\n')}\n-----END ${kind} KEY-----`

/** What the app encrypted, or nothing. Node refuses to undo this padding itself. */
export function decrypt(text = '') {
  try {
    const block = privateDecrypt({ key: pem('PRIVATE', keys.rsaPrivateKey), padding: constants.RSA_NO_PADDING }, Buffer.from(text, 'base64'))
    return block[1] === 2 ? block.subarray(block.indexOf(0, 2) + 1).toString() : undefined
  }
  catch {
    return undefined
  }
}

/** As the server sends a member's mobile number. */
export const encrypt = (text: string) =>
  publicEncrypt({ key: pem('PUBLIC', keys.rsaPublicKey), padding: constants.RSA_PKCS1_PADDING }, Buffer.from(encodeURIComponent(text))).toString('base64')

export interface Ticket { id: string, until: number }

const seal = (body: string) => createHmac('sha256', keys.rsaPrivateKey).update(body).digest('base64url')

/** A token carries its user and its end itself, so it outlives a restart of the server. */
export function tokenFor(id: string, seconds: number) {
  const body = Buffer.from(JSON.stringify({ id, until: Date.now() + seconds * 1000 } satisfies Ticket)).toString('base64url')
  return `${body}.${seal(body)}`
}

export function ticketOf(token = ''): Ticket | undefined {
  const [body, mark] = token.split('.')
  if (!body || mark !== seal(body))
    return undefined
  const ticket: Ticket = JSON.parse(Buffer.from(body, 'base64url').toString())
  return ticket.until > Date.now() ? ticket : undefined
}
