/*
 * Runs two boards of posts, with their likes and comments, and the friendships between members.
 * The sample lists are turned into records once, and new posts, likes and comments go into the
 * same records. A board is read by collecting its posts in onBoard, filtering and paging them, and
 * only then adding author, likes and comment counts in postRow. The circle also takes in
 * sharedPosts, which the comment handlers fill. Friendships decide which posts the friends' view
 * shows, and an accepted application creates one.
 */
import { contents, sampleAddress } from '../contents'
import type { Values } from '../data'
import { now, pageOf, records, refuse, reply } from '../data'
import type { User } from '../people'
import { people } from '../people'
import { sharedPosts } from './comments'

// Posts, on the board of all members and on that of the village tutoring

interface Post extends Values { id: string, userId: string, createTime: string, content: string, files: string, filesOssUrl?: string, friendShare?: Values }

/**
 * The Swedish locale writes dates as year-month-day and 24-hour time, so the strings sort by time
 * when compared as plain text. getFriendComment depends on that.
 */
const ago = (hours: number) => new Date(Date.now() - hours * 3_600_000).toLocaleString('sv')

type Written = [author: number, content: string, pictures?: string[], share?: Values]

/**
 * Names the shared content by id; its title is looked up later, in written.
 */
const share = (source: string, shareContentId: string, sharePhoto = ''): Values => ({ source, shareContentId, sharePhoto, sharePhotoOss: '' })

/**
 * The position of an entry fixes its id, its age and its likes. The comments in said refer to ids
 * such as circle-6, the call for volunteers, so inserting or moving a post attaches them to a
 * different one.
 */
const circle: Written[] = [
  [1010, '今天的主题党日走进了望桥老码头。八十三岁的宋老给我们讲了当年抢修大桥的故事，讲到动情处，好几位年轻同志都红了眼眶。一座桥，一代人，一份接力。', ['scene-0', 'scene-13', 'scene-8']],
  [1021, '茶坪村的秋茶开采啦，欢迎各位岚友来喝一杯。', ['scene-4', 'scene-14', 'scene-24', 'scene-34', 'scene-9', 'scene-19']],
  [1001, '早上七点的望桥，雾刚刚散。', ['scene-30']],
  [1002, '这篇文章写得很实在，推荐支部的同志们都读一读。', [], share('0', '5003', 'scene-20')],
  [1016, '社区食堂今天试营业，老人八折，菜单在第二张图。', ['scene-18', 'scene-6']],
  [1011, '周六上午九点，河堤清洁志愿服务，还差四个人，有空的岚友评论区报个名！带上帽子和水壶，手套由支部统一准备，结束后大家一起在柳岸社区吃午饭。', []],
  [1009, '夜班收车，一切平安。'],
  [1018, '驾驶员老季的这段视频，看一次感动一次。', [], share('1', 'video002', 'scene-7')],
  [1013, '退休第八年，还是改不了每天读报的习惯。'],
  [1001, '谢谢昨天帮忙搬书的每一位同志。社区图书角今天正式开门，一千二百册书，都是邻居们一本一本捐出来的，欢迎大家常来坐坐。', ['scene-16', 'scene-26']],
  [1017, '柳岸社区的微型消防站配齐了新装备，下午组织了第一次演练。', ['scene-2']],
  [1020, '新手村官的第一百天：会说三句方言，认得二十条狗，学会了插秧。', ['scene-1', 'scene-11', 'scene-21', 'scene-31']],
  [1022, '档案馆的老照片展周日截止。'],
  [1012, '上班路上听了这期节目，很受启发。', [], share('6', 'audio003')],
  [1019, '村口的路灯修好了，晚上散步的人多了一倍。', ['scene-28']],
  [1014, '预备期满一年，今天递交了转正申请。感谢支部的每一位同志！'],
  [1023, '公交集团司机党支部慰问坚守岗位的同志们。', ['scene-17', 'scene-37']],
  [1001, '向松溪村学习。'],
  [1015, '第二党支部的步道认养活动圆满结束，全程三点六公里，捡拾垃圾十一袋。', ['scene-5', 'scene-15']],
  [1024, '下雨天路滑，各位出行请慢一点。'],
  [1003, '组织生活会开得好不好，群众最有发言权。'],
  [1010, '银杏黄了，望桥边最好看的一周。', ['scene-3']],
  [1011, '周末学习笔记整理好了，需要的同志找我。'],
]

/**
 * The plain texts at the end become posts by the members 1004, 1005 and 1006 in turn. As above,
 * positions matter, because said refers to tutoring-1 and tutoring-2.
 */
