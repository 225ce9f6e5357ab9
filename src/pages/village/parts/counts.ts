/** The post holders of the two committees below an area, and how the posts go together. */
export interface Counts {
  dzzsjsl: number
  dzzfsjsl: number
  dzzwysl: number
  dxzzzsl: number
  zrrs: number
  fzrrs: number
  cmwyrs: number
  /** Weak organisations among the villages and among the communities. */
  rnhscSl: number
  rnhssqSl: number
  /** Shares from 0 to 1. */
  yjtbl: number
  jxrzl: number
}

/** A share as a percentage with two decimals, cut and not rounded. */
export const rate = (share?: number) => share === undefined ? '-' : Math.floor(10000 * share) / 100

export const postChart = (counts: Counts) => ({
  color: ['#e8402f'],
  grid: { top: 28, right: 4, bottom: 54, left: 36 },
  tooltip: { trigger: 'item' },
  xAxis: {
    type: 'category',
    data: ['书记', '副书记', '支部委员', '党小组组长', '主任', '副主任', '村委会'],
    axisLabel: { interval: 0, rotate: 40, fontSize: 11 },
    axisTick: { show: false },
  },
  yAxis: { type: 'value', name: '单位(人)', minInterval: 1, splitNumber: 2, axisLabel: { hideOverlap: true } },
  series: [{
    name: '人数',
    type: 'bar',
    barWidth: '50%',
    itemStyle: { borderRadius: [3, 3, 0, 0] },
    data: [counts.dzzsjsl, counts.dzzfsjsl, counts.dzzwysl, counts.dxzzzsl, counts.zrrs, counts.fzrrs, counts.cmwyrs],
  }],
})
