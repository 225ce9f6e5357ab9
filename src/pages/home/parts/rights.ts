import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { $localStorage } from '@/core/storage'
import type { VolunteerRights } from '@/core/userRecords'

const none: VolunteerRights = { sfzzdy: false, sfsqdzbsj: false, sfsqgly: false, ifCenter: false }

/** Two services know them; each answer is stored with what is known by then, and a refusal takes no right away. */
export async function loadRights() {
  const id = userId()
  const store = (known: Partial<VolunteerRights>) => {
    if (userId() === id)
      $localStorage.set('sbdUserPermission', { ...none, ...$localStorage.get<VolunteerRights>('sbdUserPermission'), ...known })
  }
  await Promise.all([
    fetchService.getSbdUserPermission(id).then(({ code, data }) => code === 0 && data && store(data)),
    // Who never reported in gets an empty answer, not a refusal.
    fetchService.partyMemberIsReport(id).then(({ code, data }) => store({ ifCenter: code === 0 && !!data?.userId })),
  ])
}
