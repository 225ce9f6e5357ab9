// The built app loads its code through here: `tools/appCode.ts` puts it in the place of the bundler's own way.
// Most browsers remember a module that got lost until the app is closed. So its files are fetched first, which can be
// repeated, and imported from the browser's store once they are here.

/** By address. The page itself has brought the first ones. */
const files = new Map<string, Promise<unknown>>()
for (const { src, href } of document.querySelectorAll<HTMLScriptElement & HTMLLinkElement>('script, link'))
  files.set(src || href, Promise.resolve())

declare global {
  interface Window {
    /** In `index.html`, where something of the start got lost. Ends only if it isn't there at all. */
    startAgain(): Promise<void>
    waiting?: Promise<void>
  }
}

const link = (rel: string, href: string) => new Promise<unknown>((onload, onerror) => {
  const now = Object.assign(document.createElement('link'), { rel, href, crossOrigin: '', onload, onerror })
  // A sheet that got lost keeps its place: later ones win over it.
  const before = document.querySelector(`link[href="${href}"]`)
  if (before)
    before.replaceWith(now)
  else
    document.head.append(now)
})

/** A file of the app itself. */
export async function fetchWhole(address: string) {
  const reply = await fetch(address)
  if (!reply.ok)
    throw new Error(`${address}: ${reply.status}`)
  return reply.arrayBuffer()
}

async function ask(address: string, isStart: boolean) {
  if (address.endsWith('.css'))
    await link('stylesheet', address)
  else if (!isStart)
    await fetchWhole(address)
  else
    // To wait for it would hold up the start.
    link('modulepreload', address).catch(() => {})
}

function have(address: string, isStart: boolean) {
  const file = files.get(address) ?? ask(address, isStart)
  files.set(address, file)
  file.catch(() => files.delete(address))
  return file
}

export async function __vitePreload<T>(load: () => Promise<T>, names: string[] = [], importer: string) {
  const isStart = !!document.getElementById('indexLoading')
  try {
    await Promise.all(names.map(name => have(new URL(name, importer).href, isStart)))
    return await load()
  }
  catch (error) {
    if (isStart)
      await window.startAgain()
    throw error
  }
}
