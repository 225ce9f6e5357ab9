/*
 * Checks what a record shows when questions overlap, fail or are repeated. `load` leaves the
 * resolver of each question in `answers`, so a test can answer in any order, and `settled` lets
 * the promises run on before anything is expected.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { tip } from '@/core/messages'
import { useRecord } from './record'

vi.mock('@/core/messages', () => ({ tip: vi.fn(), alert: vi.fn() }))

const answers: ((reply: object) => void)[] = []
const asked: unknown[] = []
const load = (...of: unknown[]) => {
  asked.push(...of)
  return new Promise<any>(resolve => answers.push(resolve))
}
const settled = () => new Promise(resolve => setTimeout(resolve))

beforeEach(() => {
  answers.length = asked.length = 0
  vi.clearAllMocks()
})

test('only the last question counts, and can be repeated', async () => {
  const { record, loading, failure, ask, reload } = useRecord<string, [month: number]>(load, { later: true })
  ask(1)
  ask(2)
  // The later question is answered first. The success for 1 then comes too late: `mine` is no
  // longer `latest`, so it neither fills the record nor clears the failure.
  answers[1]({ code: 500, message: 'busy' })
  answers[0]({ code: 0, data: 'of January' })
  await settled()
  expect([record.value, loading.value, failure.value]).toEqual([undefined, false, 'busy'])
  reload()
  answers[2]({ code: 0, data: 'of February' })
  await settled()
  expect([record.value, failure.value, asked]).toEqual(['of February', '', [1, 2, 2]])
  expect(tip).toHaveBeenCalledTimes(1)
})

test('asked for again, a record stays until the new one is here; asked for something else, it goes', async () => {
  const { record, ask, reload } = useRecord<string, [id?: string]>(load)
  answers[0]({ code: 0, data: 'old' })
  await settled()
  for (const [nr, failure] of [{ code: 1, message: 'no' }, { code: 444, message: 'offline' }].entries()) {
    reload()
    answers[nr + 1](failure)
    await settled()
    expect(record.value).toBe('old')
    expect(tip).toHaveBeenLastCalledWith(failure.message)
  }
  // `ask` empties the record before it sends the question, so nothing has to settle here.
  ask('other')
  expect(record.value).toBeUndefined()
})
