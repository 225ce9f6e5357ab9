/*
 * Serves fixed lookup lists in two shapes. `dictValue` joins a category and a tree key to find
 * entries with key, name and value, while `findDictList` finds value and label pairs by one type
 * name and can leave some out. In both, an unknown name is refused, not answered with an empty
 * list. Most tree lists are built by `list`; those written out in full need their own descriptions
 * or values.
 */
import type { Values } from '../data'
import { refuse } from '../data'

/** The entries in their order; a key that says something stands before ":". */
const list = (...entries: string[]) => entries.map((entry, index) => {
  // Reversing puts the name first, so a missing key falls back to the position, counted from 1.
  // "10:待参会" gives key "10", "video:1" gives key "video" with "1" as name and value, and a plain
  // first entry gets key "1". An entry may hold one colon at most, as further parts would be lost.
  // Inserting a plain entry renumbers the plain ones after it.
  const [name, key = String(index + 1)] = entry.split(':').reverse()
  return { key, name, value: name, descp: '' }
})

/** Dictionaries by category and tree key. */
const trees: Record<string, Values[]> = {
  'LQTT/YDDLSFXYDK': [{ key: '1', name: '异地登录检测', value: 'true' }],
  'BLQ_/APPSSKMRGJZ': list('主题党日'),
  // How the content of a channel opens (1 video, 2 audio, 3 video popup), and whether it takes comments.
  'LQTT/LMLX': list('video:1', 'audio:2', 'podcast:3'),
  'LQTT/BNPLDLM': list('silent:false'),
  'LQTT/ZTHD': list('红色雾桥'),
  'LQTT/BGGCXSGM': [{ key: '1', name: '现场会导览', descp: '沿着澄湖绿道走一圈，看六个示范点怎样把支部建在网格上、把服务送到家门口。点开地图上的红旗，听讲解、看全景。' }],
  'DANG_WU_/APPSJSHYK': [
    { key: '1', name: '提示', descp: '司机党员可在群内参加三会一课' },
    { key: '2', name: '申诉', descp: '' },
  ],
  'DANG_WU_/org_life_user_state': list('00:未开始', '10:待参会', '20:进行中', '30:未登记', '40:已登记', '50:未签到', '60:已签到', '70:已请假', '80:已取消', '90:无效会议'),
  'DANG_WU_/exam_topic_handle_flag': list('0:待处理', '1:已采用', '2:未采用'),
  'DANG_WU_/ZJDX': list('医护人员', '社区工作者', '人民教师', '公交司机', '环卫工人', '消防救援人员', '志愿者'),
  'DANG_WU_/DJJY': list('基层党组织书记', '新党员', '青年党员', '老年党员', '退役军人党员', '流动党员', '其他'),
  'DANG_WU_/DJJYSZLY': list('农村', '街道社区', '机关单位', '事业单位', '国企', '学校', '公立医院', '其他'),
  'GBZX/XSXG': [
    { key: '1', name: '学时提醒', descp: 'E44B45_学时' },
    { key: '2', name: '培训通知', descp: 'F39A3C_培训' },
    { key: '3', name: '志愿服务', descp: '3AA876_志愿' },
    { key: 'PARTY_NODE_ZZSH', name: '会议通知', descp: '638f24_会议' },
    { key: 'PARTY_NODE_HJTX', name: '换届提醒', descp: 'de6d00_换届' },
  ],
  'CAT_MALL_/MERCHANTS_TYPE_': list('餐饮美食', '生活超市', '文化图书', '健康运动', '亲子教育'),
  'CAT_MALL_/DDCXZ': list('临时有事', '突然不想去了', '天气不好', '其他'),
  'SBD_/FWSJ-XQ': list('周一', '周二', '周三', '周四', '周五', '周六', '周日'),
  // The reports have these keys as numbers.
  'SBD_/ZYTZ': list('01:医疗急救', '02:法律咨询', '03:家电维修', '04:文艺辅导', '05:心理疏导', '06:书法绘画', '07:园艺养护', '08:电脑网络'),
  'DJSJK_/DYLB_': list('正式党员', '预备党员', '发展对象', '入党积极分子'),
  'DJSJK_/MZ_': list('01:汉族', '02:蒙古族', '03:回族', '08:壮族', '11:满族', '13:土家族', '22:畲族'),
  'DJSJK_/XB': list('男', '女'),
  'LW/XL': list('研究生', '大学本科', '大学专科', '高中', '初中'),
  'LW/SQHDZDBZFS': list('自有产权', '长期租用', '共建共用', '开发商提供'),
}

/**
 * The answer is the stored array itself, shared by later calls, so callers must not change it.
 */
export const dictValue = ({ catKey, treeKey }: Values) => trees[`${catKey}/${treeKey}`] ?? refuse('字典不存在')

const partyLists: Record<string, [value: string, label: string][]> = {
  node_msg_feed_type: [['0', '未反馈'], ['1', '按时参加'], ['2', '请假'], ['3', '已知悉']],
  org_life_sign_casetype: [['1', '手机没电'], ['2', '忘带手机'], ['3', '年老不会使用手机'], ['4', '其他原因']],
  org_info_type: [['1', '社区党支部'], ['2', '农村党支部'], ['3', '机关党支部'], ['4', '两新党支部']],
  SHYKLX: [['zbdydh', '支部党员大会'], ['ztdr', '主题党日'], ['dk', '党课'], ['qt', '其它']],
}

/**
 * `excludeType` may name several values separated by commas: "dk,qt" on `SHYKLX` leaves `zbdydh`
 * and `ztdr`. The conversion to text lets a single number work too.
 */
export const findDictList = ({ dictType, excludeType = '' }: Values) => (partyLists[dictType] ?? refuse('字典不存在'))
  .filter(([value]) => !String(excludeType).split(',').includes(value))
  .map(([value, label]) => ({ value, label }))
