/*
 * Supplies the dashboard with a user's place in the organisation, completion figures and a ranking
 * of committees. Groups, branches and notices come from their own modules, while the figures are
 * constants or computed from a committee's position. Loading the module also passes a channel of
 * articles to `plan`, so importing it has an effect beyond its exports.
 */
import { plan } from '../contents'
import type { Values } from '../data'
import { day } from '../data'
import type { User } from '../people'
import { groupOf, groups, pathOf } from '../people'
import { branches } from './branch'
import { branchNotices } from './notices'

// The party-affairs dashboard

/** Most users belong to a branch; who leads a department sees the branches of its committee. */
export function getDwxxByZbsjId(_: Values, user: User) {
  const group = groupOf(user.mainGroupId)
  // A main group that is not found also counts as above, since undefined is not "branch". This is
  // why `group.id` on the next line is read only when a group exists.
  const isAbove = user.type === '8' || group?.kind !== 'branch'
  return { ptype: isAbove ? '2' : '1', path: pathOf(isAbove ? user.dgwGroupId : group.id) }
}

/**
 * `alias` and `cover` stay undefined when the main group has no matching group or branch record.
 */
export const getOrgInfoByUser = (_: Values, { mainGroupId, type }: User) => ({
  id: mainGroupId,
  alias: groupOf(mainGroupId)?.name,
  cover: branches.find(mainGroupId)?.cover,
  maintainable: type === '2' ? '2' : '4',
  nodeList: branchNotices.all().map(({ id, title }) => ({ id, title })),
})

export const homeActivationInfo = () => ({ todayLogin: 8642, todayActivationGroup: 397 })

export function complete() {
  // Turning the parts into numbers drops leading zeros, so a month of "05" is shown as 5月.
  // `endTime` keeps the unconverted form.
  const [year, month, date] = day().split('-').map(Number)
  return {
    title: `截至<span style="color: #043b8b; font-size: 18px">${year}年${month}月${date}日</span>组织生活完成情况`,
    endTime: day(),
    completeList: [
      { typeName: '支部党员大会', completeRate: 100, completeNum: 4, num: 4 },
      { typeName: '支部委员会', completeRate: 0, completeNum: 9, num: 12 },
      { typeName: '党小组会', completeRate: 58, completeNum: 7, num: 12 },
      { typeName: '党课', completeRate: 0, completeNum: 0, num: 4 },
    ],
  }
}

/** Leading members may compare the committees. */
export const zzshpmQx = (_: Values, { type }: User) => ['2', '9'].includes(type) ? '1' : '0'

/**
 * The committees from `groups` come first, followed by eleven named ones with ids c0 to c10.
 * Position matters, because `dgwRank` computes the rates from it.
 */
const committees = [
  ...groups.filter(({ kind }) => kind === 'committee'),
  ...['教育局党委', '卫生健康局党委', '交通运输局党委', '国资委党委', '两新工委', '公安局党委', '农业农村局党委', '白鹭镇党委', '青石镇党委', '云岭乡党委', '桃溪街道党工委']
    .map((name, nr) => ({ id: `c${nr}`, name })),
]
/**
 * The remainder lies between 0 and 70 for types from zero up, so rates run from 30 to 100. For
 * type 1 the committee at index 3 gets 3 * 7 + 13 = 34, hence 66; index 10 gives 83, wrapped to
 * 12, hence 88. Sorting works on the new array made by `map`, so `committees` keeps its order and
 * the rates stay repeatable.
 */
export const dgwRank = ({ type }: Values) => committees
  .map(({ id, name }, nr) => ({ groupId: id, groupName: name, completeRate: Math.max(0, 100 - (nr * (6 + Number(type)) + 13 * Number(type)) % 71) }))
  .sort((a, b) => b.completeRate - a.completeRate)

// What party workers should know

plan(['8', '党务知识', '0', {
  titles: [
    '发展党员有哪几个阶段、二十五个步骤',
    '党费收缴、使用和管理问答',
    '支部委员会怎样开好组织生活会',
    '转接组织关系要带哪些材料',
    '流动党员怎样参加组织生活？',
    '主题党日活动“六有”标准',
    '党小组会记录本填写示范',
    '预备党员的权利和义务',
    '民主评议党员的五个环节',
    '换届选举工作流程图解',
    '党课备课：从选题到课件',
    '党员档案里该有哪些材料',
    '入党积极分子培养考察登记表怎么写',
    '“三会一课”常见问题十问',
    '党内表决：举手还是投票',
    '支部书记离任交接清单',
    '处置不合格党员的政策界限',
    '党旗党徽使用须知',
    '基层党组织设置与调整的程序',
    '党员教育培训学时怎样计算',
    '党内关怀帮扶申请指南',
    '支部工作手册电子版使用说明',
  ].map((title, nr) => ({ title, listPic: nr % 7 === 4 ? '' : `scene-${(nr * 7 + 3) % 50}` })),
  albums: {
    党内法规汇编: ['中国共产党支部工作条例要点', '党员教育管理工作条例要点', '基层组织选举工作条例要点'],
    支部工作示范文本: ['会议通知范本', '会议记录范本', '组织生活会方案范本', '民主评议测评表范本'],
  },
}])
