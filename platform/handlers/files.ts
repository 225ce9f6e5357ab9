import type { Values } from '../data'
import { FileReply, records } from '../data'
import { people } from '../people'
import { portrait } from '../pictures'
import { sample } from '../samples'

/** What was uploaded, under the ids that the file service gave it. Any other id is a sample. */
const files = records<Values>(() => [], 'fileId')

export const sysFileSave = (file: Values) => files.add(file)

export async function downLoadFile({ id }: Values) {
  const [, person] = /^portrait-(\d+)$/.exec(id) ?? []
  if (person)
    return new FileReply('image/svg+xml', portrait(Number(person), people.find(person)?.sex === '女'))
  const address = files.find(id)?.desc
  if (!address) {
    const { type, body } = sample(id)
    return new FileReply(type, body)
  }
  const stored = await fetch(address)
  return new FileReply(stored.headers.get('Content-Type') ?? '', new Uint8Array(await stored.arrayBuffer()))
}

export const userAvatar = ({ id }: Values) => downLoadFile({ id: people.find(id)?.photo || `portrait-${id}` })