const tutoring: Written[] = [
  [1005, '枇杷采后管理的要点整理成了一张图，驻村的同志可以直接打印张贴。', ['scene-14', 'scene-9']],
  [1004, '按照陆老师教的方法，村里的老档案抢救了一大半，给大家看看成果。', ['scene-16']],
  [1006, '推荐各村的同志看看这份材料，写得很细。', [], share('0', '5008', 'scene-6')],
  [1004, '请教一下：合作社的年度账目，大家都是怎样公示的？'],
  [1005, '下周三下午在松溪村现场答疑，欢迎周边各村一起来。', ['scene-1']],
  ...['稻田养鱼的第二茬鱼苗到了。', '村史馆的展板定稿了，感谢辅导老师。', '冬闲田种油菜，现在播种正合适。', '乡贤捐赠的书籍已经全部登记上架。', '村务公开栏换了新样式，一目了然。', '果园滴灌改造完成，用水省了四成。', '电商课第三期开始报名。'].map((text, nr): Written => [[1004, 1005, 1006][nr % 3], text]),
]

/**
 * Posts are listed from the newest to the oldest: the first is 0.4 hours or 24 minutes old, the
 * next 17.7 hours. For a shared item the text moves into shareContent and the post's own content
 * stays empty. Picture addresses are filled in for every other post, so both cases, with and
 * without them, occur.
 */
const written = (board: string, posts: Written[]) => posts.map(([author, content, files = [], friendShare], nr): Post => ({
  id: `${board}-${nr + 1}`,
  board,
  userId: String(author),
  createTime: ago(nr * 17.3 + 0.4),
  content: friendShare ? '' : content,
  files: files.join(','),
  filesOssUrl: nr % 2 ? '' : files.map(sampleAddress).join(','),
  // Search results mark the words that were searched for.
  friendShare: friendShare && { ...friendShare, shareContent: content, shareContentTitle: `<em>${contents.find(friendShare.shareContentId)?.title}</em>` },
}))

const posts = records(() => [...written('circle', circle), ...written('tutoring', tutoring)])

/** What members share from elsewhere in the app stands among the posts of the circle. */
const onBoard = (board: string): Post[] => [
  ...board === 'circle' ? sharedPosts.all().map(({ shareContent, friendShare, ...row }) => ({ createTime: now(), content: '', files: '', ...row, friendShare: { ...friendShare, shareContent } })) : [],
  ...posts.all(row => row.board === board),
]

/**
 * Spreads between 0 and 12 likes over the posts: the first gets 6, the second (7 + 6) % 13 = 0,
 * the third 20 % 13 = 7.
 */
const likes = records(() => [...circle, ...tutoring].flatMap((_, nr) => {
  // Numbering starts again at the second board: with 23 posts in the circle, index 22 is circle-23
  // and index 23 is tutoring-1.
  const id = nr < circle.length ? `circle-${nr + 1}` : `tutoring-${nr - circle.length + 1}`
  // The first like comes from 1001 on every third post and from 1002 otherwise; the others come
  // from 1010 upwards. No member appears twice on a post, which friendComment also ensures for new
  // likes.
  return Array.from({ length: (nr * 7 + 6) % 13 }, (_, at) => ({ id: `${id} ${at}`, postId: id, userId: String(at ? 1009 + at : nr % 3 === 2 ? 1001 : 1002) }))
}))

/**
 * Takes the user first, so that the result can be passed to map. The field names mislead:
 * isComment tells whether this user likes the post and commentNum counts the likes, while
 * contextNum counts the written comments. Authors whose id divides by three, such as 1002, are
 * sent without a photo.
 */
function postRow(user: User) {
  return ({ friendShare, ...post }: Post) => {
    const author = people.get(post.userId)
    const fans = likes.all(row => row.postId === post.id)
    return {
      ...post,
      createBy: post.userId,
      userName: author.nickname,
      groupName: author.mainGroupName,
      photo: Number(post.userId) % 3 ? author.photo : '',
      isShare: friendShare ? '1' : '0',
      friendShare,
      fbsj: post.createTime,
      isComment: fans.some(row => row.userId === user.id) ? '1' : '0',
      commentNum: fans.length,
      contextNum: comments.all(row => row.newsId === post.id).length,
    }
  }
}

