import { ref } from 'vue'
import { showFailure } from '@/components/ask/failure'
import { toOpen } from '@/components/ask/opening'
import { choose } from '@/components/ask/questions'
import type { ApiResponse } from '@/core/service'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

interface Option { value: Id, label: string }

/** What a server offers for a field. A tap that comes before its answer waits for it, and after a failure asks again. */
export function useOptions(load: () => Promise<ApiResponse<Option[] | null>>) {
  const options = ref<Option[]>([])
  async function ask() {
    const reply = await load()
    if (reply.code === 0)
      options.value = reply.data ?? []
    return reply
  }
  let asked = ask()

  async function pick(title: string, now?: Id) {
    const reply = await toOpen(async () => {
      const first = await asked
      return first.code === 0 ? first : asked = ask()
    })
    if (reply && reply.code !== 0)
      showFailure(reply)
    if (reply?.code !== 0)
      return null
    const items = options.value.map(({ value, label }) => ({ value, content: label }))
    return choose(title, items, { now: items.find(({ value }) => sameId(value, now)) })
  }

  return { pick, labelOf: (value: Id) => options.value.find(option => sameId(option.value, value))?.label }
}
