import { getUserInfo } from '@/core/session'
import { $localStorage } from '@/core/storage'
import type { VolunteerRights } from '@/core/userRecords'

/** As the home screen has last stored them; without that, there are none. */
export const volunteerRights = () => $localStorage.get<Partial<VolunteerRights>>('sbdUserPermission') ?? {}

/** Who decides on the reports of members. */
export const isReviewer = () => [2, 9].includes(Number(getUserInfo().type))