export function friendNews({ isFriend, userId, ...query }: Values, user: User) {
  // '1' limits the list to friends, without the user's own posts; '2' to one member, or to the
  // user when no id is given. Any other value leaves undefined, which means no filter, whereas a
  // user without friends gets an empty list.
  const shown = isFriend === '1' ? friendsOf(user.id) : isFriend === '2' ? [userId || user.id] : undefined
  return pageOf(onBoard('circle').filter(post => !shown || shown.includes(post.userId)), query).map(postRow(user))
}
export const shareFriendNews = (query: Values, user: User) => pageOf(onBoard('tutoring'), query).map(postRow(user))

/**
 * Picks out the three fields a client may set and takes the author from the user, so a post can't
 * be sent in another member's name.
 */
const publish = (board: string, { content, files, filesOssUrl }: Values, { id: userId }: User) =>
  void posts.add({ board, userId, content, files, filesOssUrl })
export const releaseNews = (post: Values, user: User) => publish('circle', post, user)
export function shareFriendAdd(post: Values, user: User) {
  publish('tutoring', post, user)
  return reply({ message: '已发布到互动分享' })
}

export function friendNewsDelete({ id }: Values, user: User) {
  // The circle mixes posts from two stores, so the id is first looked for among the shared ones.
  // The owner check and the removal then work on the same store.
  const all = sharedPosts.find(id) ? sharedPosts : posts
  if (all.get(id).userId !== user.id)
    refuse('只能删除自己的动态')
  // Reached by owners only, which relies on refuse not returning.
  all.remove(id)
}

// What others say about them

interface Comment extends Values { id: string, newsId: string, userId: string, content: string, createTime: string }

/**
 * The optional third value is the member being answered, not a comment. The 27 comments on
 * tutoring-1 repeat four authors and texts in turn, enough to fill more than one page of moderate
 * size.
 */
const said: Record<string, [author: number, content: string, to?: number][]> = {
  'circle-1': [[1011, '宋老的故事每次听都有新的感动。'], [1001, '照片拍得真好！'], [1010, '谢谢，都是现场抓拍的。', 1001], [1002, '请把讲述整理成文字，放进支部空间。'], [1010, '好的书记，本周内完成。', 1002]],
  'circle-2': [[1001, '给我留两斤！'], [1021, '没问题，周末来村里喝。', 1001]],
  'circle-3': [[1010, '这个角度很少见。'], [1016, '几点拍的？']],
  'circle-6': [[1001, '报名！'], [1014, '算我一个。'], [1012, '我和同事一起来，两个人。'], [1011, '人齐了，感谢大家！', 1012]],
  'circle-10': [[1013, '我家还有两箱连环画，明天送过去。']],
  'tutoring-1': Array.from({ length: 27 }, (_, nr) => [[1004, 1005, 1006, 1021][nr % 4], ['已经打印贴在村委会了。', '第三步的用量能再说明一下吗？', '每亩十五公斤，沿滴水线开浅沟施入，盖土后浇一次透水。', '收藏了，谢谢老师！'][nr % 4]]),
  'tutoring-2': [[1005, '装订得很规范，向你们学习。'], [1004, '都是老师教得好。']],
}

/**
 * Comments are 0.07 hours or 4.2 minutes apart, the last being the newest. The five on circle-1
 * start 21 minutes ago, just after the post itself, which is 24 minutes old; a sixth would come
 * out older than the post.
 */
const comments = records<Comment>(() => Object.entries(said).flatMap(([newsId, rows]) => rows.map(([author, content, to], nr) => ({
  id: `${newsId}-${nr + 1}`,
  newsId,
  userId: String(author),
  content,
  replyToUserId: to ? String(to) : '',
  createTime: ago((rows.length - nr) * 0.07),
}))))

/**
 * Without a member to reply to, the empty value is passed on and no name is looked up.
 */
const commentRow = (row: Comment) => ({
  ...row,
  createBy: row.userId,
  userName: people.get(row.userId).nickname,
  replyToUser: row.replyToUserId && people.get(row.replyToUserId).nickname,
})

/** The oldest first. */
export const getFriendComment = ({ newsId, ...query }: Values) =>
  pageOf(comments.all(row => row.newsId === newsId).sort((a, b) => a.createTime < b.createTime ? -1 : 1), query).map(commentRow)

/**
 * Way '2' stores a written comment and returns its row; any other way counts as a like, which a
 * member can give a post once.
 */
export function friendComment({ friendNewsId, commentWay, content, replyToUserId }: Values, { id: userId }: User) {
  if (commentWay === '2')
    return commentRow(comments.add({ newsId: friendNewsId, userId, content, replyToUserId }))
  if (likes.all(row => row.postId === friendNewsId && row.userId === userId).length)
    refuse('您已点过赞')
  likes.add({ postId: friendNewsId, userId })
}
/**
 * Likes and comments are kept by post id without the board, so one function serves both boards.
 */
