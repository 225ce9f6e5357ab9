import { beforeEach, describe, expect, it, vi } from 'vitest'
import { router } from '@/core/navigation'
import type { Submission } from './submit'
import { useSubmit } from './submit'

// What the user sees and what goes out, in order.
const log: string[] = []
vi.mock('@/core/messages', () => {
  const say = (how: string) => (text?: string) => !!text && !!log.push(`${how} ${text}`)
  return {
    tip: say('tip'),
    alert: say('alert'),
    showLoading: (text: string) => { log.push(`wait ${text}`); return () => log.push('waited') },
  }
})

vi.mock('@/core/back', () => ({ backAfter: () => log.push('back'), backTo: (to: { name: string }) => log.push(to.name) }))
vi.mock('@/core/navigation', () => ({ router: { currentRoute: { value: 'form' } } }))

const reply = (code: number, message = '') => ({ code, message, data: undefined })
const call = (code = 0, message = '') => async (answer?: unknown) => {
  log.push(answer === undefined ? 'send' : `send ${answer}`)
  return reply(code, message)
}

beforeEach(() => {
  log.length = 0
  vi.useFakeTimers()
})

describe('one submission', () => {
  const cases: [name: string, what: Submission<any>, how: 'tip' | 'alert', result: boolean, seen: string[]][] = [
    ['the first wrong check speaks', { checks: [[() => false, 'a'], [() => 'x', 'b'], [() => true, 'c']], call: call() }, 'tip', false, ['tip b']],
    ['success: what to do, then what to say', { wait: '正在提交', call: call(), done: () => log.push('done'), ok: '好' }, 'alert', true, ['wait 正在提交', 'send', 'waited', 'done', 'alert 好']],
    ['the answer goes along, an empty one too', { ask: async () => '', call: call() }, 'tip', true, ['send ']],
    ['giving up sends nothing', { ask: async () => null, call: call() }, 'tip', false, []],
    ['"no" sends nothing', { ask: async () => false, call: call() }, 'tip', false, []],
    ['a refusal says why, and success says nothing', { call: call(1, '已满'), done: () => log.push('done'), ok: '好' }, 'alert', false, ['send', 'alert 已满']],
    ['a refusal without a word', { call: call(1), failText: '评论失败' }, 'tip', false, ['send', 'tip 评论失败']],
    ['a silent refusal', { call: call(1, '已满'), fail: 'none' }, 'tip', false, ['send']],
  ]
  it.each(cases)('%s', async (_, what, say, result, seen) => {
    const { busy, submit } = useSubmit({ say })
    expect(await submit(what)).toBe(result)
    expect(log).toEqual(seen)
    expect(busy.value).toBe(false)
  })

  it('a call that breaks counts as refused and frees the form', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const { busy, submit } = useSubmit()
    expect(await submit({ wait: '…', call: () => Promise.reject(new Error('offline')) })).toBe(false)
    expect(log).toEqual(['wait …', 'waited', 'tip 接口服务出错，请联系管理员'])
    expect(busy.value).toBe(false)
  })
})

it.each([
  ['form', true, ['send', 'tip 好', 'back']],
  ['form', { name: 'home' } as const, ['send', 'tip 好', 'home']],
  ['picker', true, ['send', 'tip 好']],
])('a form that is done leaves from %s to %o: %o', async (screen, leave, seen) => {
  const { busy, submit } = useSubmit()
  const sent = submit({ call: call(), ok: '好', leave })
  Object.assign(router.currentRoute, { value: screen })
  await sent
  Object.assign(router.currentRoute, { value: 'form' })
  expect(log).toEqual(seen)
  expect(busy.value).toBe(true)
})

describe('one at a time', () => {
  it('refuses taps while the question is open and while the request is out', async () => {
    const { submit } = useSubmit()
    let answer = (_: boolean) => {}
    const first = submit({ ask: () => new Promise<boolean>((resolve) => { answer = resolve }), call: call() })
    expect(await submit({ call: call() })).toBe(false)
    answer(true)
    expect(await first).toBe(true)
    expect(log).toEqual(['send true'])
  })

  it.each<[hold: number | true | undefined, code: number, busyAtOnce: boolean, busyAfterASecond: boolean]>([
    [undefined, 0, false, false],
    [1000, 0, true, false],
    [true, 0, true, true],
    [true, 1, false, false],
  ])('hold %s, code %i', async (hold, code, busyAtOnce, busyAfterASecond) => {
    const { busy, submit } = useSubmit()
    await submit({ call: call(code), hold })
    expect(busy.value).toBe(busyAtOnce)
    vi.advanceTimersByTime(1000)
    expect(busy.value).toBe(busyAfterASecond)
  })
})
