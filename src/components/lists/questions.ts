import { getCurrentInstance, ref } from 'vue'
import { reasonOf } from '@/components/ask/failure'
import { useWhileShown } from '@/components/frame/whileShown'
import { read, readOnce } from '@/core/lost'
import { isLeaving } from '@/core/navigation'
import type { ApiResponse } from '@/core/service'

/** One record or list of a screen, for whoever wants it to ask again. */
interface Reader {
  /** When the question went out whose answer it shows, or waits for the first time; 0 before any. */
  since: number
  /** The same for the question under way. */
  next: number
  /** What the last question did not bring, and why. */
  lacks?: 'refused' | 'lost'
  /** The question that got no answer; quietly: nobody is to notice before the answer is here. */
  again(quietly: boolean): unknown
  refresh(): unknown
}

interface Question<R> extends Pick<Reader, 'again'> {
  /** At the very moment when `loading` ends, so that no screen is drawn in between, with neither. Quietly: nobody listens. */
  take(reply: R, quietly: boolean): unknown
  quietly?: boolean
  /** The answer comes behind what is shown, which may be older. */
  adds?: boolean
}

/** Those of the screen on top and of the dialogs over it. A table that two of them use is there twice. */
const shown = new Set<{ reader: Reader }>()
const shownReaders = () => new Set([...shown].map(({ reader }) => reader))

/** Counts the questions and changes, so that it is known which came first: the phone's clock may be set back. */
let moment = 0
/** When something has last changed on the servers without the user looking at the screen that it was sent from. */
let changed = 0

/** Everything that the screen still lacks. */
export const askForMissing = (quietly = false) =>
  shownReaders().forEach(reader => reader.lacks && reader.again(quietly))

/** What was sent from a screen that the user has left since has arrived: what they look at now may be older. */
export function showChange() {
  changed = ++moment
  shownReaders().forEach(lookAfter)
}

function lookAfter(reader: Reader) {
  if (reader.lacks)
    reader.again(true)
  else if (reader.since && Math.max(reader.since, reader.next) < changed)
    reader.refresh()
}

addEventListener('online', () => askForMissing(true))

// The phone does not always know that its network is back. An answer tells.
let pause = 2000
let timer: ReturnType<typeof setTimeout> | undefined
function tryLater() {
  timer ??= setTimeout(() => {
    timer = undefined
    pause = Math.min(pause * 2, 60_000)
    shownReaders().forEach(reader => reader.lacks === 'lost' && reader.again(true))
    // Many phones lose a server at the same moment, and must not come back at the same moment.
  }, pause * (0.75 + Math.random() / 2))
}
function trySoon() {
  const isSoon = pause === 2000
  pause = 2000
  if (!timer || isSoon)
    return
  clearTimeout(timer)
  timer = undefined
  tryLater()
}

/**
 * What all that a screen reads has in common: only the latest question counts, and what the screen did not get it asks
 * for again: by itself after a moment, with a tap on any retry, on the next visit, and when the network is back.
 */
export function useQuestions(refresh: () => unknown) {
  const loading = ref(false)
  const failure = ref('')
  let latest = 0
  const reader: Reader = { since: 0, next: 0, again: () => {}, refresh }

  /** Looks after it while the calling screen is shown. */
  function follow() {
    const view = { reader }
    useWhileShown(() => {
      shown.add(view)
      // The screen may ask by itself whenever it is shown.
      Promise.resolve(reader).then(lookAfter)
    }, () => shown.delete(view))
  }
  const isOfScreen = !!getCurrentInstance()
  if (isOfScreen)
    follow()
  /** What it has to say would come over the next screen. */
  const isLeft = () => isLeaving() || (isOfScreen && !shownReaders().has(reader))

  /** The answer is taken, unless a later question has made it void, or a quiet one was in vain. */
  async function ask<R extends ApiResponse>(load: () => Promise<R>, { take, again, quietly, adds }: Question<R>): Promise<void> {
    const mine = ++latest
    const start = ++moment
    // Whoever waits already is to see how it ends.
    const isQuiet = quietly && !loading.value
    if (!isQuiet) {
      loading.value = true
      failure.value = ''
    }
    reader.lacks = undefined
    reader.since ||= start
    // What changes while a further page is on its way is asked for after it.
    reader.next = adds ? Infinity : start
    const reply = await (isQuiet ? readOnce(load) : read(load, () => mine === latest))
    if (mine !== latest)
      return
    loading.value = false
    reader.next = 0
    if (reply.code === 0) {
      if (!adds)
        reader.since = start
      else if (reader.since < changed)
        setTimeout(lookAfter, 0, reader)
      failure.value = ''
      trySoon()
      return void await take(reply, isQuiet || isLeft())
    }
    reader.lacks = reply.lost ? 'lost' : 'refused'
    reader.again = again
    if (reply.lost)
      tryLater()
    if (isQuiet)
      return
    failure.value = reasonOf(reply)
    if (!isLeft())
      await take(reply, false)
  }

  return { loading, failure, ask, follow }
}
