import { handOver } from '@/core/store'

/** A member of the party, or one of its organisations, which has no `userName`. */
export interface Person { id: string, userName?: string, orgName?: string }

/** The fields of a form that hold names. The ids stand in the field beside it: `attendUserId`. */
export type NameField = 'attendUserName' | 'compereUserName' | 'recordEUserName'
type IdField = 'attendUserId' | 'compereUserId' | 'recordEUserId'

/**
 * A form whose people are picked on a screen of its own, `personnelSelection`. It stays alive behind that screen
 * (`keptFor` in the routes) and hands itself over before it opens it.
 */
export interface PeopleForm extends Partial<Record<NameField | IdField, string>> {
  /** Who was picked last, by field. */
  checkedList: Partial<Record<NameField, Person[]>>
  /** Of a notice: "1" it goes to organisations, "2" to members. */
  sendOrigin?: string
}

declare module '@/core/store' {
  interface HandOver {
    organizationalLifeAddData: PeopleForm
    /** The user writes notices for a branch. */
    isDang: boolean
  }
}

/** Names and ids are joined by commas. */
export function putPeople(field: NameField, people: Person[], nameOf: (person: Person) => string | undefined) {
  const form = handOver('organizationalLifeAddData').peek()!
  form.checkedList[field] = people
  form[field] = people.map(nameOf).join()
  form[field.replace('Name', 'Id') as IdField] = people.map(({ id }) => id).join()
}
