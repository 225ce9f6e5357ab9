import { tokenFor } from './crypto'
import type { Control, Values } from './data'
import { visit } from './data'
import { partyInfoOf, people, publicUser } from './people'
import { phone } from './phone'
import { settingsAt } from './settings'

/**
 * The app's settings. A page that is opened with `?as=1002` before the "#" is logged in as that user:
 * http://localhost:5173/?as=1002#/home
 */
export function settingsScript(page = '') {
  const { origin } = visit()
  const name = /[?&]as=(\w+)/.exec(page)?.[1]
  const user = name && people.all().find(({ username }) => username === name)
  const lines = [`(${phone})()`, `window.appSettings = ${JSON.stringify(settingsAt(origin), null, 2)}`]
  if (user) {
    const stored = { userInfo: publicUser(user), partyInfo: partyInfoOf(user) ?? {}, lastUserId: user.id, logoutFlag: '1', pollingTime: 10_000 }
    lines.push(
      `if (localStorage.getItem('kiosk_lastUserId') !== '${JSON.stringify(user.id)}') localStorage.clear()`,
      `sessionStorage.setItem('kiosk_token', '${JSON.stringify(tokenFor(user.id, 7200))}')`,
      `for (const [name, value] of Object.entries(${JSON.stringify(stored)})) localStorage.setItem('kiosk_' + name, JSON.stringify(value))`,
    )
  }
  return lines.join('\n')
}

/**
 * What a test, or a developer, asks of the stand-in itself, for one browser:
 * POST /control              `Control`: delay, refuse or replace an operation
 * DELETE /control            takes all of that back and forgets the recorded requests
 * GET /control/requests      what was sent, all or `?operation=name`
 */
export function control(method: string, path: string, values: Values) {
  const { world } = visit()
  if (path === '/control/requests')
    return world.recorded.filter(({ operation }) => !values.operation || operation.split('|').includes(values.operation))
  if (method === 'DELETE')
    Object.assign(world, { controls: [], recorded: [] })
  else
    world.controls.unshift(values as Control)
  return {}
}
