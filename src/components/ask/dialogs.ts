import { dialogOf } from './dialog'

/** Shows the tip of the day, which is HTML of the server. */
export const $createAnswerEverydayDialog = dialogOf<{ prop: string }>(() => import('./AnswerEverydayDialog.vue'))
