import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { $localStorage } from '@/core/storage'
import type { VolunteerRights } from '@/core/userRecords'

const none: VolunteerRights = { sfzzdy: false, sfsqdzbsj: false, sfsqgly: false, ifCenter: false }

/** Two services know them; each answer is stored with what is known by then, and a refusal takes no right away. */
function store(id: unknown, known: Partial<VolunteerRights>) {
  if (userId() === id)
    $localStorage.set('sbdUserPermission', { ...none, ...$localStorage.get<VolunteerRights>('sbdUserPermission'), ...known })
}

export async function askRights() {
  const id = userId()
  const reply = await fetchService.getSbdUserPermission(id)
  if (reply.code === 0 && reply.data)
    store(id, reply.data)
  return reply
}

export async function askReport() {
  const id = userId()
  const reply = await fetchService.partyMemberIsReport(id)
  // Who never reported in gets an empty answer, not a refusal.
  if (!reply.lost)
    store(id, { ifCenter: reply.code === 0 && !!reply.data?.userId })
  return reply
}
