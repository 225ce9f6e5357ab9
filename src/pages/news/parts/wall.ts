import { useSubmit } from '@/components/ask/submit'
import { usePagedList } from '@/components/lists/pagedList'
import { fetchService } from '@/core/service'

/** A comment, as the content service lists it. */
export interface Message {
  commentId: string
  commentUser: string
  commentUserId: string | number
  commentContent: string
  commentTime: string
  /** File id of the author's picture. */
  photoId?: string
  ups?: number
  isUp?: boolean
  replyToUser?: string
}

/** The comments of a content on a screen of their own. */
export function useWall(contentId: string) {
  const list = usePagedList<Message>({
    load: pageNo => fetchService.commentPage({ contentId, pageNo, pageSize: 10 }),
    onEmpty: 'next',
    emptyText: '已无更多数据',
    emptyTextOnFirst: true,
    key: ({ commentId }) => commentId,
  })
  const { submit } = useSubmit({ say: 'alert' })

  const post = (message: { content: string, replyToUser?: string }, more: Partial<Parameters<typeof submit>[0]>) => submit({
    call: () => fetchService.commentAdd({ ...message, contentId }),
    wait: '数据加载中...',
    fail: 'none',
    ...more,
  })
  return { list, post }
}
