import { computed } from 'vue'
import { useWhileShown } from '@/components/frame/whileShown'
import { useRecord } from '@/components/lists/record'
import { background } from '@/core/service'

/** How often the organisation-work bulletin was opened, asked whenever the screen is shown. */
export function useBulletinClicks() {
  const { record, reload } = useRecord<{ number?: number }>(() => background.groupInfoClick('0'), { later: true, quiet: true })
  useWhileShown(reload)
  return computed(() => record.value?.number ?? 0)
}
