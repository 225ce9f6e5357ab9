import { readFileSync } from 'node:fs'
import { goods } from './goods'
import { poster, scene } from './pictures'

export interface Sample { type: string, body: string | Uint8Array }

const numberOf = (text: string) => [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7)

const notes = [392, 440, 523, 587, 523, 440, 392, 330, 392, 440, 392, 330, 294, 330, 392, 392, 523, 587, 659, 587, 523, 440, 392, 392]

/** Twelve seconds of a quiet tune, as values from -1 to 1. */
const tune = (rate: number) => Array.from({ length: 12 * rate }, (_, at) => {
  const time = at / rate
  const inNote = time * 2 % 1
  return 0.35 * Math.sin(2 * Math.PI * notes[Math.floor(time * 2)] * time) * Math.exp(-2.5 * inNote) * Math.min(1, inNote * 40)
})

function melody() {
  const rate = 8000
  const sound = Uint8Array.from(tune(rate), value => 128 + 127 * value)
  const head = Buffer.alloc(44)
  head.write('RIFF')
  head.writeUInt32LE(36 + sound.length, 4)
  head.write('WAVEfmt ', 8)
  head.writeUInt32LE(16, 16)
  head.writeUInt16LE(1, 20)
  head.writeUInt16LE(1, 22)
  head.writeUInt32LE(rate, 24)
  head.writeUInt32LE(rate, 28)
  head.writeUInt16LE(1, 32)
  head.writeUInt16LE(8, 34)
  head.write('data', 36)
  head.writeUInt32LE(sound.length, 40)
  return Buffer.concat([head, sound])
}

/** A file for any name: by its ending a film, a tune or a paper, else a picture. */
export function sample(name: string): Sample {
  if (name.endsWith('.mp4'))
    return { type: 'video/mp4', body: readFileSync(new URL(`media/${/(scene|wide)-\d+|harbour|field/.exec(name)?.[0] ?? 'square'}.mp4`, import.meta.url)) }
  if (name.endsWith('.wav'))
    return { type: 'audio/wav', body: melody() }
  if (name.endsWith('.pcm'))
    return { type: 'application/octet-stream', body: new Uint8Array(Int16Array.from(tune(16_000), value => 32_767 * value).buffer) }
  if (name.endsWith('.pdf'))
    return { type: 'application/pdf', body: readFileSync(new URL('media/paper.pdf', import.meta.url)) }
  if (/\.(docx?|xlsx?|zip)$/.test(name))
    return { type: 'application/octet-stream', body: name }
  // The platform sends photographs, and a browser takes far longer over a drawing: the home screen has no time for that.
  const [banner] = /^banner-\w+/.exec(name) ?? []
  if (banner)
    return { type: 'image/jpeg', body: readFileSync(new URL(`media/${banner}.jpg`, import.meta.url)) }
  const thing = /^goods-(\w+)-(\d+)/.exec(name)
  if (thing)
    return { type: 'image/svg+xml', body: goods(thing[1], Number(thing[2])) }
  // "scene-12" is that picture, "cover-12" its middle as the film begins, "poster-12-title-line" has words on it, "page-…"
  // is a tall one; any other name gives some.
  const [, kind, number, title = '', line = ''] = /^(scene|cover|poster|page)-(\d+)(?:-([^-]+)-([^-.]+))?/.exec(name) ?? []
  const body = title ? poster(Number(number), title, line, kind === 'page') : scene(number ? Number(number) : numberOf(name))
  return { type: 'image/svg+xml', body: kind === 'cover' ? body.replace(/viewBox="[^"]+" width="\d+" height="\d+"/, 'viewBox="187.5 0 225 400" width="360" height="640"') : body }
}
