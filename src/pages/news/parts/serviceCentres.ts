import { settings } from '@/core/settings'

/** Where the party and the people of an area meet. */
export interface ServiceCentre {
  id: string
  name: string
  picture?: string
  /** The description, as HTML. */
  contents?: string
}

/** The section's two screens, as `TwoTabMenu` shows them. */
export const centreMenu = {
  tabs: [{ label: '服务中心', value: 'kqvCenterList' }, { label: '服务做法', value: 'kqvCenterServiceList' }],
  query: { id: settings.serviceCentreChannel, channelName: '一个中心' },
  inPlace: true,
} as const
