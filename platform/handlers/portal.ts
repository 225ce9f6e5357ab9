/*
 * Registers the channels of the city's sub-portal while the module loads and answers for the
 * service centres of its towns. Albums name their parent by id, which makes the tree: frame-city-1
 * lies in frame-city, that in portal-frames, and that in portal. Centres are not stored but built
 * from the town at each request, and their ids carry the number from which the detail is derived.
 */
import { plan, sampleAddress, bulletinCollection, serviceCentreChannel } from '../contents'
import type { Values } from '../data'
import { pageOf } from '../data'
import { areas } from './areas'

// The city's sub-portal. Its albums lie in one another.

const album = (id: string, name: string, parent: string, more: Parameters<typeof plan>[0][3] = {}): Parameters<typeof plan>[0] =>
  [id, name, parent, { isAlbum: true, get picOssUrl() { return sampleAddress(`${name}.svg`) }, ...more }]

// An album's name is also the file name of its picture, so renaming one changes the picture's
// address. The service centre album gives two parents, parted by a space, and the other albums
// one.
plan(
  ['portal', '五个一行动', '0', { titles: [
    '“五个一行动”实施方案问答',
    { title: '五分钟看懂“五个一”', kind: 'video', channelId: '1' },
  ] }],
  album(serviceCentreChannel, '一个中心', `portal ${bulletinCollection}`, {
    titles: [
      { title: '党群服务中心建设工作指引', isTop: 1 },
      { title: '走进望桥：一个不下班的党群服务中心', kind: 'video' },
      '柳岸社区：中心里的“共享厨房”',
      '错时延时服务一年间',
      '从“办公楼”到“会客厅”',
      { title: '小站点里的大管家', kind: 'audio' },
      '北岭镇：山里来了“移动办事大厅”',
      '服务清单由居民来点',
      '楼下有了暖心驿站',
      '党群服务中心怎样留住年轻人',
      '一张排班表，三十六位志愿者',
      '老厂房改出来的邻里中心',
      '“中心吹哨，部门报到”',
      '村里的党群夜市',
    ],
    albums: { 服务中心优秀案例: ['案例一：一站式办理', '案例二：一老一小托管', '案例三：一街一品活动'] },
  }),
  album('portal-frames', '一批频道', 'portal'),
  album('portal-team', '一支队伍', 'portal', {
    titles: [
      { title: '基层党务工作者队伍建设要点', isTop: 1 },
      '社区书记工作室挂牌',
      { title: '镜头｜网格员的一天', kind: 'video' },
      { title: '有声书｜书记手记第一章', kind: 'audio' },
      { title: '有声书｜书记手记第二章', kind: 'audio' },
      { title: '组织员培训班开班', listPic: '', source: '' },
      '“老带新”结对满一年',
      '党务工作者技能比武落幕',
      '退役军人党员先锋队成立',
      '选调生驻村日记选登',
      '专职党务岗位招录公告解读',
      '支部委员的十八般武艺',
      '一名组织委员的工作日历',
      '讲师团进村入户三百场',
    ],
  }),
  album('portal-villages', '村（社区）档案', 'portal-team'),
  album('portal-pioneers', '身边好党员', 'portal-team'),
  album('portal-volunteers', '志愿服务', 'portal-team'),
  album('portal-meetings', '三会一课', 'portal-team'),
  album('portal-news', '一份简报', 'portal', { titles: ['第十二期：冬季行动部署', '第十一期：经验交流专刊', '第十期：秋季回头看'] }),

  album('frame-city', '城市党建', 'portal-frames'),
  album('frame-city-1', '红色物业', 'frame-city', { titles: ['物业经理当上了支部委员', '电梯里的“红色公告栏”', '业委会换届，党员先报名'] }),
  album('frame-city-2', '楼宇党建', 'frame-city', { titles: ['二十八层的支部', '午间一小时微党课'] }),
  album('frame-city-3', '商圈党建', 'frame-city', { titles: ['商圈联合党委的第一次圆桌会'] }),
  album('frame-school', '清廉学校', 'portal-frames', { titles: ['把廉洁课讲进班会', '食堂账本上墙'] }),
  album('frame-village', '乡村振兴', 'portal-frames'),
  album('frame-village-1', '产业兴旺', 'frame-village', { titles: ['冷库建成那一天', '枇杷合作社年底分红'] }),
  album('frame-village-2', '治理有效：村民说事与板凳会', 'frame-village', { titles: ['板凳一摆，道理讲开'] }),
)

/** The service centres of the towns that have more than one of their own name, or none. */
const centres: Record<string, string[]> = {
  望桥街道: ['望桥街道党群服务中心', '望桥社区党群服务站', '老码头党群驿站', '梧桐里邻里中心', '创业园党群服务站'],
  北岭镇: ['北岭镇党群服务中心', '茶坪村党群服务站', '松溪村党群服务站'],
  石矶镇: ['石矶镇党群服务中心', '渔梁村党群服务站'],
  菱塘乡: [],
}

/**
 * A town missing from the list gets a single centre named after it, while an empty list stays
 * empty, because ?? replaces only null and undefined. The number in the list sets the floor area:
 * the third centre, nr 2, has 860 + 240 = 1100 square metres.
 */
function centresOf(osGroupId: string) {
  const town = areas.find(({ groupId }) => groupId === osGroupId)?.lwName ?? ''
  return (centres[town] ?? [`${town}党群服务中心`]).map((name, nr) => ({
    id: `${osGroupId}-centre-${nr}`,
    name,
    picture: sampleAddress(`${name}.svg`),
    contents: `<p>${name}面积${860 + 120 * nr}平方米，设有一站式办事大厅、党员活动室、共享书吧和“一老一小”托管区，全年开放，周末照常服务。</p>`,
  }))
}

export const pageDqfwzx = ({ osGroupId, ...query }: Values) => pageOf(centresOf(osGroupId), query)

/**
 * The order matters here and in rooms: getDqfwzxDetail drops entries from the front, so the last
 * ones are the most widely shown.
 */
const services = ['党组织关系转接', '流动党员报到', '社保医保咨询', '居住证办理', '法律援助预约', '志愿服务登记', '场地预约', '老年人助餐', '四点半课堂']
const rooms = ['办事大厅', '党员活动室', '共享书吧', '四点半课堂', '健康小屋', '楼顶花园']

/**
 * Works from the id alone, without looking the centre up. An id must therefore keep ending in the
 * centre's number, as centresOf writes it.
 */
export function getDqfwzxDetail({ id }: Values) {
  // Reads the digits at the end: '-centre-4' gives 4, which leaves five of the nine services and,
  // with 4 % 3 = 1, five of the six rooms. The remainder keeps at least four rooms for any number.
  // Without digits at the end nr is 0 and both lists are complete.
  const nr = Number(/\d+$/.exec(id)?.[0] ?? 0)
  return {
    bqList: services.slice(nr).map((name, at) => ({ id: `${id}-service-${at}`, name })),
    tpjjList: rooms.slice(nr % 3).map((title, at) => ({ id: `${id}-picture-${at}`, title, picture: sampleAddress(`${id}-${title}.svg`) })),
  }
}
