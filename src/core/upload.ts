/*
 * Stores files in a bucket, or through the app's own server when no bucket is set, and registers
 * them with the file service. `o_upload` unpacks a form and calls `uploadAndRegister`, which calls
 * `uploadToOss` and then enters the address it got. `uploadToOss` tells of a failure in its
 * result, while the other two throw.
 */
import dayjs from 'dayjs'
import { apiCrypto } from './crypto'
import type { ApiResponse } from './service'
import { fetchService } from './service'
import { userId } from './session'
import { settings } from './settings'
import { stamp } from './storage'

/** What a screen learns about a file it has uploaded. */
export interface UploadedFile { fileId: string, fileName: string, totalBytes: number, desc: string }
/** The file service's own record. */
export interface FileRecord { fileId: string, fileName: string, size: number, desc: string }

async function openStorage() {
  // The library is loaded when an upload needs it. A failed load rejects and ends in the catch of
  // `uploadToOss` like a failed upload.
  const { default: Storage } = await import('ali-oss')
  const { ossRegion: region, ossBucket: bucket, ossAccessKeyId: accessKeyId, ossAccessKeySecret: accessKeySecret, ossEndpoint: endpoint } = settings
  return new Storage({ region, bucket, accessKeyId, accessKeySecret, ...endpoint && { endpoint, sldEnable: true } })
}

function keyFor({ name }: File) {
  // The extension runs from the last dot: "a.tar.gz" gives ".gz", and "d" gives an empty text. It
  // goes into the key unchanged, "#" included; `stamp` keeps two files of one moment apart.
  const [extension = ''] = /\.[^.]*$/.exec(name) ?? []
  return `APP/${userId()}/${dayjs().format('YYYYMM')}/${stamp()}_${extension}`
}

function sendToServer(file: File) {
  const form = new FormData()
  form.append('file', file)
  return fetchService.o_upload<UploadedFile>(form)
}

const firstOf = (file: File | File[]) => Array.isArray(file) ? file[0] : file

export const ossUpload = {
  /** Stores a file and gives its address. Without `fileUrl` it has failed. */
  async uploadToOss(file: File | File[], key?: string): Promise<{ fileUrl?: string, code?: 201, msg?: string }> {
    try {
      const picked = firstOf(file)
      // On this way `key` has no effect, and an answer without `desc` counts as a failure.
      if (!settings.ossBucket) {
        const { data } = await sendToServer(picked)
        return data?.desc ? { fileUrl: data.desc } : { code: 201 }
      }
      const name = key ?? keyFor(picked)
      const storage = await openStorage()
      // `encodeURI` leaves "?" and "#" alone, and either would cut the path short, so they are
      // encoded afterwards: ".图#1" ends as ".%E5%9B%BE%231". `fileUrl` stands last so that no
      // field of the client's answer can replace it.
      return { ...await storage.multipartUpload(name, picked), fileUrl: settings.ossPublicBase + encodeURI(name).replace(/[?#]/g, encodeURIComponent) }
    }
    catch (failure) {
      return { code: 201, ...(failure as { code?: string }).code === 'ConnectionTimeoutError' && { msg: '连接超时' } }
    }
  },

  /** Stores a file and enters it with the file service. Fails when either does, with the message for the user if there is one. */
  async uploadAndRegister(file: File | File[], key?: string): Promise<FileRecord> {
    const { name, size } = firstOf(file)
    const { fileUrl, msg } = await ossUpload.uploadToOss(file, key)
    // `msg` is set only for a timeout; other failures throw an error with an empty message.
    if (!fileUrl)
      throw new Error(msg)
    const { code, data, message } = await fetchService.sysFileSave<FileRecord>({
      fileSystem: 'OSS',
      fileId: apiCrypto.getUUID(),
      coverStatus: '1',
      fileName: name,
      desc: fileUrl,
    })
    if (code !== 0)
      throw new Error(message)
    // Name and size of the local file win over those in the service's answer.
    return { ...data, fileName: name, size }
  },

  async o_upload(form: FormData): Promise<ApiResponse<UploadedFile>> {
    // The form must hold the file under "file". Failures reject, so an answer that arrives has
    // code 0.
    const { fileId, fileName, size, desc } = await ossUpload.uploadAndRegister(form.get('file') as File)
    return { code: 0, data: { fileId, fileName, totalBytes: size, desc }, message: '' }
  },
}
