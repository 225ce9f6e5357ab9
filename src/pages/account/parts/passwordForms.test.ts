/*
 * Feeds typed passwords to `checksOf` and compares the text of the first failing check with the
 * expected one; `undefined` means that nothing is wrong.
 */
import { expect, it } from 'vitest'
import { checksOf, passwordForms } from './passwordForms'

// Order shows here: `abc1234` has both letters and digits, but its 7 characters fail the length
// rule. `abcd1234` with an empty repetition passes both rules and fails only the final comparison.
it.each([
  ['setPwd', '', '', '', '请输入新密码'],
  ['setPwd', '', 'Lan&2026', '', '请输入新密码'],
  ['setPwd', '', 'Lan&2026', 'Lan&2027', '两次密码不一致'],
  ['setPwd', '', 'Lan&2026', 'Lan&2026', undefined],
  ['updatePwd', '', 'Lan&2026', 'Lan&2026', '请输入原密码'],
  ['updatePwd', 'old', 'Lan&2026', '', '请输入确认密码'],
  ['modifyPwd', '', '', '', '请输入原密码'],
  ['modifyPwd', 'old', 'Lan&2026', '', '请输入新密码'],
  ['modiPwd', '', 'abc1234', 'abc1234', '长度必须在8-20位之间'],
  ['modiPwd', '', 'abcdefghijklmnopqrst1', '', '长度必须在8-20位之间'],
  ['modiPwd', '', '12345678', '12345678', '密码必须包含数字和字母'],
  ['modiPwd', '', 'abcdefgh', 'abcdefgh', '密码必须包含数字和字母'],
  ['modiPwd', '', 'abcd1234', '', '两次密码不一致'],
  ['modiPwd', '', 'abcd1234', 'abcd1234', undefined],
] as const)('%s: "%s", "%s", "%s" gives %s', (screen, old, next, again, text) => {
  expect(checksOf(passwordForms[screen], { old, next, again }).find(([isWrong]) => isWrong())?.[1]).toBe(text)
})
