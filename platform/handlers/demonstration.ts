/*
 * Provides the articles, sites and honours of a demonstration project. On loading, it passes three
 * general channels to `plan`, then one channel for each of eight sites. A site's group id ties
 * everything together: it names the article channel through `pointChannel`, finds the honours in
 * `levels` and, by its leading digits, tells the committee above. View and like counts are raised
 * on the site records themselves.
 */
import { pageOfContents, plan } from '../contents'
import type { Values } from '../data'
import { records } from '../data'

// The consolidation project's channels

plan(['trends', '泊固工程动态', '0', { titles: [
  '示范带建设现场推进会在岫澄召开',
  '“泊固工程”实施一年：一百二十个支部实现晋位升级',
  '市委组织部调研桐溪县连片示范工作',
  '固本强基，从一张支部体检表开始',
  '北岭镇：镇村联动补齐阵地短板',
  '示范带上的“组团帮带”',
  '岫澄市推行支部结对“三同步”',
  '桐溪县举办支部书记擂台比武',
  '老支书带新支书，传帮带有了路线图',
  '澄湖街道：一条街串起八个支部',
  '把党课讲到晒谷场上',
  '软弱涣散支部整顿“回头看”',
  '杏坞村：支部领办合作社首次分红',
  '曦岭小学党支部：把红领巾请进党史馆',
  '示范点开放日迎来首批观摩团',
  '鹭汀湾村党员认领湿地巡护岗',
  '全市基层党建“晒亮点”活动启动',
  '枫垭村：红叶节里的党员服务队',
  '支部标准化建设评估工作展开',
  '“泊固工程”专家组走进溆晖社区',
  '桑岙村梯田上的主题党日',
  '榆坪村：古榆树下议村事',
  '村级阵地“一室多用”经验交流',
  '示范带党员教育实境课堂挂牌',
  '组织委员手记：蹲点三十天',
  '松坳岭护林队里的七名党员',
  '基层党建经费向村一级倾斜',
  '支部主题党日“一月一策”汇编成册',
] }], ['belt', '示范带经验做法', '0', { titles: [
  '鹭汀湾村：护水与兴渔一盘棋',
  '松坳岭村：支部建在林场上',
  '杏坞村：一树杏花连起农家院',
  '枫垭村：把民宿联盟建成党建联盟',
  '榆坪村：议事亭里的“三不散”',
  '桑岙村：梯田认养的组织账',
  '曦岭小学：双培养机制育名师',
  '溆晖社区：楼栋党小组的“敲门行动”',
  '示范带联合党委怎样开会',
  '从单点示范到连片提升',
  '十二个村共用一支讲师队伍',
  '观摩路线是怎样选出来的',
] }], ['belt-videos', '示范带视频', '0', { kind: 'video', titles: [
  '航拍：一条示范带，八个好支部',
  { title: '鹭汀湾的早晨', listPic: 'belt-bay' },
  { title: '松坳岭上护林人：四十年守着一座山和一支年轻的队伍', listPic: 'belt-pine' },
  '杏坞花开',
  '枫垭村的红叶节',
  '古榆树下',
  '梯田上的党课',
  '曦岭小学的升旗手',
  '溆晖社区的一天',
  '书记带你走示范带',
  '支部故事：一口老井',
  '示范带开放日回顾',
] }])

// Its demonstration points

type Site = Values & { groupId: string, groupName: string, dgwName: string }

/**
 * Each key holds an id prefix and a committee name, each entry the rest of the id and a site name.
 * Both are split at the space, so the names themselves must not contain one.
 */
const names: Record<string, string[]> = {
  '999007001 岫澄市委': ['011 鹭汀湾村', '038003 松坳岭村', '009 杏坞村', '012 荻浦村', '015 石矶村', '018 渔梁村', '021 梅渡社区', '024 菱塘村', '027 芦湾社区', '030 柘林村', '033 栎坪村', '036 湖口社区'],
  '999009 桐溪县委': ['007005 枫垭村', '003014 榆坪村', '003006 桑岙村', '013009 曦岭小学', '011007 溆晖社区'],
}
/**
 * The id is prefix plus rest: "999007001" and "038003" give "999007001038003". `nr` starts again
 * for each committee, so each has its second site recommended and its fifth without a picture. The
 * counts fall with position: the third site gets 754 views and 82 ups.
 */
