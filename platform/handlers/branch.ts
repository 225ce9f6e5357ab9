/*
 * Serves a party branch's page: its profile, the space where members keep events, albums and
 * materials, and its honours. The space is drawn from several places, as materials shared
 * elsewhere in the app join its own records in lists, and topics are looked up when a single
 * record is opened. `inSpace` gathers and orders the rows, and `rowOf` shapes them for the user
 * who asks, including whether that user has read them. Lists, unread counts and the place of a new
 * event all rest on `inSpace`.
 */
import type { Values } from '../data'
import { idsOf, newId, now, pageOf, records, refuse } from '../data'
import type { User } from '../people'
import { groupOf, groups, pathOf, people } from '../people'
import { sizeOf } from '../threads'
import { marks, sharedMaterials } from './comments'
import { topics } from './topics'

// What a branch tells about itself

/** The branches whose members are not among the people here. */
const others = Object.entries({
  10: ['云杉社区', '听涛社区', '锦帆社区', '白鹭洲社区', '北埠头社区', '望江社区', '青枫社区', '南薰社区', '和平里社区', '花朝社区', '石拱桥社区', '临湖社区', '莲塘社区', '文昌阁社区', '清河坊社区', '橘洲社区', '东风里社区', '澄湖商圈', '澄湖小学', '澄湖街道机关第一', '澄湖街道机关第二', '澄湖街道退休干部'],
  30: ['市教育局', '市民政局', '市水利局', '市图书馆', '市博物馆', '市气象局', '市统计局', '市审计局', '市司法局', '市文联'],
}).flatMap(([parentId, names]) => names.map((name, nr) => ({ id: `${parentId}${nr + 50}`, name: `${name}党支部`, parentId, kind: 'branch' })))

/**
 * The first four entries get no type, because `nr - 4` is negative there, and neither do those
 * after the eleventh. One branch has no cover, so that this case can be seen too.
 */
export const branches = records(() => [...groups, ...others].map(({ id, name: alias }, nr) => ({
  id,
  alias,
  cover: id === '202' ? '' : `scene-${nr * 6 % 50}`,
  orgType: ['1', '1', '1', '2', '2', '3', '4'][nr - 4] ?? '',
  upChangeTime: '2024-03-18',
})))

export const getOrgInfoByUserNew = ({ mainDepId }: Values) => branches.get(mainDepId)
/**
 * A cover is written only when one is sent, so saving the other fields keeps the old picture.
 */
export const saveOrgInfoExt = ({ orgId, cover, orgType, upChangeTime }: Values) =>
  void branches.update(orgId, { orgType, upChangeTime, ...cover && { cover } })

/** The branches somewhere below a place in the organisation. */
export const getOsGroupPageByPathNew = ({ path, name, pname, ...query }: Values) => pageOf([...groups, ...others]
  .filter(({ kind, parentId }) => kind === 'branch' && `${pathOf(parentId)},`.startsWith(`${path},`))
  .map(({ id, name, parentId }) => ({ id, name, pname: groupOf(parentId)!.name }))
  .filter(row => row.name.includes(name) && row.pname.includes(pname)), query)

/** The secretary may add everything to the own branch's space, its members the materials and topics. */
export const topic_getByType = ({ typeKey, orgId }: Values, { type, mainGroupId }: User) =>
  ({ addPower: orgId === mainGroupId && (type === '2' || ['zbjs', 'zbzl'].includes(typeKey)) })

// What stands in its space

interface Annex { id: string, fileId: string, fileName: string, fileUrl: string }
/**
 * `spaceType` is "2" for events, "3" for albums, "4" for topics and "5" for materials. Among
 * these, topics have a collection of their own.
 */
export interface SpaceRecord extends Values {
  id: string
  groupId: string
  spaceType: string
  title: string
  ext: string
  externalUrl: string
  annexList: Annex[]
  sort: number
  createUser: string
  createTime: string
}

/**
 * The `id` belongs to this attachment and is what deleting asks for; `fileId` names the file and
 * may occur in several records.
 */
const annex = (fileName: string, fileId = fileName): Annex => ({ id: newId(), fileId, fileName, fileUrl: '' })

/**
 * The first entry ends up on top, through the `sort` values given in `recordsOf`.
 */
