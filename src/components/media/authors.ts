import { useTable } from '@/components/forms/dictionary'
import { hideDialog } from '@/core/layers'
import { push, router } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'
import { background, fetchService } from '@/core/service'
import { userId as ownId } from '@/core/session'
import type { UserRecord } from '@/core/userRecords'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

export interface FollowedAuthor { userId: Id, qq?: string, fullname?: string, photo?: string }

/** The authors that the user follows: one list for all videos. */
export function useFollowed() {
  const { record: authors, load } = useTable<FollowedAuthor>(
    `followed by ${ownId()}`,
    () => background.listInterestedUser({ pageNo: 1, pageSize: 1000 }),
  )
  const isFollowed = (userId?: Id) => !!authors.value?.some(author => sameId(author.userId, userId))

  async function follow(userId: Id) {
    const reply = await fetchService.smallVideoWatch(userId)
    // A refusal may mean that the list here is old.
    if (!authors.value || reply.code !== 0)
      await load()
    if (reply.code === 0 && !isFollowed(userId))
      authors.value = [...authors.value ?? [], { userId }]
    return reply
  }

  async function unfollow(userId: Id) {
    const reply = await fetchService.smallVideoCancelWatch(userId)
    if (reply.code === 0)
      authors.value = authors.value?.filter(author => !sameId(author.userId, userId))
    return reply
  }

  return { load, isFollowed, follow, unfollow }
}

/** Opens the space of an author. Under a video that was opened there, it is there already. */
export function openSpace(userId: Id) {
  const { name, query } = router.currentRoute.value
  if (name === 'microVideo' && sameId(query.userId, userId))
    hideDialog()
  else
    push({ name: 'microVideo', query: { userId } })
}

/** Somebody as the user service knows them. It answers with the bare record. */
export async function askUser(userId: Id): Promise<ApiResponse<UserRecord & { userNo?: string }>> {
  const found = await background.getUserInfo(userId)
  return 'userId' in found ? { code: 0, message: '', data: found as never } : found
}
