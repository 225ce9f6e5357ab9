import { fetchService } from '@/core/service'
import { settings } from '@/core/settings'

/** The inbox of the volunteer service, which asks for everybody's messages in one name. */
export const volunteerNotices = (query: object) =>
  fetchService.sbdProjectMsgList({ loginId: settings.volunteerNoticesLoginId, ...query })
