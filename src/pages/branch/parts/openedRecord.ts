import { showFailure } from '@/components/ask/failure'
import type { ContentRecord } from '@/components/content/records'
import { useRecord } from '@/components/lists/record'
import { fromHere } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { background, fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { handOver } from '@/core/store'
import { sameId } from '@/core/values'
import type { SpaceRecord } from './records'

export type OpenedRecord = SpaceRecord & ContentRecord

const ask = (spaceId: string) => fetchService.spaceInfoDetail<OpenedRecord>({ loginId: userId(), spaceId })

/** A record of a branch space on a screen of its own, which makes it a read one. */
export function useOpenedRecord(spaceId: string) {
  markRead({ loginId: userId(), spaceId })
  return useRecord(() => ask(spaceId))
}

export async function markRead(what: { loginId?: string, userId?: string, spaceId: string }) {
  const isHere = fromHere()
  const reply = await background.saveSpaceInfoRead(what)
  if (reply.code !== 0 && isHere())
    showFailure(reply)
}

const known = (data: SpaceRecord): ApiResponse<SpaceRecord> => ({ code: 0, message: '', data })

/** The record that a form changes, as the screen before has handed it over, else as the server has it. */
export async function recordToChange(spaceId?: string) {
  if (!spaceId)
    return known({ id: '' })
  const handed = handOver('branchDetail').peek()
  return handed && sameId(handed.id, spaceId) ? known(handed) : ask(spaceId)
}
