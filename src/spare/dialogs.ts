import { dialogOf } from '@/components/ask/dialog'
import type { Criterion } from '@/pages/training/parts/records'

export interface TrainingClass { className: string, institutionsName?: string, trainingclass?: string, deptname?: string }
export interface School { groupId: string | number, name: string }

/** One score for a list of criteria. */
export const $createAppraiseInputDialog = dialogOf<{ prop?: Criterion[] }, { onSubmit(criteria: Criterion[], score: string): void }>(() => import('./AppraiseInputDialog.vue'))

export const $createTrainClass = dialogOf<object, { onSelect(classes: TrainingClass[]): void }>(() => import('./TrainClass.vue'))

export const $createSelectSchool = dialogOf<object, { onSelect(school: School): void }>(() => import('./SelectSchool.vue'))
