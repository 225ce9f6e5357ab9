import dayjs from 'dayjs'
import type { App } from 'vue'
import type { Router } from 'vue-router'
import { md5Text } from './crypto'
import { isIos } from './native'
import { background } from './service'
import { getUserInfo, userId } from './session'
import { StorageKeys } from './storage'
import { useAppStore } from './store'
import { report } from './usageReporter'

const tracked = ['videoDetail', 'mistbridgeNewsDetail', 'policyActivityDetail', 'myCommonQuestionDetail']

/** Reports who reads what for how long: a record opens with a detail screen and goes out when the user leaves it. */
export function trackVisits(router: Router) {
  router.beforeEach((to, from) => {
    const store = useAppStore()
    if (tracked.includes(String(to.name))) {
      const uid = userId()
      if (uid) {
        store.setLogInfo({
          uid,
          content_id: String(to.query.id || to.params.id || ''),
          browsing_time: 0,
          browse: true,
          comment: false,
          like: false,
          share: false,
          collect: false,
          date: dayjs().format('YYYY-MM-DD'),
          timestamp: Date.now(),
        })
      }
    }
    else if (tracked.includes(String(from.name)) && store.logInfo) {
      void background.upUserBehavior(store.logInfo)
      store.setLogInfo(null)
    }
  })
}

type Tag = string | number | (string | number)[]
export interface EventInfo {
  content_type?: Tag
  area_type?: Tag
  theme_type?: Tag
  event_type?: Tag
  arrangement_type?: Tag
  soure_type?: Tag
  character_type?: Tag
  other_type?: Tag
  category_type?: Tag
  content_id?: string | number
  content_title?: string
  publish_time?: string | number
}

const labels: Record<string, string> = { 文字: '1', 音频: '2', 视频: '3' }

export function tagOf(value?: Tag | null) {
  if (Array.isArray(value))
    return value.join(',')
  const number = Number.parseInt(String(value))
  return Number.isNaN(number) ? labels[String(value)] ?? '' : number
}

function pointer() {
  const event = window.event as (Partial<MouseEvent> & Partial<TouchEvent>) | undefined
  const { clientX: x, clientY: y } = event?.changedTouches?.[0] ?? event ?? {}
  return { x, y }
}

let content = { id: '', since: 0 }

/** Reports what the user did with a content. */
export function logEvent(type: number, info: EventInfo) {
  const now = Date.now()
  const operation_id = md5Text(String(info.content_id ?? ''))
  const again = operation_id === content.id
  if (!again)
    content = { id: operation_id, since: now }
  const { id = '', nickname = '', qq = '', username = '' } = getUserInfo()
  const [, system = ''] = /(?:OS|Android) ([\d._]+)/.exec(navigator.userAgent) ?? []

  report({
    user: { uid: id, uname: nickname, nick: qq, party_id: username },
    tag: {
      content_type: tagOf(info.content_type || localStorage.getItem(StorageKeys.LOG_CONTENT_TYPE)),
      area_type: String(tagOf(info.area_type)),
      theme_type: String(tagOf(info.theme_type || localStorage.getItem(StorageKeys.LOG_THEME_TYPE))),
      event_type: String(tagOf(info.event_type)),
      arrangement_type: String(tagOf(info.arrangement_type)),
      soure_type: String(tagOf(info.soure_type)),
      character_type: String(tagOf(info.character_type)),
      other_type: info.other_type,
      organization_type: tagOf(info.category_type),
      content_id: info.content_id,
      content_title: info.content_title,
      publish_time: dayjs(info.publish_time || now).valueOf(),
    },
    device: { mac: 'xxx', system_version: system.replace(/_/g, '.'), system_type: isIos() ? 2 : 1 },
    action: {
      type,
      browse_time: again ? now - content.since : 0,
      operation_id,
      start_time: content.since,
      end_time: again ? now : 0,
      ...pointer(),
      width: screen.width,
      height: screen.height,
      view: location.hash,
    },
    timestamp: now,
    hour: new Date(now).getHours(),
  })
}

const reported = new Map<string, number>()

function reportError(error: unknown) {
  const content_title = String((error as Error | undefined)?.message ?? error)
  // A timer that fails would fill the queue.
  if (Date.now() - (reported.get(content_title) ?? 0) < 60_000)
    return
  reported.set(content_title, Date.now())
  logEvent(0, { content_type: 0, content_title })
}

/** Reports what nobody has caught. */
export function trackErrors(app: App) {
  window.onerror = (message, _file, _line, _column, error) => reportError(error ?? message)
  addEventListener('unhandledrejection', ({ reason }) => reportError(reason))
  app.config.errorHandler = (error) => {
    console.error(error)
    reportError(error)
  }
}
