// What can wait until the first screen shows.
import '@/components/media/audioPlayer'
import { loadKit } from '@/core/messages'
import { router } from '@/core/navigation'
import { readScore } from '@/core/readScore'
import { fetchService } from '@/core/service'
import { useSession } from '@/core/session'
import { settings } from '@/core/settings'
import { $localStorage, $sessionStorage, StorageKeys } from '@/core/storage'
import { useAppStore } from '@/core/store'
import { tools } from './spare/tools'
// Events of earlier runs may still wait to be sent.
import '@/core/usageReporter'

$localStorage.set(StorageKeys.APP_RUN_TIME, Date.now())
readScore.init()
// The home screen arrives while the user logs in, in two steps that hold up no finger.
import('@/components/lists/PagedListView.vue').then(() => import('./pages/home/start')).catch(() => undefined)

// What a tap on any screen may need, so that it is there without a network too: alerts, questions, the share panel, the
// list of screens, and the cleaner for texts of the servers. The first screen has its data to draw before.
setTimeout(async () => {
  for (const load of [
    loadKit,
    () => import('@/components/ask/QuestionBox.vue'),
    () => import('@/components/comments/ShareTo.vue'),
    () => import('./pages/files'),
    () => import('@/components/frame/RichText.vue').then(({ loadCleaner }) => loadCleaner()),
    // The app was closed while an outage kept it from the user.
    async () => useSession().token && !useSession().party && (await import('@/core/login')).loadParty(),
  ])
    await load().catch(() => undefined)
}, 2000)

// The way in for code that is no part of the app: the phone's own scripts and testers.
const myvue = { $router: router, $store: useAppStore(), $localStorage, $sessionStorage, tools, fetchService }
let failures = 0
const onFetchFail = () => {
  if (++failures % 3 === 0)
    console.info('网络问题')
}
Object.assign(window, { myvue, onFetchFail })

// Corrections of the look without a new release. Last in the page, they win over the sheets of later screens.
if (settings.patchSheet?.startsWith('https://')) {
  const link = document.createElement('link')
  link.rel = 'stylesheet'
  link.href = settings.patchSheet
  document.body.append(link)
}

export { install } from './spare/directives'
