/** What we use of the storage provider's client. */
declare module 'ali-oss' {
  export default class {
    constructor(options: {
      region?: string
      bucket?: string
      accessKeyId?: string
      accessKeySecret?: string
      endpoint?: string
      /** The bucket stands in the path, not in the host. */
      sldEnable?: boolean
      /** An authority that ends, and how to get the next. */
      stsToken?: string
      refreshSTSToken?(): Promise<{ accessKeyId: string, accessKeySecret: string, stsToken: string }>
      /** In ms, for each request. */
      timeout?: number
      retryMax?: number
    })

    multipartUpload(name: string, file: File, options?: { partSize?: number, parallel?: number }): Promise<object>
    /** Ends the upload under way, which then fails. */
    cancel(): void
  }
}
