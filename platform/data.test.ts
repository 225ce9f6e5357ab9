/*
 * Checks the ground that the operations stand on: separate records for each visitor, paging,
 * signed requests and login tokens. The functions are called directly, without a server.
 */
import { describe, expect, it } from 'vitest'
import { signatureFault, signOf, ticketOf, tokenFor } from './crypto'
import type { Values } from './data'
import { pageOf, records, Reply, visits, worldOf } from './data'

/**
 * Runs code as one visitor. The same name finds the same world again, so later calls see earlier
 * changes.
 */
const as = <T>(visitor: string, what: () => T) =>
  visits.run({ world: worldOf(visitor), origin: '', headers: {}, token: '' }, what)

describe('records', () => {
  // The seed runs at the first access, so the collection can be created outside a visit.
  const notes = records<Values>(() => [1, 2, 3, 4, 5].map(id => ({ id: String(id), text: `note ${id}` })))
  const ids = () => notes.all().map(({ id }) => id).join('')

  it('shows one visitor nothing of what another changes', () => {
    as('first', () => {
      notes.remove('1,2')
      notes.remove([4])
      notes.save({ id: 5, text: 'changed' })
      notes.save({ id: '', text: 'new' })
    })
    // The number 5 found the row "5", and the empty id made a new row, which stands first.
    expect(as('first', () => notes.all().map(({ text }) => text))).toEqual(['new', 'note 3', 'changed'])
    expect(as('second', ids)).toBe('12345')
  })

  it('refuses what it does not hold', () => {
    expect(() => as('third', () => notes.update('9', {}))).toThrow(Reply)
  })
})

// An empty size counts as none and gives all rows; page 4 of two rows starts beyond the end.
it.each([
  [{ pageNo: '2', pageSize: 2 }, [3, 4]],
  [{ page: 3, limit: '2' }, [5]],
  [{ pageIndex: 4, pageSize: 2 }, []],
  [{ pageNo: 1, pageSize: '' }, [1, 2, 3, 4, 5]],
])('pages by %o', (query, rows) => expect(pageOf([1, 2, 3, 4, 5], query)).toEqual(rows))

it('lets only signed requests of today pass', () => {
  const uuid = '00112233445566778899aabbccddeeff'
  const signed = (timestamp: number) => ({ uuid, timestamp: String(timestamp), sign: signOf(uuid, String(timestamp)) })
  expect(signatureFault(signed(Date.now()))).toBeUndefined()
  // The changed time no longer fits the signature, which is checked before the age.
  expect(signatureFault({ ...signed(Date.now()), timestamp: '1' })).toBe(431)
  expect(signatureFault({})).toBe(431)
  expect(signatureFault(signed(Date.now() - 2 * 86_400_000))).toBe(430)
})

it('takes a token until it ends, and none that was changed', () => {
  expect(ticketOf(tokenFor('7', 10))?.id).toBe('7')
  expect(ticketOf(tokenFor('7', -1))).toBeUndefined()
  // A token starts with "e", so the "x" does change it, and the seal no longer fits.
  expect(ticketOf(tokenFor('7', 10).replace(/^./, 'x'))).toBeUndefined()
})
