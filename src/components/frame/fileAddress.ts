import { getImgUrl } from '@/core/links'

/** The address of a picture or file: the first of the given that is an address, else the last, a file id, signed. */
export function fileAddress(...tries: (string | null | undefined)[]) {
  const id = tries[tries.length - 1]
  return tries.find(text => text?.includes('http')) ?? (id ? getImgUrl(id) : '')
}
