// The kit's common rules come before ours; those of its controls arrive with the screens.
import 'vant/es/style/base.css'
import './styles/index.scss'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import * as directives from './components/frame/directives'
import { apiCrypto } from './core/crypto'
import { trackDevice } from './core/deviceCheck'
import { insist } from './core/messages'
import { callNative } from './core/native'
import { nativeBridgeSetup } from './core/nativeBridge'
import { createNavigation } from './core/navigation'
import { fetchDynamicHost } from './core/service'
import { settingsFault } from './core/settings'
import { trackErrors, trackVisits } from './core/usage'
import { routes } from './pages/routes'

const indexLoading = document.getElementById('indexLoading')!
// A page that frames the app, and hides it, could lead the member's taps.
const fault = window === top ? settingsFault(window.appSettings) : '不能在其他页面中打开'
if (fault) {
  indexLoading.textContent = fault
  throw new Error(fault)
}

const app = createApp(App)
const router = createNavigation(routes)
app.use(createPinia())
app.use(directives)
app.use(router)
trackVisits(router)
trackErrors(app)
trackDevice(router)
nativeBridgeSetup(async (code, argument) => (await import('./pages/deepLinks')).openDeepLink(code, argument))
app.mount('#app')
// Not from the start-up module itself: developer tools would read its whole source for the origin of these requests.
queueMicrotask(() => {
  fetchDynamicHost()
  // No request can be signed before this is here, and it has time while the first screen loads.
  apiCrypto.ready()
})
setTimeout(callNative, 600, 'pageLoaded')

router.isReady().catch(() => insist(() => router.replace(router.options.history.location))).then(() => {
  indexLoading.remove()
  insist(async () => app.use(await import('./afterStart')))
})
