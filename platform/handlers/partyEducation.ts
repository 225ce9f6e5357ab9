import type { Values } from '../data'
import { day, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'

type ClassRow = [name: string, unit: string, trainees: string, number: number, place: string, hours: number, kind?: string]
const rows: ClassRow[] = [
  ['发展对象培训班', '市委组织部', '各基层党组织确定的发展对象', 120, '市委党校报告厅', 24, '发展党员培训'],
  ['党务工作者示范培训班', '市直机关工委', '机关党组织专职副书记、组织委员', 60, '市委党校二号教学楼', 16],
  ['青年党员理论学习班', '澄湖街道党工委', '35岁以下党员', 50, '澄湖街道党群服务中心', 8],
  ['退役军人党员“老兵宣讲”骨干班', '市退役军人事务局', '退役军人党员', 40, '红色雾桥纪念馆', 12],
  ['流动党员远程教育班', '北岭镇党委', '外出务工经商的流动党员', 80, '线上课堂', 10, '远程教育'],
  ['入党积极分子培训班', '市委组织部', '列为积极分子满三个月的同志', 150, '市委党校报告厅', 24, '发展党员培训'],
  ['村级后备干部党性教育班', '北岭镇党委', '村级后备干部', 45, '松溪村乡村振兴讲习所', 16],
  ['两新组织党员轮训班', '市委两新工委', '非公企业和社会组织党员', 90, '创新产业园党群服务中心', 16],
  ['医疗卫生系统党员培训班', '市卫健委党委', '公立医院党员骨干', 70, '市人民医院学术厅', 8],
]
// So many that a second page follows.
const classes = records(() => [0, 1, 2].flatMap(term => rows.map(([name, zbdw, pxdx, pxrs, pxdd, pxxs, pxlb = '党员集中培训'], nr) => ({
  id: `party-class-${term * rows.length + nr + 1}`,
  pxbmc: term ? `${name}（第${'一二三'[term]}批）` : name,
  zbdw,
  pxdx,
  pxrs,
  pxdd,
  pxlb,
  pxkssj: day(-10 - term * 40 - nr * 4),
  pxjssj: day(-10 - term * 40 - nr * 4 - Math.ceil(pxxs / 8) + 1),
  pxxs: `${pxxs}学时`,
  pxfsjqd: pxdd === '线上课堂' ? '网络培训' : '集中面授',
  trjf: `${(pxrs * 0.02).toFixed(1)}万元`,
  sfcgcjpx: '否',
  sfdkzypx: nr % 4 ? '否' : '是',
  pxlx: '党内培训',
  jxap: '<p>第一天：开班动员、专题辅导</p><p>第二天：现场教学、分组研讨</p><p>结业前安排<strong>应知应会测试</strong>。</p>',
  pxnr: '<p>党章党规、党的创新理论、党的纪律，以及新时代党员的权利和义务。</p>',
}))))

export const getWsbmList = ({ pxbmc, ...page }: Values) => pageOf(classes.all(row => row.pxbmc.includes(pxbmc)), page)
export const trainClassDetail = ({ id }: Values) => classes.get(id)

const signUps = records<Values>(() => [
  { classId: 'party-class-3', userId: '1002' },
  { classId: 'party-class-7', userId: '1002' },
  { classId: 'party-class-2', userId: '1003' },
].map((row, nr) => ({ id: `sign-up-${nr + 1}`, createTime: `${day(nr * 6 + 1)} 10:24:08`, ...row })))

export const getListByUser = (page: Values, { id }: User) => pageOf(signUps.all(({ userId }) => userId === id), page).map(({ classId, createTime }) =>
  ({ id: classId, msgType: 'tzgg', msgTypeName: '培训报名', title: classes.get(classId).pxbmc, createTime }))

export function appBm(signUp: Values, { id }: User) {
  if (signUps.all(({ classId, userId }) => classId === signUp.classId && userId === id).length)
    return refuse('您已报名该培训班，请勿重复提交')
  signUps.add({ ...signUp, userId: id })
  return reply({ message: '报名成功' })
}
