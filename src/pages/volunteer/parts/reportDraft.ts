import type { Ref } from 'vue'
import { ref, watch } from 'vue'
import { stepBack } from '@/core/back'
import { tip } from '@/core/messages'
import { userId } from '@/core/session'
import { readJson, writeText } from '@/core/storage'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'
import type { ReportForm } from './reportIn'

/** A report that is being filled in. The form and its pickers share it through the phone's storage. */
export interface ReportDraft extends ReportForm {
  /** The community that the server has. */
  reportedId?: Id
}

const key = 'report_form_temp'
const blank: ReportForm = {
  fullname: '',
  mobile: '',
  address: '',
  gzdw: '',
  gzzw: '',
  sssqId: '',
  userId: '',
  sssq: '',
  changeSqCause: '',
  sex: '',
  userFwsjs: [],
  qq: '',
  userFwxmList: [],
  userZytcList: [],
  birthday: '',
  auditStatus: 0,
}

/** The fields that the member sends, and no others. */
export const reportOf = (values: Partial<ReportForm>) => Object.fromEntries(
  Object.entries(blank).map(([field, none]) => [field, values[field as keyof ReportForm] ?? none]),
) as unknown as ReportForm

export const writeDraft = (draft: Partial<ReportDraft>) => writeText(localStorage, key, JSON.stringify(draft))
export const dropDraft = () => localStorage.removeItem(key)

export function readDraft() {
  const draft = readJson<ReportDraft>(localStorage, key)
  if (draft && sameId(draft.userId, userId()))
    return draft
  // A former user of this phone left it.
  dropDraft()
}

/** One list of the draft, for its picker. It is read as soon as the table that the picker chooses from is there. */
export function useDraftList<Entry>(
  table: Ref<unknown[]>,
  read: (draft: Partial<ReportDraft>) => Entry[] | undefined,
  write: (chosen: Entry[]) => Partial<ReportDraft>,
) {
  const chosen = ref([]) as Ref<Entry[]>
  watch(table, ({ length }) => {
    if (length)
      chosen.value = read(readDraft() ?? {}) ?? []
  }, { immediate: true })

  function save(emptyText?: string) {
    if (!chosen.value.length)
      return tip(emptyText)
    writeDraft({ ...readDraft(), ...write(chosen.value) })
    stepBack()
  }

  return { chosen, save }
}
