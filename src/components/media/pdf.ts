import './olderBrowsers'
import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs'
import { fetchWhole } from '@/core/appCode'
import { insist } from '@/core/messages'
import worker from './pdfWorker?worker&url'

// Chinese texts without their font need a table of its characters, scanned pages a decoder.
const files = import.meta.glob<string>(
  ['/node_modules/pdfjs-dist/cmaps/*GB*.bcmap', '/node_modules/pdfjs-dist/wasm/{jbig2,openjpeg}.wasm'],
  { query: '?url', import: 'default', eager: true },
)
class Files {
  async fetch({ filename }: { filename: string }) {
    const path = Object.keys(files).find(path => path.endsWith(`/${filename}`))
    if (!path)
      throw new Error(`no file ${filename}`)
    return new Uint8Array(await insist(() => fetchWhole(files[path])))
  }
}

/** The library would wait for ever for a worker whose file got lost. */
export async function startWorker() {
  await fetchWhole(worker)
  GlobalWorkerOptions.workerPort ??= new Worker(worker, { type: import.meta.env.DEV ? 'module' : 'classic' })
}

/** Loads a document, once the worker runs. Its `destroy` ends the loading too. */
export const openPdf = (url: string) => getDocument({ url, BinaryDataFactory: Files, useWorkerFetch: false })
