/*
 * Builds the sample news of the platform: channels, the articles, videos and recordings in them,
 * and the queries that lists and detail pages run on both. Everything starts from the one table of
 * plans. `all` expands it with the albums, and from that the two collections derive their rows
 * when a visitor first reads them. `search` filters a visitor's rows, `pageOfContents` cuts a page
 * out of them, and `detailOf` adds the body that lists leave out. Sample addresses need the origin
 * of the current visit, so contents can be built only while a request is being handled.
 */
import type { Values } from './data'
import { day, pageOf, records, visit } from './data'

/**
 * Only these four fields are typed. The rest of what `contentOf` fills in passes through `Values`
 * unchecked.
 */
export interface Content extends Values { id: string, title: string, channelId: string, createTime: string }
/**
 * `parentId` is the id of the channel above; for an album that is the channel it belongs to.
 */
export interface Channel extends Values { id: string, channelName: string, parentId: string }

/** An absolute address of a sample file; its name decides what it is. */
export const sampleAddress = (name: string) => `${visit().origin}/storage/samples/${name}`

// Channels on which the app's behaviour rests
export const podcastChannel = '41d29e64c0ea0633124de26fc6e99b35'
/**
 * At 32 characters this id is too long to stand in front of item numbers, so `contentOf` uses its
 * first six: the first item is "1deda3001".
 */
export const todayChannel = '1deda3e0e5ff41c99706f69544a41927'
export const bulletinCollection = 'b4d0c7a95e3f4f21a86c1d927be05f38'
export const serviceCentreChannel = 'adf9acac406b4410a8e79d0fd6dcaf6b'

/**
 * An item's own kind wins over its channel's, and without either it is an article.
 */
type Kind = 'article' | 'video' | 'audio'
/**
 * A plain string is just a title. The other fields of a record replace what `contentOf` would
 * generate.
 */
type Item = string | Values & { title: string, kind?: Kind }
/**
 * Keys other than `titles` and `albums` end up on the channel's own row, which is how `broken` and
 * `isAlbum` get there.
 */
interface Plan extends Values { titles?: Item[], kind?: Kind, albums?: Record<string, Item[]> }

/**
 * The channels by name. Each title is one item, the newest first; a record says more about it. An album is a channel
 * within its channel. A feature adds its own channels here, or with `plan`.
 */
const plans: [id: string, channelName: string, parentId: string, plan?: Plan][] = [
  ['2', '推荐', '1', { titles: [
    '市委召开常委会会议 研究部署基层党建重点任务',
    '一座桥，一群人：望桥社区党群议事会里的三百六十五天',
    '“红色代办”进村入户 群众办事不出村',
    '夜校灯火亮起来，青年党员讲师团走进产业园',
    '党员突击队连夜转移低洼处群众',
    '雾桥老码头变身党性教育实践基地',
    '把支部建在网格上，矛盾化解在家门口',
    '“书记开讲”：我们为什么要啃下这块硬骨头',
    '从一份民情日记看基层治理的温度',
    '清晨六点的巡河路',
    '柳岸社区：小板凳会开出大民生',
    '新就业群体有了“暖心驿站”',
    '松溪村党支部：三年修通八里产业路',
    '市直机关开展“走流程、解难题”活动',
    '老党员宋怀瑾和他的五十本工作笔记',
    '茶坪村的春天从一片茶叶开始',
    '公交车上的流动党课',
    '一张“回音卡”，让意见件件有着落',
    '党旗飘在防汛堤上',
    '“三张清单”压实党建责任',
    '澄湖街道试点楼栋党小组',
    '干部下沉一线，问题就地销号',
    '支部联建，山里的枇杷进了城',
    '深夜食堂里的移动党员之家',
  ] }],
  ['5', '要闻', '1', { titles: [
    '全市组织工作会议召开',
    '我市新增十二个基层党建示范点',
    '“七一”前夕走访慰问老党员、生活困难党员',
    '基层减负十条措施落地见效',
    '党员发展质量提升工程启动',
    '市委党校秋季学期开学',
    '两新组织党建工作推进会举行',
    '农村党员冬训全面展开',
    '年度组织生活会和民主评议党员工作部署',
    '城市基层党建观摩活动在澄湖举行',
    '驻村干部召回培训班开班',
    '党群服务中心错时延时服务正式推行',
  ] }],
  ['grassroots', '基层动态', '1', {
    titles: ['北岭镇：“板凳课堂”讲到田埂上', '档案馆党支部：把红色档案送进校园', '望桥社区为独居老人装上一键呼叫', '松溪村党员带头拆旧建新', '柳岸社区邻里节热闹开场', '茶坪村民宿联盟党支部成立', '公交司机党员的一天', '澄湖街道举办党务工作者技能比武', '北岭镇党员志愿者参加秋收', '一条步道连起三个小区', '“周末议事”解决停车难', '社区花园里的党员责任田', '换届之后：新班子第一件事是听意见'],
    albums: { 红色地名里的故事: ['望桥：一座桥的名字从哪里来', '松溪渡口的灯', '北岭哨所旧址', '澄湖畔的交通站'], 一线支部书记访谈录: ['江行简：先把门打开', '罗向阳：茶山上的算账人', '杜若谷：让年轻人愿意来开会'] },
  }],
  ['video', '党建视频', '1', { kind: 'video', titles: ['微视频｜支部的一天', '纪录短片｜桥畔来信', '镜头里的共产党员：护林人', '百秒党史：一封未寄出的家书', '航拍雾桥：城市更新里的红色地标', '微党课｜什么是“四下基层”'] }],
  ['audio', '岚桥之声', '1', { kind: 'audio', titles: ['晨读｜为人民服务', '有声党史第一集：星火', '有声党史第二集：渡口', '有声党史第三集：黎明', '睡前听书｜老支书的算盘', '方言说政策：医保怎么报'] }],
  ['podcast', '短视频', '1', { kind: 'video', titles: ['三十秒看懂党费缴纳标准', '桥头晨跑的党员志愿者', '泊乡丰收了', '社区食堂今天吃什么', '一分钟学会办居住证'] }],
  ['silent', '政策解读', '1', { titles: ['一图读懂《中国共产党发展党员工作细则》', '流动党员怎样参加组织生活？', '转接组织关系要带哪些材料', '党费收缴、使用和管理问答', '“三会一课”常见问题十问'] }],
  ['theory', '[评]理论学习', '1', { titles: ['学习笔记：调查研究是谋事之基', '重温入党誓词：誓言与行动', '支部书记谈学习：读原著的三个办法', '理论微讲堂：什么是正确政绩观'] }],
  ['empty', '专题预告', '1'],
  ['broken', '系统维护', '1', { broken: true }],

  [todayChannel, '党史上的今天', '0', { titles: ['一次载入史册的会议', '一份报纸印出创刊号', '一支队伍从渡口出发', '一座大桥建成通车', '一封电报发往前线'] }],
]

