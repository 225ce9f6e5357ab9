/*
 * Watches navigation and uncaught errors and passes both on for reporting. A visit record lives in
 * the app store, where screens can reach it, from entering a detail screen until leaving for a
 * screen that is not tracked. Errors from the window, from promises and from Vue all run through
 * `reportError`, which holds back repeats.
 */
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { background } from './service'
import { userId } from './session'
import { useAppStore } from './store'

const today = () => {
  const now = new Date()
  return [now.getFullYear(), now.getMonth() + 1, now.getDate()].map(part => String(part).padStart(2, '0')).join('-')
}

const tracked = ['videoDetail', 'mistbridgeNewsDetail', 'policyActivityDetail', 'myCommonQuestionDetail']

/** Reports who reads what for how long: a record opens with a detail screen and goes out when the user leaves it. */
export function trackVisits(router: Router) {
  router.beforeEach((to, from) => {
    const store = useAppStore()
    if (tracked.includes(String(to.name))) {
      const uid = userId()
      if (uid) {
        // The id in the query wins over the one in the path: "/mistbridgeNewsDetail?id=77" gives
        // "77", "/videoDetail/5" gives "5".
        store.setLogInfo({
          uid,
          content_id: String(to.query.id || to.params.id || ''),
          browsing_time: 0,
          browse: true,
          comment: false,
          like: false,
          share: false,
          collect: false,
          date: today(),
          timestamp: Date.now(),
        })
      }
    }
    else if (tracked.includes(String(from.name)) && store.logInfo) {
      // Clearing the record after sending keeps a visit from being reported twice.
      background.upUserBehavior(store.logInfo)
      store.setLogInfo(null)
    }
  })
}

/**
 * The time of the last report by message text, so different errors with the same text count as
 * one.
 */
const reported = new Map<string, number>()

function reportError(error: unknown) {
  const content_title = String((error as Error | undefined)?.message ?? error)
  // A timer that fails would fill the queue.
  if (Date.now() - (reported.get(content_title) ?? 0) < 60_000)
    return
  reported.set(content_title, Date.now())
  // Read before the import, because `window.event` is set only while the event is being handled.
  const { clientX: x, clientY: y } = (window.event ?? {}) as Partial<MouseEvent>
  // A failed import is swallowed here; otherwise it would come back through the
  // `unhandledrejection` listener as a new error.
  import('./usageEvents').then(({ logEvent }) => logEvent(0, { content_type: 0, content_title }, { x, y }), () => undefined)
}

/** Reports what nobody has caught. */
export function trackErrors(app: App) {
  window.onerror = (message, _file, _line, _column, error) => reportError(error ?? message)
  addEventListener('unhandledrejection', ({ reason }) => reportError(reason))
  // With a handler of its own, Vue no longer logs the error, so it is written to the console here.
  app.config.errorHandler = (error) => {
    console.error(error)
    reportError(error)
  }
}
