// What a phone loads before it shows something, gzipped, against the limits that keep the app quick.
import { gzipSync } from 'node:zlib'
import { build } from 'vite'

// A build of its own, in memory: the one for phones holds no list of its sources.
const { output } = await build({ logLevel: 'warn', build: { manifest: true, write: false } })
const contents = new Map(output.map(({ fileName, code, source }) => [fileName, code ?? source]))
const manifest = JSON.parse(contents.get('.vite/manifest.json'))

const sizes = new Map()
const sizeOf = (file) => {
  if (!sizes.has(file))
    sizes.set(file, gzipSync(contents.get(file)).length / 1024)
  return sizes.get(file)
}

/** A chunk with everything that must be there before it runs. */
function filesOf(key, seen = new Set()) {
  const { file, css = [], imports = [] } = manifest[key]
  if (!seen.has(file)) {
    [file, ...css].forEach(name => seen.add(name))
    imports.forEach(name => filesOf(name, seen))
  }
  return seen
}

const kilobytes = files => [...files].reduce((sum, file) => sum + sizeOf(file), 0)
const withScreen = (...keys) => kilobytes(keys.reduce((seen, key) => filesOf(key, seen), filesOf('index.html')))

const rows = [
  ['code to the login screen', withScreen(), 100],
  ['code to the home screen', withScreen(Object.keys(manifest).find(key => manifest[key].name === 'home')), 160],
  ...Object.entries(manifest)
    .filter(([key]) => /^src\/pages\/[\w-]+\/\w+\.vue$/.test(key))
    .map(([key, { file, css = [] }]) => [key.replace('src/pages/', ''), kilobytes([file, ...css]), 15])
    .sort((a, b) => b[1] - a[1]),
]

const over = rows.filter(([, size, limit]) => size > limit)
for (const [name, size, limit] of [...rows.slice(0, 7), ...over.filter(row => !rows.slice(0, 7).includes(row))])
  console.log(`${size.toFixed(1).padStart(7)} KB of ${String(limit).padStart(3)}  ${name}`)
if (over.length) {
  console.error('Above the limit.')
  process.exit(1)
}
