// What the app's table of operations takes from the app, here without a browser and with paths on this server.
import { friendPaths, mainPaths, partyCenterPaths } from '../src/core/paths'

export const settings = {}
export const pinnedBase = '/platform'

const hang = (paths: Record<string, string>, base: string) => Object.fromEntries(Object.entries(paths).map(([key, path]) => [key, base + path]))

export const apiEndpoints: Record<string, string> = {
  ...hang(partyCenterPaths, '/platform/party-center'),
  ...hang(mainPaths, '/platform'),
  ...hang(friendPaths, '/friend'),
  usageReportApi: '/usage',
}
