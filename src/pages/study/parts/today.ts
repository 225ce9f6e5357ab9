import { ref, shallowRef, watch } from 'vue'
import { useRecord } from '@/components/lists/record'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'
import type { QuizGroup } from './topics'

interface Today { id: Id, subResultId?: Id }
interface Result { dtl?: number, subResultId: Id }

/** What the last submission gave. On a slow network the quiz may stand there anew by then, even on another visit. */
const result = shallowRef<Result>()

/** The quiz of the day, and the share of such quizzes that the user has answered. */
export function useToday() {
  const loginId = userId()
  /** Which group is today's, and the user's submission once there is one. */
  const today = ref<Today>()

  const quiz = useRecord<QuizGroup>(async () => {
    if (!today.value) {
      const reply = await fetchService.findGroupTopicFlag({})
      if (reply.code !== 0 || !reply.data)
        return reply
      today.value = reply.data
    }
    const { id: groupId, subResultId } = today.value!
    return fetchService.findGroup({ loginId, groupId, subResultId })
  }, { once: true, failText: '系统繁忙，请稍候再试！' })

  const { record: rate, reload: reloadRate } = useRecord<Pick<Result, 'dtl'>>(fetchService.userDtlInfo, { quiet: true })

  async function send(subTopics: string) {
    const reply = await fetchService.saveGroupSubResult<Result>({ loginId, groupId: today.value!.id, subTopics })
    if (reply.code === 0)
      result.value = { ...reply.data }
    else
      look()
    return reply
  }

  // What got lost on the way back has arrived all the same, and cannot be sent again.
  const { record: stored, reload: look } = useRecord<Today>(() => fetchService.findGroupTopicFlag({}), { later: true, quiet: true, once: true })
  watch(stored, (now) => {
    if (now?.subResultId && sameId(now.id, today.value?.id)) {
      result.value = { subResultId: now.subResultId }
      reloadRate()
    }
  })

  // The group comes back with the right answers.
  watch(result, (now) => {
    if (rate.value)
      Object.assign(rate.value, now)
    if (today.value)
      today.value.subResultId = now?.subResultId
    quiz.reload()
  })

  function startAgain() {
    today.value = quiz.record.value = undefined
    quiz.reload()
  }

  return { today, quiz, rate, send, startAgain }
}
