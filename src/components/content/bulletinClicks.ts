import { ref } from 'vue'
import { useWhileShown } from '@/components/frame/whileShown'
import { background } from '@/core/service'

/** How often the organisation-work bulletin was opened, asked whenever the screen is shown. */
export function useBulletinClicks() {
  const clicks = ref(0)
  useWhileShown(async () => {
    const { code, data } = await background.groupInfoClick('0')
    if (code === 0)
      clicks.value = data?.number ?? 0
  })
  return clicks
}
