import { dialogOf } from '@/components/ask/dialog'
import type { Criterion } from '@/pages/training/parts/records'

/** One score for a list of criteria. */
export const $createAppraiseInputDialog = dialogOf<{ prop?: Criterion[] }, { onSubmit(criteria: Criterion[], score: string): void }>(() => import('./AppraiseInputDialog.vue'))
