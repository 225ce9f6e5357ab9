import { tokenFor } from './crypto'
import type { Control, Values } from './data'
import { visit } from './data'
import { partyInfoOf, people, publicUser } from './people'

const hours = 3600

/**
 * What a test, or a developer, asks of the stand-in itself, for one browser:
 * POST /control              `Control`: delay, refuse or replace an operation
 * DELETE /control            takes all of that back and forgets the recorded requests
 * GET /control/requests      what was sent, all or `?operation=name`
 * POST /control/login        { username }: a session without the login screen
 */
export function control(method: string, path: string, values: Values) {
  const { world } = visit()
  if (path === '/control/requests')
    return world.recorded.filter(({ operation }) => !values.operation || operation.split('|').includes(values.operation))
  if (path === '/control/login') {
    const user = people.all().find(({ username }) => username === String(values.username))
    return user && { token: tokenFor(user.id, 2 * hours), userInfo: publicUser(user), partyInfo: partyInfoOf(user) ?? {} }
  }
  if (method === 'DELETE')
    Object.assign(world, { controls: [], recorded: [] })
  else
    world.controls.unshift(values as Control)
  return {}
}