const sites = records<Site>(() => Object.entries(names).flatMap(([above, branches]) => branches.map((branch, nr) => {
  const [prefix, dgwName] = above.split(' ')
  const [rest, name] = branch.split(' ')
  return {
    groupId: prefix + rest,
    groupName: `${name}党支部`,
    dgwName,
    isRecommendNow: nr === 1 ? 1 : 0,
    currRecommend: nr === 1,
    listPic: nr === 4 ? '' : `${name}.svg`,
    views: 860 - nr * 53,
    ups: 96 - nr * 7,
  }
})), 'groupId')

const topics = ['把支部建在产业链上', '“有事好商量”议事会', '党员户挂牌亮身份', '集体经济怎样过五十万', '阵地改造前后', '一名老党员的工作笔记', '青年人才回村记', '“红色代办”跑出加速度']
/**
 * Once the eight topics are used up they repeat with an issue number: index 8 is the first topic
 * as 第2期, index 23 the last as 第3期. The third item is an article, the second has no picture and
 * the fourth has an outside video address. For the others the spread of `false` adds nothing.
 */
const articles = (partyGroupId: string, count = 5) => Array.from({ length: count }, (_, nr) => ({
  title: nr < topics.length ? topics[nr] : `${topics[nr % topics.length]}（第${Math.floor(nr / topics.length) + 1}期）`,
  kind: nr === 2 ? 'article' as const : 'video' as const,
  listPic: nr === 1 ? '' : `point-${partyGroupId.slice(-4)}-${nr}`,
  ...nr === 3 && { videoUrl: 'https://elsewhere.test/film?id=3' },
}))
/**
 * Planning and querying both build the channel id here, so the two cannot drift apart.
 */
const pointChannel = (partyGroupId: string) => `point${partyGroupId}`
// The first site gets 24 articles, the others the default five. The annotated return type keeps
// each entry a tuple, which `plan` takes, where inference would widen it to an array.
plan(
  [pointChannel('999007001038003'), '松坳岭村党支部', '0', { titles: articles('999007001038003', 24) }],
  ...['999007001011', '999007001009', '999009007005', '999009003014', '999009003006', '999009013009', '999009011007']
    .map((id): Parameters<typeof plan>[number] => [pointChannel(id), '示范点', '0', { titles: articles(id) }]),
)

/** After the last page comes nothing at all. */
export function newsQuery(query: Values) {
  // `channelId` is set after the spread, so it overrides one sent with the query.
  const rows = pageOfContents({ ...query, channelId: pointChannel(query.partyGroupId) })
  return rows.length ? rows : null
}

/**
 * Object keys written as numbers become strings. Fifteen digits are still exact, so looking up by
 * the textual group id works.
 */
const levels: Record<string, number[]> = {
  999007001038003: [2, 1, 7, 1, 1],
  999007001011: [3, 4],
  999007001009: [2, 5, 5, 4, 4, 4],
  999009013009: [1, 3, 3],
}
/**
 * Ids and picture names follow the position in `levels`, so a new level belongs at the end;
 * inserted earlier, it would shift those after it. A site without levels gets an empty list.
 */
export const honorQuery = ({ partyGroupId }: Values) => (levels[partyGroupId] ?? []).map((level, nr) => ({
  id: `${partyGroupId}-${nr}`,
  level,
  honorPic: `honor-${partyGroupId}-${nr}`,
  xjsj: '<p>三年来，支部党员带头攻坚，把荒坡变成了产业园，把闲置校舍变成了党群服务站，村集体收入翻了两番。</p>',
}))

/**
 * Indexes 2, 5, 8, 11 and 14 are left out, so 12 of the 17 sites remain.
 */
export const recommendRecord = () => sites.all().filter((_, nr) => nr % 3 !== 2)
/**
 * `dgwId` works as a prefix: "999009" takes in the five sites whose ids begin with it.
 */
export const recommendRecordQueryByDgwId = ({ dgwId, ...query }: Values) => sites.page(query, ({ groupId }) => groupId.startsWith(dgwId))

const count = (id: string, field: 'views' | 'ups') => {
  const site = sites.find(id)
  if (site)
    site[field]++
}
export const recommendRecordViews = ({ id }: Values) => count(id, 'views')
export const recommendRecordDianZan = ({ id }: Values) => count(id, 'ups')
