import { confirmBox } from '@/components/ask/questions'
import { tip } from '@/core/messages'
import { callNative } from '@/core/native'
import { fetchService } from '@/core/service'
import { getToken } from '@/core/session'

interface Scanned { status?: unknown, qrCodeKey?: unknown, orgLifeId?: unknown, timestamp?: unknown }

/** The record in a code of ours: the whole text, or a part of an address. Foreign codes hold none. */
function read(text: string): Scanned {
  try {
    return JSON.parse(text.includes('http') ? /{[^}]*}/.exec(text)![0] : text) ?? {}
  }
  catch {
    return {}
  }
}

/** Signs the user in to a meeting, or lets them in on the website that shows the code. */
export async function handleScan(text: string) {
  const { status, qrCodeKey, orgLifeId, timestamp } = read(text)
  if (status === 'login' && qrCodeKey) {
    const token = getToken()
    if (await confirmBox('扫码成功，确认登录网站？', { title: '登录提示' }))
      tip((await fetchService.submitQrCodeKey({ qrCodeKey, token })).message)
  }
  else if (status !== 'login' && orgLifeId) {
    tip((await fetchService.meet_sign({ orgLifeId, timestamp })).message)
  }
}

// Set at once: while its camera is open, a phone short of memory closes the app and starts it again for the result.
window.returnScanResult = text => void handleScan(text)

export const startScan = () => callNative('capture')
