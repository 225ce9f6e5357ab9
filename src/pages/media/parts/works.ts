import type { ContentRecord } from '@/components/content/records'
import type { ApiResponse } from '@/core/service'
import { fetchService } from '@/core/service'
import { settings } from '@/core/settings'
import { handOver } from '@/core/store'
import { sameId } from '@/core/values'

/** A party working committee whose members publish podcasts. */
export interface Region {
  code: string
  name: string
  id?: string
  /** 1: a busy one. */
  isHot?: number
  lastPublishTime?: string | null
}

/** The region of a user's committee. The organisation's own office counts among the others. */
export const regionOf = (user?: Record<string, any> | null): Region => ({
  code: user?.dgwGroupId === '999026' ? 'other' : user?.dgwGroupId ?? '',
  name: user?.dgwGroupName === '岚桥办测试党委' ? '其他' : user?.dgwGroupName ?? '',
})

/** A work in a grid. */
export type Work = ContentRecord & { transcodeStatus?: number }

/** The video service still prepares a film that was posted just now. */
export const isTranscoding = ({ transcodeStatus }: Work) => sameId(transcodeStatus, 0)

/** Where a list of short videos comes from. */
export interface WorksSource {
  /** The podcasts of a region, those found by their title, an activity's; a member's own works, and those the member likes. */
  fromType: 'dgw' | 'ss' | 'hd' | 'zp' | 'xh'
  regionalInfo?: Region | null
  keyword?: string
  menuId?: string
  userId?: string
  /** Of a member's own works: 0 under review, 1 approved, 2 refused. */
  zpCheckStatus?: number
}

/** A list that goes on in the slide player, which begins at one of its works. */
export interface OpenedWorks extends WorksSource {
  list: Work[]
  index: number
  pageIndex: number
}

interface Paging { pageNo: string, pageSize: number }

/** The regions, asked for once in a visit to the podcast: when the user wants another, they are there. */
async function loadRegions(): Promise<ApiResponse<Region[]>> {
  const known = handOver('videoRegionalList')
  const regions = known.peek()
  if (regions)
    return { code: 0, message: '', data: regions }
  const reply = await fetchService.play_areaConfigQuery<Region[]>({})
  if (reply.code === 0)
    known.put(reply.data)
  return { ...reply, message: reply.message || '获取党委会列表接口服务出错，请联系管理员' }
}

async function podcasts(areaCode: string, title: string, paging: Paging): Promise<ApiResponse> {
  const regions = await loadRegions()
  if (regions.code !== 0)
    return regions
  const reply = await fetchService.contentPage({ channelId: settings.podcastChannel, areaCode, title, ...paging })
  return { ...reply, data: reply.data?.page, count: reply.data?.total }
}

const requests: Record<WorksSource['fromType'], (from: WorksSource, paging: Paging) => Promise<ApiResponse<Work[]>>> = {
  dgw: ({ regionalInfo }, paging) => podcasts(regionalInfo?.code ?? '', '', paging),
  ss: ({ keyword = '' }, paging) => podcasts('', keyword, paging),
  hd: ({ menuId: activityId = '' }, paging) => fetchService.play_getContentByActivity({ activityId, ...paging }),
  zp: ({ userId = '', zpCheckStatus: checkStatus = 1 }, paging) => fetchService.smallVideoOwn({ checkStatus, userId, ...paging }),
  xh: ({ userId = '' }, paging) => fetchService.smallVideoMyDianZan({ userId, ...paging }),
}

export const worksPageSize = ({ fromType }: WorksSource) => ['zp', 'xh'].includes(fromType) ? 18 : 6

export const loadWorks = (from: WorksSource, pageNo: number) =>
  requests[from.fromType](from, { pageNo: String(pageNo), pageSize: worksPageSize(from) })

declare module '@/core/store' {
  interface HandOver {
    /** What the screen of the slide player plays. */
    currentPodcastData: OpenedWorks
    /** Another region was asked for: the grids of the podcast load anew. */
    needRefreshPodcast: boolean
    /** The region whose podcasts are listed, and all that can be chosen. */
    regionalInfo: Region
    videoRegionalList: Region[]
  }
}
