import { fileAddress } from '@/components/frame/fileAddress'
import { onBack } from '@/core/back'
import { isImage } from '@/core/files'
import { nativeDownLoad } from '@/core/links'
import type { FileRecord } from './records'

export const addressOf = ({ fileOssUrl, fileId }: FileRecord) => fileAddress(fileOssUrl, fileId)

/** Shows a picture over the screen, until a tap or the back key. */
export async function viewPicture(address: string) {
  const [{ showImagePreview }] = await Promise.all([import('vant/es/image-preview'), import('vant/es/image-preview/style')])
  const preview = showImagePreview({ images: [address], showIndex: false, onClose: () => forget() })
  const forget = onBack(() => preview?.close())
}

/** Opens an attachment: a picture is shown, anything else goes to the phone's downloads. */
export function openFile(file: FileRecord) {
  const address = addressOf(file)
  if (address)
    void (isImage(file.fileName) ? viewPicture(address) : nativeDownLoad(address, file.fileName))
}
