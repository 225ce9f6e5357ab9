import { useRecord } from '@/components/lists/record'
import { fetchService } from '@/core/service'
import { getUserInfo } from '@/core/session'
import type { Id } from '@/core/values'

/** What the user has earned and can spend in the mall. */
export const usePoints = ({ quiet }: { quiet?: boolean } = {}) =>
  useRecord<{ totalScore?: Id }>(() => fetchService.myIntegral(getUserInfo().id), quiet ? { quiet } : { fail: 'tip' })
