/*
 * Lists the account screens with their addresses. Four routes share the screen `changePassword`,
 * and their names are also the keys of `passwordForms`, so a renamed route needs its form renamed
 * with it.
 */
import type { ScreenRecord } from '@/core/navigation'

export default [
  { name: 'login', path: '/' },
  { name: 'modiPwd', path: '/modiPwd', screen: 'changePassword' },
  { name: 'changeAvatar', path: '/changeAvatar' },
  { name: 'setting', path: '/setting' },
  { name: 'userInfo', path: '/userInfo' },
  { name: 'modifyPwd', path: '/modifyPwd', screen: 'changePassword' },
  { name: 'findPwd', path: '/findPwd' },
  { name: 'modifyMobile', path: '/modifyMobile' },
  { name: 'modifyNickName', path: '/modifyNickName' },
  { name: 'setPwd', path: '/setPwd/:uuid', screen: 'changePassword' },
  { name: 'updatePwd', path: '/updatePwd/:userno', screen: 'changePassword' },
] as const satisfies readonly ScreenRecord[]
