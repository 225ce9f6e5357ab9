import type { Ref } from 'vue'
import { ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import type { ApiResponse } from '@/core/service'

/** What the server knows of one month ("2021-03"): nothing while it loads or after a failure, and never another month's. */
export function useMonthly<T>(load: (month: string) => Promise<ApiResponse<T>>) {
  const month = ref('')
  const record = ref() as Ref<T | undefined>
  const loading = ref(false)

  async function show(next: string) {
    month.value = next
    record.value = undefined
    loading.value = true
    const reply = await load(next)
    if (month.value !== next)
      return
    loading.value = false
    if (reply.code === 0)
      record.value = reply.data
    else
      showFailure(reply, 'tip', '')
  }

  return { month, record, loading, show }
}
