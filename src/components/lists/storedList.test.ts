/*
 * Checks that a stored list keeps an answer only if the user who asked is still signed in. The
 * request of user 1 is held open until user 2 has taken over.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useSession } from '@/core/session'
import { $localStorage } from '@/core/storage'
import { useStoredList } from './storedList'

it('an answer that comes after the user has changed is not the next user\'s list', async () => {
  setActivePinia(createPinia())
  useSession().setUser({ id: '1' })
  // Each load puts its own resolver here, so answer one before starting the next.
  let answer = (_rows: string[]) => {}
  const list = useStoredList<string>('HOME_PARTY_LIST', () => new Promise((done) => {
    answer = data => done({ code: 0, message: '', data })
  }))

  const late = list.load()
  useSession().setUser({ id: '2' })
  answer(['former'])
  await late
  expect($localStorage.get('HOME_PARTY_LIST')).toBeUndefined()

  const current = list.load()
  answer(['own'])
  await current
  expect($localStorage.get('HOME_PARTY_LIST')).toEqual(['own'])
})
