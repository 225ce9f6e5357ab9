import { useRecord } from '@/components/lists/record'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import type { Id } from '@/core/values'

/** What the user has earned and can spend in the mall. */
export const usePoints = ({ quiet }: { quiet?: boolean } = {}) =>
  useRecord<{ totalScore?: Id }>(() => fetchService.myIntegral(userId()), quiet ? { quiet } : { fail: 'tip' })
