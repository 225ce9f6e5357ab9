// The kit's common rules come before ours; those of its controls arrive with the screens.
import 'vant/es/style/base.css'
import './styles/index.scss'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import * as directives from './components/frame/directives'
import { createNavigation } from './core/navigation'
import { missingSettings } from './core/settings'
import { routes } from './pages/routes'

const missing = missingSettings(window.appSettings)
if (missing.length) {
  document.getElementById('indexLoading')!.textContent = `settings.js: ${missing.join(', ')} 未设置`
  throw new Error(`settings.js lacks ${missing.join(', ')}`)
}

const app = createApp(App)
app.use(createPinia())
app.use(directives)
app.use(createNavigation(routes))
app.mount('#app')
