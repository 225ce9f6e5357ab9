import { onActivated } from 'vue'
import { usePagedList } from '@/components/lists/pagedList'
import type { ApiResponse } from '@/core/service'

/** Projects or members, ten a page. It has no end: pulled up, it asks for more. */
/** What it is asked for is settled by `reload`: further pages are not for what is being typed. */
export function useVolunteerList<Row, Query extends object = object>(
  load: (query: Query & { page: number, limit: number }) => Promise<ApiResponse<Row[]>>,
  queryNow = () => ({} as Query),
) {
  let query = queryNow()
  const list = usePagedList<Row>({
    load: page => load({ ...query, page, limit: 10 }),
    onEmpty: 'next',
  })
  // What has changed behind another screen shows on return.
  onActivated(() => {
    if (!list.loading.value)
      list.refresh()
  })

  function reload() {
    query = queryNow()
    return list.reload()
  }
  return { ...list, reload }
}
