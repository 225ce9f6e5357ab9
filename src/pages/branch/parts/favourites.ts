import type { Annex, Favourite, NewAnnex } from './records'

// A favourite stands among the files of a material, with the path of its content in place of a file's id.

export const annexOf = ({ contentId, newsType, title }: Favourite): NewAnnex =>
  ({ fileid: `/mistbridgeNewsDetail/${contentId}?newsType=${newsType}`, filename: title })

/** Nothing for a file. */
export function favouriteOf({ fileId, fileName: title }: Annex): Favourite | undefined {
  const [, contentId, newsType] = /^\/mistbridgeNewsDetail\/([^?]+)\?newsType=(\w+)$/.exec(fileId) ?? []
  return contentId ? { contentId, newsType, title } : undefined
}
