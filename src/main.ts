import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { createNavigation } from './core/navigation'
import { missingSettings } from './core/settings'
import { routes } from './pages/routes'
import './styles/index.scss'

const missing = missingSettings(window.appSettings)
if (missing.length) {
  document.getElementById('indexLoading')!.textContent = `settings.js: ${missing.join(', ')} 未设置`
  throw new Error(`settings.js lacks ${missing.join(', ')}`)
}

const app = createApp(App)
app.use(createPinia())
app.use(createNavigation(routes))
app.mount('#app')
