import type { EndpointKey } from './endpoints'
import { apiEndpoints, pinnedBase } from './endpoints'
import { settings } from './settings'
import type { Id } from './values'

export interface Request { url: string, method?: 'GET' | 'POST', body?: BodyInit, headers?: Record<string, string> }

type Values = Record<string, any>

/** Absent values are left out; what a list or record holds is named in brackets: "posts[0][name]=1". */
const queryText = (values: Values = {}, nameOf = (field: string) => field): string => Object.entries(values)
  .filter(([, value]) => value !== undefined && value !== null)
  .map(([field, value]) => typeof value === 'object'
    ? queryText(value, inner => `${nameOf(field)}[${inner}]`)
    : [nameOf(field), value].map(encodeURIComponent).join('='))
  .filter(Boolean)
  .join('&')

/** The address with ids behind it. One that is missing is left out. */
const at = (address: string, ...ids: (Id | undefined)[]) =>
  [address.replace(/\/$/, ''), ...ids.filter(id => id !== undefined).map(encodeURIComponent)].join('/')
const json = (url: string, body?: unknown): Request => body === undefined
  ? { url, method: 'POST' }
  : { url, method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } }

// The shapes of the requests.
export const post = (key: EndpointKey) => (body?: unknown) => json(apiEndpoints[key], body)
export const query = (key: EndpointKey) => (values?: Values): Request => ({ url: `${apiEndpoints[key]}?${queryText(values)}` })
const postQuery = (key: EndpointKey) => (values: Values = {}) => json(`${apiEndpoints[key]}?${queryText(values)}`, values)
const path = (key: EndpointKey) => (id?: Id): Request => ({ url: at(apiEndpoints[key], id) })
const field = (key: EndpointKey, name: string) => (values: Values) => path(key)(values[name])
const plain = (key: EndpointKey) => (): Request => ({ url: apiEndpoints[key] })
const queryPost = (key: EndpointKey) => (values?: Values): Request => ({ ...query(key)(values), method: 'POST' })
const pathPost = (key: EndpointKey) => (id?: Id): Request => ({ ...path(key)(id), method: 'POST' })

/** The login. Its cipher is large and of no use to anybody else, so it loads only here. */
export async function tokenRequest({ username, password }: { username: string, password: string }): Promise<Request> {
  const { rsaCrypto } = await import('./rsa')
  const { url } = queryPost('token')({ username: rsaCrypto.encrypt(username), password: rsaCrypto.encrypt(password) })
  return {
    url,
    method: 'POST',
    headers: {
      Authorization: '',
      client_id: rsaCrypto.encrypt(settings.oauthClientId) ?? '',
      client_secret: rsaCrypto.encrypt(settings.oauthClientSecret) ?? '',
      is_encrypt: '1',
    },
  }
}

const client = () => ({ client_id: settings.oauthClientId, client_secret: settings.oauthClientSecret, Authorization: '' })
/** The village records by area level, from the city down to the village and the community. */
const villageLists: Record<string, EndpointKey> = {
  1: 'villageGetListOfS',
  2: 'villageGetListOfQx',
  3: 'villageGetListOfQx',
  4: 'villageGetListOfXzjd',
  5: 'villageGetListOfXzjd',
  6: 'villageGetListOfXzjd',
  7: 'villageGetList',
  8: 'villageGetListOfSq',
}

/** Operations of one shape, each named as its key. */
const same = <K extends EndpointKey, R>(shape: (key: K) => R, ...keys: K[]) =>
  Object.fromEntries(keys.map(key => [key, shape(key)])) as Record<K, R>

/**
 * The operations whose request differs from the general rule: an endpoint key is a POST of its argument as JSON,
 * "get" before a key is a GET with the argument as query.
 */
