// Runs before the other commands: installs what a fresh clone lacks.
import { execFileSync, execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

// The relative paths below, and npm itself, need the project's root as the working folder.
process.chdir(fileURLToPath(new URL('..', import.meta.url)))

/**
 * A missing file counts as 0, so without node_modules any existing lock file is newer and the
 * install runs.
 */
const changed = file => existsSync(file) ? statSync(file).mtimeMs : 0
if (changed('package-lock.json') > changed('node_modules/.package-lock.json')) {
  console.log('Installing packages ...')
  execSync('npm ci', { stdio: 'inherit' })
}

if (process.argv.includes('--browser')) {
  const { findBrowser } = await import('./browser.mjs')
  if (!findBrowser()) {
    console.log('Installing a Chromium for the tests ...')
    const ways = [
      () => process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
        && execSync('apt-get update -q && apt-get install -qy --no-install-recommends chromium fonts-noto-cjk', { stdio: 'inherit' }),
      () => execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' }),
    ]
    for (const way of ways) {
      try {
        // Looks again before each way: once apt-get has brought a browser, the Playwright download
        // is skipped.
        if (!findBrowser())
          way()
      }
      catch { /* the next way may do */ }
    }
    if (!findBrowser()) {
      console.error('The tests need a browser and none could be installed.\nInstall Chromium or Chrome, put it on the PATH or name it in the variable CHROMIUM, and try again.')
      process.exit(1)
    }
  }
}
