import { dialogOf } from '@/components/ask/dialog'
import type { ContentDetail, ContentRecord } from '@/components/content/records'

export interface VideoPlayerProps {
  content: ContentDetail
  /** The work as its list gives it, where that knows more: a member's own work says how its review stands. */
  item?: ContentRecord
}

/** Plays a short video over the screen. `openVideoPopup` loads what it needs. */
export const $createVideoPlayerComponent = dialogOf<VideoPlayerProps>(() => import('./VideoPlayerComponent.vue'))
