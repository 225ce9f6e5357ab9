/*
 * Keeps uploaded files in memory and gives them back over HTTP, so they last only as long as the
 * process. A simple upload goes straight into one map; a multipart upload gathers its parts in a
 * second map under an upload id, until the closing request joins them. Reads go through `stored`,
 * which tells samples from uploads, and then through `sendFile`, which cuts out the range.
 */
import { createHash } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { newId } from './data'
import type { Sample } from './samples'
import { sample } from './samples'

/** By path: "/storage/" and the key. */
const objects = new Map<string, Sample>()
/**
 * By upload id. Parts are keyed by their number, so one that is sent again replaces the former
 * one.
 */
const uploads = new Map<string, { type: string, parts: Map<number, Buffer> }>()

const tag = (body: Buffer) => `"${createHash('md5').update(body).digest('hex').toUpperCase()}"`

export const store = (path: string, type: string, body: Uint8Array) => void objects.set(path, { type, body })

/** What lies at an address of the storage. */
export function stored(address: string) {
  // The base only lets a bare path be parsed; the host of a full address is ignored.
  const path = decodeURIComponent(new URL(address, 'http://here').pathname)
  // 17 is the length of "/storage/samples/".
  return path.startsWith('/storage/samples/') ? sample(path.slice(17)) : objects.get(path)
}

/** The object storage: one bucket, as the provider's own client speaks to it. */
export function storage({ method, headers }: IncomingMessage, response: ServerResponse, url: URL, body: Buffer) {
  const key = decodeURIComponent(url.pathname)
  const uploadId = url.searchParams.get('uploadId') ?? ''
  const upload = uploads.get(uploadId)
  const type = headers['content-type'] ?? 'application/octet-stream'
  const xml = (text: string) => response.setHeader('Content-Type', 'application/xml').end(`<?xml version="1.0" encoding="UTF-8"?>${text}`)

  if (method === 'GET' || method === 'HEAD') {
    const found = stored(url.href)
    return found ? sendFile(headers.range, response, found.type, found.body) : response.writeHead(404).end()
  }
  if (!headers.authorization?.startsWith('OSS '))
    return response.writeHead(403).end()
  if (url.searchParams.has('uploads')) {
    const id = newId()
    uploads.set(id, { type, parts: new Map() })
    return xml(`<InitiateMultipartUploadResult><Bucket>storage</Bucket><Key>${key}</Key><UploadId>${id}</UploadId></InitiateMultipartUploadResult>`)
  }
  if (upload && method === 'PUT') {
    upload.parts.set(Number(url.searchParams.get('partNumber')), body)
    return response.setHeader('ETag', tag(body)).end()
  }
  uploads.delete(uploadId)
  // Parts may arrive in any order. The numeric sort joins 2, 10, 1 as 1, 2, 10.
  const whole = upload ? Buffer.concat([...upload.parts].sort(([a], [b]) => a - b).map(([, part]) => part)) : body
  store(key, upload?.type ?? type, whole)
  response.setHeader('ETag', tag(whole))
  return upload ? xml(`<CompleteMultipartUploadResult><Key>${key}</Key><ETag>${tag(whole)}</ETag></CompleteMultipartUploadResult>`) : response.end()
}

/** Players ask for a file piece by piece. */
export function sendFile(range: string | undefined, response: ServerResponse, type: string, content: string | Uint8Array) {
  const body = Buffer.from(content as Uint8Array)
  response.setHeader('Content-Type', type).setHeader('Accept-Ranges', 'bytes')
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? []
  // "0" is a non-empty string and passes as a start; "bytes=-500" does not match and gets the
  // whole body.
  if (!from)
    return response.end(body)
  // The end is inclusive: of 100 bytes, "bytes=90-" and "bytes=90-500" both give 90-99.
  const end = Math.min(Number(to || body.length - 1), body.length - 1)
  return response
    .writeHead(206, { 'Content-Range': `bytes ${from}-${end}/${body.length}` })
    .end(body.subarray(Number(from), end + 1))
}
