/*
 * Makes the quiz of a day and keeps the questions that members have sent in. Questions are written
 * with short `Options` pairs, which `options` expands for `topics` when the module loads, while
 * `contributions` keeps the pairs as they are. `groupOfDay` picks by arithmetic on the date, so
 * the same day gives the same questions with nothing stored, and lays a submission over them if
 * there is one.
 */
import type { Values } from './data'

/**
 * The second element is there for a right answer and left out for a wrong one.
 */
type Options = [text: string, right?: 1][]
/**
 * As a `const` this has the literal type 1, which the pair demands.
 */
const right = 1

/**
 * Flags and positions become text, and positions count from 1: the second option, if right, gets
 * right '1' and index '2'.
 */
const options = (list: Options): Values[] => list.map(([title, isRight], at) => ({ title, right: isRight ? '1' : '0', index: String(at + 1) }))
/**
 * The order of the two answers is fixed; the mark alone moves.
 */
const judged = (isTrue: boolean): Options => isTrue ? [['正确', right], ['错误']] : [['正确'], ['错误', right]]

/** The questions of the daily quiz by type; a day takes one of each, in this order. */
const topics: Record<string, Values[]> = {
  1: [
    { title: '党支部党员大会一般多久召开一次？', ext: options([['每月一次'], ['每季度一次', right], ['每半年一次'], ['每年一次']]), learnTxt: '党支部党员大会是党支部的议事决策机构，由全体党员参加，一般每季度召开一次。\n资料来源：《中国共产党支部工作条例（试行）》', fileId: 'scene-3' },
    { title: '预备党员的预备期为多长时间？', ext: options([['三个月'], ['半年'], ['一年', right], ['两年']]), learnTxt: '预备党员的预备期为一年，从支部大会通过其为预备党员之日算起。\n资料来源：《中国共产党章程》' },
    { title: '有正式党员多少人以上，应当成立党支部？', ext: options([['3人', right], ['5人'], ['7人'], ['10人']]), learnTxt: '凡是有正式党员3人以上的，都应当成立党支部。\n资料来源：《中国共产党支部工作条例（试行）》' },
  ],
  2: [
    { title: '“三会一课”中的“三会”是指哪些会议？', ext: options([['支部党员大会', right], ['民主生活会'], ['支部委员会会议', right], ['党小组会', right]]), learnTxt: '“三会一课”是指定期召开支部党员大会、支部委员会会议、党小组会，按时上好党课。' },
    { title: '党员享有下列哪些权利？', ext: options([['参加党的有关会议', right], ['对党的工作提出建议和倡议', right], ['行使表决权、选举权', right], ['拒绝参加组织生活']]), learnTxt: '党员的权利包括参加党的有关会议、阅读党的有关文件、对党的工作提出建议和倡议，行使表决权、选举权，有被选举权。' },
  ],
  3: [
    { title: '党员可以只交党费、不参加组织生活。', ext: options(judged(false)), learnTxt: '每个党员，不论职务高低，都必须编入党的一个支部、小组或其他特定组织，参加党的组织生活。' },
    { title: '主题党日每月相对固定一天开展。', ext: options(judged(true)), learnTxt: '党支部每月相对固定1天开展主题党日，组织党员集中学习、过组织生活、进行民主议事和志愿服务等。' },
  ],
  4: [
    { title: '中国共产党人的初心和使命，就是为中国人民谋[@][@]，为中华民族谋[@][@]。', ext: options([['幸福', right], ['复兴', right]]), learnTxt: '中国共产党人的初心和使命，就是为中国人民谋幸福，为中华民族谋复兴。' },
    { title: '党的根本宗旨是全心全意[@][@][@][@][@]。', ext: options([['为人民服务', right]]), learnTxt: '党坚持全心全意为人民服务。' },
  ],
  member: [
    { topicType: '1', originFlag: '2', originOrgName: '柳岸社区党支部', originName: '池安然', title: '澄湖绿道上的党群驿站每天几点开门？', ext: options([['6:30'], ['8:00', right], ['9:00'], ['10:00']]), learnTxt: '澄湖绿道沿线六个党群驿站每天8:00至20:00开放，提供饮水、充电和应急药品。\n资料来源：澄湖街道公告栏', fileId: 'scene-22' },
    { topicType: '2', originFlag: '4', originOrgName: '市档案馆党支部', originName: '唐素心', title: '查阅自己的婚姻登记档案要带什么？', ext: options([['身份证', right], ['工作证明'], ['查档申请表', right], ['户口本复印件']]), learnTxt: '本人查阅婚姻登记档案，凭身份证填写查档申请表，当场办结。\n资料来源：市档案馆服务指南' },
  ],
}

/** The group of a day ("2026-03-05"), open or as somebody has answered it. */
export function groupOfDay(day: string, submission?: Values[]) {
  // "2026-03-05" becomes 20260305. Text that is no such date gives NaN, for which no question can
  // be found.
  const number = Number(day.replace(/-/g, ''))
  return {
    id: `quiz-${day}`,
    subResult: submission ? '1' : '0',
    topicFlag: number % 7 ? '1' : '0',
    topicList: Object.entries(topics).map(([topicType, all], at) => {
      // Adding `at` keeps the types from moving in step. For 20260305 type 1 takes its first
      // question (remainder 0 of 3) and `member` its second (20260309 % 2 = 1). The key serves as
      // `topicType` unless the question brings its own, as those under `member` do.
      const { ext, ...topic } = { topicType, ...all[(number + at) % all.length] } as Values
      // Answers are matched by position, not by id, so a submission must keep the order of
      // `topicList`. A missing one counts as no answers.
      const given = submission?.[at]?.subResult ?? []
      // What was given for an option is spread over it and wins where names agree; spreading
      // undefined adds nothing. `ext` leaves as JSON text, not as a list.
      return { id: `${day}-${at + 1}`, ...topic, ext: JSON.stringify(ext.map((option: Values, nr: number) => ({ ...option, ...given[nr] }))) }
    }),
  }
}

/** What members have asked themselves. */
export const contributions: [type: string, title: string, answers: Options, learnTxt: string][] = [
  ['1', '望桥社区便民服务站周六上午是否开放？', [['全天不开放'], ['只开放上午', right], ['只开放下午'], ['全天开放']], '望桥社区便民服务站周一至周五全天开放，周六开放上午。\n资料来源：望桥社区公众号'],
  ['2', '社区“红色小屋”可以提供哪些服务？', [['免费饮水', right], ['手机充电', right], ['房产登记'], ['雨伞借用', right]], '“红色小屋”为户外工作者提供饮水、充电、热饭和雨伞借用。\n资料来源：澄湖街道便民手册'],
  ['1', '办理流动党员登记，应当找哪里的党组织？', [['户籍地'], ['流入地', right], ['出生地'], ['毕业院校']], '党员外出地点相对固定、时间6个月以上的，到流入地党组织报到。\n资料来源：《中国共产党支部工作条例（试行）》'],
  ['2', '澄湖绿道上禁止哪些行为？', [['骑电动车', right], ['慢跑'], ['野外烧烤', right], ['拍照']], '绿道仅供步行和骑行，禁止机动车、电动车和明火。\n资料来源：澄湖绿道管理公告'],
  ['3', '社区议事厅每月第一个周六上午开放。', judged(true), '望桥社区议事厅每月第一个周六上午9点开始，居民可以提前报名议题。\n资料来源：望桥社区公告栏'],
  ['3', '垃圾分类中，用过的餐巾纸属于可回收物。', judged(false), '用过的餐巾纸沾有污渍，属于其他垃圾。\n资料来源：雾桥市生活垃圾分类指南'],
]