const events = [
  '组织全体党员赴雾桥老码头党性教育基地开展主题党日，重温入党誓词，听老码头工人讲“一条船送走三百人”的故事。',
  '完成支部委员会换届选举，林若溪同志当选支部书记。',
  '与市档案馆党支部签订共建协议：\n一、每季度联合开展一次主题党日；\n二、档案馆为社区整理口述史；\n三、社区为馆内青年党员提供实践岗位。',
  '“红色代办”服务点揭牌，首日为居民代办事项十七件。',
  '党员突击队连夜转移低洼处群众二十三户。',
  '慰问生活困难党员和老党员六人。',
  '召开年度组织生活会，开展民主评议党员。',
  '“小板凳议事会”第一百期举行，议定楼道照明改造方案。',
  '支部获评全市先进基层党组织。',
  '三名入党积极分子转为发展对象。',
  '组织党员参加无偿献血，共十一人。',
  '支部党员志愿服务队正式注册，认领巡河、助老、助学三个项目。',
  '开展“我为群众办实事”集中走访，收集意见四十二条。',
  '邀请老党员宋怀瑾讲授党课《五十本工作笔记》。',
  '党员责任田迎来第一次采摘，菜品送往社区食堂。',
  '完成党员档案整理和信息核对。',
  '与柳岸社区党支部联合举办邻里节。',
  '组织观看警示教育片并讨论。',
  '“周末议事”解决东门停车难题。',
  '党员带头清理楼道堆物，两天清出五车。',
  '支部书记走访新就业群体，听取“暖心驿站”建议。',
  '开展冬季用火用电安全入户检查。',
  '望桥社区第一党支部空间正式开通。',
]

/**
 * The number is how many pictures the album gets.
 */
const albums: [title: string, ext: string, count: number][] = [
  ['老码头上的主题党日', '重温入党誓词，参观旧址陈列。', 7],
  ['小板凳议事会第一百期\n——居民说，我们记', '从第一期的六个人，到今天的一屋子人。', 4],
  ['抗洪夜', '党员突击队转移群众的二十三张照片中的三张。', 3],
  ['邻里节掠影', '长桌宴、旧物集市、孩子们的合唱。', 9],
  ['社区花园里的党员责任田', '翻土、播种、浇水、采摘。', 5],
]

/** [title, text, files or link, who, what it was made of] */
const materials: [title: string, ext: string, from: string[] | string, author: string, subType?: number][] = [
  ['支部委员会工作规则（修订稿）', '请各位党员阅读后在下次支部大会上提出意见。\n重点看第三章。', ['支部委员会工作规则.docx', '修订说明.pdf'], '1002'],
  ['干部网络学院：基层治理案例课', '', 'https://elsewhere.test/course?id=7&from=resources', '1011', 2],
  ['主题党日学习书目', '以下内容选自我的收藏。', ['/mistbridgeNewsDetail/5003?newsType=0|“七一”前夕走访慰问老党员、生活困难党员', '/mistbridgeNewsDetail/video002?newsType=1|纪录短片｜桥畔来信'], '1010', 3],
  ['把支部建在网格上，矛盾化解在家门口', '', '/mistbridgeNewsDetail/2007?source=0', '1012'],
  ['镜头里的共产党员：护林人', '', '/videoDetail?id=video003&zhuanji=1&source=1', '1001'],
  ['晨读｜为人民服务', '', '/videoDetail?id=audio001&zhuanji=1&source=6', '1013'],
  ['发展党员流程图', '二十五个步骤一图看懂。', ['发展党员流程图.png'], '1002'],
  ['老支书的工作笔记（摘抄）', '做群众工作，先学会坐下来。\n\n坐下来，先学会不说话。\n\n不说话，先学会点头，再学会记。', [], '1013'],
  ['党课课件：从一座桥说起', '课件仅供支部内部使用。', ['从一座桥说起.pdf'], '1002'],
  ['志愿服务登记表', '参加巡河的同志请每月填写。', ['志愿服务登记表.xlsx'], '1011'],
  ['民主评议党员测评表', '样表，可直接打印。', ['测评表.docx'], '1002'],
  ['学习笔记怎么写', '一句原文，一句理解，一件要做的事。', [], '1012'],
  ['支部档案移交清单', '换届时请对照清单逐项核对。', ['移交清单.xlsx'], '1014'],
]

/**
 * Branch "101" receives everything; the others get a small selection of three events, two albums
 * and three materials.
 */
