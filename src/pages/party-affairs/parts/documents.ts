import { openArticle } from '@/components/content/open'
import type { ContentRecord } from '@/components/content/records'
import { push } from '@/core/navigation'

/** Opens an entry of the party-affairs knowledge: an album as a list of its own, an article with its detail. */
export function openDocument(entry: ContentRecord) {
  if (entry.zhuanji === 1)
    push({ name: 'policyDocumentList', params: { id: entry.id } })
  else
    openArticle(entry, { route: 'policyActivityDetail', query: { id: entry.id, flag: 3 } })
}
