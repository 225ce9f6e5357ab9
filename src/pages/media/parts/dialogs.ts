import { dialogOf } from '@/components/ask/dialog'
import type { OpenedWorks } from './works'

/** Plays on through a list of short videos, over the screen that lists them. */
export const $createVideoSlidePlayer = dialogOf<{ works: OpenedWorks }>(() => import('./SlideDialog.vue'))
