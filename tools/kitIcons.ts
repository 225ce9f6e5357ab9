import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const ours = fileURLToPath(new URL('../src/styles/kitIcons.scss', import.meta.url))

/** The control kit embeds an icon font of 25 KB in its styles; the few icons that we use are small pictures in a sheet of our own. */
export const kitIcons = (): Plugin => ({
  name: 'kit-icons',
  enforce: 'pre',
  resolveId: (id, importer) => /icon\/index\.css$/.test(id) && /vant/.test(id + importer) ? ours : undefined,
})
