/*
 * Keeps the suggestions that members send to those who run the platform, and fills a help channel
 * with common questions. The suggestions live in one record set, seeded from the samples;
 * suggestAdd appends to it and the two query handlers read from it. The questions take another
 * road: they are handed to plan once, when the module loads, and no handler here serves them.
 */
import { plan } from '../contents'
import type { Values } from '../data'
import { newId, now, records } from '../data'
import type { User } from '../people'

// Suggestions to those who run the platform

interface Suggestion extends Values { id: string, userId: string, title: string, content: string, files: string, sfhf: '0' | '1', hhnr: string }

/**
 * The sample replies open with this through a template, and most run straight on after it, so it
 * has to end with its own full stop.
 */
const thanks = '您好，感谢您对泊岚桥平台的关心和支持。'
/**
 * A row without the third entry is a suggestion still unanswered. The fourth holds file names
 * joined by commas, not an array. Position counts too, as it sets the id and the age of the
 * suggestion.
 */
const samples: [title: string, content: string, hhnr?: string, files?: string][] = [
  ['建议首页增加大字版', '支部里有不少老党员，手机上的字太小，看文章很吃力。\n能不能在设置里加一个“大字版”，一键把字号调大？'],
  ['播报到一半会自动停止', '听文章播报时，切到别的应用再回来，声音就停了，需要重新点一次播放。手机型号和系统版本见截图。', `${thanks}\n\n您反映的问题已经复现，是后台播放权限的设置造成的。请在手机的“应用管理”里允许泊岚桥在后台运行；下一个版本会在首次播放时提醒用户打开这一权限。`, '播放页面.png,系统版本.JPG,操作步骤说明.pdf'],
  ['积分明细能否按月份查看', '每次核对积分都要一直往下翻，建议加上按月份筛选，再给出当月合计。', `${thanks}按月查看积分明细的功能已列入开发计划。`],
  ['会议签到时定位不准，人在会场却提示“不在签到范围内”', '上周五的主题党日，会场在社区服务中心二楼，有四位党员签到时都提示不在范围内，最后由书记代为登记。', `${thanks}签到范围由会议发起人设置，默认200米。室内定位可能有偏差，建议把范围调整为500米。`, '签到提示.png'],
  ['希望短视频可以倍速播放', '课程视频比较长，希望能选择1.25倍和1.5倍速度。'],
  ['通知消息太多，重要的容易漏看', '建议把必读的通知置顶，并用红色标出来。', `${thanks}自本月起，必读通知会显示“必读”标记，并在首页滚动提醒。`],
  ['修改头像后别处还是旧头像', '换了头像以后，评论区里显示的还是原来的照片。', `${thanks}头像会在五分钟内更新，如仍未更新，请在“设置”中清除缓存后重新登录。`],
  ['每日一答的解析可以再详细一些', '有些题目只给出答案，建议附上出处，方便大家进一步学习。', `${thanks}题库老师已开始为题目补充出处，也欢迎您在“我要出题”中投稿。`],
  ['建议增加支部之间的交流板块', '想看看别的支部是怎样开展活动的。', `${thanks}您可以在“支部空间”里查看其他支部公开的活动记录。`],
  ['字体颜色太浅', '列表里的日期和来源看不清楚。', `${thanks}新版本已加深辅助文字的颜色。`],
  ['登录时收不到验证码', '连续试了三次，都没有收到短信。', `${thanks}请检查手机是否拦截了通知类短信；如仍收不到，请联系所在支部核对登记的手机号码。`],
  ['谢谢平台的工作人员', '上次提的建议很快就改好了，给你们点赞！', `${thanks}`],
]

/**
 * Whether there is a reply decides sfhf, so the flag and hhnr agree from the start. The fourth
 * sample (nr 3) becomes suggestion-4 and is dated now(28), so later rows are older. The samples
 * belong to user 1002, so other members begin with none.
 */
const suggestions = records<Suggestion>(() => samples.map(([title, content, hhnr = '', files = ''], nr) =>
  ({ id: `suggestion-${nr + 1}`, userId: '1002', title, content, files, sfhf: hhnr ? '1' : '0', hhnr, createTime: now(1 + nr * 9) })))

