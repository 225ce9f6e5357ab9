/*
 * Answers requests about villages, communities and the persons who serve there from records made
 * up once, when the module loads. personOf derives a person from area, kind and number, persons
 * collects the results in a fixed order, and the handlers filter, count or reshape that list
 * without changing it. Direct children of an area are found by parentId, everything below it by
 * path prefix, while a person belongs to one area through mainDepid. Lists go through pageOf after
 * filtering, so paging sees only the rows that match.
 */
import type { Values } from '../data'
import { pageOf, refuse } from '../data'
import type { User } from '../people'
import type { Area } from './areas'
import { areas } from './areas'

// The records of the villages and communities and of the persons who serve there

const city: Area = { groupId: '1', parentId: '0', lwName: '雾桥市', lwLx: 1, path: '1.', pathName: '雾桥市--' }
/**
 * The city is put in front because it is a constant of its own here. Ids are compared as text, so
 * 1 and '1' find the same area.
 */
const areaOf = (id: unknown) => [city, ...areas].find(({ groupId }) => groupId === String(id)) ?? refuse('组织不存在')
const isPlace = ({ lwLx }: Area) => lwLx >= 7
/**
 * The order matters: a place's position decides which kinds of person it lacks and the figures in
 * villageGetVInfo.
 */
const places = areas.filter(isPlace)

/** Whose records begin below the city. */
const homes: Record<string, string> = { 1002: '澄湖街道', 1004: '松溪村' }
/**
 * A user without an entry in homes, or whose entry names no area, gets the city constant itself.
 * villageGetLwzzqxByApp relies on that identity when it compares with ===.
 */
const homeOf = ({ id }: User) => areas.find(({ lwName }) => lwName === homes[id]) ?? city

export const villageGetLwzzqxByApp2 = (_: Values, user: User) => homeOf(user)

export function villageGetLwzzqxByApp(_: Values, user: User) {
  const home = homeOf(user)
  // The level of the home decides which pair of keys carries its name and id: city, village or
  // community, or anything in between.
  const [name, id] = home === city ? ['sname', 'sgroupId'] : isPlace(home) ? ['csqName', 'csqdGroupId'] : ['xzjdName', 'xzjdGroupId']
  // The computed keys come last so that they replace the null of their level. The other levels
  // keep a null name and get no id key at all.
  return { sname: null, qxName: null, xzjdName: null, csqName: null, path: home.path, [name]: home.lwName, [id]: home.groupId }
}

export const villageGetSubGroup = ({ groupId }: Values) => areas.filter(({ parentId }) => parentId === String(groupId))

// Persons, by kind: 1 committees, 2 reserve, 3 supervisors, 4 graduates, 5 cadres from the city, 6 assistants

const surnames = [...'沈林顾秦陆贺许周苏程叶宋白温杜池方黎罗唐魏施']
const names = ['书言', '明澈', '远山', '知夏', '怀川', '若宁', '景行', '清和', '晓棠', '望舒', '守拙', '安澜', '松年']
const nations = ['汉族', '汉族', '畲族', '汉族', '回族']
const schools = ['雾桥大学', '江南农林大学', '临江师范学院']
const majors = ['农业经济管理', '行政管理', '园艺学']
const units = ['市农业农村局', '市档案馆', '市交通运输局', '市人民医院', '雾桥大学']

/** Party post, committee post, supervisory post. */
const posts = [
  ['党支部书记', '主任', '无'],
  ['党支部副书记', '无', '无'],
  ['无', '副主任', '无'],
  ['支部委员', '委员', '无'],
  ['无', '无', '无'],
]

/**
 * Builds the same person for the same area, kind and number. The id ends in nr, and villageGetJcqk
 * and villageGetUserJtcy read that number back, so its form must stay.
 */
