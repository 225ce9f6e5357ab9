/*
 * Derives from the store's PLAY_BROADCAST whether this content is being read aloud, and has a tap
 * start or pause it.
 */
import { computed } from 'vue'
import { audioPlayer } from '@/components/media/audioPlayer'
import { useAppStore } from '@/core/store'
import { sameId } from '@/core/values'
import type { ContentRecord } from './records'

/** A button that has a content read aloud, and pauses it. */
export function useReadAloud(content: () => ContentRecord | undefined) {
  const store = useAppStore()
  const isPlaying = computed(() => !!content() && sameId(store.PLAY_BROADCAST, content()!.id))
  let lastTap = 0

  function toggle() {
    const { title, ttsOssUrl = '', id } = content()!
    if (isPlaying.value)
      audioPlayer.pause(true)
    else if (Date.now() - lastTap >= 300)
      audioPlayer.playBroadcast(title, ttsOssUrl, id)
    // A pausing tap counts too: after a pause at 1000 ms, a start at 1200 is ignored and moves the
    // wait to 1500.
    lastTap = Date.now()
  }

  return { isPlaying, toggle }
}
