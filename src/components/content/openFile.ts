import { dialogOf } from '@/components/ask/dialog'
import { fileAddress } from '@/components/frame/fileAddress'
import { apiCrypto } from '@/core/crypto'
import { isImage, plainName } from '@/core/files'
import { nativeDownLoad } from '@/core/links'
import { tip } from '@/core/messages'
import { $iosApi, isIos } from '@/core/native'
import type { FileRecord } from './records'

export const addressOf = ({ fileOssUrl, fileId }: FileRecord) => fileAddress(fileOssUrl, fileId)

const $createPictureView = dialogOf<{ address: string, canSave?: boolean }>(() => import('./PictureView.vue'))

/** Shows a picture over the screen, until a tap or the back key. */
export const viewPicture = (address: string, more: { canSave?: boolean } = {}) =>
  void (address && $createPictureView({ address, ...more }))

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