function personOf(area: Area, rylx: string, nr: number): Values {
  // The group id is read in base 36 so that letters count too. Id '10' is 36, so kind 1 and number
  // 0 give 36 * 7 + 5 + 0 = 257.
  const seed = parseInt(area.groupId, 36) * 7 + Number(rylx) * 5 + nr
  const pick = <T>(list: T[], shift = 0) => list[(seed + shift) % list.length]
  // Multiplication and remainder run left to right, giving years 1966 to 1999. Seed 257 gives 771
  // % 34 = 23, so 1989, which is past 1985 and brings a bachelor's degree below.
  const born = 1966 + seed * 3 % 34
  // Committee members go round the five rows of posts, so number 5 repeats number 0. In kind 3 the
  // first is the head and the rest are members; other kinds hold no post.
  const [dzbzwText, lwzwText, jdwyhzwText] = rylx === '1' ? posts[nr % posts.length] : ['无', '无', rylx === '3' ? nr ? '委员' : '主任' : '无']
  const isHead = nr === 0
  const unit = pick(units)
  return {
    id: `${area.groupId}-${rylx}-${nr}`,
    rylx,
    mainDepid: area.groupId,
    mainDepname: area.lwName,
    path: area.path,
    pathName: area.pathName,
    userName: pick(surnames) + pick(names, nr),
    // One has no number, another no picture.
    mobile: nr === 4 ? '' : `139${String(10_000_000 + seed * 7919 % 90_000_000)}`,
    photo: nr % 3 === 2 ? '' : `portrait-${seed % 900}`,
    sexText: seed % 2 ? '女' : '男',
    mzText: pick(nations),
    csrq: `${born}-0${1 + seed % 9}-16`,
    csd: '雾桥市',
    xlText: born > 1985 ? '大学本科' : '大学专科',
    xwText: born > 1985 ? '学士' : '无',
    zzmmText: '中共党员',
    rdsj: nr === 3 ? '' : `${born + 24}-07-01`,
    lywydbText: nr === 0 ? '区（县）党代表' : '',
    gzbzYjcbc: nr === 4 ? 0 : 3200 + nr * 150,
    gzbzJx: nr === 4 ? 0 : 900,
    lyqdText: pick(['本村致富能手', '外出务工返乡人员', '退役军人', '本土大学毕业生']),
    dzbzwText,
    lwzwText,
    jdwyhzwText,
    lwUserXr: { lwZwText: lwzwText },
    lwUserJd: { zwText: jdwyhzwText },
    zcSfdysj: isHead ? 1 : 0,
    zcPcdwsrzw: `${unit}${isHead ? '副科长' : '科员'}`,
    lwUserZc: rylx === '5' ? { pcdwsrzw: `${unit}${isHead ? '副科长' : '科员'}`, rzkssj: '2025-04-10', cjgzsj: `${born + 22}-08-01`, sfdyText: '是', sfdysjText: isHead ? '是' : '否' } : null,
    xdsPcdwsrzwText: '一级科员',
    lwUserXds: rylx === '4' ? { rzcmjzw: `${area.lwName}党支部书记助理`, rzkssj: '2025-09-01' } : null,
    school: rylx === '4' ? { byxx: pick(schools), zy: pick(majors) } : null,
  }
}

const sizes: Record<string, number> = { 1: 5, 2: 2, 3: 3, 4: 1, 5: 2, 6: 2 }
/** One village has more members than a page; some places lack a kind. */
const sizeOf = (place: Area, rylx: string, nr: number) => place.lwName === '松溪村' && rylx === '1' ? 26 : (nr + Number(rylx)) % 5 ? sizes[rylx] : 0

/**
 * Built in the order place, kind, number, so the first match for a place and kind is its number 0.
 * With (index + kind) % 5 equal to 0 a kind is left out: the place at index 4 has no committee,
 * unless it is the one with 26 members.
 */
const persons = [
  ...places.flatMap((place, index) => Object.keys(sizes).flatMap(rylx =>
    Array.from({ length: sizeOf(place, rylx, index) }, (_, nr) => personOf(place, rylx, nr)))),
  // Some belong to no village.
  ...areas.filter(({ lwName }) => ['岫澄市', '北岭镇'].includes(lwName)).flatMap(area =>
    Object.keys(sizes).map((rylx): Values => ({ ...personOf(area, rylx, 0), userName: '江行简' }))),
]
const person = (id: unknown) => persons.find(row => row.id === String(id)) ?? refuse('人员不存在')

