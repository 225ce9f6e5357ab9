/** By its ending. */
export const isImage = (fileName = '') => /(^|\.)(png|jpe?g|bmp|gif)$/i.test(fileName)

/** A file's name as the phone may save it: one that holds a path could lead out of its folder. */
export const plainName = (fileName?: string | null) => (fileName ?? '').replace(/[\\/]/g, '_')
