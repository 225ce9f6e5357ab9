import { ref } from 'vue'
import { useUploads } from '@/components/forms/uploads'
import type { Material } from './meetings'
import { newMaterials } from './meetings'

export const formTabs = [{ label: '会议基本信息', value: 0 }, { label: '会议附件', value: 1 }]

/** The materials of a meeting in a form: those that it has, and new ones. */
export function useMaterials(saved: Material[] = []) {
  const listed = ref(saved)
  const pictures = useUploads()
  const papers = useUploads()
  return {
    listed,
    pictures,
    papers,
    isBusy: () => pictures.busy.value || papers.busy.value,
    added: () => [...newMaterials(papers.done.value, '1'), ...newMaterials(pictures.done.value, '3')],
    drop(gone: Material) { listed.value = listed.value.filter(({ id }) => id !== gone.id) },
  }
}
