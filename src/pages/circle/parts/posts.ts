import { promptBox } from '@/components/ask/questions'
import { fileAddress } from '@/components/frame/fileAddress'
import type { Destination } from '@/core/navigation'
import type { Id } from '@/core/values'

/** An item from elsewhere in the app, shared into the circle with a few words. */
export interface FriendShare {
  shareContentId: string
  source: string
  shareContent: string
  shareContentTitle: string
  sharePhoto?: string
  sharePhotoOss?: string
}

export interface CircleComment {
  id: string
  userId: string
  createBy: string
  userName: string
  content: string
  replyToUser?: string
  replyToUserId?: string
  createTime: string
}

export interface CirclePost {
  id: string
  userId: string
  createBy: string
  userName: string
  groupName?: string
  photo?: string
  content: string
  isShare?: string
  friendShare?: FriendShare
  /** File ids and addresses of the same pictures, joined by commas. */
  files?: string
  filesOssUrl?: string
  fbsj: string
  /** "1": the user likes it. */
  isComment: string
  commentNum: number
  contextNum: number
  /** The comments, while they are unfolded. */
  commentList?: CircleComment[]
  /** A comment of the user that could not be sent. */
  unsent?: string
}

export const picturesOf = ({ files, filesOssUrl }: Pick<CirclePost, 'files' | 'filesOssUrl'>) =>
  ((filesOssUrl?.includes('http') ? filesOssUrl : files) ?? '').split(',').filter(Boolean).map(part => fileAddress(part))

export const withoutTags = (title?: string | null) => (title ?? '').replace(/<\/?.+?\/?>/g, '')

export function liked(post: CirclePost) {
  post.isComment = '1'
  post.commentNum++
}

/** Asks for a comment. Until one is sent, the next question begins with what was typed. */
export async function askComment(post: CirclePost, hint = '评论') {
  const text = await promptBox('评论', { hint, typed: post.unsent })
  if (text !== null)
    post.unsent = text.trim()
  return text
}

export function unfold(post: CirclePost, comments: CircleComment[]) {
  post.commentList = comments
}

/** A comment has come or gone. Folded ones stay so, and without its record it is counted alone. */
export function countComment(post: CirclePost, comment: CircleComment | undefined, by: 1 | -1) {
  post.contextNum = Number(post.contextNum) + by
  if (by > 0)
    post.unsent = ''
  if (comment && post.commentList?.length)
    unfold(post, by > 0 ? [...post.commentList, comment] : post.commentList.filter(({ id }) => id !== comment.id))
}

/** The posts of one member; without an id, of the user. */
export const circleOf = (userId?: Id): Destination =>
  ({ name: 'mistfriendscircle', params: { from: 'home' }, query: { type: 2, ...userId && { userId } } })

declare module '@/core/store' {
  interface HandOver {
    /** The post whose author is asked for friendship. */
    mistfriendsAdd: CirclePost
    /** What the kept feed does when it shows again: ask for its newest posts, or start anew. */
    circleDue: 'refresh' | 'anew'
    /** The user has published on the board of the tutoring. */
    boardDue: true
  }
}
