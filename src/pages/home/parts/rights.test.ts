/*
 * Runs both rights requests at once against mocked services and checks the one record they leave
 * in storage under `sbdUserPermission`. A second `askRights`, now refused with code 444, must
 * leave that record as it was.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import { $localStorage } from '@/core/storage'
import { askReport, askRights } from './rights'

it('knows the rights of whichever service answers, and keeps those of a refused request', async () => {
  setActivePinia(createPinia())
  useSession().setUser({ id: '7' })
  const refused = { code: 444, message: '', data: undefined }
  const rights = vi.spyOn(fetchService, 'getSbdUserPermission').mockResolvedValue({ code: 0, message: '', data: { sfzzdy: true, sfsqgly: true } })
  vi.spyOn(fetchService, 'partyMemberIsReport').mockResolvedValue({ code: 0, message: '', data: { userId: '7' } })
  await Promise.all([askRights(), askReport()])
  // `sfsqdzbsj` is in neither answer and comes from the defaults; `ifCenter` is true because the
  // report has code 0 and a `userId`.
  const all = { sfzzdy: true, sfsqdzbsj: false, sfsqgly: true, ifCenter: true }
  expect($localStorage.get('sbdUserPermission')).toEqual(all)

  rights.mockResolvedValue(refused)
  await askRights()
  expect($localStorage.get('sbdUserPermission')).toEqual(all)
})
