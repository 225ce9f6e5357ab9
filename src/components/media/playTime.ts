import { $localStorage } from '@/core/storage'

/** Where a video goes on when it is opened again. All players keep the place under the content's id. */
export function usePlayTime(contentId: string) {
  const key = `videoPlayTime${contentId}`
  let last = Date.now()

  return {
    start: $localStorage.get<number>(key) || 0,
    keep(seconds: number) {
      if (Date.now() - last <= 3000)
        return
      last = Date.now()
      $localStorage.set(key, seconds)
    },
    /** After the end it begins anew. */
    clear() {
      last = Date.now()
      $localStorage.set(key, 0)
    },
  }
}