function recordsOf(groupId: string): SpaceRecord[] {
  const isRich = groupId === '101'
  const members = people.all(({ party, mainGroupId }) => party && mainGroupId === groupId).map(({ id }) => id)
  // The id is made of branch, type and position, such as "space-101-2-1", so it is the same for
  // every visitor. Fields in `more` replace the defaults.
  const record = (spaceType: string, nr: number, more: Partial<SpaceRecord>): SpaceRecord => ({
    id: `space-${groupId}-${spaceType}-${nr + 1}`,
    groupId,
    spaceType,
    title: '',
    ext: '',
    externalUrl: '',
    annexList: [],
    sort: 0,
    createUser: members[nr % members.length],
    createTime: now(3 + nr * 11),
    ...more,
  })
  // Events count down in tens: 23 of them get 230 to 10. Albums and materials stay at 0 and keep
  // the order of their tables. A material's source is either a link or a list of files. In
  // "address|title" the part before the bar becomes the `fileId` and the part after it the shown
  // name; without a bar both are the same.
  return [
    ...events.slice(isRich ? 0 : 4, isRich ? undefined : 7).map((ext, nr, { length }) => record('2', nr, { ext, sort: (length - nr) * 10 })),
    ...albums.slice(isRich ? 0 : 3).map(([title, ext, count], nr) =>
      record('3', nr, { title, ext, annexList: Array.from({ length: count }, (_, at) => annex(`照片${at + 1}.jpg`, `scene-${nr * 11 + at * 3}`)) })),
    ...materials.slice(isRich ? 0 : 6, isRich ? undefined : 9).map(([title, ext, from, createUser, subType = 1], nr) => record('5', nr, {
      title,
      ext,
      subType,
      createUser: isRich ? createUser : members[0],
      ...typeof from === 'string' ? { externalUrl: from } : { annexList: from.map(file => annex(file.split('|').pop()!, file.split('|')[0])) },
    })),
  ]
}

/** A branch of drivers has just opened its space: nothing stands in it. */
export const spaceRecords = records<SpaceRecord>(() => groups.filter(({ kind, id }) => kind === 'branch' && id !== '302').flatMap(({ id }) => recordsOf(id)))
/**
 * One row for each time a user opened a record.
 */
const reads = records(() => [] as { id: string, spaceId: string, userId: string }[])

/**
 * Authors have read their own records without opening them.
 */
const isRead = ({ id, createUser }: SpaceRecord, user: User) =>
  createUser === user.id || reads.all(({ spaceId, userId }) => spaceId === id && userId === user.id).length > 0

/** What members shared from elsewhere in the app stands among the materials. */
const shared = (groupId: string) => sharedMaterials.all(row => row.groupId === groupId)
  .map(({ userId: createUser, ...row }) => ({ spaceType: '5', ext: '', annexList: [], sort: 0, createTime: now(), createUser, ...row }) as SpaceRecord)

/**
 * Highest `sort` first. Rows with equal values keep their order, so shared materials stand ahead
 * of the branch's own at 0.
 */
const inSpace = (groupId: unknown, type: string) =>
  [...type === '5' ? shared(String(groupId)) : [], ...spaceRecords.all(row => row.groupId === groupId && row.spaceType === type)].sort((a, b) => b.sort - a.sort)

/**
 * A list row goes without its attachments, but an album keeps the first one as its cover picture.
 * Users whose id is divisible by 4 are shown without a portrait, so lists have both cases.
 */
const rowOf = (user: User) => ({ annexList, ...row }: SpaceRecord) => ({
  ...row,
  createUserName: people.find(row.createUser)?.nickname,
  userImage: Number(row.createUser) % 4 ? people.find(row.createUser)?.photo : '',
  readResult: isRead({ ...row, annexList }, user) ? 1 : 0,
  ...row.spaceType === '3' && { fileId: annexList[0]?.fileId ?? '', fileUrl: annexList[0]?.fileUrl ?? '' },
})

/**
 * The page is cut first, so names and read marks are looked up only for the rows that are sent.
 */
export const spaceInfoList = ({ orgId, spaceType, ...query }: Values, user: User) => pageOf(inSpace(orgId, spaceType), query).map(rowOf(user))

/** Its topics are records too. */
const recordOf = (id: unknown) =>
  spaceRecords.find(id) ?? { spaceType: '4', ext: '', externalUrl: '', annexList: [], sort: 0, ...topics.get(id) }

/**
 * Starts from the list row and puts the attachments back. A record may be edited by its author and
 * by a user of type "2" whose own branch it belongs to.
 */
