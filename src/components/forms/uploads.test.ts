/*
 * Runs `useUploads` against a fake file service whose replies are held back by file name. The
 * tests can therefore let uploads end in an order of their own, and look at the form while some
 * are still out. `said` collects what the user would have been told.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { useUploads } from './uploads'

// Every upload waits here, by file name, until the test lets it end.
const out = new Map<string, (reply?: object) => void>()
vi.mock('@/core/service', () => ({
  fetchService: {
    o_upload: (form: FormData) => new Promise((resolve, reject) => {
      const { name } = form.get('file') as File
      out.set(name, reply => reply ? resolve(reply) : reject(new Error()))
    }),
  },
}))
const said: unknown[] = []
vi.mock('@/core/messages', () => ({ tip: (text: string) => said.push(text) }))

const file = (name: string) => new File(['x'], name)
async function end(name: string, reply: object | undefined = { code: 0, data: { fileId: `id-${name}` } }) {
  out.get(name)!(reply)
  // A timer runs only after the pending promise callbacks, so the upload has dealt with its reply
  // by then.
  await new Promise(resolve => setTimeout(resolve))
}
/**
 * `end(name, undefined)` would fall back to the successful default reply, so a rejection needs a
 * helper of its own.
 */
async function fail(name: string) {
  out.get(name)!()
  await new Promise(resolve => setTimeout(resolve))
}
const names = (list: { name: string }[]) => list.map(({ name }) => name).join()

beforeEach(() => {
  out.clear()
  said.length = 0
})

it('each picked file is an entry of its own', async () => {
  const { items, done, busy, add, remove } = useUploads()
  add([file('a'), file('b'), file('b'), file('c')])
  expect([names(items.value), busy.value]).toEqual(['a,b,b,c', true])

  await end('c')
  remove(items.value[0].key)
  await end('a')
  expect(names(done.value)).toBe('c')

  // `out` holds just the second "b", whose entry replaced the first's under the same name.
  // Removing the first leaves the one that can still be answered.
  remove(items.value[0].key) // one of the two of the same name
  await end('b')
  expect([names(items.value), names(done.value), busy.value]).toEqual(['b,c', 'c,b', false])
  expect(done.value[1].file).toEqual({ fileId: 'id-b', fileName: 'b', totalBytes: 1 })
})

it('a failed one says so and is gone', async () => {
  const { items, busy, add } = useUploads()
  add([file('a'), file('b')])
  // The rejection carries an empty message, hence the general text; the reply for "b" brings its
  // own.
  await fail('a')
  await end('b', { code: 1, message: '文件过大' })
  expect([items.value.length, busy.value, said]).toEqual([0, false, ['文件上传失败，请重试', '文件过大']])
})

it('with `later` all wait for send, and the failed ones go out again', async () => {
  const { items, add, send, reset } = useUploads({ max: 3, later: true })
  reset([{ fileId: '1', fileName: 'old' }])
  add([file('a'), file('b'), file('c')])
  // The saved file takes one of the three places, so "c" is dropped, and nothing has been sent
  // yet.
  expect([names(items.value), out.size]).toEqual(['old,a,b', 0])

  const first = send()
  await end('a')
  await fail('b')
  expect([await first, said]).toEqual([expect.objectContaining({ message: '文件上传失败，请重试' }), []])

  out.clear()
  const second = send()
  // "a" arrived with the first send, so only the failed "b" is sent again.
  expect([...out.keys()]).toEqual(['b'])
  await end('b')
  expect(await second).toBeUndefined()
})

it('a reset makes what is still out void', async () => {
  const { items, done, add, reset } = useUploads()
  add([file('a')])
  reset([{ fileId: '1', fileName: 'old' }])
  // The entry for "a" left the list with the reset, so its successful reply is ignored.
  await end('a')
  expect([names(items.value), names(done.value)]).toEqual(['old', 'old'])
})
