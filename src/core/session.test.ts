import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { oncePerLogin, useSession } from './session'

it('does something once after each login', () => {
  setActivePinia(createPinia())
  expect([oncePerLogin('tip'), oncePerLogin('tip'), oncePerLogin('feed')]).toEqual([true, false, true])
  useSession().begin('next')
  expect([oncePerLogin('tip'), oncePerLogin('tip')]).toEqual([true, false])
})
