import { choose } from '@/components/ask/questions'
import { callNative } from '@/core/native'

/** What a long press on a picture does, unless the screen has something of its own: offers to save it. */
export async function saveImage(src: string) {
  const save = { content: '保存图片' }
  if (await choose('', [save], { now: save }))
    callNative('downloadFile', src, `新闻图片${Date.now()}.png`)
}
