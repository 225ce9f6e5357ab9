import { openAlbum } from '@/components/content/open'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'

export interface Album { id: string, channelName: string, picOssUrl?: string }

/** An album of the special channel with the albums in it. */
export interface Frame extends Album { albums: Album[] }

/** The albums in a channel, or in another album. */
export async function albumsOf(channelId: string): Promise<ApiResponse<Album[] | undefined>> {
  const reply = await fetchService.specialList({ channelId, pageNo: 1, pageSize: 20, summary: '', title: '' })
  return { ...reply, data: reply.data?.album }
}

export const openFrame = ({ id, channelName }: Album) => openAlbum(id, channelName, 'kqvMistbridgeHeadlineList')
