// The chart kit, as far as the app's charts need it.
import { BarChart, GaugeChart, PieChart } from 'echarts/charts'
import { GridComponent, TooltipComponent } from 'echarts/components'
import { init, use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'

use([BarChart, GaugeChart, PieChart, GridComponent, TooltipComponent, SVGRenderer])

export const drawIn = (box: HTMLElement) => init(box, null, { renderer: 'svg' })
