import { usePagedList } from '@/components/lists/pagedList'
import type { ApiResponse } from '@/core/service'
import type { TutoringQuestion } from './tutoring'

/** A list that may grow at any time: its end is asked for again. */
export const useQuestions = (load: (page: { page: string, limit: string }) => Promise<ApiResponse<TutoringQuestion[]>>) =>
  usePagedList<TutoringQuestion>({
    load: page => load({ page: String(page), limit: '20' }),
    onEmpty: 'stay',
    emptyText: '已无更多数据',
    emptyTextOnFirst: true,
    fail: 'none',
  })
