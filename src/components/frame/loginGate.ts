import { notice } from '@/core/messages'
import { login, useSession } from '@/core/session'

/** The screens are for members and guests: whoever is neither logs in first. */
export function loginGate() {
  if (!useSession().token && login())
    notice({ message: '请先登录', confirmButtonText: '知道了', closeOnClickOverlay: true })
}