export const shareFriendComment = friendComment

export function friendCommentDelete({ id }: Values, user: User) {
  if (comments.get(id).userId !== user.id)
    refuse('只能删除自己的评论')
  comments.remove(id)
}

// Friends

const friendships = records(() => [
  ...[1002, 1009, 1010, 1011, 1012, 1013, 1014, 1016, 1018, 1020, 1021, 1022, 1023].map(id => [1001, id]),
  ...[1003, 1010, 1011, 1015, 1017].map(id => [1002, id]),
  [1004, 1005],
  [1004, 1021],
].map(([a, b]) => ({ id: `${a}-${b}`, members: [String(a), String(b)] })))

/**
 * A friendship is a single row for both sides, and its members have no fixed order, so the other
 * one is found by leaving out the user.
 */
const friendsOf = (userId: string) => friendships.all(row => row.members.includes(userId)).flatMap(row => row.members.filter(id => id !== userId))

/**
 * The id sent is that of the friendship, which deletefriend expects back. Removing it ends the
 * friendship for both members.
 */
export const friends = (query: Values, { id }: User) => pageOf(friendships.all(row => row.members.includes(id)), query).map((row) => {
  const userId = row.members.find(other => other !== id)!
  return { id: row.id, userId, userName: people.get(userId).nickname }
})
export const deletefriend = ({ id }: Values) => friendships.remove(id)

/**
 * Members may always see their own posts; success is answered with null.
 */
export const getIsFriend = ({ userId }: Values, user: User) =>
  userId === user.id || friendsOf(user.id).includes(userId) ? null : refuse('你们还不是岚友，暂时不能查看对方的动态')

/**
 * Status '0' is waiting, '1' accepted and '2' declined.
 */
interface Application extends Values { id: string, applyUserId: string, friendId: string, status: '0' | '1' | '2' }

const applications = records<Application>(() => ([
  [1017, 1001, '柳岸社区老杜，想和你聊聊图书角的做法。', '0'],
  [1024, 1001, '上次志愿服务一起搬过书。', '0'],
  [1016, 1001, '同一个网格的邻居。', '1'],
  [1019, 1001, '', '2', '还不太熟悉，下次活动见面再加。'],
  [1001, 1003, '想请教组织生活会的准备工作。', '0'],
  [1001, 1010, '一个支部的，多多交流！', '1'],
  [1001, 1015, '步道认养活动认识的。', '2', '请先参加一次我们支部的活动。'],
  [1012, 1002, '书记好，我是小叶。', '0'],
] as const).map(([applyUserId, friendId, applyReasion, status, replyReasion = ''], nr) =>
  ({ id: `apply-${nr + 1}`, applyUserId: String(applyUserId), friendId: String(friendId), applyReasion, status, replyReasion, applyTime: now(nr * 3 + 1) })))

const applicationRow = (row: Application) =>
  ({ ...row, applyUserName: people.get(row.applyUserId).nickname, friendName: people.get(row.friendId).nickname })

/**
 * The two lists differ in direction: this one holds what the user sent, the next what the user
 * received.
 */
export const getMyApplyList = (query: Values, { id }: User) => pageOf(applications.all(row => row.applyUserId === id), query).map(applicationRow)
export const getFrindsApplyList = (query: Values, { id }: User) => pageOf(applications.all(row => row.friendId === id), query).map(applicationRow)

export function friendApply({ friendId, applyReasion }: Values, { id: applyUserId }: User) {
  if (friendsOf(applyUserId).includes(friendId))
    refuse('你们已经是岚友了')
  // Only a waiting application in the same direction blocks a new one. After a refusal a member
  // may apply again, and two members may have applied to each other at once.
  if (applications.all(row => row.applyUserId === applyUserId && row.friendId === friendId && row.status === '0').length)
    refuse('您已申请过，请等待对方同意')
  applications.add({ applyUserId, friendId, applyReasion, status: '0', replyReasion: '', applyTime: now() })
}

export function agreeApply({ id, status }: Values) {
  const { applyUserId, friendId } = applications.update(id, { status })
  // When two members applied to each other, both applications can be accepted. The second finds
  // them already friends and adds no second row.
  if (status === '1' && !friendsOf(friendId).includes(applyUserId))
    friendships.add({ members: [friendId, applyUserId] })
}
/**
 * Stores the answer alone and leaves the status to agreeApply.
 */
export const friendApplyPut = ({ id, replyReasion }: Values) => void applications.update(id, { replyReasion })
