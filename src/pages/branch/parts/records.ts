import type { Id } from '@/core/values'

/** A file of a record. A favourite of the user that stands among them has a path in place of the file's id. */
export interface Annex { id: string, fileId: string, fileName: string, fileUrl?: string }

/** A file as the forms send it. */
export interface NewAnnex { fileid: string, filename: string, fileUrl?: string }

/** What a branch keeps in its space. */
export interface SpaceRecord {
  id: string
  /** 2 an event, 3 an album, 4 a topic, 5 a learning material */
  spaceType?: string
  title?: string
  /** The text, as it was typed. */
  ext?: string
  /** An address, or the path of a shared item. */
  externalUrl?: string
  annexInfo?: string
  annexList?: Annex[]
  sort?: number
  /** 0: the user has not opened it. */
  readResult?: Id
  createUser?: string
  createUserName?: string
  userImage?: string
  createTime?: string
  /** The picture of an album. */
  fileId?: string
  fileUrl?: string
  /** The user may change and delete it. */
  editPower?: boolean
  support?: boolean
  countComment?: number
}

export interface BranchInfo {
  id: string
  alias?: string
  /** The file id of the picture above its space. */
  cover?: string
  orgType?: Id
  /** The day of the last election. */
  upChangeTime?: string
}

export interface Topic {
  id: string
  title: string
  content?: string
  createUser?: string
  createUserName?: string
  createTime?: string
  participantsTotal?: number
}

/** What a member wrote to take part in a topic. */
export interface TopicEntry {
  id: string
  title?: string
  content: string
  createUser?: string
  createUserName?: string
  createTime?: string
  /** Flowers. */
  supportTotal: number
  selfSupport?: boolean | number
  commentTotal?: number
}

/** An entry of the user's own favourites. `newsType`: 1 a video, 2 an audio, 3 a video within a text, else an article. */
export interface Favourite { id?: string, contentId: string, newsType: number | string, title: string, createTime?: string }

declare module '@/core/store' {
  interface HandOver {
    /** The record that a form changes. */
    branchDetail: SpaceRecord
    topicDetail: Topic
    /** Whether the space that was opened last is the user's own branch's. */
    branchSpaceIsSelf: boolean
    /** What a learning material is made of, between its form and the list of favourites. */
    selectCollectList: Favourite[]
  }
}
