import { computed, ref } from 'vue'
import { confirmBox } from '@/components/ask/questions'
import { showFailure } from '@/components/ask/failure'
import { toUnfold } from '@/components/ask/opening'
import { useSubmit } from '@/components/ask/submit'
import type { PagedList, PagedListOptions } from '@/components/lists/pagedList'
import { usePagedList } from '@/components/lists/pagedList'
import type { CommentFamily, CommentRow, ReplyRow, ReplyTarget } from './families'

interface ThreadOptions {
  /** Default: a page without rows, behind the first one. */
  isEnd?: PagedListOptions<CommentRow>['isEnd']
  /** Asked before a comment is deleted. */
  question?: string
  /** Said when a text could not be sent and the server gives no reason. */
  failText?: string
}

/** The comments of one content, with their replies. */
export function useCommentThread(family: () => CommentFamily, { isEnd, question = '确定删除？', failText }: ThreadOptions = {}) {
  const target = ref<ReplyTarget>()
  const hint = computed(() => target.value ? `回复${target.value.name}:` : '')

  const list: PagedList<CommentRow> = usePagedList<CommentRow>({
    load: page => family().page(page),
    rows: reply => reply.data?.map(family().toRow),
    key: row => row.commentId || row,
    // Nothing yet is no end.
    isEnd: isEnd ?? ((_, fresh) => !fresh.length && list.nextPage() > 1),
  })

  /** Shows the replies of a comment, or hides them. */
  async function open(row: CommentRow) {
    if (row.child?.length) {
      row.child = []
      return
    }
    const reply = await toUnfold(row, () => family().replies(row))
    if (reply?.code === 0)
      row.child = (reply.data ?? []).map(family().toReply)
    else if (reply)
      showFailure(reply, 'tip', '')
  }

  /** The next text answers this comment, or this reply under it; without one, nobody. It stays so until something is sent. */
  function answer(row?: CommentRow, reply?: ReplyRow) {
    target.value = row && (reply
      ? { row, name: reply.userName, userId: reply.userId }
      : { row, name: row.commentUser, userId: row.commentUserId })
  }

  const writing = useSubmit()
  const write = (text: string) => {
    const { value: to } = target
    return writing.submit({
      call: () => family().write(text, to),
      wait: '数据加载中...',
      ok: '评论成功',
      failText,
      done({ data }) {
        target.value = undefined
        if (!to) {
          list.rows.value.unshift(family().toRow(data))
          list.total.value++
          return
        }
        to.row.commentTotal++
        if (to.row.child?.length)
          to.row.child.push(family().toReply(data))
      },
    })
  }

  const removing = useSubmit()
  const remove = (row: CommentRow, reply?: ReplyRow) => removing.submit({
    ask: () => confirmBox(reply ? '确认删除？' : question),
    call: () => family().remove((reply ?? row).commentId),
    ok: '删除成功',
    done() {
      if (reply) {
        row.child = row.child?.filter(other => other !== reply)
        row.commentTotal--
        return
      }
      list.drop(row)
      if (target.value?.row === row)
        target.value = undefined
    },
  })

  return { list, hint, open, answer, write, remove }
}
