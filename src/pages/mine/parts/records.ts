import { usePagedList } from '@/components/lists/pagedList'
import { fetchService } from '@/core/service'
import { userId } from '@/core/session'

export interface Earning { name: string, createTime: string, score?: number }
export interface Spending extends Earning { mallPic?: string, mallName?: string }

/** What came in during a day, a month or all the time: what the period leaves open is not asked for. */
export const useEarnings = (period: () => object = () => ({})) => usePagedList<Earning>({
  load: () => fetchService.detailList({ userId: userId(), ...period() }),
  whole: true,
})

/** What went out in a month: "2026-03". */
export const useSpendings = (month: () => string) => usePagedList<Spending>({
  load: () => fetchService.subDetail({
    userId: userId(),
    year: Number(month().slice(0, 4)),
    month: month().slice(5),
    day: '',
    businessId: '',
    mallId: '',
    productId: '',
  }),
  whole: true,
})

export const earned = ({ score }: Earning) => `+${score ?? 0}分/次`

export const sumOf = (rows: Earning[]) => rows.reduce((sum, { score }) => sum + Number(score ?? 0), 0)