/**
 * Takes three fields out of the request and sets the rest itself, so the sender cannot hand in an
 * owner or a reply.
 */
export const suggestAdd = ({ title, content, files }: Values, user: User) =>
  void suggestions.add({ id: newId(), userId: user.id, title, content, files, sfhf: '0', hhnr: '' })
export const suggestQueryList = (query: Values, user: User) => suggestions.page(query, ({ userId }) => userId === user.id)
export const suggestByid = ({ id }: Values) => suggestions.get(id)

// The questions that members ask most, with their answers

const steps = (...lines: string[]) => lines.map((line, nr) => `<p>${nr + 1}. ${line}</p>`).join('')
/**
 * The blanks make sure that the picture fields and the short title exist as text. Spread last,
 * more replaces them where a question has its own.
 */
const question = (title: string, contents: string, more: Values = {}) =>
  ({ title, contents, listPic: '', listPicUrl: '', picOssUrl: '', shortTitle: '', ...more })

plan(['questions', '常见问题', 'help', {
  titles: [
    question('第一次使用泊岚桥，怎样登录？', `<p>党员的账号由所在支部统一开通，不需要自己注册。</p>${steps('打开泊岚桥，输入手机号码和初始密码；', '按提示设置新密码，密码须包含字母、数字和符号；', '登录后在“我的—设置”里可以更换头像和昵称。')}<p>还没有开通账号的，可以先点“游客登录”浏览公开内容。</p>`, { isTop: 1, listPic: 'scene-6', shortTitle: '三步完成登录', files: ['泊岚桥使用手册.pdf'] }),
    question('学习积分是怎样计算的？', `<p>积分每天零点更新，主要来自四个方面：</p>${steps('阅读文章：每篇停留三十秒以上计分；', '观看视频：累计每满三分钟计分；', '每日一答：答对全部题目另有奖励；', '参加组织生活：签到后由支部确认。')}<p>具体分值以“积分规则”为准。</p>`, { isTop: 1, listPic: 'scene-17' }),
    question('忘记密码怎么办？', steps('在登录页点“忘记密码”；', '输入登记的手机号码，获取验证码；', '验证通过后设置新密码。')),
    question('手机号码换了，怎样修改？', '<p>在“我的—设置—修改手机号码”里填写新号码，验证后立即生效。原号码已停用的，请联系支部书记在后台修改。</p>'),
    question('收不到会议通知怎么办？', '<p>请先检查手机是否允许泊岚桥发送通知。通知同时会出现在首页右上角的“通知消息”里，不会因为关闭提醒而丢失。</p>', { listPic: 'scene-3' }),
    question('会议签到提示“不在签到范围内”，应该怎样处理？', steps('打开手机的定位服务，并允许泊岚桥使用位置；', '走到窗边或室外，等待几秒后重试；', '仍不成功的，请会议发起人代为登记，并选择原因。')),
    question('每日一答错过了，可以补答吗？', '<p>可以。在积分商城用积分兑换“补答题”，再到订单里选择要补答的日期。每张补答券只能使用一次。</p>', { listPic: 'scene-8' }),
    question('怎样把文章转发给其他同志？', '<p>打开文章，点右下角的分享图标，可以转发到岚友圈、微信，或发送给支部的群聊。</p>'),
    question('支部空间里的照片由谁上传？', '<p>支部书记和管理员可以上传。普通党员可以在“支部话题”里发表照片和文字。</p>'),
    question('组织关系转接后，支部信息没有变化？', '<p>组织关系转接完成后，系统在次日凌晨同步。超过三天仍未更新的，请联系新支部的管理员。</p>'),
    question('怎样调整文章的字号？', '<p>文章的字号跟随手机系统设置。请在手机的“显示与亮度”里调整字体大小。</p>'),
    question('使用泊岚桥会消耗很多流量吗？', '<p>浏览文字和图片消耗很少。观看视频建议连接无线网络。</p>'),
    question('怎样为自己的支部提建议？', '<p>关于平台的建议，请在“岚桥信箱”里填写；关于支部工作的建议，可以直接向支部书记反映，或在组织生活会上提出。</p>'),
  ],
}])
