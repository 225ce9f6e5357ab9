import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'

export interface Passwords { old: string, next: string, again: string }

interface PasswordForm {
  title: string
  button: string
  /** From the top down: what stands in the empty field, and what is said when it stays empty. */
  fields: { name: keyof Passwords, hint: string, missing?: string, label?: string }[]
  rules?: [breaks: (password: string) => boolean, text: string][]
  call(typed: Passwords, params: Record<string, string>): Promise<ApiResponse>
  /** The login name that the password belongs to, where the remembered one may be another. */
  account?(params: Record<string, string>): string
  /** The login screen keeps the former password. */
  forgetful?: true
}

const old = { name: 'old', hint: '请输入原密码', missing: '请输入原密码' } as const
const next = { name: 'next', hint: '请输入新密码（8-18位字母+数字+特殊符号组合）', missing: '请输入新密码' } as const
const again = { name: 'again', hint: '请再次输入密码', missing: '请输入新密码' } as const

/** The ways to a new password, by route. */
export const passwordForms: Record<'setPwd' | 'updatePwd' | 'modifyPwd' | 'modiPwd', PasswordForm> = {
  // after a text message
  setPwd: {
    title: '重置密码',
    button: '确认',
    fields: [next, again],
    call: ({ next }, { uuid }) => fetchService.updatePassWordByPhone({ uuid, password: next }),
    account: ({ mobile = '' }) => mobile,
  },
  // by the user's number, without a login
  updatePwd: {
    title: '修改密码',
    button: '确认',
    fields: [old, next, { ...again, missing: '请输入确认密码' }],
    call: ({ old, next, again }, { userno }) =>
      fetchService.editPassword({ userNo: userno, oldPassword: old, newPassword: next, repeatpassword: again }),
    account: ({ userno }) => userno,
  },
  modifyPwd: {
    title: '修改密码',
    button: '确认修改',
    fields: [old, next, again],
    call: ({ old, next }) => fetchService.passwords({ userId: userId(), newPassword: next, oldPassword: old }),
  },
  // the older form
  modiPwd: {
    title: '密码修改',
    button: '确认修改',
    fields: [
      { name: 'old', label: '原密码：', hint: '请输入原密码' },
      { name: 'next', label: '新密码', hint: '请输入新密码' },
      { name: 'again', label: '确认密码', hint: '请输入新密码' },
    ],
    rules: [
      [password => password.length < 8 || password.length > 20, '长度必须在8-20位之间'],
      [password => /^(\d+|[a-z]+)$/i.test(password), '密码必须包含数字和字母'],
    ],
    async call({ old, next }) {
      const reply = await fetchService.updatePassword(next, old)
      return { ...reply, code: reply.code === 200 && reply.message?.includes('密码修改成功') ? 0 : -1 }
    },
    forgetful: true,
  },
}

/** In order: the first that is wrong says its text. */
export const checksOf = ({ fields, rules = [] }: PasswordForm, typed: Passwords): [wrong: () => boolean, text: string][] => [
  ...fields.map(({ name, missing = '' }): [() => boolean, string] => [() => !!missing && !typed[name], missing]),
  ...rules.map(([breaks, text]): [() => boolean, string] => [() => breaks(typed.next), text]),
  [() => typed.next !== typed.again, '两次密码不一致'],
]
