import { usePagedList } from '@/components/lists/pagedList'
import type { ApiResponse } from '@/core/service'

/** Projects or members, ten a page. It has no end: pulled up, it asks for more. */
export function useVolunteerList<Row>(load: (page: { page: number, limit: number }) => Promise<ApiResponse<Row[]>>) {
  return usePagedList<Row>({
    load: page => load({ page, limit: 10 }),
    onEmpty: 'next',
  })
}
