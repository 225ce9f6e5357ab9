import { computed, reactive, ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import type { FileRecord } from '@/components/content/records'
import { isIos } from '@/core/native'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import type { UploadedFile } from '@/core/upload'

export interface Upload {
  key: number
  name: string
  size: number
  state: 'waiting' | 'sending' | 'done' | 'failed'
  /** The file on the phone; one that was saved earlier has none. */
  picked?: File
  /** Stands for it in the form, as a film's first frame does. */
  picture?: File
  /** What the file service knows of it. `desc` is its address. */
  file?: FileRecord & { desc?: string }
}

/** What the file chooser offers. The Android app reads types of its own: several pictures, documents only. */
export const pictureTypes = () => isIos() ? 'image/*' : 'mutiimage/*'
export const documentTypes = () => isIos() ? 'application/pdf,application/msword,.pdf,application/vnd.ms-excel' : 'onlyfile/*'

let keys = 0

/**
 * The files of a form. Each goes out as soon as it is picked, and disappears when that fails;
 * with `later` they wait for `send`, and a failed one goes out again with the next.
 */
export function useUploads({ max = Infinity, later = false }: { max?: number, later?: boolean } = {}) {
  const items = ref<Upload[]>([])
  /** In the order in which they arrived. */
  const done = ref<Upload[]>([])

  function remove(key: number) {
    items.value = items.value.filter(item => item.key !== key)
    done.value = done.value.filter(item => item.key !== key)
  }

  async function upload(item: Upload) {
    item.state = 'sending'
    const form = new FormData()
    form.append('file', item.picked!)
    const reply = await fetchService.o_upload<UploadedFile>(form).catch(({ message }: Error): ApiResponse => ({ code: -1, message, data: undefined }))
    if (!items.value.includes(item))
      return undefined
    if (reply.code === 0) {
      item.file = { fileName: item.name, totalBytes: item.size, ...reply.data }
      item.state = 'done'
      done.value.push(item)
      return undefined
    }
    item.state = 'failed'
    const failure = { ...reply, message: reply.message || '文件上传失败，请重试' }
    if (later)
      return failure
    showFailure(failure)
    remove(item.key)
  }

  function add(files: File[]) {
    for (const picked of files.slice(0, max - items.value.length)) {
      const item = reactive<Upload>({ key: ++keys, name: picked.name, size: picked.size, state: 'waiting', picked })
      items.value.push(item)
      if (!later)
        upload(item)
    }
  }

  /** Sends what is not there yet, and gives the first failure: `await uploads.send() ?? save()`. */
  async function send() {
    const failures = await Promise.all(items.value.filter(({ state }) => state === 'waiting' || state === 'failed').map(upload))
    return failures.find(Boolean)
  }

  /** Starts again with the files that the form already had. */
  function reset(saved: Upload['file'][] = []) {
    items.value = saved.map(file => ({ key: ++keys, name: file!.fileName, size: file!.totalBytes ?? 0, state: 'done', file }))
    done.value = [...items.value]
  }

  return {
    items,
    done,
    busy: computed(() => items.value.some(({ state }) => state === 'sending')),
    full: computed(() => items.value.length >= max),
    add,
    remove,
    send,
    reset,
  }
}
