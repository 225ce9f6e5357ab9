import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { handOver } from '@/core/store'
import type { Id } from '@/core/values'
import type { Meeting } from './meetings'
import type { Person } from './picking'

// The meetings of a drivers' branch. Its members open them from their chat.

declare module '@/core/store' {
  interface HandOver {
    /** "1": the user owns the group of the chat. */
    isOwner: string
  }
}
export const isOwner = () => handOver('isOwner').peek() === '1'

/** What the dictionary "SHYKLX" offers, and what the server's list wants for it. */
const types: Record<string, { title: string, type: string, subType: string, icon: 'people' | 'flag' | 'book' | 'meeting', disc: string }> = {
  zbdydh: { title: '支部党员大会', type: 'shyk', subType: '1', icon: 'people', disc: 'disc-blue' },
  ztdr: { title: '主题党日', type: 'ztdr', subType: '', icon: 'flag', disc: 'disc-orange' },
  dk: { title: '党课', type: 'shyk', subType: '4', icon: 'book', disc: 'disc-green' },
}
export const driverType = (value: string) => types[value] ?? { title: '其它', type: 'shyk', subType: '', icon: 'meeting', disc: 'disc-violet' }

const subTypes: Record<string, string[]> = { 1: ['支部党员大会'], 2: ['党课'], 4: ['党课'], 5: ['支部党员大会', '党课'] }
export const driverTypeNames = ({ type, subType = '' }: Meeting) => [
  ...type.includes('shyk') ? subTypes[subType] ?? [] : [],
  ...type.includes('ztdr') ? ['主题党日'] : [],
]

/** Asks for the members of the user's own branch, all or some of them. */
export function driverMembers() {
  let groupId: Id | undefined

  return async (filter: { userName?: string, id?: string } = {}): Promise<ApiResponse<Person[]>> => {
    if (!groupId) {
      const group = await fetchService.getGroupSjdzz(userId())
      if (group.code !== 0)
        return group
      groupId = group.data?.groupId
    }
    const reply = await fetchService.getListHcsjWjm<{ userId: Id, userName: string, mainDepName: string }[] | null>(
      { mainDepId: groupId, page: 1, limit: 1000, ...filter },
    )
    return { ...reply, data: (reply.data ?? []).map(({ userId: id, userName, mainDepName: orgName }) => ({ id, userName, orgName })) }
  }
}