/**
 * A shared stock of text: bodies take five of these in turn, and the summaries of videos and
 * recordings take one.
 */
const paragraphs = [
  '天刚亮，望桥社区党群服务中心的灯就亮了。值班的党员把前一天收集到的意见一条条贴上公示墙，哪件由谁办、什么时候办完，写得清清楚楚。',
  '“事情不大，但拖着就是心病。”社区党支部书记说。从楼道照明到雨天积水，支部把能当场解决的问题当场交办，需要部门配合的，在周五的联席会上逐项过堂。',
  '在松溪村，八里产业路通车那天，老人们搬着板凳坐在路口看了一下午。三年前，这里还是一条只能走摩托车的土路。党员带头让地、投工投劳，硬是把路一段一段接到了山外。',
  '变化不只在路上。今年以来，全市各级党组织聚焦群众反映集中的事项，建立问题、责任、销号三张清单，办结民生实事两千余件，群众满意度持续提升。',
  '“以前是干部讲、我们听，现在是我们讲、干部记。”参加完小板凳议事会，居民周阿姨翻开手里的回音卡，上面写着她上个月提的建议和办理结果。',
  '年轻党员也在这里找到了用武之地。青年讲师团把课堂搬进产业园和公交场站，用身边人讲身边事，让理论学习听得懂、记得住、用得上。',
  '下一步，我市将继续推动资源、服务、管理向基层下沉，把党建优势转化为治理效能，让更多看得见、摸得着的变化出现在群众家门口。',
]

/**
 * The sample's name becomes part of its address, so different titles ask for different pictures.
 */
const picture = (name: string) =>
  `<p><img src="${sampleAddress(`${name}.svg`)}" alt=""></p><p class="blq_news_img_title">党员志愿者在现场。（资料图片）</p>`

/**
 * An item's own `contents` replaces the generated body altogether.
 */
function bodyOf({ title, contents }: Content) {
  // The title's length picks the first paragraph, so a title gets the same body each time. Ten
  // characters give 10 % 7 = 3: the text starts with the fourth paragraph and wraps round to the
  // first after the seventh.
  const start = title.length % paragraphs.length
  const text = [...paragraphs.slice(start), ...paragraphs.slice(0, start)].slice(0, 5).map(line => `<p>&emsp;&emsp;${line}</p>`)
  // The title opens the body as a sentence, then come one paragraph, the picture and the other
  // four paragraphs.
  return contents ?? [`<p>&emsp;&emsp;${title}。</p>`, text[0], picture(title.slice(0, 2)), ...text.slice(1)].join('')
}

