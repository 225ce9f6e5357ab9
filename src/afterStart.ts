// What can wait until the first screen shows.
import '@/components/media/audioPlayer'
import { loadKit } from '@/core/messages'
import { router } from '@/core/navigation'
import { readScore } from '@/core/readScore'
import { fetchService } from '@/core/service'
import { settings } from '@/core/settings'
import { $localStorage, $sessionStorage, StorageKeys } from '@/core/storage'
import { useAppStore } from '@/core/store'
import { tools } from '@/core/tools'

$localStorage.set(StorageKeys.APP_RUN_TIME, Date.now())
readScore.init()
// Messages must show without a network too, but the first screen has its data to draw before.
setTimeout(() => {
  loadKit()
  // What the next screen needs: the list of them, and the cleaner of an article's text, which then comes with its page.
  void import('./pages/files')
  void import('@/components/frame/clean')
}, 2000)
// The home screen arrives while the user logs in.
void import('./pages/home/start')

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
