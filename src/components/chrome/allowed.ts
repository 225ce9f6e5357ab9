import { tip } from '@/core/messages'
import { getUserInfo } from '@/core/session'

export const refuse = () => void tip('你没有权限访问')

/** Some entries are not for applicants; they are told so. */
export function allowed() {
  const restricted = String(getUserInfo().type) === '10'
  if (restricted)
    refuse()
  return !restricted
}
