import { useRecord } from '@/components/lists/record'
import { fetchService } from '@/core/service'

/** Markup of the editors: `hint` stands on the page, `bulletBoxHint` comes up as a dialog. */
export interface QuizHint { hint?: string, bulletBoxHint?: string }

const types = { quiz: '1', contribution: '2', weekDiary: '3' }

export const useHint = (of: keyof typeof types) =>
  useRecord<QuizHint>(() => fetchService.findHints({ type: types[of] }), { quiet: true, once: true })
