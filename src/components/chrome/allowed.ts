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

const villageRoles = ['LWUSER', 'SQLW', 'LWGLY', 'ZBGLY']

/** The village records are for those who work with them. */
export const isVillageUser = () => !!getUserInfo().sysRoles?.some(({ code }) => villageRoles.includes(code))
