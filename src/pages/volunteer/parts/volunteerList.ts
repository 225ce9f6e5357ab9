import { onActivated } from 'vue'
import { usePagedList } from '@/components/lists/pagedList'
import type { ApiResponse } from '@/core/service'

/** Projects or members, ten a page. It has no end: pulled up, it asks for more. */
export function useVolunteerList<Row>(load: (page: { page: number, limit: number }) => Promise<ApiResponse<Row[]>>) {
  const list = usePagedList<Row>({
    load: page => load({ page, limit: 10 }),
    onEmpty: 'next',
  })
  // What the user did on another screen shows on return.
  onActivated(() => {
    if (!list.loading.value)
      list.renew()
  })
  return list
}
