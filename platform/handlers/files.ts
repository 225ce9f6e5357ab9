import type { Values } from '../data'
import { FileReply, newId, records, refuse, visit } from '../data'
import { people } from '../people'
import { portrait } from '../pictures'
import { sample } from '../samples'
import { store, stored } from '../storage'

/** What was uploaded, under the ids that the file service gave it. Any other id is a sample. */
const files = records<Values>(() => [], 'fileId')

export const sysFileSave = (file: Values) => files.add(file)
/** The id of a sample is its name. */
export const sysFile = ({ id }: Values) => files.find(id) ?? { fileId: id, fileName: id }

/** The road past the object storage: the file itself comes here. */
export async function o_upload({ file }: { file?: File }) {
  if (!file)
    return refuse('请选择文件')
  const fileId = newId()
  const path = `/storage/APP/${fileId}`
  store(path, file.type, new Uint8Array(await file.arrayBuffer()))
  return files.add({ fileId, fileName: file.name, totalBytes: file.size, desc: visit().origin + path })
}

export function downLoadFile({ id }: Values) {
  const [, person] = /^portrait-(\d+)$/.exec(id) ?? []
  if (person)
    return new FileReply('image/svg+xml', portrait(Number(person), people.find(person)?.sex === '女'))
  const file = files.find(id)
  const { type, body } = (file ? stored(file.desc) : sample(id)) ?? refuse('文件不存在')
  return new FileReply(type, body)
}

export function userAvatar({ id }: Values) {
  const { type, body } = downLoadFile({ id: people.find(id)?.photo || `portrait-${id}` })
  return new FileReply(type, body, false)
}
