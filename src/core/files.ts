/** By its ending. */
export const isImage = (fileName = '') => /(^|\.)(png|jpe?g|bmp|gif)$/i.test(fileName)

/** A file's name as the phone may save it: one that holds a path could lead out of its folder. */
export const plainName = (fileName?: string | null) => (fileName ?? '').replace(/[\\/]/g, '_')

/** Does this text, a list of files as JSON, hold any? */
export function hasFile(text?: string) {
  if (!text || text === '[]')
    return false
  try {
    JSON.parse(text)
    return true
  }
  catch {
    return false
  }
}
