import { dialogOf } from '@/components/ask/dialog'

/** Shows a picture, with HTML of the server or with a text that somebody typed. */
export const $createImgViewComponent = dialogOf<{ imgSrc: string, content?: string, text?: string }>(() => import('./ImgViewComponent.vue'))
