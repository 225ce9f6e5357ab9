/*
 * Answers requests about party channels from records that start with sample data. Platforms and
 * fields of work share one follow table, keyed by user and source: platforms enter it by channel
 * id, fields by their short name. Articles are handed to plan, and later requests find them
 * through channels and pageOfContents. The bulletin works differently: an issue is computed from
 * its id alone, and an article gets a stored row when it is first looked up, so that its views can
 * grow. Likes on bulletin articles are read from marks, which the comment handlers fill.
 */
import type { Values } from '../data'
import { day, pageOf, records, refuse } from '../data'
import { bulletinCollection, channels, detailOf, pageOfContents, plan, sampleAddress } from '../contents'
import type { User } from '../people'
import { marks } from './comments'

// The pioneers' channel

plan(['11', '身边好党员', '0', {
  titles: [
    '宋怀瑾：五十年，一本接一本的民情笔记',
    '秦晓禾：把志愿服务写进日常',
    { title: '季长风：方向盘上的先锋岗', source: '雾桥市交通运输局机关党委公交集团联合党支部' },
    '方守正：守着水库的老党员',
    '苏晚晴：让红色故事走进课堂',
    '罗向阳：带着全村种出一片茶海',
    '江行简：网格里的“热心肠”',
    '杜若谷：夜校的灯是他点亮的',
    '温言：一封回信，一件实事',
    '傅青禾：凌晨四点的菜市场检测员',
    '宁致远：把论文写在田埂上',
    '沈素问：山路上的家庭医生',
    '陆停云：护林三十年，没丢过一棵树',
    '叶知秋：社区食堂的账本人人能看',
    '何新雨：骑手驿站的党员站长',
    '梁望舒：老码头的讲解员',
    '顾长河：一个人的渡口',
    '许明月：聋哑学校的班主任',
    '高远山：修路队里年纪最大的兵',
    '林间鹿：返乡三年，开出七家民宿',
    '石敢当：防汛沙袋垒了一夜',
    '唐小满：二十四节气课堂',
    '白露：邻里调解室的金牌调解员',
    '程门雪：把老手艺教给年轻人',
  ],
  albums: { '【合集】最美支部书记': ['江行简的一天', '茶坪村来了位女书记', '从警营到村部'] },
}])

// The platforms of the union, which departments run

const follows = records(() => ['union-chenghu', 'union-weijian', '机关'].map(source => ({ id: source, userId: '1001', source })))
/**
 * Gives the rows themselves instead of a yes or no, because leave needs their ids. Callers that
 * want a flag test the length.
 */
const followed = ({ id }: User, source: string) => follows.all(row => row.userId === id && row.source === source)
/**
 * Adds a row only when the user has none for this source, so following twice still counts as one
 * fan in fansOf.
 */
const follow = (user: User, source: string) => void (followed(user, source).length || follows.add({ userId: user.id, source }))
const leave = (user: User, source: string) => follows.remove(followed(user, source).map(({ id }) => id))
/** How many follow a source, whose other followers never change. */
const fansOf = (source: string) => [...source].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 400
  + follows.all(row => row.source === source).length

const platforms = () => channels.all(({ parentId }) => parentId === 'union')

/**
 * The follow state is looked up after paging, for the platforms of the requested page, and sent as
 * the string '1' or '0'.
 */
export const currentDeptUserPage = (query: Values, user: User) =>
  pageOf(platforms(), query).map(channel => ({ ...channel, beyond: followed(user, channel.id).length ? '1' : '0' }))
/** The last one is new, and nobody has counted it yet. */
export const currentDeptUserNum = () => platforms().slice(0, -1).map(({ id }) => ({ groupId: id, total: fansOf(id) }))
export const addUserChannelDeptOne = ({ deptId }: Values, user: User) => follow(user, channels.get(deptId).id)
export const userChannelDeptOne = ({ deptId }: Values, user: User) => leave(user, deptId)
export const userDept = (_: Values, user: User) => platforms().filter(({ id }) => followed(user, id).length)
  .map(({ id, channelName, pic }) => ({ deptId: id, channelName, pic, userId: user.id }))

// The fields of party work. Their articles are kept by category.

