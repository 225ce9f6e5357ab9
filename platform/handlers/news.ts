/*
 * Registers the theme activities and special topics through plan while the module loads, so
 * importing it is what adds them. One topic has its videoUrl as a getter, which asks for the
 * visit's origin when the property is read. The one handler shows a stored content as a
 * notification.
 */
import { contents, detailOf, plan } from '../contents'
import type { Values } from '../data'
import { visit } from '../data'

// The theme activities

plan(
  ['theme-story', '[评]百年故事', 'theme', { titles: [
    { title: '一条红船的航程', isTop: 1 },
    '延安窑洞里的灯光',
    '从雾桥出发的南下干部',
    '三代人的入党志愿书',
    '老兵周怀山的军功章',
    '一张泛黄的支部会议记录',
    '铁路工人夜校旧址寻访记',
    '档案里的第一份党费收据',
  ], albums: { 口述史里的雾桥: ['渡口老船工说起一九四九', '第一任供销社主任的算盘', '水库工地上的女子突击队'] } }],
  ['theme-song', '歌声嘹亮', 'theme', { titles: ['合唱团的四十个傍晚', '“唱支山歌给党听”走进社区', '公交车队快闪记', '老歌新唱：年轻人的编曲课'] }],
  ['theme-visit', '红色打卡', 'theme', { titles: ['北岭哨所：海拔最高的党课', '澄湖交通站：一盏灯笼的暗号', '老码头：仓库变成展厅', '松溪渡口：摆渡人的名册'] }],
)

// The special topics

plan(['8880', '专题', '0', {
  titles: [
    { title: '致敬“最美逆行者”', source: '雾桥组工' },
    { title: '主题教育学习专区', get videoUrl() { return `${visit().origin}/platform/study.html?column=3` } },
    '乡村振兴一线党旗红',
    { title: '城市基层党建示范创建', shortTitle: '——十二个示范点的经验' },
    '作风建设永远在路上',
  ],
  albums: {
    学习贯彻全会精神: ['全会公报十二个关键词', '宣讲团走进百姓茶馆', '支部学习参考：怎样上好一堂全会党课', '一图读懂全会部署', '基层代表谈体会', '青年党员学习小组的三次讨论', '从全会看民生', '专家解读：高质量发展', '党校教师的备课笔记', '板凳会上的问与答', '驻村干部的学习日记', '全会精神进企业'],
    清廉雾桥: ['家风故事：母亲的账本', '廉洁文化长廊开放', '一封没有拆开的信'],
  },
}])

/**
 * The title comes from the content's main part, the text from its extension; the type is the same
 * whichever id is asked for.
 */
export function notifyDetail({ id }: Values) {
  const { newsContent, newsContentExt } = detailOf(contents.get(id))
  return { type: '版本更新', contentTitle: newsContent.title, contents: newsContentExt.contents }
}
