/*
 * Checks that oncePerLogin starts afresh with each login that begin() counts, and that patchUser
 * changes nothing once the user is gone.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { oncePerLogin, useSession } from './session'

it('does something once after each login', () => {
  setActivePinia(createPinia())
  expect([oncePerLogin('tip'), oncePerLogin('tip'), oncePerLogin('feed')]).toEqual([true, false, true])
  useSession().begin('next')
  expect([oncePerLogin('tip'), oncePerLogin('tip')]).toEqual([true, false])
})

it('brings nobody back with a late change to the account', () => {
  setActivePinia(createPinia())
  const session = useSession()
  session.setUser({ id: '7' })
  session.dropUser()
  session.patchUser({ qq: 'next' })
  // The second pinia reads its state from the storage, so null there means nothing was stored.
  expect([session.user, useSession(createPinia()).user]).toEqual([null, null])
})
