import { existsSync } from 'node:fs'
import { resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const ours = fileURLToPath(new URL('../src/core/appCode.ts', import.meta.url))

/** Code that a bad network takes comes back, in older browsers too: `src/core/appCode.ts` loads it. */
export const appCode = (): Plugin => ({
  name: 'app-code',
  enforce: 'pre',
  load: id => id === '\0vite/preload-helper.js' ? `export * from ${JSON.stringify(ours)}` : undefined,
  config: () => ({
    build: {
      modulePreload: {
        // Each import names its own file too.
        resolveDependencies: (file, needed, { hostType }) => hostType === 'html' ? needed : [...new Set([file, ...needed])],
      },
    },
  }),
  // What the page itself names is the start's: see `index.html`.
  transformIndexHtml: {
    order: 'post',
    handler: html => html.replace(/<(script type="module"|link rel="stylesheet")/g, '$& onerror="startAgain()"'),
  },
  // As on a real server: what is built never changes under its name, and need not travel twice.
  configurePreviewServer({ middlewares, config: { root, build } }) {
    middlewares.use((request, response, next) => {
      if (request.url!.startsWith('/assets/') && existsSync(resolve(root, build.outDir, `.${request.url}`)))
        response.setHeader('Cache-Control', 'max-age=31536000, immutable')
      next()
    })
  },
})
