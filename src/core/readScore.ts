import { nativeWindowClosed } from './native'
import { background } from './service'
import { getUserInfo } from './session'
import { $localStorage, stamp } from './storage'

/** What earns study points, with the operation that counts it. */
const operations = {
  read: 'getcontentRead',
  readTrue: 'getstudyTime',
  watch: 'getwatchVideo',
  watchTrue: 'getwatchVideoTime',
} as const
export type ScoreKind = keyof typeof operations

export interface ReadScoreItem {
  key: number
  status: 1
  methodName: typeof operations[ScoreKind]
  params: { businessId: string, userId: string }
}

const waiting = () => $localStorage.get<ReadScoreItem[]>('readScoreCache') ?? []
const underWay = new Set<number>()

/** Points are stored before they are sent, and stay until the server has counted them. */
export const readScore = {
  init() {
    // The app starts in sight, whatever was open before a reload.
    nativeWindowClosed()
    setInterval(resend, 3000)
    setInterval(() => {
      if (sessionStorage.getItem('nativeWindowOpenTime'))
        readScore.addTime(1, () => readScore.pushScore('readTrue'))
    }, 1000)
  },
  add(item: ReadScoreItem) {
    $localStorage.set('readScoreCache', [...waiting(), item])
  },
  remove(key: number) {
    $localStorage.set('readScoreCache', waiting().filter(item => item.key !== key))
  },

  /** One more second of reading (1) or watching (2): after 180 of them `full` is called. */
  addTime(kind: 1 | 2, full: () => void) {
    const counter = kind === 1 ? 'newsTime' : 'videoTime'
    const seconds = ($localStorage.get<number>(counter) ?? 0) + 1
    $localStorage.set(counter, seconds < 180 ? seconds : 0)
    if (seconds >= 180)
      full()
  },

  /** Sends an item; true when it has been counted. */
  async getScore({ key, methodName, params }: ReadScoreItem) {
    underWay.add(key)
    const { code } = await background[methodName](params)
    underWay.delete(key)
    if (code === 0)
      readScore.remove(key)
    return code === 0
  },
  /** Earns points for a content. False when the server has not counted them yet. */
  async score(kind: ScoreKind, businessId: string) {
    const userId = getUserInfo().id
    if (!userId || !businessId)
      return true
    const item: ReadScoreItem = { key: stamp(), status: 1, methodName: operations[kind], params: { businessId, userId } }
    readScore.add(item)
    return readScore.getScore(item)
  },
  /** The same for time in the phone's own windows. */
  pushScore: (kind: ScoreKind) => readScore.score(kind, 'theThirdPage'),
}

function resend() {
  for (const item of waiting()) {
    const { businessId, userId } = item.params
    if (!userId || !businessId)
      readScore.remove(item.key)
    // The points of another user wait until that one is back.
    else if (userId === getUserInfo().id && !underWay.has(item.key))
      readScore.getScore(item)
  }
}
