/*
 * Serves the short videos that members publish, from the sample podcasts to the lists, the figures
 * of a member's space and the upload of a new one. The videos are ordinary rows of contents in the
 * podcast channel. The public lists go through podcasts, which searches that channel, while a
 * member's own space goes through works, which reads contents directly. Publishing takes two
 * steps: the client first gets a ticket for the storage, then sends the finished entry to
 * addOrUpdate.
 */
import type { Content } from '../contents'
import { contents, listed, pageOfContents, plan, podcastChannel, search } from '../contents'
import type { Values } from '../data'
import { idsOf, newId, now, pageOf, refuse, visit } from '../data'
import type { User } from '../people'
import { groups, people } from '../people'
import { marks } from './comments'
import { listInterestedUser } from './content'

// The members' podcasts. The number is that of the film and its cover.

const podcast = (title: string, scene: number, createUser: number, areaCode: string, more: Values = {}) => ({
  title,
  createUser: String(createUser),
  areaCode,
  listPic: `cover-${scene}`,
  listPicUrl: '',
  picOssUrl: '',
  film: `scene-${scene}`,
  ...more,
})

// An entry without checkStatus counts as 1 in smallVideoOwn. The last three, by user 1001, have
// other states, so that each tab of that member's space has something to show.
plan([podcastChannel, '岚桥播客', '0', { kind: 'video', titles: [
  podcast('岚桥的早晨', 0, 1002, '10', { activityId: 'activity-1' }),
  podcast('我在社区当网格员', 48, 1010, '10', { recommended: true }),
  podcast('松溪村的稻子熟了', 19, 1004, '20'),
  podcast('驻村第一百天', 21, 1005, '30'),
  podcast('爷爷的党徽', 33, 1003, '10', { activityId: 'activity-2' }),
  podcast('小小讲解员带你看老码头', 22, 1012, '10', { activityId: 'activity-1' }),
  podcast('防汛沙袋怎么垒', 25, 1011, '10'),
  podcast('党员先锋岗上的她', 13, 1002, '10', { recommended: true }),
  podcast('骑手小哥的第一次党课', 23, 1003, '10'),
  podcast('澄湖夜跑团', 20, 1001, '10', { activityId: 'activity-1' }),
  podcast('老茶厂变了样', 34, 1021, '20', { activityId: 'activity-1' }),
  podcast('书记带货，枇杷上线', 14, 1021, '20', { recommended: true }),
  podcast('支部共建篮球赛', 12, 1002, '10'),
  podcast('一碗长寿面', 8, 1010, '10', { activityId: 'activity-1' }),
  podcast('夜校里的吉他声', 18, 1012, '10', { activityId: 'activity-1' }),
  podcast('护渔队巡湖记', 40, 1003, '10'),
  podcast('村口大喇叭又响了', 11, 1019, '20', { activityId: 'activity-1' }),
  podcast('年轻人回村啦', 9, 1020, '20'),
  podcast('茶馆里的微党课', 34, 1001, '10', { checkStatus: 0 }),
  podcast('桥头的夜，真安静', 20, 1001, '10', { checkStatus: 0, transcodeStatus: 0 }),
  podcast('我家的猫', 18, 1001, '10', { checkStatus: 2 }),
] }])

/**
 * Filters before it cuts the page; the other way round, pages would come out short. Only the rows
 * of the page are then turned into their list form.
 */
const podcasts = (query: Values, where: (row: Content) => unknown) =>
  pageOf(search({ channelId: podcastChannel }).filter(where), query).map(listed)

/**
 * The authors are those whom the signed-in user follows, so a userId in the query is dropped.
 * Whoever follows nobody gets an empty page.
 */
export function play_myWatched({ userId: _, ...query }: Values, user: User) {
  const authors = listInterestedUser({}, user).map(({ userId }) => userId)
  return podcasts(query, row => authors.includes(row.createUser!))
}
export const play_recommendPage = (query: Values) => pageOfContents({ ...query, channelId: podcastChannel })
export const play_getContentByActivity = ({ activityId, ...query }: Values) => podcasts(query, row => row.activityId === activityId)
export const play_queryRecommend = ({ newsId }: Values) => !!contents.get(newsId).recommended