export function villagePostSubGroup({ groupId, rylx, name = '', ...query }: Values) {
  const group = areaOf(groupId)
  // Code 111 counts committee members like kind 1, but leaves villages and communities out of the
  // rows below.
  const isCentres = Number(rylx) === 111
  const kind = isCentres ? '1' : String(rylx)
  // A village or community is listed as its own single row, any other area by its direct children.
  const inside = isPlace(group) ? [group] : areas.filter(({ parentId, lwLx }) => parentId === group.groupId && !(isCentres && lwLx >= 7))
  // The count goes by path prefix, so it includes persons at every depth below the area. The level
  // alternates between number and text, and groupNSId keeps the id where groupId is empty.
  const rows: Values[] = inside.map(({ groupId, lwName, lwLx, path, pathName }, nr) => ({
    type: 1,
    name: lwName,
    // Some have their id in the second place.
    groupId: nr === 3 ? '' : groupId,
    groupNSId: groupId,
    osGroupId: groupId,
    lwlx: nr % 2 ? String(lwLx) : lwLx,
    pathName,
    rysl: persons.filter(row => row.rylx === kind && row.path.startsWith(path)).length,
  }))
  // Persons attached directly to a higher area would appear in no child row, so they follow as
  // rows of type 2. A village lists none here, only its count.
  const own = isPlace(group) ? [] : persons.filter(row => row.mainDepid === group.groupId && row.rylx === kind)
  return pageOf([...rows, ...own.map(({ id, userName, pathName }) => ({ type: 2, name: userName, userId: id, pathName }))]
    .filter(row => row.name.includes(name)), query)
}
export const villagePostAssistantSubGroup = villagePostSubGroup

/**
 * An empty filter lets everything through. Kind 6 is left out even when asked for;
 * villageGetAssistantMember serves it.
 */
export const villageGetAppMember = ({ rylx, mainDepid, path = '', userName = '', mobile = '', ...query }: Values) => pageOf(persons.filter(row =>
  row.rylx !== '6'
  && (!rylx || row.rylx === String(rylx))
  && (!mainDepid || row.mainDepid === String(mainDepid))
  && row.path.startsWith(path) && row.userName.includes(userName) && row.mobile.includes(mobile)), query)

/**
 * The closing dashes go first, or they would turn into a trailing space: 'A--B--' becomes 'A B'.
 */
const assistant = ({ id, userName, mobile, photo, mainDepid, pathName, sexText, csrq, zcPcdwsrzw }: Values) => ({
  id,
  userName,
  photo,
  mainDepid,
  lxdh: mobile,
  pathName: pathName.replace(/--$/, '').replace(/--/g, ' '),
  gzdwZw: zcPcdwsrzw,
  sex: sexText === '男' ? 1 : 2,
  mz: '01',
  xl: 2,
  csrq,
  xpdw: '市委社会工作部',
  xpsjStart: '2026-03-01',
  cjgzsj: '2012-08-01',
  rdsj: '2015-07-01',
})
export const villageGetAssistantMember = ({ mainDepid, ...query }: Values) =>
  pageOf(persons.filter(row => row.rylx === '6' && row.mainDepid === String(mainDepid)).map(assistant), query)
export const villageGetAssistantInfo = ({ id }: Values) => assistant(person(id))

export const villageGetPersonalInfo = ({ id }: Values) => person(id)

/**
 * Ordinary members of kind 3 get only the last entry, which has no dates, so a caller must cope
 * with both forms.
 */
export function villageGetlsryList({ userId }: Values) {
  const { pathName, lwUserJd } = person(userId)
  return [
    { zw: '村委会委员', rzsj: '2024-01-08', lzsj: null, gznr: '分管产业发展和矛盾调解', dzbzwText: '支部委员', lwzwText: '委员', createTime: '2024-01-08', ycsj: null, pathName },
    { zw: '网格长', rzsj: '2020-12-20', lzsj: '2024-01-08', gznr: '联系四十二户，牵头“板凳议事会”', dzbzwText: '无', lwzwText: '委员', createTime: '2020-12-20', ycsj: '2024-01-08', pathName },
    { zw: '无', dzbzwText: '无', lwzwText: '无' },
  ].slice(lwUserJd.zwText === '委员' ? 2 : 0)
}

