import { dialogOf } from '@/components/ask/dialog'
import type { Id } from '@/core/values'
import type { TrainingplanCurriculum } from './records'

/** A member of the user's branch. */
export interface Person { id: Id, userName: string }
export interface Lecturer { userId: string, fullname: string, email: string, userNo: string }

// Shown again by the screen that created it, each still has what the user did there.
const kept = { same: (now: object, next: object) => now === next }

export const $createPersonSelect = dialogOf<object, { onSelect(people: Person[]): void }>(
  () => import('./PersonSelect.vue'),
  kept,
)

export const $createAddCourse = dialogOf<{ className: string }, { onSelect(course: TrainingplanCurriculum): void }>(
  () => import('./AddCourse.vue'),
  kept,
)

export const $createSelectTeacher = dialogOf<object, { onSelect(lecturer: Lecturer): void }>(
  () => import('./SelectTeacher.vue'),
  kept,
)
