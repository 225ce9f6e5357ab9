import { friendPaths, mainPaths, partyCenterPaths } from './paths'
import { isHttps, settings } from './settings'

type PathKey = keyof typeof partyCenterPaths | keyof typeof mainPaths | keyof typeof friendPaths
export type EndpointKey = PathKey | 'downLoadFile' | 'host' | 'usageReportApi' | 'dynamicHost'

/** Every operation's address, as it stands now: a replacement server moves them all. */
export const apiEndpoints = {} as Record<EndpointKey, string>

const hang = (paths: Record<string, string>, base: string) => {
  for (const [key, path] of Object.entries(paths))
    apiEndpoints[key as PathKey] = base + path
}

let mainBase = settings.mainBase
/** For the two operations that follow no replacement server. */
export const pinnedBase = settings.pinnedMainBase ?? settings.mainBase

/** Is a server at this address as hard to overhear and to forge as ours? Else it may not replace it, nor name another one. */
export const isAsSafe = (address: string) => isHttps(address) || (/^http:/i.test(address) && !isHttps(settings.mainBase))

// Our own servers by scheme, host and port, partners by host; found out when the table is new.
let trusted: Set<string | undefined> | undefined

/** Builds the table, on the replacement server if the gateway has named one. */
export function makeApi() {
  const replacement = sessionStorage.getItem('dynamicHost') ?? ''
  if (isAsSafe(replacement))
    mainBase = replacement.replace(/\/+$/, '')
  hang(partyCenterPaths, `${mainBase}/party-center`)
  hang(mainPaths, mainBase)
  hang(friendPaths, settings.friendBase)
  Object.assign(apiEndpoints, {
    downLoadFile: `${mainBase}/api-file/sysFile/download/`,
    host: mainBase,
    usageReportApi: settings.usageReportBase,
    dynamicHost: settings.gatewayAddress,
  } satisfies Partial<typeof apiEndpoints>)
  trusted = undefined
}

/** Points the app at a developer's server, until the table is built anew. */
export function testHost(address: string) {
  hang(partyCenterPaths, address)
  hang(mainPaths, address)
  apiEndpoints.downLoadFile = `${address}/api-file/sysFile/download/`
  trusted = undefined
}

const parsed = (address: string) => {
  try {
    return new URL(address)
  }
  catch {
    return undefined
  }
}

/** May this address see the session token? Only our own servers, as the settings name them, and the partners there. */
export function isTrusted(address: string) {
  // A developer's server has the operations, but not the key `host`.
  const { host, userinfo, friends, usageReportApi, dynamicHost } = apiEndpoints
  trusted ??= new Set([
    // Usage reports that go in the clear beside an https server go without the token.
    ...[host, userinfo, friends, dynamicHost, pinnedBase, ...[usageReportApi].filter(isAsSafe)].map(server => parsed(server)?.origin),
    ...settings.inAppFrameHosts ?? [],
    ...settings.trustedHosts ?? [],
  ])
  const asked = parsed(address)
  return !!asked?.host && (trusted.has(asked.origin) || trusted.has(asked.host))
}

makeApi()
