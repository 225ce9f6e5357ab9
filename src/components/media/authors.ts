import { defineStore } from 'pinia'
import { ref, watch } from 'vue'
import { hideDialog } from '@/core/layers'
import { push, router } from '@/core/navigation'
import { background, fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

export interface FollowedAuthor { userId: Id, qq?: string, fullname?: string, photo?: string }

/** The authors that the user follows: one list for all videos, loaded once. */
export const useFollowed = defineStore('followed', () => {
  const authors = ref<FollowedAuthor[]>()
  let loading: Promise<void> | undefined
  watch(() => useSession().user?.id, () => { authors.value = undefined })

  async function reload() {
    const { code, data } = await background.listInterestedUser<FollowedAuthor[]>({ pageNo: 1, pageSize: 1000 })
    if (code === 0)
      authors.value = data ?? []
    loading = undefined
  }
  const load = async () => authors.value ? undefined : loading ??= reload()

  const isFollowed = (userId?: Id) => !!authors.value?.some(author => sameId(author.userId, userId))

  async function follow(userId: Id) {
    const reply = await fetchService.smallVideoWatch(userId)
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

  return { authors, load, reload, isFollowed, follow, unfollow }
})

/** Opens the space of an author. Under a video that was opened there, it is there already. */
export function openSpace(userId: Id) {
  const { name, query } = router.currentRoute.value
  if (name === 'microVideo' && sameId(query.userId, userId))
    hideDialog()
  else
    push({ name: 'microVideo', query: { userId } })
}

/** The name under which an author publishes. This operation answers with the bare record. */
export async function authorName(userId: Id) {
  const { qq, fullname } = await background.getUserInfo(userId) as { qq?: string, fullname?: string }
  return qq || fullname || ''
}
