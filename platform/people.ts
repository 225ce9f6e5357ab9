/*
 * Builds the organisation tree and the people in it, and gives two views of a person. `groups` is
 * a flat list that `groupOf` searches and `pathOf` climbs; `member` looks up branch and committee
 * there, so a group must be listed before somebody can belong to it. `people` hands its list to
 * `records` as a function. From such a user `publicUser` takes fields away, while `partyInfoOf`
 * lifts the nested `party` to the top level.
 */
import { encrypt } from './crypto'
import type { Values } from './data'
import { records } from './data'

/** The password of everybody here. */
export const password = 'Lanqiao@2026'

/**
 * The tree is held by `parentId` alone. The top group names '0', an id that no group has, and that
 * is where a climb ends.
 */
export interface Group { id: string, name: string, parentId: string, kind: 'city' | 'committee' | 'branch' }

/** The party's organisation, from the top down. */
export const groups: Group[] = [
  { id: '1', name: '中共雾桥市委员会', parentId: '0', kind: 'city' },
  { id: '10', name: '澄湖街道党工委', parentId: '1', kind: 'committee' },
  { id: '20', name: '北岭镇党委', parentId: '1', kind: 'committee' },
  { id: '30', name: '市直机关工委', parentId: '1', kind: 'committee' },
  { id: '101', name: '望桥社区第一党支部', parentId: '10', kind: 'branch' },
  { id: '102', name: '望桥社区第二党支部', parentId: '10', kind: 'branch' },
  { id: '103', name: '柳岸社区党支部', parentId: '10', kind: 'branch' },
  { id: '201', name: '松溪村党支部', parentId: '20', kind: 'branch' },
  { id: '202', name: '茶坪村党支部', parentId: '20', kind: 'branch' },
  { id: '301', name: '市档案馆党支部', parentId: '30', kind: 'branch' },
  { id: '302', name: '公交集团司机党支部', parentId: '30', kind: 'branch' },
]
/**
 * Compares as text, so 101 and '101' find the same group; an unknown id, null included, gives
 * undefined.
 */
export const groupOf = (id: unknown) => groups.find(group => group.id === String(id))
/** The ids from the top down to the group, joined by commas. */
export const pathOf = (id: unknown): string => {
  const group = groupOf(id)
  // Climbs first and adds the own id last: '101' gives '1,10,101'. Above the top the result is '',
  // which `filter` drops, or the path would begin with a comma. A loop among the parents would
  // never end.
  return group ? [pathOf(group.parentId), group.id].filter(Boolean).join(',') : ''
}

export interface User extends Values {
  id: string
  username: string
  nickname: string
  mobile: string
  mainGroupId: string
  /** What `partyInfo` tells about the member. */
  party?: Values
}

/**
 * `more` is spread last and replaces whole fields: a `canGroups` given there takes the place of
 * the default list and is not merged with it.
 */
const member = (id: number, nickname: string, sex: '男' | '女', born: string, group: string, post: string, more: Values = {}): User => {
  const branch = groupOf(group)!
  // Somebody may belong directly to a committee: '101' leads to '10', while '10' stays '10'. Both
  // lookups rely on ids that exist in `groups`; a mistyped one throws here.
  const committee = groupOf(branch.kind === 'branch' ? branch.parentId : branch.id)!
  // Dates follow from the year of birth, so `born` must begin with four digits: 1988-04-12 gives
  // 2012-07-01 here and 2010-08-01 for `cjgzsj`.
  const joined = `${Number(born.slice(0, 4)) + 24}-07-01`
  // For `gzdw` the name is cut from its first 党 on: 澄湖街道党工委 becomes 澄湖街道办事处. A name without that
  // character, such as 市直机关工委, stays whole.
  return {
    id: String(id),
    username: String(id),
    userNo: String(id),
    nickname,
    fullname: nickname,
    qq: '',
    sex,
    birthday: born,
    mobile: `1380000${id}`,
    photo: `portrait-${id}`,
    type: '1',
    isIm: '0',
    mainGroupId: branch.id,
    mainGroupName: branch.name,
    dgwGroupId: committee.id,
    dgwGroupName: committee.name,
    canGroups: [{ groupId: branch.id, groupName: branch.name, userType: '1', dimId: '1' }],
    sysRoles: [],
    permissions: [],
    password,
    party: {
      mz: '汉族',
      csd: '雾桥市澄湖区',
      cjgzsj: `${Number(born.slice(0, 4)) + 22}-08-01`,
      rdsj: joined,
      xw: '学士',
      gzdw: committee.name.replace(/党.*$/, '办事处'),
      dzbzw: post,
      bgdh: `0570-8800${id}`,
    },
    ...more,
  }
}

