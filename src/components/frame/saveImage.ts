import { choose } from '@/components/ask/questions'
import { callNative } from '@/core/native'

/** What a long press on a picture does, unless the screen has something of its own: offers to save it. */
export async function saveImage(src: string) {
  if (await choose('', [{ content: '保存图片' }]))
    callNative('downloadFile', src, `新闻图片${Date.now()}.png`)
}
