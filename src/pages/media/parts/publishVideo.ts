import { showFailure } from '@/components/ask/failure'
import { apiCrypto } from '@/core/crypto'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { settings } from '@/core/settings'
import type { FileRecord } from '@/core/upload'
import { ossUpload } from '@/core/upload'

/** Where a film may be stored, and with which authority: two coded records for the storage. */
interface Ticket { videoId: string, uploadAddress: string, uploadAuth: string }

export interface Draft { title: string, dgwId: string, checkedActivity: string[], film: File, cover: File }

/** The user has heard it already, or has gone. */
const nothingToSay = {} as ApiResponse<never>
const failed = (message: string): ApiResponse<never> => ({ code: -1, message, data: undefined as never })

const decoded = (text: string): Record<string, string> => JSON.parse(atob(text))

function keysOf({ uploadAuth }: Ticket) {
  const { AccessKeyId: accessKeyId, AccessKeySecret: accessKeySecret, SecurityToken: stsToken } = decoded(uploadAuth)
  return { accessKeyId, accessKeySecret, stsToken }
}

type Stored = ApiResponse<{ videoId: string, object: string }>
/** A refused post is corrected and sent again, its film is not. */
const known = new WeakMap<File, Stored>()

/** Stores a film with the video service, which then prepares it for the phones. */
async function uploadVideo(film: File, givenUp: AbortSignal): Promise<Stored> {
  const reply = await fetchService.createUploadVideo<Ticket>({ title: film.name, fileName: film.name })
  if (reply.code !== 0) {
    showFailure(reply, 'alert')
    return nothingToSay
  }
  try {
    const { videoId, uploadAddress } = reply.data
    const { Endpoint: endpoint, Bucket: bucket, FileName: object } = decoded(uploadAddress)
    const { default: Storage } = await import('ali-oss')
    const storage = new Storage({
      endpoint,
      bucket,
      sldEnable: !!settings.ossEndpoint,
      ...keysOf(reply.data),
      // The authority may end before a slow line has sent everything.
      refreshSTSToken: async () => keysOf((await fetchService.refreshUploadVideo<Ticket>({ videoId })).data),
      timeout: 60_000,
      retryMax: 3,
    })
    if (givenUp.aborted)
      return nothingToSay
    givenUp.addEventListener('abort', () => storage.cancel())
    await storage.multipartUpload(object, film, { partSize: 1_048_576, parallel: 5 })
    const stored = { code: 0, message: '', data: { videoId, object } }
    known.set(film, stored)
    return stored
  }
  catch {
    return failed('视频上传失败，请重试')
  }
}

async function saveCover(cover: File): Promise<ApiResponse<FileRecord>> {
  const { fileUrl: desc, msg } = await ossUpload.uploadToOss(cover)
  if (!desc)
    return failed(msg ?? '封面上传失败，请重试')
  const fileId = apiCrypto.getUUID()
  return fetchService.sysFileSave({ fileSystem: 'OSS', coverStatus: '1', fileId, fileName: fileId, desc })
}

/** Publishes a film among the podcasts, where it waits for its review. */
export async function publishVideo({ film, cover, ...draft }: Draft, givenUp: AbortSignal, tell: (step: string) => void): Promise<ApiResponse> {
  tell('上传视频...')
  const video = known.get(film) ?? await uploadVideo(film, givenUp)
  const picture = video.code === 0 && !givenUp.aborted ? await saveCover(cover) : video
  if (givenUp.aborted)
    return nothingToSay
  if (picture.code !== 0)
    return picture

  tell('发布中...')
  const { videoId, object } = video.data
  const { fileId = '', desc = '' } = picture.data as FileRecord
  return fetchService.addOrUpdate({
    ...draft,
    channelId: settings.podcastChannel,
    contents: draft.title,
    source: '泊岚桥APP',
    files: [{ fileId: videoId, fileName: film.name, totalBytes: film.size, path: object }],
    listPic: fileId,
    listPicUrl: desc,
    checkStatus: 0,
    transcodeStatus: 0,
    status: 2,
    sortNum: 0,
    isTop: 0,
    comments: 0,
    downs: 0,
    ups: 0,
    views: 0,
  })
}
