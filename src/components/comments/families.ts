import { fetchService } from '@/core/service'
import type { ApiResponse } from '@/core/service'
import { useSession } from '@/core/session'
import type { Id } from '@/core/values'
import { isYes } from '@/core/values'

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
  /** A like is a flower, which can be taken back. */
  flowers?: true
  /** Where the rows don't say whether the user likes them. */
  liked?(commentId: string): Promise<ApiResponse>
  toRow(record: any): CommentRow
  toReply(record: any): ReplyRow
  /** The content itself, for the action bar. */
  self?: {
    like(): Promise<ApiResponse>
    collect?(on: boolean): Promise<ApiResponse>
    /** What the user has done already. */
    liked?(): Promise<ApiResponse>
    collected?(): Promise<ApiResponse>
  }
}

const answered = (to?: ReplyTarget) => ({ replyToUser: to?.name ?? '', replyToUserId: to?.userId ?? '' })

const stateOf = (contentId: string) => ({
  liked: () => fetchService.contentGetSfdz(contentId),
  collected: () => fetchService.contentGetSfsc(contentId),
})

/** What a record says of its comment or reply, whatever its service calls it. */
interface Entry { commentId: string, text: string, author: string, authorId: Id, time: Id, ups: number, isUp: boolean }

const rowsFrom = (read: (record: any) => Entry): Pick<CommentFamily, 'toRow' | 'toReply'> => ({
  toRow(record) {
    const { text: commentContent, author: commentUser, authorId: commentUserId, time: commentTime, ...rest } = read(record)
    return { ...rest, commentContent, commentUser, commentUserId, commentTime, commentTotal: record.commentTotal ?? 0 }
  },
  toReply(record) {
    const { text: content, author: userName, authorId: userId, time: commentTime, ...rest } = read(record)
    return { ...rest, content, userName, userId, commentTime, replyToUser: record.replyToUser }
  },
})

/** Articles, videos and audio. A record just written names its text and author differently from a listed one. */
export const newsComments = (contentId: string): CommentFamily => ({
  page: pageNo => fetchService.commentPage({ contentId, pageNo, pageSize: 10 }),
  replies: ({ commentId }) => fetchService.commentPage({ contentId, pageNo: 1, pageSize: 1000, commentId }),
  write: (content, to) => fetchService.commentAdd({ content, contentId, ...answered(to), supCommentId: to?.row.commentId ?? '' }),
  remove: commentId => fetchService.commentDeleteCommentByNews(commentId, contentId),
  like: commentId => fetchService.upsAndDowns({ commentId, type: 1, contentId }),
  liked: commentId => fetchService.commentGetSfdz(commentId),
  ...rowsFrom(record => ({
    commentId: record.commentId,
    text: record.commentContent ?? record.content,
    author: record.commentUser,
    authorId: record.commentUserId ?? record.userId,
    time: record.commentTime,
    ups: record.ups ?? 0,
    isUp: isYes(record.isUp),
  })),
  self: {
    like: () => fetchService.newsUpsAndDowns({ contentId, type: 1 }),
    collect: on => on ? fetchService.addCollection({ contentId }) : fetchService.deleteMultiple({ ids: [contentId] }),
    ...stateOf(contentId),
  },
})

/** The articles of the organisation-work bulletin. */
export const bulletinComments = (contentId: string): CommentFamily => ({
  page: pageNo => fetchService.groupInfoCommentInfoPage({ contentId, pageNo, pageSize: 10 }),
  replies: ({ commentId }) => fetchService.groupInfoCommentInfoPage({ contentId, pageNo: 1, pageSize: 1000, commentId }),
  write: (content, to) => fetchService.groupInfoCommentInfo({ content, contentId, ...answered(to), supCommentId: to?.row.commentId ?? '' }),
  remove: commentId => fetchService.groupInfoCommentInfoDelete(commentId),
  like: commentId => fetchService.groupInfoCommentInfoUps({ commentId, type: 1, contentId }),
  ...rowsFrom(record => ({
    commentId: record.commentId ?? '',
    text: record.content ?? '',
    author: record.userName ?? '',
    authorId: record.userId ?? '',
    time: record.commentTime ?? '',
    ups: record.ups ?? 0,
    isUp: isYes(record.isUp),
  })),
  self: {
    like: () => fetchService.getgroupInfoUps({ contentId }),
    ...stateOf(contentId),
  },
})

/** The records of a branch space. A comment just written may bring its id as `optLogId`. */
export const spaceComments = (spaceId: string): CommentFamily => {
  const loginId = () => useSession().user?.id
  return {
    page: pageNo => fetchService.topic_commentList({ loginId: loginId(), spaceId, pageNo, pageSize: 10 }),
    replies: ({ commentId }) => fetchService.topic_commentListByLog({ loginId: loginId(), spaceId, pageNo: 1, pageSize: 1000, optLogId: commentId }),
    write: (optContent, to) => fetchService[to ? 'topic_saveCommentByLog' : 'topic_saveComment'](
      { optContent, spaceId, ...answered(to), optLogId: to?.row.commentId ?? '' },
    ),
    remove: id => fetchService.topic_commentDelete({ id }),
    like: id => fetchService.topic_opt_subSupport({ id }),
    ...rowsFrom(record => ({
      commentId: record.id ?? record.optLogId ?? '',
      text: record.optContent ?? '',
      author: record.userName ?? '',
      authorId: record.userId ?? '',
      time: record.createTime ?? '',
      ups: record.supportTotal ?? 0,
      isUp: isYes(record.selfSupport),
    })),
    self: { like: () => fetchService.saveSpaceInfoSupport({ spaceId, loginId: loginId() }) },
  }
}

/** The entries of a branch's topics. Without a comment's id, a flower is for the entry. */
export const entryComments = (xdId: string): CommentFamily => ({
  page: pageNo => fetchService.topic_selectCommentListByXd({ xdId, optFlag: 2, pageNo, pageSize: 10 }),
  replies: ({ commentId, commentUserId: createUser }) =>
    fetchService.topic_selectCommentListByXd({ commentId, createUser, optFlag: 2, pageNo: 1, pageSize: 1000, xdId }),
  write: (comment, to) => fetchService.topic_subComment({ comment, commentId: to?.row.commentId ?? '', optFlag: '2', ...answered(to), xdId }),
  remove: id => fetchService.topic_delXdOpt(id),
  like: (commentId, on) => fetchService[on ? 'topic_subSupport' : 'topic_cancelSupport']({ comment: '', commentId, optFlag: '1', replyToUser: '', xdId }),
  flowers: true,
  ...rowsFrom(record => ({
    commentId: record.id,
    text: record.comment,
    author: record.createUserName,
    authorId: record.createUser,
    time: record.createTime,
    ups: record.supportTotal ?? 0,
    isUp: isYes(record.selfSupport),
  })),
})
