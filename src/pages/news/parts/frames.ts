import { openAlbum } from '@/components/content/open'

export interface Album { id: string, channelName: string, picOssUrl?: string }

/** An album of the special channel with the albums in it. */
export interface Frame extends Album { albums: Album[] }

export const openFrame = ({ id, channelName }: Album) => openAlbum(id, channelName, 'kqvMistbridgeHeadlineList')
