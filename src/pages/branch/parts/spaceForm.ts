import { reactive } from 'vue'
import type { Submission } from '@/components/ask/submit'
import { useSubmit } from '@/components/ask/submit'
import { useUploads } from '@/components/forms/uploads'
import { useRecord } from '@/components/lists/record'
import { useScreen } from '@/core/navigation'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'
import { favouriteOf } from './favourites'
import { recordToChange } from './openedRecord'
import type { Annex, NewAnnex, SpaceRecord } from './records'

/**
 * What the forms of a branch's space have in common. With an id in the address they change that record, which the screen
 * before has handed over; else they add one to the space of the user's own branch.
 */
export function useSpaceForm(spaceType: string, fill?: (record: SpaceRecord) => void) {
  const { id: spaceId } = useScreen().query
  const loginId = userId()
  const form = reactive({ title: '', spaceExt: '' })
  const uploads = useUploads({ later: true })
  let saved: Annex[] = []

  const record = useRecord<SpaceRecord>(async () => {
    const reply = await recordToChange(spaceId)
    if (reply.code === 0 && reply.data)
      open(reply.data)
    return reply
  }, { once: true })

  function open(record: SpaceRecord) {
    form.title = record.title ?? ''
    form.spaceExt = record.ext ?? ''
    saved = record.annexList ?? []
    uploads.reset(saved.filter(annex => !favouriteOf(annex)).map(({ fileId, fileName }) => ({ fileId, fileName })))
    fill?.(record)
  }

  const files = () => uploads.done.value.map(({ file }): NewAnnex => ({ fileid: file!.fileId!, filename: file!.fileName, fileUrl: file!.desc }))

  /** Deletes what the record is to lose, and gives the first refusal. */
  async function remove(annexes: Annex[]) {
    for (const annex of annexes) {
      const reply = await fetchService.delSpaceInfoAnnex({ loginId, spaceId, annexId: annex.id })
      if (reply.code !== 0)
        return reply
      saved = saved.filter(other => other !== annex)
    }
    return undefined
  }

  async function send(more: object, annexesOf: () => NewAnnex[]) {
    // First: a refused file must not cost those that the record has.
    const refused = await uploads.send()
    if (refused)
      return refused
    const annexes = annexesOf()
    const stays = ({ fileId }: Annex) => annexes.some(({ fileid }) => fileid === fileId)
    const isNew = ({ fileid }: NewAnnex) => !saved.some(({ fileId }) => fileId === fileid)
    return await remove(saved.filter(annex => !stays(annex)))
      ?? fetchService.saveSpaceInfo({ ...form, annexInfo: JSON.stringify(annexes.filter(isNew)), spaceType, spaceId, ...more })
  }

  const { busy, submit } = useSubmit()

  /** The record is to have these files: by default those of `uploads`. */
  const save = (checks: Submission<unknown>['checks'], more: object = {}, annexes = files) => submit({
    checks,
    call: () => send(more, annexes),
    ok: '提交成功',
    leave: true,
    hold: 1000,
  })

  return { record, form, uploads, files, busy, save }
}
