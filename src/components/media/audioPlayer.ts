import { createApp } from 'vue'
import type { ContentRecord } from '@/components/content/records'
import { codeOf } from '@/core/messages'
import { sameId } from '@/core/values'

/** The orders that the one audio player of the app takes. */
export interface AudioPlayer {
  /** Reads something aloud, once. */
  playBroadcast(title: string, address: string, id: string, flag?: boolean): void
  /** Takes a track over where it stands (in seconds), silent and hidden until `show`. */
  setUrl(address: string, start?: number): void
  setContentId(id: string): void
  setTitle(title: string): void
  play(): void
  pause(byUser?: boolean): void
  /** Goes on with what it holds, now repeating, unless the user has paused it. */
  show(): void
  hide(): void
  /** Forgets its track. */
  back(): void
}

let player: Promise<AudioPlayer | undefined> | undefined

async function load() {
  const code = await codeOf(() => import('./AudioPlayer.vue'))
  if (code)
    return createApp(code.default).mount(document.body.appendChild(document.createElement('div'))) as unknown as AudioPlayer
  player = undefined
}

const order = (name: keyof AudioPlayer) => (...args: any[]) => {
  // Until it has had a track there is nothing to pause or to show.
  if (name === 'playBroadcast' || name === 'setUrl')
    player ??= load()
  player?.then((player?: Record<string, any>) => player?.[name](...args))
}

/** The audio player. Its code is loaded with its first track. */
export const audioPlayer: AudioPlayer & { init(): AudioPlayer } = {
  init: () => audioPlayer,
  playBroadcast: order('playBroadcast'),
  setUrl: order('setUrl'),
  setContentId: order('setContentId'),
  setTitle: order('setTitle'),
  play: order('play'),
  pause: order('pause'),
  show: order('show'),
  hide: order('hide'),
  back: order('back'),
}

/** A track that repeats never ends: its last half second counts. */
export const isAtEnd = ({ duration, currentTime }: HTMLMediaElement) => duration - currentTime <= 0.5

/** An album goes on by itself, and begins again after its last entry. */
export const nextIn = (album: ContentRecord[], id: string): ContentRecord | undefined =>
  album[(album.findIndex(entry => sameId(entry.id, id)) + 1) % album.length]

declare global {
  interface Window { audioPlayer?: AudioPlayer }
}
window.audioPlayer = audioPlayer
