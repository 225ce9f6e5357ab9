import { dialogOf } from '@/components/ask/dialog'
import type { ContentRecord } from '@/components/content/records'
import type { ApiResponse } from '@/core/service'

export interface CommentProps {
  _contentId: string
  content: ContentRecord
}

export interface ShareProps {
  newsId: string
  newsTitle: string
  /** What the item is: a code of `shareLinks.ts`. */
  type: number
  listPic?: string
}

export interface ShareEvents {
  /** After a share into the circle or into the branch's materials, with what was sent. */
  onSuccess(reply: ApiResponse, record: object): void
}

/** The comments of a content over its player, which has the other buttons. They stay as they are until another content's are opened. */
export const $createCommentComponent = dialogOf<CommentProps>(
  () => import('./CommentComponent.vue'),
  { same: (now, next) => now._contentId === next._contentId },
)

/** Where to share an item. */
export const $createShareTo = dialogOf<ShareProps & { listPicOss?: string }, ShareEvents>(() => import('./ShareTo.vue'))

/** Shares an item into the circle, with a few words. */
export const $createShareDialog = dialogOf<ShareProps & { title?: string, sharePhotoOss?: string }, ShareEvents>(() => import('./ShareDialog.vue'))