/**
 * A body full of markup that a page must not carry out: a script, a failing image with a handler,
 * a style for the whole page, a fixed line and a form. Its visible sentences say what a reader
 * should see, so the result can be judged by eye. The last paragraph has links that should do
 * nothing or open outside the app, and one whose text runs over a line break.
 */
const hostile = `<p>&emsp;&emsp;这篇转载文章的正文里混进了别的东西，读者只应该看到文字。</p>
<script>document.body.innerHTML = '脚本被执行了'</script><img src="x" onerror="document.title = '脚本被执行了'">
<style>.page { display: none }</style><p style="position: fixed; top: 0; left: 0; font-size: 60px">&emsp;&emsp;这一行不该盖住页面。</p>
<form action="https://elsewhere.test"><input name="password" placeholder="请输入密码"><button>登录</button></form>
<p>&emsp;&emsp;<a href="javascript:alert(1)">这个链接什么也不做</a>，<a href="https://elsewhere.test/article?id=1">这个
链接</a>在应用外打开，<a href="webs://elsewhere.test/page">这个</a>也是。</p>`

/** What some items have that the others have not. */
const special: Record<string, Values> = {
  '市委召开常委会会议 研究部署基层党建重点任务': { isTop: 1 },
  '“红色代办”进村入户 群众办事不出村': { recommended: true },
  '夜校灯火亮起来，青年党员讲师团走进产业园': { recommended: true },
  党员突击队连夜转移低洼处群众: { recommended: true },
  雾桥老码头变身党性教育实践基地: { recommended: true },
  '把支部建在网格上，矛盾化解在家门口': { title: '<span style="color:#e20001">把支部建在网格上</span>，矛盾化解在家门口', listPic: '' },
  清晨六点的巡河路: { listPic: '', source: '', views: undefined, ttsOssUrl: '' },
  '北岭镇：“板凳课堂”讲到田埂上': { isTop: 1, files: ['北岭镇“板凳课堂”课程安排.docx', '报名表.xlsx', '现场照片.jpg'] },
  '档案馆党支部：把红色档案送进校园': { contents: hostile, isReprint: 1, source: '转载自一家名字特别长的外地媒体融媒体中心新闻客户端' },
  '一图读懂《中国共产党发展党员工作细则》': { isTop: 1, files: ['发展党员工作细则.pdf'] },
}

/**
 * Sources rotate by position, so the sixth item of a channel has the first one's source again.
 */
const units = ['雾桥组工', '澄湖街道党工委', '北岭镇党委', '市直机关工委', '雾桥日报']
const films = ['harbour', 'field', 'square']

/**
 * Makes a full record from a title and its position, without chance, so each visitor starts with
 * the same items. The third item of channel "2" (`nr` 2) gets the id "2003", a time three days
 * back at 16:14 and 1206 views. Because the id comes from the position, a title inserted further
 * up shifts the ids below it, and the links in the branch materials, such as "5003" and
 * "video002", would then open other items.
 */
function contentOf(channelId: string, item: Item, nr: number, channelKind: Kind = 'article'): Content {
  // The kind is taken out here because it decides several fields below; what remains in `own`
  // overrides them.
  const { title, kind = channelKind, ...own } = typeof item === 'string' ? { title: item } : item
  // What the item says itself wins over `special`, which is looked up by the plain title. `files`
  // and `film` are kept out of `more`, since the spread at the end would otherwise put the bare
  // file names over the finished attachment records.
  const { files = [], film = channelId === 'video' ? 'square' : films[nr % 3], ...more }: Values = { ...special[title], ...own }
  const address = sampleAddress(kind === 'audio' ? 'melody.wav' : `${film}.mp4`)
  return {
    id: `${channelId.length < 32 ? channelId : channelId.slice(0, 6)}${String(nr + 1).padStart(3, '0')}`,
    title,
    channelId,
    listedIn: channelId,
    createTime: `${day(Math.floor(nr * 1.7))} ${String(18 - nr % 10).padStart(2, '0')}:${String(nr * 7 % 60).padStart(2, '0')}:00`,
    createUser: String(1001 + nr % 6),
    source: units[nr % units.length],
    listPic: `picture-${channelId.slice(0, 6)}-${nr}`,
    // Three places hold pictures, and a row shows whichever there is.
    ...nr % 4 === 1 && { listPicUrl: sampleAddress(`${title.slice(0, 3)}.svg`) },
    ...nr % 4 === 2 && { listPic: '', picOssUrl: sampleAddress(`${title.slice(0, 4)}.svg`) },
    ttsOssUrl: kind === 'article' && nr % 2 ? sampleAddress(`${nr}.wav`) : '',
    shortTitle: nr % 5 === 2 ? '——来自基层一线的观察' : '',
    videoSummary: kind === 'article' ? '' : `${title}。${paragraphs[nr % paragraphs.length]}`,
    views: 1280 - nr * 37,
    ups: nr * 13 % 90,
    countComment: 0,
    isTop: 0,
    isReprint: 0,
    checkUserInput: nr % 3 ? '' : '市委组织部',
    checkUserAuto: ['温言', '傅青禾', '宁致远'][nr % 3],
    contentType: { video: 1, audio: 2, article: 0 }[kind],
    areaCode: `area-${nr % 4}`,
    files: kind === 'article'
      ? files.map((fileName: string) => ({ id: fileName, fileId: fileName, fileName, fileOssUrl: fileName.endsWith('.pdf') ? sampleAddress(fileName) : '', totalBytes: 24_576 }))
      : [{ fileId: `${title}${kind === 'audio' ? '.wav' : '.mp4'}`, fileName: title, fileOssUrl: address, totalBytes: 30_000 }],
    ...more,
  }
}

