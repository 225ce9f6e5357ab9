import { computed } from 'vue'
import { useUploads } from '@/components/forms/uploads'
import type { ProjectPicture } from './projects'

/** The pictures of a project: those it had, and those that are added. */
export function useProjectPictures(saved: ProjectPicture[] = []) {
  const uploads = useUploads({ max: 5 })
  uploads.reset(saved.map(({ fjId: fileId, fjName, url: fileOssUrl }) => ({ fileId, fileName: fjName || '图片.jpg', fileOssUrl })))

  /** As the project keeps them. */
  const entries = computed(() => uploads.done.value.map(({ picked, file }): ProjectPicture => {
    const { fileId: fjId = '', desc: url = '', fileName: fjName } = file!
    return (!picked && saved.find(picture => picture.fjId === fjId)) || { fjId, url, fjName }
  }))

  return { uploads, entries }
}
