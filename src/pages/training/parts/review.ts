import { sameId } from '@/core/values'

export interface Reviewed { type: string, zjspzt?: string }

/** What a reviewer can answer, and the state that follows. */
export interface Answer { label: string, opinion: '同意' | '不同意', state: Reviewed }
export interface Review { step: string, answers: Answer[] }

const review = (step: string, agreed: Reviewed, refused: Reviewed, prefix = ''): Review => ({
  step,
  answers: [
    { label: `${prefix}同意`, opinion: '同意', state: agreed },
    { label: `${prefix}不同意`, opinion: '不同意', state: refused },
  ],
})

/** The review that a plan waits for, if any. */
export function planReview({ type }: Reviewed) {
  if (sameId(type, 1))
    return review('培训计划审核', { type: '2' }, { type: '3' })
  // It is to be cancelled.
  if (sameId(type, 4))
    return review('培训计划审核', { type: '5' }, { type: '6' })
}

/** The review that a class or its summary waits for, if any. */
export function classReview({ type, zjspzt }: Reviewed) {
  if (sameId(type, 1))
    return review('培训班审核', { type: '2' }, { type: '3' })
  if (sameId(type, 5) && sameId(zjspzt, 0))
    return review('培训班总结审核', { type: '5', zjspzt: '1' }, { type: '5', zjspzt: '2' }, '总结审核')
}
