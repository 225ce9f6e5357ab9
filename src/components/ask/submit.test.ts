/*
 * Runs whole submissions against mocked messages, navigation and lists, which write what they are
 * asked to do into `log`. Comparing it with the expected entries checks the order of the steps as
 * well as their presence, from the loading notice through the request to what follows. The clock
 * is fake, so a delay passes only when a test advances it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { lostReply } from '@/core/lost'
import type { Submission } from './submit'
import { useSubmit } from './submit'

// What the user sees and what goes out, in order.
const log: string[] = []
vi.mock('@/core/messages', () => {
  // An empty or missing text leaves no entry, so a success without `ok` appears as nothing said.
  const say = (how: string) => (text?: string) => !!text && !!log.push(`${how} ${text}`)
  return {
    noNetwork: '网络异常',
    tip: say('tip'),
    alert: say('alert'),
    showLoading: (text: string) => { log.push(`wait ${text}`); return () => log.push('waited') },
  }
})

vi.mock('@/components/lists/questions', () => ({ showChange: () => log.push('refresh') }))
vi.mock('@/core/back', () => ({ stepBack: () => log.push('back'), backTo: (to: { name: string }) => log.push(`in place ${to.name}`) }))
let screen = 'form'
vi.mock('@/core/navigation', () => ({
  // Remembers the screen at the time of the call; changing `screen` afterwards plays a user who
  // has gone elsewhere.
  fromHere: () => { const here = screen; return () => here === screen },
  push: async (to: { name: string }) => log.push(`over it ${to.name}`),
  stay: () => false,
}))

const reply = (code: number, message = '') => ({ code, message, data: undefined })
const call = (code = 0, message = '') => async (answer?: unknown) => {
  // An empty answer still logs `send ` with its blank, which tells it from no answer at all.
  log.push(answer === undefined ? 'send' : `send ${answer}`)
  return reply(code, message)
}

beforeEach(() => {
  log.length = 0
  screen = 'form'
  vi.useFakeTimers()
})

const during = (...seen: string[]) => ['wait 提交中...', ...seen, 'waited']

describe('one submission', () => {
  // A truthy result means that a check failed: false passes, and 'x' stops the submission with its
  // text b. From `ask`, null and false give up before the loading notice appears, while an empty
  // string counts as an answer.
  const cases: [name: string, what: Submission<any>, how: 'tip' | 'alert', result: boolean, seen: string[]][] = [
    ['the first wrong check speaks', { checks: [[() => false, 'a'], [() => 'x', 'b'], [() => true, 'c']], call: call() }, 'tip', false, ['tip b']],
    ['success: what to do, then what to say', { wait: '正在提交', call: call(), done: () => log.push('done'), ok: '好' }, 'alert', true, ['wait 正在提交', 'send', 'waited', 'done', 'alert 好']],
    ['the answer goes along, an empty one too', { ask: async () => '', call: call() }, 'tip', true, during('send ')],
    ['giving up sends nothing', { ask: async () => null, call: call() }, 'tip', false, []],
    ['"no" sends nothing', { ask: async () => false, call: call() }, 'tip', false, []],
    ['a refusal says why, and success says nothing', { call: call(1, '已满'), done: () => log.push('done'), ok: '好' }, 'alert', false, [...during('send'), 'alert 已满']],
    ['a refusal without a word', { call: call(1), failText: '评论失败' }, 'tip', false, [...during('send'), 'tip 评论失败']],
    ['one whose answer got lost may have arrived', { call: async () => lostReply(), fail: 'none' }, 'tip', false, ['wait 提交中...', 'waited', 'tip 网络异常', 'refresh']],
    ['a silent refusal', { call: call(1, '已满'), fail: 'none' }, 'tip', false, during('send')],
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

// On `form` the submission leaves or opens what it was told to; on `picker` the user has gone, so
// only a refresh follows. The form stays busy after `leave` but is free after `open`. No row
// advances the clock, so the one with `after` also shows that nothing waits once the user has
// left.
it.each<[screen: string, on: Pick<Submission<any>, 'leave' | 'open' | 'after'>, seen: string[], busy: boolean]>([
  ['form', { leave: true }, ['back'], true],
  ['form', { leave: { name: 'home' } }, ['in place home'], true],
  ['form', { open: () => ({ name: 'home' }), wait: '提交中...' } as object, ['over it home'], false],
  ['form', { open: () => void log.push('by itself'), wait: '提交中...' } as object, ['by itself'], false],
  ['picker', { leave: true }, ['refresh'], true],
  ['picker', { leave: true, after: 2000 }, ['refresh'], true],
  ['picker', { open: { name: 'home' }, wait: '提交中...' } as object, ['refresh'], false],
])('what follows on %s after %o', async (now, on, seen, rests) => {
  const { busy, submit } = useSubmit()
  const sent = submit({ call: call(), ok: '好', ...on })
  // The reply is still pending here. The `picker` rows work only if `fromHere` was called before
  // this line.
  screen = now
  await sent
  expect(log).toEqual([...during('send'), 'tip 好', ...seen])
  expect(busy.value).toBe(rests)
})

it('tells what looks after a screen where the row that sent it was built afresh meanwhile', async () => {
  // The scope plays the row's component: stopping it ends the row while the screen stays `form`,
  // and a refresh is still expected.
  const row = effectScope()
  const sent = row.run(useSubmit)!.submit({ call: call(), ok: '好' })
  row.stop()
  await sent
  expect(log).toEqual([...during('send'), 'tip 好', 'refresh'])
})

it('lets the last word be read before it leaves, if nobody has left by then', async () => {
  const { submit } = useSubmit()
  const send = async (now: string) => {
    log.length = 0
    // A submission that leaves keeps its form busy, so the second run needs another `of` to be
    // accepted.
    const sent = submit({ call: call(), ok: '好', leave: true, after: 2000, of: now })
    await vi.advanceTimersByTimeAsync(1999)
    expect(log).not.toContain('back')
    // The user goes elsewhere in the last of the 2000 milliseconds, so the screen has to be
    // checked after the delay, not before it.
    screen = now
    await vi.advanceTimersByTimeAsync(1)
    await sent
    return log.includes('back')
  }
  expect([await send('form'), await send('picker')]).toEqual([true, false])
})

describe('one at a time', () => {
  it('refuses taps while the question is open and while the request is out', async () => {
    const { submit } = useSubmit()
    let answer = (_: boolean) => {}
    // The question stays open until `answer` is called, so the second tap falls in between and
    // must add nothing to the log.
    const first = submit({ ask: () => new Promise<boolean>((resolve) => { answer = resolve }), call: call() })
    expect(await submit({ call: call() })).toBe(false)
    answer(true)
    expect(await first).toBe(true)
    expect(log).toEqual(during('send true'))
  })

  it('but what is about something else goes out at once', async () => {
    const { submit } = useSubmit()
    // All three start before any reply: 1 and 2 do not block each other, but the second 1 meets
    // the first still under way.
    expect(await Promise.all([1, 2, 1].map(of => submit({ call: call(), of })))).toEqual([true, true, false])
  })

  // Without `hold` the form is free at once, a number keeps it busy for that many milliseconds,
  // and true keeps it busy for good. A refusal, code 1, frees it even then.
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
