import { showFailure } from '@/components/ask/failure'
import type { ContentRecord } from '@/components/content/records'
import { useRecord } from '@/components/lists/record'
import { fetchService } from '@/core/service'
import { getUserInfo } from '@/core/session'
import type { SpaceRecord } from './records'

export type OpenedRecord = SpaceRecord & ContentRecord

/** A record of a branch space on a screen of its own, which makes it a read one. */
export function useOpenedRecord(spaceId: string) {
  const loginId = getUserInfo().id
  void markRead()

  async function markRead() {
    const reply = await fetchService.saveSpaceInfoRead({ loginId, spaceId })
    if (reply.code !== 0)
      showFailure(reply)
  }

  return useRecord<OpenedRecord>(() => fetchService.spaceInfoDetail({ loginId, spaceId }))
}
