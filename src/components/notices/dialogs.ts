import { dialogOf } from '@/components/ask/dialog'
import type { Id } from '@/core/values'

/** Answers a notice. */
export const $createFeedbackDialog = dialogOf<{ msgId: Id, msgType: string }>(() => import('./FeedbackDialog.vue'))