/**
 * An album becomes a channel of its own, with an id such as "grassroots-album-1" and the kind of
 * the channel that holds it.
 */
const albumsOf = ([id, , , { albums = {}, kind } = {}]: typeof plans[number]) =>
  Object.entries(albums).map(([name, titles], nr): typeof plans[number] => [`${id}-album-${nr + 1}`, name, id, { titles, kind, isAlbum: true }])
/**
 * Each channel is followed by its albums. This is worked out anew at each call, so plans added
 * later are included.
 */
const all = () => plans.flatMap(plan => [plan, ...albumsOf(plan)])

/**
 * Titles and albums are dropped because they become rows of their own; other plan keys can
 * override the defaults before them.
 */
export const channels = records<Channel>(() => all().map(([id, channelName, parentId, { titles: _, albums: __, ...more } = {}]) =>
  ({ id, channelName, parentId, pic: `channel-${id}`, picOssUrl: '', ...more })))

/**
 * Positions start again at 0 in each channel, so every channel has its own newest item. A plan
 * without titles yields an empty channel.
 */
export const contents = records<Content>(() => all().flatMap(([id, , , { titles = [], kind } = {}]) =>
  titles.map((title, nr) => contentOf(id, title, nr, kind))))

/** Adds channels of a feature. Call it while the file is loaded; when it is loaded again, its channels take their old place. */
export function plan(...more: typeof plans) {
  // A visitor whose rows are already seeded keeps them; changed plans reach the collections that
  // are seeded afterwards.
  for (const channel of more) {
    // The id alone decides whether a channel is known; its name may change.
    const known = plans.findIndex(([id]) => id === channel[0])
    // At the end of the table there is nothing to take out, so the same call appends a new channel
    // or replaces a known one in place.
    plans.splice(known < 0 ? plans.length : known, 1, channel)
  }
}

/** A content as lists give it. */
export const listed = ({ contents: _, files: __, recommended: ___, listedIn: ____, ...row }: Content) => row

/** What a list asks for: one channel or all, words in the title, an order, and what it shows already. */
export function search({ channelId, title = '', areaCode, excludeIds = [], orderBy = '' }: Values) {
  // `listedIn` goes before `channelId`, so an item can stand in one channel's list and name
  // another as its own. A row without `checkStatus` counts as approved. An empty title matches
  // every row.
  const found = contents.all(row => (!channelId || (row.listedIn ?? row.channelId) === channelId) && row.title.includes(title)
    && (!areaCode || row.areaCode === areaCode) && !excludeIds.includes(row.id) && (row.checkStatus ?? 1) === 1)
  // `all` returns a new array, so sorting it leaves the visitor's own order alone. Any order that
  // starts with "views" means most viewed first, and a row without views counts as 0.
  return orderBy.startsWith('views') ? found.sort((a, b) => (b.views ?? 0) - (a.views ?? 0)) : found
}
/**
 * The same query serves both steps: `search` reads the filters, `pageOf` the page and size.
 * Without a size all matches come back.
 */
export const pageOfContents = (query: Values) => pageOf(search(query), query).map(listed)

/** The whole record of a content. */
export function detailOf(content: Content) {
  // The body is made at this moment and stands apart from the row, which goes through `listed`
  // just as in a list.
  return {
    newsContent: listed(content),
    newsContentExt: { contentId: content.id, contents: bodyOf(content) },
    files: content.files,
  }
}
