import type { ApiResponse } from './service'

export interface UploadedFile { fileId: string, fileName: string, totalBytes: number, desc: string }
export const ossUpload = { o_upload: async (_form: FormData): Promise<ApiResponse<UploadedFile>> => { throw new Error('not written yet') } }
