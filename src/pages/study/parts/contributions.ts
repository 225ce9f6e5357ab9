import { useDict } from '@/components/forms/dictionary'
import type { Id } from '@/core/values'

/** A question that a member has set for the quiz. */
export interface ContributedQuestion {
  id: Id
  title: string
  topicType: Id
  learnTxt: string
  fileId?: string
  /** 0: nobody has dealt with it, and the author may change it. */
  handleFlag: Id
  adoptFlag?: Id
  originFlag?: Id
  answerList?: { id: Id, title: string, right: Id }[]
}

/** Names the states of `handleFlag`. */
export const useHandling = () => useDict('DANG_WU_', 'exam_topic_handle_flag')
