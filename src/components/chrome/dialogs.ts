import { dialogOf } from '@/components/ask/dialog'
import type { Id } from '@/core/values'

/** An issue of the organisation-work bulletin. */
export interface Issue { number: Id, numberStr: string, groupId: Id, [field: string]: any }

/** Answers a notice. */
export const $createFeedbackDialog = dialogOf<{ msgId: Id, msgType: string }>(() => import('./FeedbackDialog.vue'))

/** Shows a picture, with HTML of the server or with a text that somebody typed. */
export const $createImgViewComponent = dialogOf<{ imgSrc: string, content?: string, text?: string }>(() => import('./ImgViewComponent.vue'))

/** Chooses an issue of the bulletin. `no` is the one that is open. */
export const $createSelectGroup = dialogOf<{ year: number, no: Id, type: 0 | 1 }, { onSelect(issue: Issue): void }>(() => import('./SelectGroup.vue'))

/** Shows the tip of the day, which is HTML of the server. */
export const $createAnswerEverydayDialog = dialogOf<{ prop: string }>(() => import('./AnswerEverydayDialog.vue'))
