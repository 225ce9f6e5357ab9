import { computed, ref } from 'vue'
import { background } from '@/core/service'
import type { UserRecord } from '@/core/userRecords'

/** Who publishes videos: as the app knows them, then as the user service does, then with their login record. */
export function useAuthor(userId?: string, known?: Partial<UserRecord> | null) {
  const user = ref(known)
  const login = ref<UserRecord>()

  async function load() {
    // This operation answers with the bare record.
    const found = await background.getUserInfo(userId!) as unknown as UserRecord & { userId?: string, userNo?: string }
    if (!found.userId)
      return
    user.value = found
    const { code, data } = await background.loginNew<UserRecord>({ username: found.userNo })
    if (code === 0)
      login.value = data
  }
  if (userId)
    load()

  const name = computed(() => login.value?.qq || login.value?.nickname || login.value?.fullname
    || user.value?.qq || user.value?.fullname || user.value?.nickname || '')
  return { person: computed(() => login.value ?? user.value), login, name }
}
