/** What a member has written to those who run the platform. */
export interface Suggestion {
  id: string
  title: string
  content: string
  /** File ids, joined by commas. */
  files?: string
  sfhf: '0' | '1'
  /** The answer. */
  hhnr?: string
  createTime: string
}
