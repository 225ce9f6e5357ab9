import type { IconName } from '@/assets/icons'
import type { RouteName } from '@/core/navigation'
import { push, useScreen } from '@/core/navigation'
import { $localStorage, StorageKeys } from '@/core/storage'
import type { Id } from '@/core/values'

interface Kind {
  /** The servers' code. */
  rylx: string
  label: string
  /** What a village opens, and what a person does. */
  list: RouteName
  detail: RouteName
  icon: IconName
  look: string
}

/** The records of a village, in the order of the menu. */
export const kinds: readonly Kind[] = [
  { rylx: '-1', label: '基本情况', list: 'villageInfo', detail: 'personInfo', icon: 'village', look: 'disc-green' },
  { rylx: '1', label: '现任“两委”人员', list: 'villageMember', detail: 'personInfo', icon: 'people', look: '' },
  { rylx: '3', label: '监督委员会成员', list: 'villageSupervise', detail: 'personInfoByJd', icon: 'eye', look: 'disc-blue' },
  { rylx: '5', label: '驻村干部', list: 'villageCadres', detail: 'cadresInfo', icon: 'home', look: 'disc-orange' },
  { rylx: '4', label: '选调生', list: 'villageSelected', detail: 'selectedInfo', icon: 'training', look: 'disc-violet' },
  { rylx: '2', label: '后备力量', list: 'villageReserve', detail: 'personInfo', icon: 'person-add', look: 'disc-gold' },
  { rylx: '6', label: '民情助理', list: 'villageAssistant', detail: 'assistantInfo', icon: 'volunteer', look: '' },
]
export const kindOf = (list: unknown) => kinds.find(kind => kind.list === list) ?? kinds[0]

/** What the screen was opened with. After a reload that is gone, and what was chosen last takes its place. */
export function useSelection<Name extends string>(stored: Record<Name, keyof typeof StorageKeys>) {
  const { params } = useScreen()
  return (Object.keys(params).length
    ? { ...params }
    : Object.fromEntries(Object.entries<keyof typeof StorageKeys>(stored).map(([name, key]) => [name, $localStorage.get(StorageKeys[key])]))
  ) as Record<Name, Id>
}

export function openPerson(name: RouteName, id: Id) {
  $localStorage.set(StorageKeys.SELECT_USERID, id)
  push({ name, params: { id } })
}
