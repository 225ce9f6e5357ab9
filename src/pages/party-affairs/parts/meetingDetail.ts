import { ref } from 'vue'
import { useRecord } from '@/components/lists/record'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import type { Id } from '@/core/values'
import type { Meeting } from './meetings'

/** A meeting, told in tabs. A tap on one loads it anew, the shown one too: `taps` is the key of what stands there. */
export function useMeeting(orgLifeId: Id) {
  const meeting = useRecord<Meeting>(() => fetchService.orgLifeDetail({ loginId: userId(), orgLifeId }))
  const shown = ref(0)
  const taps = ref(0)

  function load() {
    taps.value++
    if (shown.value === 0)
      meeting.reload()
  }
  return { meeting, shown, taps, load }
}
