import { readJson, writeText } from '@/core/storage'

const key = 'onlineObservationFirst'

/** The guide maps introduce themselves once, on the way from the working trends. */
export const introduction = {
  isDue: () => readJson<boolean>(sessionStorage, key) === true,
  setDue: (due: boolean) => writeText(sessionStorage, key, String(due)),
}