/**
 * The number at the end of the id sets the length: 0 gives three entries, 1 two, 2 one, 3 none,
 * and 4 three again. An id without digits at its end counts as 0.
 */
export const villageGetJcqk = ({ userId }: Values) => [
  { name: '优秀共产党员', year: 2025, typeText: '区（县）级奖励' },
  { name: '年度考核优秀', year: 2024, typeText: '镇（街道）通报表扬' },
  { name: '防汛救灾先进个人', year: 2021, typeText: '市级奖励：在抗击台风和转移安置群众工作中表现突出，记三等功一次' },
].slice(0, 3 - Number(/\d+$/.exec(userId)?.[0] ?? 0) % 4)

export const villageGetUserJtcy = ({ userId }: Values) => [
  { xm: '沈望山', cwText: '父亲', zw: '退休教师', csrq: '', nl: 71, gzdw: '北岭镇中心小学' },
  { xm: '叶知秋', cwText: '配偶', zw: '护士长', csrq: '1984-11-02', nl: 42, gzdw: '北岭县人民医院内科' },
  { xm: '沈小禾', cwText: '女儿', zw: '学生', csrq: '2012-05-19', nl: 14, gzdw: '北岭县第一中学' },
].slice(0, 3 - Number(/\d+$/.exec(userId)?.[0] ?? 0) % 4)

// Places

export const villageGetVInfoDetaile = ({ id }: Values) => areaOf(id)

export function villageGetVInfo({ id }: Values) {
  const { lwName, groupId } = areaOf(id)
  // Counts from 1; an area that is no village or community gets 0, so only the base figures
  // remain. The third place has 46 + 3 * 7 = 67 for dyCount.
  const nr = places.findIndex(place => place.groupId === groupId) + 1
  const hasIndustry = lwName !== '茶坪村'
  // This is the committee's number 0, or undefined where the place has no committee, hence the
  // optional access below.
  const [contact] = persons.filter(row => row.mainDepid === groupId && row.rylx === '1')
  return [{
    // Without a name, the economy has not been entered yet.
    groupName: hasIndustry ? lwName : null,
    lxr: contact?.userName,
    lxdh: contact?.mobile,
    dyCount: 46 + nr * 7,
    sfrlhs: nr % 6 ? '0' : '1',
    xqmj: 6.4 + nr,
    cmxzsl: 8 + nr,
    hjsl: 420 + nr * 31,
    zrksl: 1360 + nr * 97,
    ssmzrk: nr * 12,
    czrk: 1180 + nr * 83,
    czhlmj: 380 + nr * 20,
    jzmj: 900 + nr * 45,
    zrs: 14,
    lwrys: 7,
    pyrys: 5,
    hbgbs: 3,
    dwgzzs: 2,
    bgcsmj: 320,
    dwfwzmj: 860,
    bzfs: String(1 + nr % 5),
    yzjf: 28.5,
    djjf: 12,
    ...hasIndustry && {
      fzcyqk: '高山茶叶一千二百亩、白枇杷四百亩，合作社统一收购；利用闲置校舍开办“松间”民宿十二间，带动三十六户农家乐；春季开办采茶节，冬季做年货直播。',
      jtjjlj: 186.4,
      jyxsr: 97.2,
      sy: 41.8,
      sfjtjjqc: '1',
    },
  }]
}

export function villageCountApp({ lwLx, path }: Values) {
  // Counts places of exactly the level asked for, anywhere below the path. Twenty of them give 60
  // for dzzwysl and 5 for rnhscSl, while the two rates at the end stay fixed.
  const inside = places.filter(place => place.path.startsWith(path) && place.lwLx === Number(lwLx)).length
  return {
    dzzsjsl: inside,
    dzzfsjsl: inside * 2,
    dzzwysl: inside * 3,
    dxzzzsl: inside * 4,
    zrrs: inside,
    fzrrs: inside * 2,
    cmwyrs: inside * 5,
    rnhscSl: Math.floor(inside / 4),
    rnhssqSl: Math.floor(inside / 5),
    yjtbl: 0.8667,
    jxrzl: 0.57,
  }
}
