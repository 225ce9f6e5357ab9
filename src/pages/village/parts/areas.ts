import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'

/** An area as the screens choose it. */
export interface Area {
  groupId: Id
  name: string
  /** The ids from the top down, joined by ".". */
  path: string
  /** The names by band: city, district, town, village. Those above may be unknown. */
  trail: string[]
}

/** Levels: 1 city, 2 and 3 district, 4 to 6 town, 7 village, 8 community. */
export const bandOf = (level: Id) => [0, 0, 1, 1, 2, 2, 2, 3, 3][Number(level)]
export const isVillage = (level?: Id) => Number(level) === 7
export const isPlace = (level?: Id) => isVillage(level) || Number(level) === 8

/** The names from the top down, as far as they are known. */
export const fullName = ({ trail }: Area) => trail.filter(Boolean).join('-')

export const idsOf = (path: string) => path.split('.').filter(Boolean)

const bands = [['sname', 'sgroupId'], ['qxName', 'qxGroupId'], ['xzjdName', 'xzjdGroupId'], ['csqName', 'csqdGroupId']] as const
type Band = typeof bands[number]
export type OwnArea = { path?: string } & { [name in Band[0]]?: string | null } & { [id in Band[1]]?: Id | null }

/** The deepest area that a user belongs to. Its id is empty for a user without one. */
export function ownArea(record: OwnArea): Area {
  let band = 3
  while (band && !record[bands[band][0]])
    band--
  const [nameField, idField] = bands[band]
  const name = record[nameField] || ''
  return { groupId: record[idField] || '', name, path: record.path || '', trail: [...Array<string>(band).fill(''), name] }
}

export async function fetchOwnArea(): Promise<ApiResponse<Area>> {
  const reply = await fetchService.villageGetLwzzqxByApp<OwnArea>({})
  return { ...reply, data: reply.code === 0 ? ownArea(reply.data ?? {}) : undefined } as ApiResponse<Area>
}
