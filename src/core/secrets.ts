// Secrets rest encrypted in the web view's database, under a key that cannot be read out of it.
// Where the web view has no ciphers (plain http), they last for this run only.
const thisRun = new Map<string, string>()

const settled = <T>(request: IDBRequest<T>) => new Promise<T>((resolve, reject) => {
  request.onsuccess = () => resolve(request.result)
  request.onerror = () => reject(request.error)
})

let database: Promise<IDBDatabase> | undefined

async function entries() {
  database ??= new Promise((resolve, reject) => {
    const opening = indexedDB.open('secrets', 1)
    opening.onupgradeneeded = () => opening.result.createObjectStore('entries')
    settled(opening).then(resolve, reject)
  })
  return (await database).transaction('entries', 'readwrite').objectStore('entries')
}

async function cipherKey() {
  const known = await settled<CryptoKey | undefined>((await entries()).get('key'))
  if (known)
    return known
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  await settled((await entries()).put(key, 'key'))
  return key
}

export const secrets = {
  async get(name: string) {
    try {
      const stored = await settled<{ iv: Uint8Array<ArrayBuffer>, data: ArrayBuffer } | undefined>((await entries()).get(`secret_${name}`))
      if (stored)
        return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv: stored.iv }, await cipherKey(), stored.data))
    }
    catch { /* as good as never stored */ }
    return thisRun.get(name) ?? ''
  },
  async set(name: string, value: string) {
    thisRun.set(name, value)
    try {
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await cipherKey(), new TextEncoder().encode(value))
      await settled((await entries()).put({ iv, data }, `secret_${name}`))
    }
    catch { /* it lasts for this run */ }
  },
}
