import { $localStorage } from '@/core/storage'
import type { VolunteerRights } from '@/core/userRecords'

/** As the home screen has last stored them; without that, there are none. */
export const volunteerRights = () => $localStorage.get<Partial<VolunteerRights>>('sbdUserPermission') ?? {}
