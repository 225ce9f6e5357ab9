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
    })

    multipartUpload(name: string, file: File): Promise<object>
  }
}
