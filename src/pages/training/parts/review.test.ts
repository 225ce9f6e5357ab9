/*
 * Tables the states in which planReview and classReview offer answers, and the state each answer
 * leads to. Undefined stands for a record that waits for no review, such as a class in state 5
 * without a summary state.
 */
import { expect, test } from 'vitest'
import type { Reviewed } from './review'
import { classReview, planReview } from './review'

test.each([
  [planReview, { type: '0' }, undefined],
  [planReview, { type: '1' }, { 同意: { type: '2' }, 不同意: { type: '3' } }],
  [planReview, { type: '2' }, undefined],
  [planReview, { type: '4' }, { 同意: { type: '5' }, 不同意: { type: '6' } }],
  [classReview, { type: '1' }, { 同意: { type: '2' }, 不同意: { type: '3' } }],
  [classReview, { type: '3' }, undefined],
  [classReview, { type: '5' }, undefined],
  [classReview, { type: '5', zjspzt: '0' }, { 总结审核同意: { type: '5', zjspzt: '1' }, 总结审核不同意: { type: '5', zjspzt: '2' } }],
  [classReview, { type: '5', zjspzt: '1' }, undefined],
  // Servers write codes as numbers too.
  [classReview, { type: 5, zjspzt: 0 }, { 总结审核同意: { type: '5', zjspzt: '1' }, 总结审核不同意: { type: '5', zjspzt: '2' } }],
])('%o of %o offers %o', (due, record, answers) => {
  // The cast lets the numeric codes of the last case through.
  const review = due(record as Reviewed)
  // Only labels and states are compared, not the step or the opinion.
  expect(review && Object.fromEntries(review.answers.map(({ label, state }) => [label, state]))).toEqual(answers)
})
