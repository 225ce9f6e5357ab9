/*
 * Registers the city's channels at import time: a single call to plan takes one tuple per channel,
 * with its key, its name and the titles or albums it offers. Two small builders give most titles
 * their picture fields, and the one for video adds a film name. The two page handlers at the end
 * pass a fixed channel key to specialList. Addresses that depend on the visitor are getters, so
 * visit() runs when they are read and not while the channels are being set up.
 */
import { plan } from '../contents'
import type { Values } from '../data'
import { day, visit } from '../data'
import { specialList } from './content'

// The city's own programmes: course videos, daily news and the radio

/** A film in the format of a television, below a cover of the same kind. */
const film = (scene: number, title: string, more: Values = {}) =>
  ({ title, listPic: `scene-${scene}`, listPicUrl: '', picOssUrl: '', film: `wide-${scene % 10}`, ...more })
const track = (scene: number, title: string, more: Values = {}) =>
  ({ title, listPic: `scene-${scene}`, listPicUrl: '', picOssUrl: '', ...more })

// videoUrl has to stay outside the film() call: handed over in more, the getter would be run by
// the spread and its origin fixed at import. Both builders spread more last, so listPic: '' does
// replace the scene. The daily news takes six scenes in turn and adds 10 for odd values of back:
// back 1 gives 10 + 10 = scene 20, and back 7 gives 20 again.
plan(['courses', '课件点播', '0', {
  kind: 'video',
  titles: [
    film(3, '怎样开好一次支部党员大会', { shortTitle: '支部工作微课堂·第一讲' }),
    film(10, '望桥故事：一座桥与一个支部'),
    film(6, '发展党员二十五步流程详解，从递交申请书到按期转正每一步都不能少', { shortTitle: '组织员业务课' }),
    film(14, '茶山上的党课', { listPic: '' }),
    film(13, '民主评议党员怎么评', { shortTitle: '支部工作微课堂·第二讲' }),
    film(9, '一粒种子的乡村振兴课'),
    film(23, '“三会一课”记录常见问题', { shortTitle: '支部工作微课堂·第三讲', views: undefined }),
    film(20, '雾桥老码头的红色记忆'),
    film(16, '党务公开目录怎么编'),
    film(24, '茶坪村：一片叶子富了一方人', { videoSummary: '走进茶坪村，听老支书讲一片茶叶的来历。' }),
    film(33, '谈心谈话的八个技巧', { shortTitle: '书记沙龙' }),
    film(30, '航拍：桥上桥下二十年'),
    film(26, '党费收缴使用管理问答'),
    film(19, '丰收课堂：合作社的账本'),
  ],
  albums: {
    支部书记十日谈: [
      film(43, '第一日：上任先做哪三件事'),
      film(36, '第二日：把台账变薄'),
      film(34, '第三日：到田埂上开会'),
      { ...film(40, '第四日：参观红色展馆（网上展厅）'), get videoUrl() { return `${visit().origin}/platform/exhibition.html` } },
    ],
  },
}], ['fm', '岚桥FM', '0', {
  kind: 'audio',
  titles: [
    track(41, '晨间播报：今天的望桥', { shortTitle: '每天七点更新' }),
    track(32, '夜读：灯塔下的来信', { shortTitle: '夜读' }),
    track(18, '老街灯影里的支部往事'),
    track(25, '种树的人'),
    track(12, '湖畔夜话：年轻人为什么回来', { shortTitle: '湖畔夜话' }),
    track(7, '末班车上的党员司机'),
  ],
  albums: {
    听见初心: ['星火', '渡口', '黎明', '远行', '归来'].map((name, nr) => track(5 + nr * 7, `听见初心·第${nr + 1}集：${name}`)),
    方言说政策: ['医保怎么报', '养老金怎么领', '宅基地怎么办'].map((name, nr) => track(1 + nr * 10, `方言说政策：${name}`)),
  },
}], ['news-city', '澜坪新闻联播', '0', { kind: 'video', pic: 'scene-2', titles: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map(back =>
  film([3, 10, 6, 14, 9, 20][back % 6] + back % 2 * 10, `澜坪新闻联播 ${day(back)}`, { createTime: `${day(back)} 19:30:00` }))}], ['news-party', '党建播报', '0', { kind: 'video', pic: 'scene-3', titles: [
  film(13, '基层党建观摩活动在澄湖举行', { source: '澄湖街道融媒体中心“党建第一线”联合报道组' }),
  film(19, '丰收节上的党员突击队', { source: '北岭镇党委' }),
  film(4, '产业联合党委走进茶乡', { source: '' }),
] }], ['news-life', '民生直通车', '0', { kind: 'video', pic: 'scene-7', titles: [
  film(20, '渡口撤了，桥通了'),
  film(26, '一张“回音卡”的旅程'),
] }], ['news-paper', '澜坪日报', '0', { pic: 'scene-6', titles: [
  { title: '澜坪日报电子版', get sourceUrl() { return `${visit().origin}/platform/paper.html` } },
] }])

/**
 * channelId follows the spread, so a channelId in the query cannot lead to another channel.
 */
export const bigVideoPage = (query: Values) => specialList({ ...query, channelId: 'courses' })
export const fmPage = (query: Values) => specialList({ ...query, channelId: 'fm' })
