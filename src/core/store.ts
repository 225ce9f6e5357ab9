import { defineStore } from 'pinia'
import { writeText } from './storage'

/** Who read what for how long, and what they did with it. */
export interface UserBehavior {
  uid: string | number
  content_id: string
  browsing_time: number
  browse: boolean
  comment: boolean
  like: boolean
  share: boolean
  collect: boolean
  date: string
  timestamp: number
}

/** The fields that screens observe. What one screen hands to the next goes through `handOver`. */
export const useAppStore = defineStore('app', {
  state: () => ({
    footerBarIndex: 0,
    homeSearchKeywords: '',
    /** Version marks of the server's banner and union records: a new value means new pictures. */
    BANNER_AND_VIDEO: localStorage.getItem('BANNER_AND_VIDEO') ?? '',
    MIST_BRIDGE_UNION: localStorage.getItem('MIST_BRIDGE_UNION') ?? '',
    /** Unread messages of the inbox. */
    count: 0,
    /** What the working trends show: 0 news, 1 demonstration belt, 3 recommended points. */
    workingTrends_tabIndex: 0,
    /** The screens that stay alive when they are left. */
    cachePages: ['home', 'mistfriendscircle'] as string[],
    /** Id of the article that is read aloud, "pause_" before it while it rests. */
    PLAY_BROADCAST: '',
    IS_BUY: localStorage.getItem('IS_BUY') ?? 0 as string | number,
    IS_LAST: localStorage.getItem('IS_LAST') ?? '',
    logInfo: null as UserBehavior | null,
  }),
  actions: {
    setHomeSearchKeywords(words: string) { this.homeSearchKeywords = words },
    setBANNER_AND_VIDEO(value: string) { this.mirror('BANNER_AND_VIDEO', value) },
    setMIST_BRIDGE_UNION(value: string) { this.mirror('MIST_BRIDGE_UNION', value) },
    setPLAY_BROADCAST(value: string) { this.mirror('PLAY_BROADCAST', value) },
    setIS_BUY(value: string | number) { this.mirror('IS_BUY', value) },
    setIS_LAST(value: string) { this.mirror('IS_LAST', value) },
    mirror(field: 'BANNER_AND_VIDEO' | 'MIST_BRIDGE_UNION' | 'PLAY_BROADCAST' | 'IS_BUY' | 'IS_LAST', value: string | number) {
      this.$patch({ [field]: value })
      writeText(localStorage, field, String(value))
    },
    setLogInfo(record: UserBehavior | null) { this.logInfo = record },
    updateCount(count: number) { this.count = count },
    /** An unread message was opened or deleted. */
    readOne() { this.count = Math.max(0, this.count - 1) },
    addRoute(name: string) {
      if (!this.cachePages.includes(name))
        this.cachePages.push(name)
    },
    removeRoute(name: string) { this.cachePages = this.cachePages.filter(other => other !== name) },
  },
})

/**
 * What one screen hands to the next, by field. Each feature names its own fields where it uses them:
 * `declare module '@/core/store' { interface HandOver { scheduleDetail: Schedule } }`.
 * A record counts only when its id is the one in the address; after a reload there is none.
 */
export interface HandOver {
  /** The path that a forced login interrupted. */
  lastPage: string
}

const handed = new Map<string, unknown>()

export const handOver = <K extends keyof HandOver>(field: K) => ({
  put: (value: HandOver[K]) => void handed.set(field, value),
  peek: () => handed.get(field) as HandOver[K] | undefined,
  take() {
    const value = handed.get(field) as HandOver[K] | undefined
    handed.delete(field)
    return value
  },
})

/** Nothing of one user reaches the next. */
export const forgetHandOvers = () => handed.clear()
