import { defineStore } from 'pinia'
import { ref, watch } from 'vue'
import type { Id } from '@/components/content/records'
import { background, fetchService } from '@/core/service'
import { useSession } from '@/core/session'

export interface FollowedAuthor { userId: Id, qq?: string, fullname?: string, [field: string]: any }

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

  const isFollowed = (userId?: Id) => !!authors.value?.some(author => String(author.userId) === String(userId))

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
      authors.value = authors.value?.filter(author => String(author.userId) !== String(userId))
    return reply
  }

  return { authors, load, reload, isFollowed, follow, unfollow }
})

/** The name under which an author publishes. This operation answers with the bare record. */
export async function authorName(userId: Id) {
  const { qq, fullname } = await background.getUserInfo(userId) as { qq?: string, fullname?: string }
  return qq || fullname || ''
}
