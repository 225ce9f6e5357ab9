import { computed, ref } from 'vue'
import { useUploads } from '@/components/forms/uploads'
import type { Project, ProjectPicture } from './projects'

/** The pictures of a project: those it had, and those that are added. */
export function useProjectPictures(project?: Partial<Project>) {
  /** As the server has them. */
  const stored = ref(project?.projectFjList ?? [])
  const uploads = useUploads({ max: 5 })
  uploads.reset(stored.value.map(({ fjId: fileId, fjName, url: fileOssUrl }) => ({ fileId, fileName: fjName || '图片.jpg', fileOssUrl })))

  /** As the project keeps them. */
  const entries = computed(() => uploads.done.value.map(({ file }): ProjectPicture => {
    const { fileId: fjId = '', desc: url = '', fileName: fjName } = file!
    return stored.value.find(picture => picture.fjId === fjId) ?? { fjId, url, fjName }
  }))

  return { uploads, stored, entries }
}
