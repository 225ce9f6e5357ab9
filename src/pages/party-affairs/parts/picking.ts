import type { Ref } from 'vue'
import { tip } from '@/core/messages'
import type { Destination, RouteName } from '@/core/navigation'
import { push } from '@/core/navigation'
import { handOver } from '@/core/store'
import type { Id } from '@/core/values'

/** A member of the party, or one of its organisations, which has no `userName`. */
export interface Person { id: Id, userName?: string, orgName?: string }

/** The fields of a form that hold names. The ids stand in the field beside it: `attendUserId`. */
export type NameField = 'attendUserName' | 'compereUserName' | 'recordEUserName'
type IdField = 'attendUserId' | 'compereUserId' | 'recordEUserId'

/**
 * A form whose people, and the types of a meeting, are picked on screens of their own. It stays alive behind them
 * (`keptFor` in the routes) and hands itself over before it opens one.
 */
export interface PeopleForm extends Partial<Record<NameField | IdField, string>> {
  /** Who was picked last, by field. */
  checkedList: Partial<Record<NameField, Person[]>>
  /** Of a notice: "1" it goes to organisations, "2" to members. */
  sendOrigin?: string
  /** A branch writes it, which has no organisations below it. */
  isDang?: boolean
  /** Of a meeting: codes and names, joined by commas. */
  type?: string
  typeLabel?: string
}

declare module '@/core/store' {
  interface HandOver {
    organizationalLifeAddData: PeopleForm
  }
}

/** `busy`: the form is being sent. What follows that would not come over a picker. */
export function usePickers(form: PeopleForm, busy: Ref<boolean>) {
  function openPicker(screen: Destination) {
    if (busy.value)
      return
    handOver('organizationalLifeAddData').put(form)
    push(screen)
  }

  /** Picks those who take part in a meeting; who leads it and who writes it down are among them. */
  function pickForMeeting(modelName: NameField, formState: 'add' | 'edit', name: RouteName = 'personnelSelection') {
    const isSingle = modelName !== 'attendUserName'
    if (isSingle && formState === 'add' && !form.attendUserId)
      return void tip('请先选择参与人员')
    openPicker({ name, params: { modelName }, query: isSingle ? { isRadio: '1', formState } : {} })
  }

  return { openPicker, pickForMeeting }
}

const idField = (field: NameField) => field.replace('Name', 'Id') as IdField

/** Of a meeting from the server, only names and ids are known. */
export function peopleIn(form: PeopleForm, field: NameField): Person[] {
  const names = form[field]?.split(',') ?? []
  return form.checkedList[field] ?? String(form[idField(field)] ?? '').split(',').filter(Boolean).map((id, nr) => ({ id, userName: names[nr] }))
}

/** Names and ids are joined by commas. */
export function putPeople(field: NameField, people: Person[], nameOf: (person: Person) => string | undefined) {
  const form = handOver('organizationalLifeAddData').peek()!
  form.checkedList[field] = people
  form[field] = people.map(nameOf).join()
  form[idField(field)] = people.map(({ id }) => id).join()
}
