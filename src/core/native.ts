import { ref } from 'vue'
import { $localStorage, writeText } from './storage'

/** The phone's functions, with the names and arguments of its Android side. */
export type NativeOperation =
  | 'openUrlAdapt' | 'openUrl' | 'openBarUrl' | 'browerOpenUrl' | 'downloadFile' | 'callNumber' | 'capture'
  | 'getDeviceId' | 'getVersionName' | 'getLocation' | 'screenToggle' | 'pageLoaded' | 'exitApp' | 'finish'
  | 'clearCacheData' | 'checkVersion' | 'h5CheckVersion' | 'setAliass' | 'deleteAliass' | 'timLogin' | 'timLogout'
  | 'getImUnreadCount' | 'gotoChatPage' | 'shareContentToWx' | 'shareToIm' | 'updateRead' | 'openDangwu'
  | 'redLanping' | 'distanceLearning' | 'bms' | 'brc' | 'backPressed'

type NativeObject = { [name in NativeOperation]?: (...args: any[]) => unknown }

declare global {
  interface Window {
    /** The native side's functions: the Android app brings them, for iOS they are built here. */
    android?: NativeObject
    native?: NativeObject
    /** The iOS app's kit for calls that answer. */
    $bridge?: { call(name: string, argument: unknown, reply: (data: any) => void): void }
    webkit?: { messageHandlers?: { ios?: { postMessage(message: object): void } } }
    returnScanResult?(text: string): void
    getUnread?(count: number): void
    onFetchFail?(): void
  }
}

/** Inside the iOS app, with its message channel. */
export const isIosApp = () => !!window.webkit?.messageHandlers?.ios

/** An iPhone, iPad or iPod, in the app or not. */
export const isIos = () => /\(i[^;]+;( U;)? CPU.+Mac OS X/.test(navigator.userAgent)

function postIosMessage(funcName: string, message: object = {}) {
  window.webkit?.messageHandlers?.ios?.postMessage({ funcName, message })
}

export const iosNativeShim: NativeObject = {
  openUrlAdapt: (url, title) => postIosMessage('openNewWebPage', { url, showBar: typeof title === 'string' ? 1 : 0 }),
  openUrl: (url, showBar = 1) => postIosMessage('openNewWebPage', { url, showBar }),
  downloadFile: (url, fileName) => postIosMessage('downloadFile', { url, fileName }),
  callNumber: number => postIosMessage('callNumber', { number }),
  capture: () => postIosMessage('capture'),
  getDeviceId: () => postIosMessage('getDeviceId'),
  exitApp: () => postIosMessage('exitApp'),
  checkVersion: (version, UUID, tokens, flag) => postIosMessage('checkVersion', { version, UUID, tokens, flag }),
  setAliass: id => postIosMessage('setAliass', { id }),
  deleteAliass: id => postIosMessage('deleteAliass', { id }),
  shareContentToWx: (title, description, type, _shareType, webpageUrl) =>
    postIosMessage('shareToWeChatmessage', webpageUrl ? { title, description, webpageUrl, type } : { text: description, type }),
  openDangwu: () => postIosMessage('openDangwu'),
  redLanping: token => postIosMessage('redLanping', { token }),
  distanceLearning: token => postIosMessage('distanceLearning', { token }),
  bms: () => postIosMessage('bms'),
  brc: () => postIosMessage('brc'),
  backPressed: () => postIosMessage('backPressed'),
}

const handler = (name: string) => (argument?: unknown, reply: (data: any) => void = () => {}) => window.$bridge?.call(name, argument, reply)

/** What the iOS app offers beside its message channel. Records go as JSON text. */
export const $iosApi = {
  openUrl: handler('openUrl'),
  nativeDownLoad: handler('nativeDownLoad'),
  callNumber: handler('callNumber'),
  capture: handler('capture'),
  finish: handler('finish'),
  h5CheckVersion: handler('h5CheckVersion'),
  getUserId: handler('getUserId'),
  timLogin: handler('timLogin'),
  timLogout: handler('timLogout'),
  getImUnreadCount: handler('getImUnreadCount'),
  gotoChatPage: handler('gotoChatPage'),
  shareContentToWx: handler('shareContentToWx'),
  shareToIm: handler('shareToIm'),
  brc: handler('brc'),
}

const onIos: NativeObject = {
  ...$iosApi,
  openUrlAdapt: address => $iosApi.openUrl(address),
  downloadFile: (fileUrl, fileName) => $iosApi.nativeDownLoad(JSON.stringify({ fileUrl, fileName })),
  setAliass: id => $iosApi.getUserId(id),
  shareContentToWx: (content, description, where, shareType, url) =>
    $iosApi.shareContentToWx(JSON.stringify({ content, description, where, shareType, url })),
  capture: () => $iosApi.capture(undefined, text => window.returnScanResult?.(text)),
  getImUnreadCount: () => $iosApi.getImUnreadCount(undefined, count => window.getUnread?.(count)),
}

export const offers = (name: NativeOperation) => typeof window.android?.[name] === 'function'

/** Calls the phone: its native object, else the iOS app's handler, else nothing happens. */
export function callNative(name: NativeOperation, ...args: unknown[]) {
  const phone = offers(name) ? window.android : isIos() ? onIos : undefined
  if (phone && (name === 'openUrlAdapt' || name === 'openUrl'))
    nativeWindowOpens()
  return phone?.[name]?.(...args)
}

/** While a native window covers the app, its time counts as reading time. A touch here means that it is gone. */
function nativeWindowOpens() {
  writeText(sessionStorage, 'nativeWindowOpenTime', String(Date.now()))
  addEventListener('touchstart', nativeWindowClosed, { once: true, capture: true })
}

export const nativeWindowClosed = () => sessionStorage.removeItem('nativeWindowOpenTime')

/** Unread chat messages, as the phone last told after `getImUnreadCount`. */
export const unreadChats = ref(0)

window.getUnread = (count) => { unreadChats.value = Number(count) || 0 }

export const getDeviceIdIOS = () => $localStorage.get<string>('deviceIdIOS') || 'unknown'

/** The iOS side only hears the question: its answer comes later, and is stored. */
export function getDeviceId() {
  const id = offers('getDeviceId') && window.android!.getDeviceId!()
  return isIosApp() ? getDeviceIdIOS() : String(id || 'unknown')
}
