import { fetchService } from '@/core/service'
import { sameId } from '@/core/values'
import type { Evaluation, Line } from './evaluations'

interface Ranking {
  label: string
  load(page: object): ReturnType<typeof fetchService.findCountOfPxjg>
  /** Fields of a row. By the id, the scores behind it are found, which are all of one type. */
  name: string
  id: string
  type: string
  head(score: Evaluation): Line
  lines(score: Evaluation): Line[]
}

/** What the statistics compare, by tab. */
export const rankings: Record<string, Ranking> = {
  1: {
    label: '培训机构',
    load: page => fetchService.findCountOfPxjg(page),
    name: 'institutionsName',
    id: 'institutionsId',
    type: '1',
    head: ({ userName }) => ['用户：', userName],
    lines: ({ institutionsName }) => [['', institutionsName]],
  },
  2: {
    label: '学员',
    load: page => fetchService.findCountOfXy({ type: 4, ...page }),
    name: 'userName',
    id: 'userId',
    type: '4',
    head: ({ userName }) => ['', userName],
    lines: ({ sfdy, institutionsName }) => [['是否党员：', sameId(sfdy, 1) ? '是' : '不是'], ['培训机构名称：', institutionsName]],
  },
  3: {
    label: '教师',
    load: page => fetchService.findCountOfJsjkc(page),
    name: 'lecturerName',
    id: 'lecturerId',
    type: '3',
    head: ({ lecturerName }) => ['讲师名称：', lecturerName],
    lines: ({ curriculumName, userName }) => [['课程名称：', curriculumName], ['用户名称：', userName]],
  },
  4: {
    label: '主办单位',
    load: page => fetchService.findCountOfZbdw(page),
    name: 'zbdwName',
    id: 'zbdwId',
    type: '2',
    head: ({ zbdwName }) => ['主办单位：', zbdwName],
    lines: ({ userName }) => [['用户名称：', userName]],
  },
}

/** The tab that an address names, or the first. */
export const rankingTab = (index: unknown) => String(index) in rankings ? String(index) : '1'
