import type { ScreenRecord } from '@/core/navigation'

export default [
  { name: 'login', path: '/' },
  { name: 'modiPwd', path: '/modiPwd' },
  { name: 'changeAvatar', path: '/changeAvatar' },
  { name: 'setting', path: '/setting' },
  { name: 'userInfo', path: '/userInfo' },
  { name: 'modifyPwd', path: '/modifyPwd' },
  { name: 'findPwd', path: '/findPwd' },
  { name: 'modifyMobile', path: '/modifyMobile' },
  { name: 'modifyNickName', path: '/modifyNickName' },
  { name: 'setPwd', path: '/setPwd/:uuid' },
  { name: 'updatePwd', path: '/updatePwd/:userno' },
] as const satisfies readonly ScreenRecord[]
