import { back, hideDialog } from './back'
import { openOutside } from './links'
import type { NativeOperation } from './native'
import { callNative, iosNativeShim, isIosApp, nativeWindowClosed, offers } from './native'
import { login } from './session'
import { settings } from './settings'
import { $localStorage } from './storage'

/** What the native side calls, set once for all screens. */
export function nativeBridgeSetup(openDeepLink: (code: number | string, argument: string) => void) {
  const { android } = window
  if (isIosApp())
    window.android = window.native = iosNativeShim
  else if (android?.openUrl && android.openBarUrl) {
    android.openUrlAdapt = (address: string, title: unknown = 1) => typeof title === 'string' || typeof title === 'number'
      ? android.openBarUrl!(address, typeof title === 'string' ? title : '')
      : android.openUrl!(address)
  }

  Object.assign(window, {
    H5Open: openDeepLink,
    closeWindow: nativeWindowClosed,
    callNativeMethod: (name: NativeOperation, argument: unknown) => void callNative(name, argument),
    setDeviceID: (id: string) => $localStorage.set('deviceIdIOS', id),
    systemGoBack: () => void back(),
    goBackMethod: () => void hideDialog(),
    getVersion: () => settings.appVersion,
    loginPage: () => void login(),
  })
  history.back = () => void back()

  // Whatever opens a window, libraries too, gets one of the phone.
  if (offers('openUrlAdapt')) {
    window.open = (address) => {
      openOutside(String(address ?? ''))
      return null
    }
  }
}
