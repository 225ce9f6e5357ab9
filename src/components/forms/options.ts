import { choose } from '@/components/ask/questions'
import { useRecord } from '@/components/lists/record'
import type { ApiResponse } from '@/core/service'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

interface Option { value: Id, label: string }

/** What a server offers for a field. A tap that comes before its answer waits for it, and after a failure asks again. */
export function useOptions(load: () => Promise<ApiResponse<Option[]>>) {
  const { record, needed } = useRecord(load, { quiet: true, once: true })

  async function pick(title: string, now?: Id) {
    const items = (await needed())?.map(({ value, label }) => ({ value, content: label }))
    return items ? choose(title, items, { now: items.find(({ value }) => sameId(value, now)) }) : null
  }

  return { pick, labelOf: (value?: Id) => record.value?.find(option => sameId(option.value, value))?.label }
}
