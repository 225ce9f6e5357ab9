import { existsSync, readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import { appCode } from './tools/appCode.ts'
import { kitIcons } from './tools/kitIcons.ts'
import { platform } from './platform/plugin.ts'

// The development server would find the kit's controls one after the other, and reload the page under somebody's hands.
const kit = fileURLToPath(new URL('./node_modules/vant/es/', import.meta.url))
const controls = readdirSync(kit).filter(name => existsSync(`${kit}${name}/style/index.mjs`)).map(name => `vant/es/${name}/style/index`)

export default defineConfig({
  // Relative addresses: the built folder works from any path.
  base: './',
  // What isn't there is missing, and no other page takes its place.
  appType: 'mpa',
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  plugins: [
    vue({ features: { optionsAPI: false } }),
    components({ dirs: ['src/components', 'src/spare'], dts: 'src/components.d.ts', resolvers: [VantResolver()] }),
    kitIcons(),
    appCode(),
    platform(),
  ],
  optimizeDeps: { include: ['vant/es', ...controls] },
  preview: { cors: false },
  build: {
    target: ['chrome80', 'safari13.1'],
    cssTarget: ['chrome80', 'safari13.1'],
    assetsInlineLimit: 2048,
    reportCompressedSize: false,
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], priority: 2 },
            // The login waits for these, and must not wait for the home screen, which needs them too.
            { name: 'ciphers', test: /\/@noble\/|\/core\/ciphers/, priority: 1 },
            // Nearly every screen but the login uses these. One file is there sooner than thirty small ones.
            { name: 'shared', priority: 1, test: /\/src\/components\/|\/@vueuse\/|\/vant\/es\/(swipe|swipe-item|pull-refresh|composables|utils)\//, minShareCount: 12 },
            // The home screen, with the frame of all screens behind the tab bar.
            { name: 'home', test: /\/src\/(pages\/home\/(start|home|parts\/(?!PicAd|MoreEntries))|components\/(chrome\/|notices\/notices\.ts)|assets\/pictures\/channel|styles\/families)/ },
          ],
        },
      },
    },
  },
  test: {
    // Its sheets come along.
    server: { deps: { inline: ['vant'] } },
    environment: 'happy-dom',
    setupFiles: 'tests/unitSettings.ts',
    include: ['src/**/*.test.ts', 'platform/**/*.test.ts'],
  },
})
