/*
 * Runs the tests on a phone-sized touch screen against the built app in Vite's preview.
 */
import { defineConfig } from '@playwright/test'
import { findBrowser } from './tools/browser.mjs'

/**
 * Address, preview command and readiness check share this port; `--strictPort` fails when it is
 * taken.
 */
const port = Number(process.env.PORT ?? 4180)

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.test.ts',
  fullyParallel: true,
  workers: 4,
  timeout: 120_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    baseURL: `http://localhost:${port}/`,
    viewport: { width: 375, height: 667 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    launchOptions: { executablePath: findBrowser() },
    screenshot: 'only-on-failure',
  },
  webServer: { command: `npx vite preview --port ${port} --strictPort --bypass-lock`, port },
})
