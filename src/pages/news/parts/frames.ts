import { openAlbum } from '@/components/content/open'
import { fetchService } from '@/core/service'

export interface Album { id: string, channelName: string, picOssUrl?: string }

/** An album of the special channel with the albums in it. */
export interface Frame extends Album { albums: Album[] }

/** Of a channel or an album. */
export const contentOf = (channelId: string) =>
  fetchService.specialList<{ album?: Album[] } | undefined>({ channelId, pageNo: 1, pageSize: 20, summary: '', title: '' })

export const openFrame = ({ id, channelName }: Album) => openAlbum(id, channelName, 'kqvMistbridgeHeadlineList')
