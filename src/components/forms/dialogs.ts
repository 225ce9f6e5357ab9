import { dialogOf } from '@/components/ask/dialog'

/** What an appraisal scores, up to which score, and by which standard. */
export interface Criterion { pfxm: string, score: number | string, pfbz?: string }

export interface TrainingClass { className: string, institutionsName?: string, trainingclass?: string, deptname?: string, [field: string]: any }
export interface School { groupId: string | number, name: string }

/** One score for a list of criteria. */
export const $createAppraiseInputDialog = dialogOf<{ prop?: Criterion[] }, { onSubmit(criteria: Criterion[], score: string): void }>(() => import('./AppraiseInputDialog.vue'))

export const $createTrainClass = dialogOf<object, { onSelect(classes: TrainingClass[]): void }>(() => import('./TrainClass.vue'))

export const $createSelectSchool = dialogOf<object, { onSelect(school: School): void }>(() => import('./SelectSchool.vue'))
