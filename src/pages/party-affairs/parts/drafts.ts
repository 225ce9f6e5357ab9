import { push, useScreen } from '@/core/navigation'
import { handOver } from '@/core/store'

/** A member, or an organisation, which has only the second name. */
export interface Person { id: string, userName?: string, orgName?: string }

export interface Draft {
  /** Who was picked for each field of the form. The pickers write here. */
  picks: Record<string, Person[]>
}

declare module '@/core/store' {
  interface HandOver {
    /** The form that is being filled in, and its address. */
    draft: { path: string, draft: Draft }
  }
}

/**
 * What a form holds: fields, picks, uploads. It outlives the way to a picker and back, and ends when the form is opened
 * afresh.
 */
export function useDraft<T extends Draft>(start: () => T) {
  const { fullPath: path } = useScreen()
  const known = handOver('draft').peek()
  if (known?.path === path)
    return known.draft as T
  const draft = start()
  handOver('draft').put({ path, draft })
  return draft
}

/** The form that a picker was opened from; none after a reload. */
export const openDraft = () => handOver('draft').peek()?.draft

/** The next form starts afresh. */
export const dropDraft = () => void handOver('draft').take()

export function openMeetingForm(state: 'add' | 'edit' | 'overEdit', type: string, typeLabel: string, orgLifeId?: string) {
  dropDraft()
  void push({ name: 'organizationalLifeAdd', params: { state, type, typeLabel, showTypes: 1 }, query: orgLifeId ? { orgLifeId } : {} })
}
