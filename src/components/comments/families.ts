import { fetchService } from '@/core/service'
import type { ApiResponse } from '@/core/service'
import { useSession } from '@/core/session'

type Id = string | number

export interface ReplyRow {
  commentId: string
  content: string
  userName: string
  userId: Id
  replyToUser: string
  commentTime: Id
  ups: number
  isUp?: boolean
}

export interface CommentRow {
  commentId: string
  commentContent: string
  commentUser: string
  commentUserId: Id
  commentTime: Id
  ups: number
  isUp?: boolean
  commentTotal: number
  /** The opened replies. */
  child?: ReplyRow[]
}

/** Whom a reply answers. It hangs under the row, even when it answers another reply. */
export interface ReplyTarget { row: CommentRow, name: string, userId: Id }

/** The comments of one content item, as the service that keeps them speaks about them. */
export interface CommentFamily {
  page(pageNo: number): Promise<ApiResponse>
  replies(row: CommentRow): Promise<ApiResponse>
  write(text: string, to?: ReplyTarget): Promise<ApiResponse>
  remove(commentId: string): Promise<ApiResponse>
  like(commentId: string, on: boolean): Promise<ApiResponse>
  /** Where the rows don't say whether the user likes them. */
  liked?(commentId: string): Promise<ApiResponse>
  toRow(record: any): CommentRow
  toReply(record: any): ReplyRow
  /** The content itself, for the action bar. */
  self?: {
    like(): Promise<ApiResponse>
    collect?(on: boolean): Promise<ApiResponse>
    count?(): Promise<ApiResponse>
    state?(): Promise<{ liked?: boolean, collected?: boolean }>
  }
}

/** The services say yes as true, 1 or "1". */
export const isYes = (value: unknown) => value === true || String(value) === '1'

const answered = (to?: ReplyTarget) => ({ replyToUser: to?.name ?? '', replyToUserId: to?.userId ?? '' })

async function stateOf(contentId: string) {
  const [liked, collected] = await Promise.all([fetchService.contentGetSfdz(contentId), fetchService.contentGetSfsc(contentId)])
  const told = ({ code, data }: ApiResponse) => code === 0 ? isYes(data) : undefined
  return { liked: told(liked), collected: told(collected) }
}

/** Articles, videos and audio. A record just written names its text and author differently from a listed one. */
export const newsComments = (contentId: string): CommentFamily => ({
  page: pageNo => fetchService.commentPage({ contentId, pageNo, pageSize: 10 }),
  replies: ({ commentId }) => fetchService.commentPage({ contentId, pageNo: 1, pageSize: 1000, commentId }),
  write: (content, to) => fetchService.commentAdd({ content, contentId, ...answered(to), supCommentId: to?.row.commentId ?? '' }),
  remove: commentId => fetchService.commentDeleteCommentByNews(commentId, contentId),
  like: commentId => fetchService.upsAndDowns({ commentId, type: 1, contentId }),
  liked: commentId => fetchService.commentGetSfdz(commentId),
  toRow: record => ({
    commentId: record.commentId,
    commentContent: record.commentContent ?? record.content,
    commentUser: record.commentUser,
    commentUserId: record.commentUserId ?? record.userId,
    commentTime: record.commentTime,
    ups: record.ups ?? 0,
    isUp: isYes(record.isUp),
    commentTotal: record.commentTotal ?? 0,
  }),
  toReply: record => ({
    commentId: record.commentId,
    content: record.commentContent ?? record.content,
    userName: record.commentUser,
    userId: record.commentUserId ?? record.userId,
    replyToUser: record.replyToUser,
    commentTime: record.commentTime,
    ups: record.ups ?? 0,
    isUp: false,
  }),
  self: {
    like: () => fetchService.newsUpsAndDowns({ contentId, type: 1 }),
    collect: on => on ? fetchService.addCollection({ contentId }) : fetchService.deleteMultiple({ ids: [contentId] }),
    count: () => fetchService.commentPage({ contentId, pageNo: 1, pageSize: 1 }),
    state: () => stateOf(contentId),
  },
})

/** The articles of the organisation-work bulletin. */
export const bulletinComments = (contentId: string): CommentFamily => ({
  page: pageNo => fetchService.groupInfoCommentInfoPage({ contentId, pageNo, pageSize: 10 }),
  replies: ({ commentId }) => fetchService.groupInfoCommentInfoPage({ contentId, pageNo: 1, pageSize: 1000, commentId }),
  write: (content, to) => fetchService.groupInfoCommentInfo({ content, contentId, ...answered(to), supCommentId: to?.row.commentId ?? '' }),
  remove: commentId => fetchService.groupInfoCommentInfoDelete(commentId),
  like: commentId => fetchService.groupInfoCommentInfoUps({ commentId, type: 1, contentId }),
  toRow: record => ({
    commentId: record.commentId ?? '',
    commentContent: record.content ?? '',
    commentUser: record.userName ?? '',
    commentUserId: record.userId ?? '',
    commentTime: record.commentTime ?? '',
    ups: record.ups ?? 0,
    isUp: isYes(record.isUp),
    commentTotal: record.commentTotal ?? 0,
  }),
  toReply: record => ({
    commentId: record.commentId,
    content: record.content,
    userName: record.userName,
    userId: record.userId,
    replyToUser: record.replyToUser,
    commentTime: record.commentTime ?? '',
    ups: record.ups ?? 0,
    isUp: isYes(record.isUp),
  }),
  self: {
    like: () => fetchService.getgroupInfoUps({ contentId }),
    count: () => fetchService.groupInfoCommentInfoPage({ userId: useSession().user?.id, contentId, pageNo: 1, pageSize: 1 }),
    state: () => stateOf(contentId),
  },
})

/** The records of a branch space. A comment just written may bring its id as `optLogId`. */
export const spaceComments = (spaceId: string): CommentFamily => {
  const loginId = () => useSession().user?.id
  const idOf = (record: any) => record.id ?? record.optLogId ?? ''
  return {
    page: pageNo => fetchService.topic_commentList({ loginId: loginId(), spaceId, pageNo, pageSize: 10 }),
    replies: ({ commentId }) => fetchService.topic_commentListByLog({ loginId: loginId(), spaceId, pageNo: 1, pageSize: 1000, optLogId: commentId }),
    write: (optContent, to) => fetchService[to ? 'topic_saveCommentByLog' : 'topic_saveComment'](
      { optContent, spaceId, ...answered(to), optLogId: to?.row.commentId ?? '' },
    ),
    remove: id => fetchService.topic_commentDelete({ id }),
    like: id => fetchService.topic_opt_subSupport({ id }),
    toRow: record => ({
      commentId: idOf(record),
      commentContent: record.optContent ?? '',
      commentUser: record.userName ?? '',
      commentUserId: record.userId ?? '',
      commentTime: record.createTime ?? '',
      ups: record.supportTotal ?? 0,
      isUp: isYes(record.selfSupport),
      commentTotal: record.commentTotal ?? 0,
    }),
    toReply: record => ({
      commentId: idOf(record),
      content: record.optContent,
      userName: record.userName,
      userId: record.userId,
      replyToUser: record.replyToUser,
      commentTime: record.createTime ?? '',
      ups: record.supportTotal ?? 0,
      isUp: isYes(record.selfSupport),
    }),
    self: { like: () => fetchService.saveSpaceInfoSupport({ spaceId, loginId: loginId() }) },
  }
}
