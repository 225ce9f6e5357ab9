import { inTurn, loadKit } from '@/core/messages'
import { login, useSession } from '@/core/session'

/** The screens are for members and guests: whoever is neither logs in first. */
export function loginGate() {
  if (useSession().token || !login())
    return
  void inTurn(async () => {
    const { showDialog } = await loadKit()
    await new Promise((onClosed) => {
      const words = { title: '温馨提示', message: '请先登录', confirmButtonText: '知道了' }
      void showDialog({ ...words, closeOnClickOverlay: true, closeOnPopstate: false, ...{ onClosed } })
    })
  })
}
