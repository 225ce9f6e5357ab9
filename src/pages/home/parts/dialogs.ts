import { dialogOf } from '@/components/ask/dialog'
import { allowed } from '@/components/chrome/allowed'

declare module '@/core/store' {
  interface HandOver {
    /** The home screen opens with its further entries over it. */
    moreEntries: boolean
  }
}

const $createMoreEntries = dialogOf(() => import('./MoreEntries.vue'))

export const showMore = () => void (allowed() && $createMoreEntries({}))
