import { chooseInTree } from '@/components/ask/questions'
import { useTable } from '@/components/forms/dictionary'
import { formatDataUtil } from '@/core/dates'
import { fetchService } from '@/core/service'
import type { Id } from '@/core/values'
import { sameId } from '@/core/values'

/** A volunteer project, as the lists and the detail have it and the registration sends it. */
export interface Project {
  projectId: string
  projectName: string
  /** The values of the chosen types from the top down, joined by commas. */
  projectType: string
  projectTypeValue?: string
  projectDes: string
  /** The first one is the cover. The server sends an empty list as null, or none. */
  projectFjList?: ProjectPicture[] | null
  projectGwList?: ProjectPost[] | null
  userBmpjList?: Participant[] | null
  address: string
  ssqy: string
  ssqyId: string
  ssxzjd: string
  ssxzjdId: string
  sssq: string
  sssqId: string
  fwsc: string
  projectStartTime: string
  projectEndTime: string
  /** From when to when members can apply. */
  zmStartTime: string
  zmEndTime: string
  serviceObj: string
  lxr: string
  lxdh: string
  /** 0: saved, not handed in yet. */
  sfzc: Id
  ywType: Id
  /** Who applied, and how many are needed. */
  szmrs: number
  yzmrs: number
  /** Applications of the user who asks. */
  bmcs?: number
  /** The auditor's remark. */
  cause?: string
  /** The report of the completed project; 1 while it can still be handed in. */
  wcqk?: string
  zlscsfwc?: Id
  path?: string[] | null
}
const texts = 'projectId projectName projectType projectDes address ssqy ssqyId ssxzjd ssxzjdId sssq sssqId fwsc '
  + 'projectStartTime projectEndTime zmStartTime zmEndTime serviceObj lxr lxdh'
/** As a registration begins. */
export const blankProject: Partial<Project> = Object.fromEntries(texts.split(' ').map(field => [field, '']))

/** Pictures that the server has carry its project. */
export interface ProjectPicture { fjId: string, url: string, fjName: string, projectId?: string }
export interface ProjectPost { gwid: Id, gwmz: string, yzmrs: number, szmrs?: number, gwms: string }
export interface Participant {
  id: string
  userId: string
  userName: string
  gwId: Id
  gwmz: string
  /** Set when the member has a picture. */
  phpto?: string
  partyType: string
  mainDepName: string
  mobile: Id
  /** Punctuality, attitude, skill: stars. */
  sscd?: number
  fwtd?: number
  zysp?: number
  pjnr?: string
  /** 1 while the rating can be given, 0 after it. */
  pjzt?: Id
}

interface State { name: string, tip: string, until?: 'zmStartTime' | 'zmEndTime' | 'projectStartTime' | 'projectEndTime' }

const states: State[] = [
  { name: '审核中', tip: '审核中' },
  { name: '未开始', tip: '距离活动开始剩余', until: 'zmStartTime' },
  { name: '招募中', tip: '距离招募结束剩余', until: 'zmEndTime' },
  { name: '等待中', tip: '距离活动开始剩余', until: 'projectStartTime' },
  { name: '进行中', tip: '距离活动结束剩余', until: 'projectEndTime' },
  { name: '已结束', tip: '活动已结束' },
  { name: '已归档', tip: '活动已归档' },
  { name: '不通过', tip: '活动审核未通过' },
]
type Code = Id | null | undefined
/** The code comes as a number or a text. */
const numberOf = (code: Code) => Number(code ?? NaN)
const stateOf = (code: Code): State | undefined => states[numberOf(code)]

export const isCode = (code: Code, value: number) => numberOf(code) === value

export const ywTypeName = (code: Code) => stateOf(code)?.name ?? '暂存'
export const ywTypeTip = (code: Code) => stateOf(code)?.tip ?? '-'

/** How long it is to the next date of the project. */
export function ywTypeTimeTip(project: Pick<Project, 'ywType'> & Partial<Project>) {
  const { until } = stateOf(project.ywType) ?? {}
  const minutes = until && project[until] ? formatDataUtil(new Date(), project[until], 'm') : NaN
  if (Number.isNaN(minutes))
    return '-'
  const [days, hours] = [minutes / 1440, minutes % 1440 / 60].map(Math.trunc)
  return `${days}天${hours}小时${minutes % 60}分钟`
}

export interface ProjectType { value: Id, label: string, children?: ProjectType[] }

/** The tree of the project types, which is also that of the services that a member offers. */
export function useProjectTypes() {
  const table = useTable('projectTypes', () => fetchService.getSbdProjecctFwxm<ProjectType[]>({}))
  async function pick() {
    const types = await table.needed()
    return types ? chooseInTree('项目类型', types) : null
  }
  return { ...table, pick }
}

/** The label of a type; its path while the tree does not have it. */
export function projectTypeName(path: string | null | undefined, types: ProjectType[]): string {
  const values = String(path ?? '').split(',')
  const found = types.filter(({ value }) => values.includes(String(value)))
  if (found.length !== 1)
    return path ?? ''
  const [{ value, label, children }] = found
  return children && !sameId(value, values[values.length - 1]) ? projectTypeName(path, children) : label
}
