// The kit's common rules come before ours; those of its controls arrive with the screens.
import 'vant/es/style/base.css'
import './styles/index.scss'
import { createPinia } from 'pinia'
import { createApp, watch } from 'vue'
import App from './App.vue'
import * as directives from './components/frame/directives'
import { apiCrypto } from './core/crypto'
import { trackDevice } from './core/deviceCheck'
import { codeOf, insist, noNetwork } from './core/messages'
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
// What got lost of the settings or the looks comes by itself.
if (fault || window.waiting) {
  Promise.resolve(window.waiting).then(() => { indexLoading.textContent = fault ?? noNetwork })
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
nativeBridgeSetup(async (code, argument) => {
  // Code that is asked for during the start, and lost, starts the page again: by then somebody may be writing.
  await router.isReady().catch(() => undefined)
  ;(await codeOf(() => import('./pages/deepLinks')))?.openDeepLink(code, argument)
})
app.mount('#app')
// Not from the start-up module itself: developer tools would read its whole source for the origin of these requests.
setTimeout(() => {
  fetchDynamicHost()
  // No request can be signed before this is here, and it has time while the first screen loads.
  apiCrypto.ready()
})
setTimeout(callNative, 600, 'pageLoaded')

// The start is over when the code of the first screen is here: see `core/appCode.ts`.
watch(router.currentRoute, () => {
  indexLoading.remove()
  sessionStorage.removeItem('tries')
}, { flush: 'sync', once: true })
router.isReady().then(() => insist(async () => app.use(await import('./afterStart'))))
