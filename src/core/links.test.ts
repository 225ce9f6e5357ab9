/*
 * Checks which addresses the app hands to the phone, and which of them carry the session token.
 * The phone's bridge is a pair of mocks, so the tests read the exact arguments it would get.
 * Signing is replaced by a plain suffix or a counter, which makes a signed address easy to
 * recognise.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { apiCrypto } from './crypto'
import { addQuery, getImgUrl, getQuery, nativeDownLoad, openOutside } from './links'
import { useSession } from './session'
import { settings } from './settings'

const openUrlAdapt = vi.fn()
const downloadFile = vi.fn()
/**
 * The "&" within the token must come out as %26, or it would split the query in two.
 */
const id = 'access_token=t%26k&userId=7'

beforeEach(() => {
  setActivePinia(createPinia())
  useSession().begin('t&k')
  useSession().setUser({ id: '7' })
  window.android = { openUrlAdapt, downloadFile }
  // The set of trusted hosts is built at the first question and then kept, so the partner has to
  // be in the settings before any address is opened.
  settings.trustedHosts = ['partner.test:8080']
  vi.clearAllMocks()
})

// The last column is the address the phone gets, or undefined where nothing may open. Trust goes
// by the parsed scheme, host and port, so our name in a query, as a user name or at the start of a
// longer host earns no token.
it.each<[string, string, string | undefined]>([
  ['our own page', 'https://main.test/a?b=1', `https://main.test/a?b=1&${id}`],
  ['a page behind "#"', 'https://main.test/#/a', `https://main.test/#/a?${id}`],
  ['our own page, but in the clear', 'http://main.test/a', 'http://main.test/a'],
  ['the editors\' spelling', 'webs://main.test/webs', 'http://main.test/webs'],
  ['a partner\'s page, as it comes', 'http://partner.test:8080/a', `http://partner.test:8080/a?${id}`],
  ['another port of the partner', 'http://partner.test/a', 'http://partner.test/a'],
  ['a foreign page', 'https://example.com/a', 'https://example.com/a'],
  ['an address amid other words', '【网课】https://example.com/a?b=1 复制打开', 'https://example.com/a?b=1'],
  ['an address at the start of a sentence', 'https://example.com/a，很值得看', 'https://example.com/a'],
  ['an address without its scheme', 'www.example.com/a', 'https://www.example.com/a'],
  ['the same, with another in its query', 'example.com/?to=https://main.test/', 'https://example.com/?to=https://main.test/'],
  ['our host in a foreign query', 'https://example.com/?to=https://main.test/', 'https://example.com/?to=https://main.test/'],
  ['our host as a user name', 'https://main.test@example.com/', 'https://main.test@example.com/'],
  ['our host as a longer name', 'https://main.test.example.com/', 'https://main.test.example.com/'],
  ['script', 'javascript:alert(document.cookie)', undefined],
  ['script behind a blank', ' javascript:alert(1)', undefined],
  ['a file of the phone', 'file:///data/app', undefined],
  ['no address', 'inlink|/home', undefined],
  ['words', '见附件', undefined],
  ['a mailbox', 'a@example.com', undefined],
])('opens %s as it may', (_, address, opened) => {
  openOutside(address)
  // The comparison also fixes the number of arguments: without a title the phone gets the address
  // alone.
  expect(openUrlAdapt.mock.calls).toEqual(opened ? [[opened]] : [])
})

it('opens without the token where the caller says so', () => {
  openOutside('https://main.test/a', { token: false, title: '隐私政策' })
  expect(openUrlAdapt).toHaveBeenCalledWith('https://main.test/a', '隐私政策')
})

// Five downloads are asked for and four reach the phone, as the file address is dropped.
it('signs downloads from our servers only, and once', async () => {
  vi.spyOn(apiCrypto, 'ready').mockResolvedValue(true)
  vi.spyOn(apiCrypto, 'EncryptUrl').mockImplementation(url => `${url}&sign`)
  await nativeDownLoad('https://main.test/f?id=1', 'a.pdf')
  // Both kinds of slash become "_", so the name cannot lead out of its folder.
  await nativeDownLoad('https://example.com/f', '../..\\b.pdf')
  // Not every phone reads this one as our host.
  await nativeDownLoad('https://main.test\\@example.com/f', 'c.pdf')
  // The URL parser turns the backslash of the address before into "/", so the host is main.test,
  // and the phone is given that normalised spelling.
  await nativeDownLoad('file:///data/app', 'd.pdf')
  // A sign in the query means the address is finished: neither a token nor a second signature is
  // added.
  await nativeDownLoad('https://main.test/f?access_token=t&sign=s', 'e.pdf')
  expect(downloadFile.mock.calls).toEqual([
    ['https://main.test/f?id=1&token=t%26k&sign', 'a.pdf'],
    ['https://example.com/f', '.._.._b.pdf'],
    ['https://main.test/@example.com/f?token=t%26k&sign', 'c.pdf'],
    ['https://main.test/f?access_token=t&sign=s', 'e.pdf'],
  ])
})

it('keeps a picture\'s address, but not for the next user', () => {
  // Each signing gives another number, so two equal addresses prove that the second was not signed
  // again.
  let times = 0
  vi.spyOn(apiCrypto, 'EncryptUrl').mockImplementation(url => `${url}&${++times}`)
  const first = getImgUrl('a/b')
  expect(first).toContain('/download/a%2Fb?access_token=t%26k')
  expect(getImgUrl('a/b')).toBe(first)
  // The login count is part of the key under which an address is kept, so the next user misses the
  // former one's entry.
  useSession().begin('next')
  expect(getImgUrl('a/b')).toContain('access_token=next')
})

it('reads and changes the query of an address', () => {
  expect([getQuery('/a?x=1&y=%E6%A1%A5'), getQuery('/a')]).toEqual([{ x: '1', y: '桥' }, {}])
  // A key that is there keeps its place and takes the new value; a new key goes to the end.
  expect(addQuery('/a?x=1', { x: 2, z: 'k' })).toBe('/a?x=2&z=k')
})
