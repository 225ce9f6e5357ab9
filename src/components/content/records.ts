/** An article, a video, an audio or an album, as the lists of the content service give it. */
export interface ContentRecord {
  id: string
  title: string
  shortTitle?: string
  channelId?: string
  createTime?: string
  createUser?: string
  source?: string
  /** Who approved it, as typed in, else as noted by the server. */
  checkUserInput?: string
  checkUserAuto?: string
  /** 1: taken over from another publisher. */
  isReprint?: number
  /** File id of the list picture; the two addresses go before it. */
  listPic?: string
  listPicUrl?: string
  picOssUrl?: string
  /** The recording that reads the text aloud. */
  ttsOssUrl?: string
  videoUrl?: string
  videoSummary?: string
  views?: number
  ups?: number
  countComment?: number
  isTop?: number
  /** 1: an album. Its id is a channel's. */
  zhuanji?: number
  /** 1 video, 2 audio, else an article; only the sub-portal's lists say it. */
  contentType?: number
  /** Review of a member's own work: 0 under way, 1 passed, 2 refused. */
  checkStatus?: number | null
}

export interface FileRecord {
  id?: string
  fileId?: string
  fileName: string
  fileOssUrl?: string
  totalBytes?: number
}

export interface ContentDetail {
  newsContent: ContentRecord
  newsContentExt?: { contentId: string, contents?: string }
  files?: FileRecord[]
  upOrDown?: boolean
  collected?: boolean
}

declare module '@/core/store' {
  /** What a list hands to the screen that opens one of its items. */
  interface HandOver {
    newsDetail: ContentRecord
    /** The album of the film or track that was opened last. It plays on by itself. */
    zhuanjiList: ContentRecord[]
    /** A film filled the screen since the headlines were left. */
    hasFullScreen: boolean
  }
}