export function spaceInfoDetail({ spaceId }: Values, user: User) {
  const record = recordOf(spaceId)
  return {
    ...rowOf(user)(record),
    annexList: record.annexList,
    editPower: record.createUser === user.id || (user.type === '2' && record.groupId === user.mainGroupId),
    support: marks.all(row => row.kind === 'like' && row.contentId === spaceId && row.userId === user.id).length > 0,
    countComment: sizeOf(`space ${spaceId}`),
  }
}

/**
 * Topics are not counted here. The three types come back even when nothing in them is unread.
 */
export const readSpaceInfoStatusList = (_: Values, user: User) => ['2', '3', '5'].map(type => ({
  type,
  noReadTotal: inSpace(user.mainGroupId, type).filter(row => !isRead(row, user)).length,
}))
/**
 * Opening a record twice adds two rows, which changes nothing, since `isRead` asks only whether
 * there is one.
 */
export const saveSpaceInfoRead = ({ spaceId }: Values, { id: userId }: User) => void reads.add({ spaceId, userId })

/** A new record stands in the space of the user's own branch. New files join those that it has. */
export function saveSpaceInfo({ spaceId, spaceExt: ext, annexInfo, ...values }: Values, { id: createUser, mainGroupId: groupId }: User) {
  // The files arrive as JSON text with field names in lower case, and each gets a new id by which
  // it can be deleted later.
  const files = JSON.parse(annexInfo || '[]').map(({ fileid: fileId, filename: fileName, fileUrl = '' }: Values) => ({ id: newId(), fileId, fileName, fileUrl }))
  // The 0 covers a space without records, where `Math.max` would otherwise give -Infinity. A new
  // event goes 10 above the highest, so after 230 it gets 240 and stands on top. Other types get
  // 0, and editing leaves the place as it is.
  const highest = Math.max(0, ...inSpace(groupId, values.spaceType).map(({ sort }) => sort))
  if (spaceId)
    spaceRecords.update(spaceId, { ...values, ext, annexList: [...spaceRecords.get(spaceId).annexList, ...files] })
  else
    spaceRecords.add({ externalUrl: '', ...values, ext, annexList: files, groupId, createUser, sort: values.spaceType === '2' ? highest + 10 : 0 })
}

export function delSpaceInfoAnnex({ spaceId, annexId }: Values) {
  const { annexList } = spaceRecords.get(spaceId)
  // Without this check, deleting an attachment that is already gone would look like a success.
  if (!annexList.some(({ id }) => id === annexId))
    refuse('附件不存在或已被删除')
  spaceRecords.update(spaceId, { annexList: annexList.filter(({ id }) => id !== annexId) })
}

export function saveSpaceInfoDelSpaceInfo({ spaceId }: Values) {
  // The list of materials mixes both collections, so the id may belong to either, and it is
  // removed from both.
  spaceRecords.remove(spaceId)
  sharedMaterials.remove(spaceId)
}
/**
 * The new place is stored just as it is sent. `inSpace` subtracts the values, so a number sent as
 * text is ordered as a number too.
 */
export const updateSpaceSort = ({ spaceId, sortNum }: Values) => void spaceRecords.update(spaceId, { sort: sortNum })

// Its honours

const honorLevels = [3, 1, 4, 1, 5, 1, 2, 9, 4]
/**
 * Nine honours, all of branch "101". The names repeat after five, so the sixth is called like the
 * first but has a level and picture of its own.
 */
const honors = records(() => honorLevels.map((level, nr) => ({
  id: `honor-${nr + 1}`,
  groupId: '101',
  level,
  honorName: ['先进基层党组织', '全国和谐社区', '五星党支部', '全国文明社区', '民主法治示范社区'][nr % 5],
  honorPic: `honor-${nr + 1}`,
  xjsj: '支部党员带头包楼栋、进网格，三年调解邻里纠纷一百二十起。\n居民说：“有事找支部，心里就踏实。”',
} as Values & { id: string })))

export const honor_query = ({ partyGroupId, ...query }: Values) => pageOf(honors.all(({ groupId }) => groupId === partyGroupId), query)
/**
 * With an id this changes an honour, without one it adds one. The level becomes a number, as in
 * the seeded rows.
 */
export const honor_addOrUpdate = ({ level, ...honor }: Values) => void honors.save({ ...honor, level: Number(level) })
/**
 * Accepts an array of ids or one text joined by commas.
 */
export const honor_deleteMultiple = ({ ids }: Values) => void honors.remove(idsOf(ids))