const domains: [name: string, category: string, titles: string[]][] = [
  ['农村', '农村', ['松溪村党支部：三年修通八里产业路', '村民说事：板凳一摆，道理讲开', '驻村第一书记的农忙时节', '“党建+枇杷”合作社年底分红', '老屋改建成了村史馆', '八个村支部一起办起了冷库', '乡村夜校开讲直播带货', '一条渠，两个村，三代人', '红白喜事新规约贴上了公告栏', '晒谷场上的党员大会', '茶坪村党员联户到家', '山塘清淤，党员先下水']],
  ['城市', '城市社区', ['望桥社区：电梯加装的第四十九次会议', '柳岸社区小板凳会开出大民生', '楼栋党小组长的一天']],
  ['机关', '机关', ['机关党员周末到社区报到', '“最美窗口”评选结果公布']],
  ['学校', '学校', ['思政课搬进了老码头', '校园里的红色讲解员']],
  ['国企', '国有企业', ['水务集团党员抢修队的一夜', '车间里的微党课']],
  ['非公', '非公', ['电商园区联合党委揭牌', '骑手驿站里的党支部']],
  ['党员', '党员队伍建设', ['新党员入党宣誓仪式举行', '流动党员在外地也有了家']],
  ['其他', '其他', []],
]
// The short name goes into the id and the category becomes the channel name: 城市 is planned as
// domain-城市 with the name 城市社区. specialLydjList searches by that channel name, while subscriptions
// use the short name, so the two are not interchangeable.
plan(...domains.map(([name, category, titles]): Parameters<typeof plan>[number] => [`domain-${name}`, category, 'domains', { titles }]))

export const currentDeptDomainPage = (query: Values) => pageOf(domains.map(([name], nr) => ({
  id: `domain-${name}`,
  name,
  imgUrl: name === '其他' ? '' : sampleAddress(`${name}.svg`),
  sort: nr + 1,
})), query)
export const currentUserDomainPage = (_: Values, user: User) => domains.map(([name]) => name).filter(name => followed(user, name).length)
/**
 * Counts by the same short name that domainSubscribe stores. fansOf adds the stored rows to a base
 * below 400 derived from the letters, so a new subscription raises the figure by exactly one.
 */
export const getDomainSubscribeCount = () => domains.filter(([name]) => name !== '其他').map(([lydjName]) => ({ lydjName, count: fansOf(lydjName) }))
export const domainSubscribe = ({ lydjName }: Values, user: User) => follow(user, lydjName)
export const domainCancelSubscribe = ({ lydjName }: Values, user: User) => leave(user, lydjName)

/**
 * The tag is taken out of the query and replaced by the id of the matching channel, so the
 * remaining fields still steer the paging. A tag that matches no channel gives an empty page.
 */
export function specialLydjList({ categoryTag, ...query }: Values) {
  const [found] = channels.all(({ parentId, channelName }) => parentId === 'domains' && channelName === categoryTag)
  return { page: found ? pageOfContents({ ...query, channelId: found.id }) : [] }
}

// The organisation-work bulletin: twelve issues a year

const bulletinName = '澜坪组工信息'
/**
 * Order matters here: a section's position decides the numbers of its articles and which of its
 * titles an issue leaves out.
 */
const sections: [heading: string, titles: string[]][] = [
  ['要闻要情', ['全市组织部长会议召开', '市委书记基层党建联系点调研纪实', '“三张清单”压实党建责任', '基层减负十条措施落地见效']],
  ['基层党建', ['澄湖街道：楼栋党小组全覆盖', '北岭镇：山里来了“移动办事大厅”', '两新组织党建“百日攻坚”见成效', '支部联建让山里的枇杷进了城，三个村的集体收入同比翻了一番']],
  ['干部工作', ['年轻干部导师帮带经验谈', '干部下沉一线，问题就地销号', '公务员平时考核做实做细']],
  ['人才工作', ['“候鸟专家”工作站落户产业园', '乡土人才评定结果公布']],
]

interface Bulletin extends Values { groupId: string, year: number, number: number }
interface Article extends Values { id: string, title: string }

function bulletinOf(groupId: string): Bulletin {
  // An id is year, type and number, and the type is skipped. For 2024-0-3 this gives issue 3 of
  // 2024, total number (2024 - 2015) * 12 + 3 = 111 and push date 2024-03-01; January 2015 would
  // be number 1.
  const [year, , number] = groupId.split('-').map(Number)
  return {
    groupId,
    groupName: bulletinName,
    year,
    number,
    totalNumber: (year - 2015) * 12 + number,
    deptName: '中共雾桥市委组织部',
    pushDate: `${year}-${String(number).padStart(2, '0')}-01`,
  }
}

