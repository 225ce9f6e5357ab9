/** By its ending. */
export const isImage = (fileName = '') => /(^|\.)(png|jpe?g|bmp|gif)$/i.test(fileName)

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
