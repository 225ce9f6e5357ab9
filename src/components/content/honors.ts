import type { Id } from '@/core/values'

export interface Honor {
  id: string
  level?: Id
  honorPic?: string
  honorPicUrl?: string
  imgOssUrl?: string
  /** The deeds behind it: HTML at the demonstration points, typed text in a branch's space. */
  xjsj?: string
  /** The same for an honour of the user's own. */
  summary?: string
}

export const levels = ['国家级', '省(部)级', '厅(局)级', '地(市)级', '市(县)以下']

/** The level a wall names; anything that is no known number is of another kind. */
export const levelOf = ({ level }: Honor) => levels.find((_, index) => index + 1 === Number(level)) ?? '其他'

/** Two honours to a shelf, the highest level first; each level begins a shelf of its own, so a place may stay empty. */
export function onShelves(honors: Honor[]) {
  const places = [...levels, '其他'].flatMap((level) => {
    const group: (Honor | null)[] = honors.filter(honor => levelOf(honor) === level)
    return group.length % 2 ? [...group, null] : group
  })
  return Array.from({ length: places.length / 2 }, (_, shelf) => places.slice(2 * shelf, 2 * shelf + 2))
}
