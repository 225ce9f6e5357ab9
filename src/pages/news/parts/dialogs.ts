import { dialogOf } from '@/components/ask/dialog'
import type { Id } from '@/core/values'

/** An issue of the organisation-work bulletin. */
export interface Issue { number: Id, numberStr: string, groupId: Id }

/** Chooses an issue of the bulletin. `no` is the one that is open. */
export const $createSelectGroup = dialogOf<{ year: number, no: Id, type: 0 | 1 }, { onSelect(issue: Issue): void }>(() => import('./SelectGroup.vue'))
