import { computed, watch } from 'vue'
import { useRecord } from '@/components/lists/record'
import { askUser } from '@/components/media/authors'
import { background } from '@/core/service'
import type { UserRecord } from '@/core/userRecords'

/** Who publishes videos: as the app knows them, then as the user service does, then with their login record. */
export function useAuthor(userId?: string, known?: Partial<UserRecord> | null) {
  const { record: found } = useRecord(() => askUser(userId!), { quiet: true, once: true, later: !userId })
  const { record: login, ask } = useRecord<UserRecord, [username?: string]>(username => background.loginNew({ username }), { quiet: true, once: true, later: true })
  watch(found, user => ask(user?.userNo))

  const user = computed(() => found.value ?? known)
  const name = computed(() => login.value?.qq || login.value?.nickname || login.value?.fullname
    || user.value?.qq || user.value?.fullname || user.value?.nickname || '')
  return { person: computed(() => login.value ?? user.value), login, name }
}
