import { afterEach, expect, it, vi } from 'vitest'
import { callNative, getDeviceId } from './native'
import { nativeBridgeSetup } from './nativeBridge'

const phone = window as any
const postMessage = vi.fn()
const open = window.open

afterEach(() => {
  delete phone.android
  delete phone.webkit
  window.open = open
  sessionStorage.clear()
  vi.clearAllMocks()
})

it('opens windows on Android with a bar, a title in it, or without', () => {
  const [openUrl, openBarUrl] = [vi.fn(), vi.fn()]
  phone.android = { openUrl, openBarUrl }
  nativeBridgeSetup(() => {})
  callNative('openUrlAdapt', 'a')
  callNative('openUrlAdapt', 'b', '隐私政策')
  callNative('openUrlAdapt', 'c', null)
  expect(openBarUrl.mock.calls).toEqual([['a', ''], ['b', '隐私政策']])
  expect(openUrl.mock.calls).toEqual([['c']])
})

it('speaks to iOS in messages', () => {
  phone.webkit = { messageHandlers: { ios: { postMessage } } }
  nativeBridgeSetup(() => {})
  callNative('openUrlAdapt', 'a')
  callNative('openUrlAdapt', 'a', '标题')
  callNative('openUrl', 'a')
  callNative('shareContentToWx', '标题', '说明', 1, 1, '')
  callNative('shareContentToWx', '标题', '说明', 0, 1, 'a')
  expect(postMessage.mock.calls.map(([{ funcName, message }]) => [funcName, message])).toEqual([
    ['openNewWebPage', { url: 'a', showBar: 0 }],
    ['openNewWebPage', { url: 'a', showBar: 1 }],
    ['openNewWebPage', { url: 'a', showBar: 1 }],
    ['shareToWeChatmessage', { text: '说明', type: 1 }],
    ['shareToWeChatmessage', { title: '标题', description: '说明', webpageUrl: 'a', type: 0 }],
  ])
  expect(getDeviceId()).toBe('unknown')
  phone.setDeviceID('id-1')
  expect(getDeviceId()).toBe('id-1')
})

it('counts the time of a native window until it closes or the app is touched', () => {
  const opened = () => 'nativeWindowOpenTime' in sessionStorage
  callNative('openUrlAdapt', 'a')
  expect(opened()).toBe(false)
  phone.android = { openUrl() {}, openBarUrl() {} }
  nativeBridgeSetup(() => {})
  callNative('openUrlAdapt', 'a')
  expect(opened()).toBe(true)
  phone.closeWindow()
  expect(opened()).toBe(false)
  callNative('openUrlAdapt', 'a')
  dispatchEvent(new Event('touchstart'))
  expect(opened()).toBe(false)
})
