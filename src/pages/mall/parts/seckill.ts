import { useIntervalFn } from '@vueuse/core'
import dayjs from 'dayjs'
import { computed, ref } from 'vue'
import { $noMultipleClicks } from '@/components/frame/directives'
import { useWhileShown } from '@/components/frame/whileShown'
import { useRecord } from '@/components/lists/record'
import { tip } from '@/core/messages'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'

interface Offer { id: Id, startTime?: string }
type View =
  | { kind: 'soon', left: string[] }
  | { kind: 'open' }
  | { kind: 'closed', title?: string }

/** Hours, minutes and seconds; whole days are left out. */
const clockOf = (ms: number) => new Date(ms).toISOString().slice(11, 19).split(':')

/** What the users see of the offer, by the server's code. Nothing for a code that says nothing to them. */
export function viewOf({ code, message, data: offer }: ApiResponse<Offer | undefined>, now: number): View | undefined {
  if ([602, 603, 606].includes(code))
    return { kind: 'closed', title: message }
  // Without an offer there is an empty list.
  if (!offer?.id || ![0, 1, 601].includes(code))
    return undefined
  const left = dayjs(offer.startTime ?? null).valueOf() - now
  // 601: not begun, even if nobody knows when it will.
  const isSoon = left > 0 || (code === 601 && Number.isNaN(left))
  return isSoon && code !== 1 ? { kind: 'soon', left: clockOf(left || 0) } : { kind: 'open' }
}

/** The mall's offer that begins at a certain time and goes to the first who claim it. */
export function useSeckill() {
  const { record: state, reload: load } = useRecord<ApiResponse<Offer>>(async () => {
    const reply = await fetchService.seckillInfo()
    // Too many ask at once, or nobody answers: what is known still holds.
    return reply.code === 4291 || reply.lost ? reply : { code: 0, message: '', data: reply }
  }, { later: true })
  const claiming = ref(false)

  const now = ref(Date.now())
  const clock = useIntervalFn(() => { now.value = Date.now() }, 1000, { immediate: false, immediateCallback: true })
  useWhileShown(clock.resume, clock.pause)

  const claim = () => $noMultipleClicks(async () => {
    claiming.value = true
    const { message } = await fetchService.panicBuying(state.value!.data.id)
    tip(message)
    await load()
    claiming.value = false
  })

  const view = computed((): View | undefined => {
    if (claiming.value)
      return { kind: 'closed' }
    return state.value && viewOf(state.value, now.value)
  })
  return { view, load, claim }
}
