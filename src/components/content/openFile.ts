import { dialogOf } from '@/components/ask/dialog'
import { fileAddress } from '@/components/frame/fileAddress'
import { onBack } from '@/core/back'
import { apiCrypto } from '@/core/crypto'
import { isImage, plainName } from '@/core/files'
import { nativeDownLoad } from '@/core/links'
import { tip } from '@/core/messages'
import { $iosApi, isIos } from '@/core/native'
import type { FileRecord } from './records'

export const addressOf = ({ fileOssUrl, fileId }: FileRecord) => fileAddress(fileOssUrl, fileId)

/** Shows a picture over the screen, until a tap or the back key. */
export async function viewPicture(address: string) {
  if (!address)
    return
  const [{ showImagePreview }] = await Promise.all([import('vant/es/image-preview'), import('vant/es/image-preview/style')])
  const preview = showImagePreview({ images: [address], showIndex: false, onClose: () => forget() })
  const forget = onBack(() => preview?.close())
}

/** The same, with a button that saves the picture. */
export const $createPictureView = dialogOf<{ address: string }>(() => import('./PictureView.vue'))

/** Lets the phone save an attachment. */
export async function downloadFile(file: FileRecord) {
  // The address of a file id needs a signature.
  await apiCrypto.ready(tip)
  const fileUrl = addressOf(file)
  if (!fileUrl)
    return
  nativeDownLoad(fileUrl, file.fileName)
  // Some releases of the iOS app know only this way.
  if (isIos())
    $iosApi.nativeDownLoad(JSON.stringify({ fileUrl, fileName: plainName(file.fileName) }))
}

/** Opens an attachment: a picture is shown, anything else is saved. */
export const openFile = (file: FileRecord) =>
  void (isImage(file.fileName) ? viewPicture(addressOf(file)) : downloadFile(file))