export const operations = {
  // The record as JSON, under a key of another name
  getSbdDycyxm: post('sbdDycyxm'),
  sbdProjecctMemberList: post('sbdProjecctXmbmList'),
  sbdProjectMsgList: post('sbdProjecctTz'),
  partyMemberList: post('partyMemberVerifyList'),
  groupInfoClickAdd: post('groupInfoClick'),

  // The record as JSON, and once more as query
  sbdProjecctXmdj: postQuery('sbdProjecctXmdj'),
  getSbdProjecctXmshlb: postQuery('sbdProjecctXmshlb'),
  getMyXmlb: postQuery('sbdProjecctMyXmlb'),
  getZyxmlb: postQuery('sbdProjecctZyxm'),
  getZyxmcxlb: postQuery('sbdProjecctZyxmcx'),
  getJqxmLb: postQuery('sbdProjecctJqxm'),
  sbdProjecctXmSh: postQuery('sbdProjecctXmsh'),
  ...same(postQuery, 'sbdProjecctXmbm', 'sbdProjecctXmpj', 'sbdProjecctDypj', 'sbdProjecctQxbm', 'villageCountApp', 'villageGetLwzzqxByApp', 'villageGetLwzzqxByApp2', 'villageGetAppMember', 'villageGetUserJtcy', 'examUserTopicMonthCalendar'),

  // GET with a query
  getCommonInfo: query('getCommonInfo'),
  getSbdProjecctFwxm: query('sbdProjecctFwxm'),
  ...same(query, 'loginNew', 'groupQueryList', 'usersQueryList', 'getDzdaByUserId', 'friends', 'friendNews', 'groupInfoCommentInfoUps', 'shareFriendNews', 'queryList', 'getFriendComment', 'dictValue', 'honorInfoOwn', 'checkCode', 'getIMGroup'),

  // GET with the id in the path
  ...same(path, 'birthday', 'appCache', 'endPartyMemberSign', 'loginDeviceId', 'contentPageDetail', 'contentHistory', 'contentCarousel', 'contentGetSfdz', 'contentGetSfsc', 'commentGetSfdz', 'channel', 'partyInfo', 'getDwxxByZbsjId', 'sysFile', 'groupInfoById', 'groupInfoContentInfo', 'groupInfoCommentInfoDelete', 'groupInfoClick', 'deleteHonor', 'contentDetailNew', 'notifyDetail', 'newsFiles', 'getCocachSuggestInfo', 'deletefriend', 'coachSuggestNum', 'smallVideoWatch', 'smallVideoCancelWatch', 'getUserWarning', 'getUserInfo', 'deleteMyVideo', 'cancelWatch', 'currentUserDomainPage', 'getUserInfoById', 'sendCode', 'suggestByid', 'getDqfwzxDetail', 'mallGetProductInfo', 'panicBuying', 'mallGetOrderDetail', 'mallGetStore', 'trainClassDetail', 'examUserTopicDetail', 'getCommentCount', 'getShareCount', 'getProblemDetail'),
  getSbdUserPermission: path('sbdProjecctUserPermission'),
  deleteSbdProjecct: path('sbdProjecctScXms'),
  getSbdProjecct: path('sbdProjecctXmxx'),
  partyMemberIsReport: path('partyMemberIsReport'),
  partyMemberDetail: path('partyMemerDetail'),
  partyMemberFormInfo: path('partyMemerFormInfo'),

  // The same, with one field of the record
  villageGetSubGroup2: field('villageGetSubGroup2', 'groupId'),
  villageGetPersonalInfo: field('villageGetPersonalInfo', 'id'),
  villageGetAssistantInfo: field('villageGetAssistantInfo', 'id'),
  villageGetJcqk: field('villageGetJcqk', 'userId'),
  villageGetVInfoDetaile: field('villageGetVInfoDetaile', 'id'),

  // GET without anything
  ...same(plain, 'getMyUserInfo', 'loginCount', 'homeActivationInfo', 'sytxView', 'getHomeSyj', 'userDept', 'currentNew', 'zzshpmQx', 'tzggAppShowView', 'getDomainSubscribeCount', 'getCurrentUserInfoNum'),
  seckillInfo: plain('secKillPage'),

  // POST with a query and no body
  ...same(queryPost, 'photo', 'getIsFriend', 'topic_opt_subSupport', 'topic_commentDelete', 'dayDetailList', 'updatePassWordByPhone'),

  // POST with the id in the path and no body
  ...same(pathPost, 'topic_delXdOpt', 'topic_delTopic', 'topic_delXd', 'myIntegral', 'innerMsg', 'recommendRecordDianZan', 'recommendRecordViews', 'getOrderStatus', 'postDeleteConsultInfo'),

  // The session
  refreshToken: (values: { access_token: string }): Request => ({ ...queryPost('refreshToken')(values), headers: client() }),
  userinfo: (values: { access_token: string }): Request => ({ ...query('userinfo')(values), headers: client() }),
  getToken: (userName: string, password: string, deviceId: string): Request =>
    ({ url: apiEndpoints.getToken, method: 'POST', body: new URLSearchParams({ userName, password, deviceId }) }),
  editPassword: (values: Record<'userNo' | 'oldPassword' | 'newPassword' | 'repeatpassword', string>): Request =>
    ({ url: apiEndpoints.editPassword, method: 'POST', body: new URLSearchParams(values) }),
  updatePassword: (newPassWord: string, oldPassWord: string) =>
    postQuery('updatePassword')({ oldPassWord, newPassWord, reNewPassWord: newPassWord }),
  modifyNickName: (nickName: string) => queryPost('modifyNickName')({ nickName }),

  // The form as it is
  o_upload: (form: FormData): Request => ({ url: apiEndpoints.o_upload, method: 'POST', body: form }),

  // Addresses of their own
  upUserBehavior: ({ timestamp, ...record }: Values) =>
    json(`${apiEndpoints.usageReportApi}/upUserBehavior`, { ...record, browsing_time: Math.trunc((Date.now() - timestamp) / 1000), timestamp }),
  todayPageDetail: (url: string): Request => ({ url }),
  getGroupSjdzz: (userId?: Id): Request => ({ url: at(`${pinnedBase}/api-user/djsjk/driver/getGroupSjdzz`, userId) }),
  getListHcsjWjm: (values: Values) => json(`${pinnedBase}/api-user/djsjk/osUser/getListHcsjWjm`, values),

  // Arguments in a form of their own
  villageGetVInfo: ({ lwlx, id }: { lwlx: Id, id: Id }): Request => ({ url: at(apiEndpoints[villageLists[lwlx]] ?? '', id) }),
  villageGetSubGroup: ({ groupId, rylx }: { groupId: Id, rylx?: Id }): Request =>
    ({ url: at(apiEndpoints.villageGetSubGroup, groupId, ...rylx ? [rylx] : []) }),
  setSignUnUanually: (partyMeetingId: Id, partyMeetingLogId: string, signStus: '0' | '1') =>
    json(apiEndpoints.setSignUnUanually, { partyMeetingId, partyMeetingLogId, signStus }),
  commentDeleteCommentByNews: (commentId: Id, contentId: Id): Request =>
    ({ url: at(apiEndpoints.commentDeleteCommentByNews, commentId, contentId) }),
  groupInfoYear: (id: Id, type: Id): Request => ({ url: `${at(apiEndpoints.groupInfoYear, id)}?${queryText({ type })}` }),
  meet_getMeetIdByMsgId: (msgId: Id) => queryPost('meet_getMeetIdByMsgId')({ msgId }),
  addUserChannelDeptOne: (deptId: Id) => queryPost('userChannelDeptOne')({ deptId }),
  userChannelDeptOne: (deptId: Id) => queryPost('deleteUserChannelDeptOne')({ deptId }),
  getOtherDictValue: () => query('getOtherDictValue')({ catKey: 'BLQ_', treeKey: 'APPSSKMRGJZ' }),
  dynamicBannerList: () => json(apiEndpoints.dynamicBannerList, { place: 'personCenter' }),
  userDtlInfo: () => json(apiEndpoints.userDtlInfo, {}),
  currentDeptUserNum: (values: Values = {}) => json(apiEndpoints.currentDeptUserNum, values),
} satisfies Record<string, (...args: any[]) => Request>
