import { listed, plan, podcastChannel, sampleAddress, search } from '../contents'
import type { Values } from '../data'
import { day, now, pageOf, visit } from '../data'
import type { User } from '../people'

// The platforms of the union: each committee's channel

plan(
  ['union-chenghu', '澄湖街道', 'union', { pic: 'scene-2', titles: ['澄湖街道：六张“民情地图”上墙', '湖畔议事厅本月办结四十二件实事', '党员楼栋长上岗记', '澄湖夜市旁的流动党员报到点'] }],
  ['union-beiling', '北岭镇', 'union', { pic: 'scene-34', titles: ['北岭镇：把党课开到稻田边', '山里来了“移动办事大厅”', '北岭镇八个村联合成立产业党委'] }],
  ['union-shizhi', '市直机关', 'union', { pic: 'scene-13', titles: ['机关党员周末到社区报到', '“最美窗口”评选结果公布', '青年理论学习小组读书会'] }],
  ['union-jiaoyu', '教育系统', 'union', { pic: 'scene-36', titles: ['校园里的红色讲解员', '党员教师假期家访手记', '一堂连着两所学校的思政课'] }],
  ['union-weijian', '卫健系统', 'union', { pic: 'scene-25', titles: ['党员医疗队进山巡诊', '凌晨三点的急诊党员先锋岗', '家庭医生签约一户不落'] }],
  ['union-jiaotong', '交通运输', 'union', { pic: 'scene-7', titles: ['公交司机党员的“暖心座椅”', '春运先锋岗名单公布', '渡口撤了，桥通了'] }],
  ['union-guoqi', '国有企业', 'union', { pic: 'scene-32', titles: ['水务集团党员抢修队的一夜', '车间里的微党课'] }],
  ['union-liangxin', '两新组织', 'union', { pic: 'scene-48', titles: ['骑手驿站里的党支部', '电商园区联合党委揭牌'] }],
  ['union-zhengfa', '政法系统', 'union', { pic: 'scene-43', titles: ['法官进网格，纠纷不出村', '社区民警的党员身份牌'] }],
  ['union-nongcun', '农业农村', 'union', { pic: 'scene-9', titles: ['农技党员服务队下田', '三百亩撂荒地复耕记'] }],
)

// The search shows these as banners, since they have its usual words in their title. Their ids are links.

plan(['banners', '活动', '0', { titles: [
  { title: '主题党日活动专区', id: 'inlink|themeActivity', listPicUrl: '/storage/samples/poster-5-主题党日活动专区-看看各支部这个月怎么过.svg' },
  { title: '主题党日优秀案例征集', id: 'outlink|/platform/cases.html', listPicUrl: '/storage/samples/poster-8-优秀案例征集-主题党日故事等你来讲.svg' },
] }])

/** Not all of them: the feeds leave out what stands here. */
export const indexMiddle = ({ count }: Values) => search({ channelId: podcastChannel }).slice(0, Math.min(12, Number(count)))
  .map(row => ({ ...listed(row), picId: row.listPic }))

// What the home screen announces

export const getHomeSyj = () => ({ hint: 'inlink|/themeActivity', logoUrl: sampleAddress('poster-3-把支部建在网格上-主题党日活动火热进行中.svg'), title: '主题活动' })

// Only some are greeted, so that the others come straight to their home screen.

export const getsytpView = (_: Values, { id }: User) => id === '1002'
  ? {
      logoUrl: sampleAddress('page-0-雾桥红色地图上线-跟着地图走一遍初心路.svg'),
      title: '红色地图',
      hint: `outlink|${visit().origin}/platform/map.html?from=start`,
      bulletStartTime: now(7),
      bulletEndTime: now(-7),
    }
  : null
export const getUserWarning = ({ id }: Values) =>
  id === '1013' ? { warningContent: '您本季度尚未参加主题党日，请及时与党支部联系。' } : null
export const sytxView = (_: Values, { id }: User) =>
  id === '1010' ? { hint: '<p>每日一答今天更新了五道新题，连续答题七天可得双倍积分。</p>' } : null

/** New every day, so that phones ask for new banners. */
export const appCache = () => ({ bannerAndVideo: day(), mistbridgeUnion: day() })

// Rights of the volunteer service

export const getSbdUserPermission = ({ id }: Values) =>
  ({ sfzzdy: true, sfsqdzbsj: id === '1002', sfsqgly: ['1003', '1004'].includes(id) })

export const play_activityPage = (query: Values) => pageOf([
  { id: 'activity-1', name: '岚桥故事大赛', status: '1' },
  { id: 'activity-2', name: '我和党徽合个影', status: '1' },
], query)