const others: Parameters<typeof member>[] = [
  [1010, '苏晚晴', '女', '1991-02-14', '101', '宣传委员'],
  [1011, '程远舟', '男', '1987-08-09', '101', '组织委员'],
  [1012, '叶清和', '女', '1995-04-27', '101', '党员'],
  [1013, '宋怀瑾', '男', '1968-12-19', '101', '党员'],
  [1014, '白露', '女', '1996-09-08', '101', '预备党员'],
  [1015, '江行简', '男', '1983-07-23', '102', '党支部书记'],
  [1016, '温言', '女', '1989-03-05', '102', '党员'],
  [1017, '杜若谷', '男', '1974-11-30', '103', '党支部书记'],
  [1018, '池安然', '女', '1992-06-06', '103', '党员'],
  [1019, '方守正', '男', '1965-05-04', '201', '党员'],
  [1020, '黎小棠', '女', '1998-01-17', '201', '党员'],
  [1021, '罗向阳', '男', '1980-08-28', '202', '党支部书记'],
  [1022, '唐素心', '女', '1986-10-10', '301', '党支部书记'],
  [1023, '魏千里', '男', '1984-02-02', '302', '党支部书记'],
  [1024, '施云帆', '男', '1994-07-15', '302', '党员、驾驶员'],
]

/** Everybody can log in: with the number, or with 1380000 and the number. */
export const people = records<User>(() => [
  member(1001, '沈予安', '男', '1988-04-12', '101', '党员', { qq: '桥边的风', isIm: '1' }),
  member(1002, '林若溪', '女', '1982-09-03', '101', '党支部书记', { type: '2', isIm: '1', sysRoles: [{ code: 'ZBGLY' }] }),
  member(1003, '顾明远', '男', '1976-01-25', '10', '党工委组织委员', {
    type: '9',
    permissions: ['planInfo:post/trainingPlanInfo/sp', 'planInfo:post/trainingplanClass/sp'],
    canGroups: [{ groupId: '10', groupName: '澄湖街道党工委', userType: '1', dimId: '9' }],
    sysRoles: [{ code: 'LWGLY' }],
  }),
  member(1004, '秦晓禾', '女', '1990-11-08', '201', '村党支部书记、志愿服务队队长', {
    type: '6',
    canGroups: [{ groupId: '201', groupName: '松溪村党支部', userType: '6', dimId: '6' }],
    sysRoles: [{ code: 'LWUSER' }, { code: 'SQLW' }],
  }),
  member(1005, '陆知白', '男', '1979-06-18', '301', '驻村辅导老师', { type: '7', canGroups: [{ groupId: '301', groupName: '市档案馆党支部', userType: '7', dimId: '6' }] }),
  member(1006, '贺兰亭', '女', '1972-03-30', '301', '辅导部门负责人', { type: '8', canGroups: [{ groupId: '301', groupName: '市档案馆党支部', userType: '8', dimId: '6' }] }),
  member(1007, '许一诺', '男', '1999-12-01', '102', '入党积极分子', { type: '10' }),
  member(1008, '周小满', '女', '1993-05-21', '103', '党员', { weakPassword: true }),
  member(1009, '季长风', '男', '1985-10-16', '302', '党员、驾驶员', { isIm: '1' }),
  ...others.map(row => member(...row)),
  {
    id: '9000',
    username: 'guest',
    nickname: '游客',
    fullname: '游客',
    qq: '',
    mobile: '',
    photo: '',
    type: '0',
    isIm: '0',
    mainGroupId: '',
    canGroups: [],
    sysRoles: [],
  },
])

/** The user as the servers hand it out. */
export function publicUser({ password: _, party: __, weakPassword: ___, ...user }: User) {
  // The parameter has already split off the three fields, so this is a new object and the stored
  // record keeps them. Lists inside it are still shared with the record.
  return user
}

/**
 * Gives undefined for a user without `party`, such as the guest. The order of the spread matters:
 * `party` may replace the fields before it, but not the group and the encrypted mobile after it.
 */
export const partyInfoOf = (user: User) => user.party && {
  userId: user.id,
  userNo: user.username,
  fullname: user.fullname,
  sex: user.sex === '男' ? 'Male' : 'Female',
  ...user.party,
  dgwGroupId: user.dgwGroupId,
  dgwGroupName: user.dgwGroupName,
  mobile: encrypt(user.mobile),
}