/** Where they come from: busy places, new works, and one that has never published anything. */
export const play_areaConfigQuery = () => [...groups, { id: '40', name: '教育系统党工委', kind: 'committee' }]
  .filter(({ kind }) => kind === 'committee')
  .map(({ id, name }, nr) => ({ id, code: id, name, isShow: 1, sortNum: nr, isHot: nr ? 0 : 1, lastPublishTime: nr < 3 ? now(nr ** 3) : '' }))

// A member's own space

const works = (userId: string) => contents.all(row => row.channelId === podcastChannel && row.createUser === userId)

/**
 * The comparison is strict, so checkStatus has to arrive as a number. It defaults to 1 on both
 * sides, for the request and for the row.
 */
export const smallVideoOwn = ({ userId, checkStatus = 1, ...query }: Values) =>
  pageOf(works(userId).filter(row => (row.checkStatus ?? 1) === checkStatus), query).map(listed)
/**
 * Likes are kept apart from the videos, so the marks are searched for each row, and a length of 0
 * drops it.
 */
export const smallVideoMyDianZan = ({ userId, ...query }: Values) =>
  podcasts(query, row => marks.all(mark => mark.kind === 'like' && mark.userId === userId && mark.contentId === row.id).length)
/**
 * Follows are looked up from the follower's side, so counting fans means asking for the list of
 * each person and seeing whether this member is in it. That cost grows with the number of people.
 */
export const play_mySpaceData = ({ userId }: Values) => ({
  ups: works(userId).reduce((sum, { ups }) => sum + ups, 0),
  watched: listInterestedUser({ userId }, {} as User).length,
  fans: people.all(({ id }) => listInterestedUser({ userId: id }, {} as User).some(author => author.userId === userId)).length,
})
/**
 * Ids of videos by somebody else are passed over without an error, and the rest are still removed.
 */
export const deleteNews = ({ ids }: Values, { id }: User) =>
  contents.remove(idsOf(ids).filter(work => contents.get(work).createUser === id))

// Posting a video: it goes to the storage with an authority of its own

export const play_queryShowInAdd = () => play_areaConfigQuery().map(({ code, name }) => ({ code, name }))

/**
 * The upload client expects both parts of the ticket as JSON in base64.
 */
const coded = (values: Values) => Buffer.from(JSON.stringify(values)).toString('base64')
/**
 * The file name is made from the videoId alone, so the same id leads to the same place in the
 * storage.
 */
const ticket = (videoId: string) => ({
  videoId,
  uploadAuth: coded({ AccessKeyId: 'local-video-key', AccessKeySecret: 'local-video-secret', SecurityToken: 'local-video-token' }),
  uploadAddress: coded({ Endpoint: visit().origin, Bucket: 'storage', FileName: `videos/${videoId}.mp4` }),
})
export const createUploadVideo = ({ fileName }: Values) => fileName ? ticket(newId()) : refuse('缺少文件名')
/**
 * Keeps the videoId, so an upload that outlives its ticket goes on with the same file. A new id
 * would point it elsewhere.
 */
export const refreshUploadVideo = ({ videoId }: Values) => ticket(videoId)

/**
 * The author is set after the spread, so it overrides one sent along. The area falls back to the
 * user's own when no dgwId is chosen. Both files and checkedActivity must be arrays; an empty
 * checkedActivity just leaves the activity undefined.
 */
export const addOrUpdate = ({ files, dgwId, checkedActivity, ...content }: Values, user: User) => void contents.add({
  ...content,
  activityId: checkedActivity[0],
  areaCode: dgwId || user.dgwGroupId,
  createUser: user.id,
  files: files.map((file: Values) => ({ ...file, fileOssUrl: `${visit().origin}/storage/${file.path}` })),
})