/** Every issue has an opening article, and takes two or three of each section. */
const catalogueOf = (groupId: string) => {
  const { number } = bulletinOf(groupId)
  const article = (name: string, nr: number): Values => ({ id: `${groupId}-${nr}`, catalogName: name, contentId: `${groupId}-${nr}` })
  // Leaves out titles by issue number, then numbers the rest by their place after filtering. In
  // issue 3 the first section drops titles 0 and 3 and gets articles 1 and 2; the second drops
  // title 1 and gets 11, 12 and 13. Steps of ten keep the sections apart as long as none keeps
  // more than ten titles.
  return [article(`本期导读：第${number}期看点`, 0), ...sections.map(([heading, titles], nr) => ({
    id: `${groupId}-section-${nr}`,
    catalogName: heading,
    children: titles.filter((_, at) => (at + number) % 3 !== nr % 3).map((title, at) => article(title, 10 * nr + at + 1)),
  }))]
}

/**
 * Holds the articles that have been looked up, with their view counts; it starts empty and
 * articleOf fills it.
 */
const read = records<Article>(() => [])

function articleOf(id: string) {
  // The first three parts of an article id name its issue: 2024-0-3-12 belongs to 2024-0-3.
  const entries: Values[] = catalogueOf(id.split('-').slice(0, 3).join('-'))
  // Sections are replaced by their children, while the opening article has none and stands for
  // itself. A section's own id therefore matches nothing.
  const entry = entries.flatMap(({ children, ...own }) => children ?? [own]).find(({ contentId }) => contentId === id)
  // A stored row wins, so views already counted are kept. A new row starts from the length of its
  // id: the eleven characters of 2024-0-3-12 give 208 + 77 = 285.
  return read.find(id) ?? (entry ? read.add({ id, title: entry.catalogName, views: 208 + id.length * 7 }) : refuse('文章不存在或已被删除'))
}

/**
 * Number drops the leading zero of the month, so March gives 2024-0-3 and not 2024-0-03, which
 * would be a different id for the article rows and likes.
 */
export const getgroupInfoNes = () => bulletinOf(`${Number(day().slice(0, 4))}-0-${Number(day().slice(5, 7))}`)
export const groupInfoById = ({ id }: Values) => bulletinOf(id)
export const catalogInfoByGroupId = ({ groupId }: Values) => catalogueOf(groupId)

/**
 * Reading does not raise the views; that takes the separate call below. Likes come on top of a
 * fixed 16, and just the ids that end in 1 get a sound file.
 */
export function groupInfoContentInfo({ id }: Values, user: User) {
  const { title, views } = articleOf(id)
  const fans = marks.all(row => row.kind === 'like' && row.contentId === id)
  return {
    contentId: id,
    title,
    content: detailOf({ id, title, channelId: '', createTime: '' }).newsContentExt.contents,
    views,
    ups: 16 + fans.length,
    isUp: fans.some(({ userId }) => userId === user.id) ? '1' : '0',
    comments: 0,
    ttsOssUrl: id.endsWith('1') ? sampleAddress(`${id}.wav`) : '',
  }
}
/**
 * articleOf runs while the arguments are built, so the row exists by the time update is called,
 * even if the article was not opened before.
 */
export const getgroupInfoContentInfoViews = ({ contentId }: Values) =>
  void read.update(contentId, { views: articleOf(contentId).views + 1 })

const clicks = records(() => [{ id: '0', number: 3168 }])
export const groupInfoClick = ({ id }: Values) => clicks.get(id)
/**
 * The click type serves as the row id, and the one row set up here is '0'.
 */
export const groupInfoClickAdd = ({ clickType }: Values) => void clicks.update(clickType, { number: clicks.get(clickType).number + 1 })

// The bulletin's collection: an album, and one item of each kind

plan([bulletinCollection, '组工动态', '0', {
  titles: [
    { title: '组工微视频｜支部的一天', kind: 'video', channelId: '1' },
    { title: '组工之声｜为人民服务', kind: 'audio', channelId: '2' },
    { title: '三十秒看懂组工数据', kind: 'video', channelId: '3' },
    '组织部长谈基层治理',
  ],
  albums: { 组工文件汇编: ['发展党员工作问答', '干部档案审核要点'] },
}])
