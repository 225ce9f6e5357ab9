import { openReference } from '@/components/content/open'
import { openOutside, pageAddress } from '@/core/links'

/** What was shared from within the app ends in the code of its kind. */
const isShared = (link: string) => /source=\d+$/.test(link) && !pageAddress(link)

/** Whether a tap on a material with this link can open anything. */
export const leadsOn = (link: string) => isShared(link) || !!pageAddress(link)

export function openMaterialLink(link: string) {
  if (isShared(link))
    openReference({ link })
  else
    openOutside(link, { token: false })
}
