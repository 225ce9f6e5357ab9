/** Goods from one price to another; an empty bound is none. */
export interface PriceRange { label: string, from: number | '', to: number | '', order?: 'desc' }

/** Among the hot goods of the mall, the upper ranges begin above the lower ones' end. */
export const hotRanges = (points: number, above = 1): PriceRange[] => [
  { label: '全部', from: '', to: '' },
  { label: '我能兑换', from: 0, to: points },
  { label: '1-500', from: 1, to: 500 },
  { label: '500-1000', from: 500 + above, to: 1000 },
  { label: '1000以上', from: 1000 + above, to: '' },
]

/** A store begins with what sells best. */
export const storeRanges = (points: number): PriceRange[] =>
  [{ label: '热销', from: '', to: '', order: 'desc' }, ...hotRanges(points, 0)]

/** The coupon for a missed quiz stands above the goods that cost about as much, never above the dearest. */
export const hasCoupon = ({ from, to }: PriceRange, price: number) =>
  to === '' ? from === '' : price >= Number(from) && price <= to
