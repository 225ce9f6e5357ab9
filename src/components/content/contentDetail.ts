import type { Ref } from 'vue'
import { computed, ref, watch } from 'vue'
import { showFailure } from '@/components/ask/failure'
import { useQuestions } from '@/components/lists/questions'
import type { ApiResponse } from '@/core/service'
import { background } from '@/core/service'
import { handOver } from '@/core/store'
import { sameId } from '@/core/values'
import type { ContentDetail, ContentRecord } from './records'

export interface ContentDetailOptions {
  /** What the address names. A new value loads another content in place. */
  id(): string
  load(id: string): Promise<ApiResponse<ContentDetail | null>>
  /** Counts one read, as `countRead` does. */
  count?(detail: ContentDetail): Promise<ApiResponse> | undefined
  /** When the shown number takes this read in: at once, or once it is counted. By default the next visit shows it. */
  grows?: 'now' | 'counted'
  /** The kind under which the browse history keeps the visit: 0 article, 1 video, 2 audio, 3 short video. */
  newsType?: 0 | 1 | 2 | 3
}

export const countRead = ({ newsContent }: ContentDetail) => background.updateCount({ contentId: newsContent.id, type: 1 })

export type ContentState = ReturnType<typeof useContentDetail>

/** A content on a screen of its own. While `loading`, `detail` may already have the head lines that the list knew. */
export function useContentDetail({ id, load, count, grows, newsType }: ContentDetailOptions) {
  const opener = handOver('newsDetail').peek()
  const isOpener = (other: unknown) => !!opener && sameId(opener.id, other)

  const detail = ref(isOpener(id()) ? { newsContent: opener } : null) as Ref<ContentDetail | null>
  // What has come stays: nobody is to lose the line they read.
  const { loading, failure, ask } = useQuestions(() => {})
  const loaded = ref(false)

  const read = (quietly = false) => ask(() => load(id()), { take, again: read, quietly })

  function take(reply: ApiResponse<ContentDetail | null>, quietly: boolean) {
    if (reply.code === 0 && reply.data?.newsContent) {
      loaded.value = true
      detail.value = { ...reply.data, newsContent: inList(reply.data.newsContent) }
      record(detail.value)
      return
    }
    if (!loaded.value)
      detail.value = null
    if (!quietly)
      showFailure(reply, 'tip', loaded.value && reply.code === 0 ? '暂无数据' : '')
  }

  /** The list shows the new numbers too when the user comes back. */
  const inList = (content: ContentRecord) => isOpener(content.id) ? Object.assign(opener!, content) : content

  async function record(visited: ContentDetail) {
    const { newsContent, newsContentExt } = visited
    const grow = () => { newsContent.views = (newsContent.views ?? 0) + 1 }
    if (newsType !== undefined && newsContentExt)
      background.historyAdd({ contentId: newsContentExt.contentId, newsType })
    if (grows === 'now')
      grow()
    const reply = await count?.(visited)
    if (grows === 'counted' && reply?.code === 0)
      grow()
  }

  watch(id, () => read(), { immediate: true })
  return {
    detail,
    loading: computed(() => loading.value && !loaded.value),
    failure: computed(() => loaded.value ? '' : failure.value),
    reload: () => read(),
  }
}
