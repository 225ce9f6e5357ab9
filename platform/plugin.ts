import type { IncomingMessage, ServerResponse } from 'node:http'
import { fileURLToPath } from 'node:url'
import type { Connect, Plugin, ViteDevServer } from 'vite'
import { createServer } from 'vite'

const here = fileURLToPath(new URL('.', import.meta.url))
const ours = /^\/(settings\.js|platform|friend|usage|gateway|storage|control)\b/

/** Runs the server's code and loads a file anew after it was changed, without a restart of the dev server. */
const workshop = () => createServer({
  configFile: false,
  root: here,
  publicDir: false,
  envDir: false,
  appType: 'custom',
  clearScreen: false,
  logLevel: 'error',
  optimizeDeps: { noDiscovery: true },
  server: { middlewareMode: true, ws: false },
  plugins: [{
    name: 'operations-without-browser',
    enforce: 'pre',
    resolveId: (id, importer) => importer?.endsWith('/src/core/operations.ts') && id.startsWith('./') ? `${here}app.ts` : undefined,
  }],
})

interface Host { middlewares: Connect.Server, httpServer: { on(event: 'listening' | 'close', then: () => void): unknown } | null }

/** A stand-in for the platform's servers, on the address of the dev and preview server. */
export function platform(): Plugin {
  let running: Promise<ViteDevServer> | undefined
  const load = async () => (await (running ??= workshop())).ssrLoadModule('/server.ts')

  async function answer(request: IncomingMessage, response: ServerResponse) {
    try {
      const server = await load()
      await server.answer(request, response)
    }
    catch (error) {
      console.error('[platform]', error)
      response.writeHead(500, { 'Content-Type': 'application/json' }).end(JSON.stringify({ resp_msg: String(error) }))
    }
  }

  function serve({ middlewares, httpServer }: Host) {
    middlewares.use((request, response, next) => ours.test(request.url!) ? void answer(request, response) : next())
    // The first page need not wait for it.
    httpServer?.on('listening', () => void load().catch(() => {}))
    httpServer?.on('close', () => void running?.then(server => server.close()))
  }
  return { name: 'platform', configureServer: serve, configurePreviewServer: serve }
}
