/*
 * Turns a user's action into the full event record and hands it to the reporter's queue. `tagOf`
 * brings the different kinds of tag values into one form, and content and theme type fall back to
 * values in local storage when the event gives none. The module remembers the latest content, from
 * which the reading time of a repeated event follows.
 */
import dayjs from 'dayjs'
import { md5Text } from './ciphers'
import { isIos } from './native'
import { getUserInfo } from './session'
import { StorageKeys } from './storage'
import { report } from './usageReporter'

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

/**
 * Lists are handled first, since `parseInt` would read [1, 2] as 1. "12abc" gives the number 12,
 * "音频" the text "2", an unknown label an empty text. As numbers and texts both come out, callers
 * that need text wrap the result in `String`.
 */
export function tagOf(value?: Tag | null) {
  if (Array.isArray(value))
    return value.join(',')
  const number = Number.parseInt(String(value))
  return Number.isNaN(number) ? labels[String(value)] ?? '' : number
}

function pointer() {
  // A touch event has its position in `changedTouches`, a mouse event on itself. Without an event
  // both values are undefined, and JSON leaves them out.
  const event = window.event as (Partial<MouseEvent> & Partial<TouchEvent>) | undefined
  const { clientX: x, clientY: y } = event?.changedTouches?.[0] ?? event ?? {}
  return { x, y }
}

/**
 * Only one content is remembered: after the order a, b, a the time for a starts from zero again.
 */
let content = { id: '', since: 0 }

/** Reports what the user did with a content. */
export function logEvent(type: number, info: EventInfo, at = pointer()) {
  const now = Date.now()
  const operation_id = md5Text(String(info.content_id ?? ''))
  const again = operation_id === content.id
  // An event for the same content keeps `since`: a second one 4000 ms after the first reports a
  // `browse_time` of 4000 with the same `start_time`. The first one reports 0 for both
  // `browse_time` and `end_time`.
  if (!again)
    content = { id: operation_id, since: now }
  const { id = '', nickname = '', qq = '', username = '' } = getUserInfo()
  // "iPhone OS 17_2" gives "17_2", which becomes "17.2" below; "Android 14" gives "14". Without a
  // match the version is empty.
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
      ...at,
      width: screen.width,
      height: screen.height,
      view: location.hash,
    },
    timestamp: now,
    hour: new Date(now).getHours(),
  })
}
