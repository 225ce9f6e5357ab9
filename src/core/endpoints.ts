import { settings } from './settings'

// The addresses of the servers' operations. A path that ends in "/" takes an id behind it.

/** The party-centre service, under the main server. */
const partyCenterPaths = {
  // Legacy party-affairs operations
  getToken: '/restApi/tokenController/getToken',
  getMyUserInfo: '/restApi/party/osUser/getMyUserInfo',
  updatePassword: '/restApi/party/osUser/updatePassword',
  endPartyMemberSign: '/restApi/party/partyMeetingRestController/endPartyMemberSign/',
  setSignUnUanually: '/restApi/party/partyMeetingRestController/setSignUnUanually',

  // Quizzes, daily answers, week diaries, rankings
  pointConvertId: '/rest/partyAffairs/exam/pointConvertId',
  pointConvertInfo: '/rest/partyAffairs/exam/pointConvertInfo',
  sytxView: '/rest/partyAffairs/exam/sytxView',
  sytpView: '/rest/partyAffairs/exam/sytpView',
  findWeekDiary: '/rest/partyAffairs/exam/findWeekDiary',
  weekDiaryView: '/rest/partyAffairs/exam/weekDiaryView',
  findGroup: '/rest/partyAffairs/exam/findGroup',
  saveUserExamData: '/rest/partyAffairs/exam/saveUserExamData',
  findGroupTopicFlag: '/rest/partyAffairs/exam/findGroupTopicFlag',
  saveGroupSubResult: '/rest/partyAffairs/exam/saveGroupSubResult',
  saveUserExam: '/rest/partyAffairs/exam/saveUserExam',
  findLatestLotteryResult: '/rest/partyAffairs/exam/findLatestLotteryResult',
  countMonthAchievement: '/rest/partyAffairs/exam/countMonthAchievement',
  findHints: '/rest/partyAffairs/exam/findHints',
  userDtlInfo: '/rest/partyAffairs/exam/userDtlInfo',
  findUserQuestion: '/rest/partyAffairs/exam/findUserQuestion',
  orderForMonthDtCalendar: '/rest/partyAffairs/exam/orderForMonthDtCalendar',
  orderApplyGetDtInfo: '/rest/partyAffairs/exam/orderApplyGetDtInfo',
  saveOrderApplyDt: '/rest/partyAffairs/exam/saveOrderApplyDt',
  zzshpmQx: '/rest/partyAffairs/exam/zzshpmQx',
  getHomeSyj: '/rest/partyAffairs/exam/zbgglView',

  // Organisational-life meetings
  orgLifeDetail: '/rest/partyAffairs/orgLife/orgLifeDetail',
  participateUserList: '/rest/partyAffairs/orgLife/participateUserList',
  optSendNodeMsg: '/rest/partyAffairs/orgLife/optSendNodeMsg',
  durationList: '/rest/partyAffairs/orgLife/durationList',
  annexList: '/rest/partyAffairs/orgLife/annexList',
  sign: '/rest/partyAffairs/orgLife/sign',
  nodeMsgList: '/rest/partyAffairs/orgLife/nodeMsgList',
  signCode: '/rest/partyAffairs/orgLife/signCode',
  verifySignInRate: '/rest/partyAffairs/orgLife/verifySignInRate',
  prem: '/rest/partyAffairs/orgLife/initiate/prem',
  driver_meet_save_or_update: '/rest/partyAffairs/orgLife/web/saveOfEdit',
  driver_meet_delete: '/rest/partyAffairs/orgLife/delete',

  // Notices
  myReceiveList: '/rest/partyAffairs/nodeMsg/myReceiveList',
  mySendList: '/rest/partyAffairs/nodeMsg/mySendList',
  nodeMsgDetail: '/rest/partyAffairs/nodeMsg/nodeMsgDetail',
  optNodeMsgRead: '/rest/partyAffairs/nodeMsg/optNodeMsgRead',
  assignUserList: '/rest/partyAffairs/nodeMsg/assignUserList',
  countUnRead: '/rest/partyAffairs/nodeMsg/countUnRead',
  optResult: '/rest/partyAffairs/nodeMsg/optResult',
  tzggAppShowView: '/rest/partyAffairs/nodeMsg/tzggAppShowView',
  optSaveNodeMsg: '/rest/partyAffairs/nodeMsg/optNodeMsgFeedBack',
  nodeMsgPrem: '/rest/partyAffairs/nodeMsg/prem',
  nodeMsgPrem2: '/rest/partyAffairs/nodeMsg/userPrem',
  optSaveNodeMsgAdd: '/rest/partyAffairs/nodeMsg/optSaveNodeMsg',

  // Branch space and branch records
  spaceInfoList: '/rest/partyAffairs/orgInfo/spaceInfoList',
  saveSpaceInfoSupport: '/rest/partyAffairs/orgInfo/saveSpaceInfoSupport',
  delSpaceInfoAnnex: '/rest/partyAffairs/orgInfo/delSpaceInfoAnnex',
  updateSpaceSort: '/rest/partyAffairs/orgInfo/updateSpaceSort',
  spaceInfoDetail: '/rest/partyAffairs/orgInfo/spaceInfoDetail',
  readSpaceInfoStatusList: '/rest/partyAffairs/orgInfo/readSpaceInfoStatusList',
  saveSpaceInfo: '/rest/partyAffairs/orgInfo/saveSpaceInfo',
  saveSpaceInfoRead: '/rest/partyAffairs/orgInfo/saveSpaceInfoRead',
  saveOrgInfoExt: '/rest/partyAffairs/orgInfo/saveOrgInfoExt',
  hjtxInfo: '/rest/partyAffairs/orgInfo/hjtxInfo',
  saveSpaceInfoDelSpaceInfo: '/rest/partyAffairs/orgInfo/delSpaceInfo',
  getOrgInfoByUser: '/rest/partyAffairs/orgInfo/createOrgInfoByUser',
  getOrgInfoByUserNew: '/rest/partyAffairs/orgInfo/createOrgInfoByUserAndGroupId',
  branchNodeList: '/rest/partyAffairs/orgInfo/nodeList',
  branchNodeDetail: '/rest/partyAffairs/orgInfo/nodeDetail',

  // Members, completion, dictionaries, permission
  findDzbUserList: '/rest/partyAffairs/orgUser/findDzbUserList',
  findNextAllUserList: '/rest/partyAffairs/orgUser/findNextAllUserList',
  complete: '/rest/partyAffairs/countTsaol/completeNew',
  findDictList: '/rest/partyAffairs/partySys/findDictList',
  findNextOrgUserList: '/rest/partyAffairs/orgUser/findNextOrgUserList',
  partyPrem: '/rest/partyAffairs/partySys/partyPrem',

  // Meetings of the newer meeting service
  meet_optAddAnnex: '/api/zzshh/meet/annex/optAddAnnex',
  meet_optDelAnnex: '/api/zzshh/meet/annex/optDelAnnex',
  meet_delete: '/api/zzshh/meet/delete',
  meet_doneList: '/api/zzshh/meet/doneList',
  driver_meet_doneList: '/api/zzshh/meet/doneListBySjdzz',
  meet_edit: '/api/zzshh/meet/edit',
  meet_launch: '/api/zzshh/meet/launch',
  meet_optSaveOver: '/api/zzshh/meet/optSaveOver',
  meet_todoList: '/api/zzshh/meet/todoList',
  meet_updateUndo: '/api/zzshh/meet/updateUndo',
  meet_addParticipateUser: '/api/zzshh/meet/user/addParticipateUser',
  driver_meet_addParticipateUser: '/api/zzshh/meet/user/addHcsjUser',
  meet_delParticipateUser: '/api/zzshh/meet/user/delParticipateUser',
  meet_getAddList: '/api/zzshh/meet/user/getAddList',
  meet_manualSign: '/api/zzshh/meet/user/manualSign',
  driver_meet_manualSign: '/api/zzshh/meet/user/updateHcsjSingFlag',
  meet_sign: '/api/zzshh/meet/user/sign',
  meet_getMeetIdByMsgId: '/api/zzshh/meet/getMeetIdByMsgId',
  meet_selfListOfGroupId: '/api/zzshh/meet/selfListOfGroupId',

  // Meeting statistics
  dgwRank: '/api/zzshh/count/completionRate/dgwRank',

  // Branch discussion topics
  topic_launch: '/api/zbkj/jiaoliu/saveOrEdit',
  topic_selectListByUserOrg: '/api/zbkj/jiaoliu/listByUserOrg',
  topic_addXdByTopic: '/api/zbkj/jiaoliuxd/addXd',
  topic_selectCommentListByXd: '/api/zbkj/jiaoliuxd/pldz/plList',
  topic_subComment: '/api/zbkj/jiaoliuxd/pldz/subComment',
  topic_subSupport: '/api/zbkj/jiaoliuxd/pldz/subSupport',
  topic_cancelSupport: '/api/zbkj/jiaoliuxd/pldz/cancelSupport',
  topic_selectListByTopic: '/api/zbkj/jiaoliuxd/list',
  topic_shareToZl: '/api/zbkj/zl/shareToZl',
  topic_delXdOpt: '/api/zbkj/jiaoliuxd/pldz/delXdOpt/',
  topic_delTopic: '/api/zbkj/jiaoliu/delTopic/',
  topic_delXd: '/api/zbkj/jiaoliuxd/delXd/',
  topic_getByType: '/api/zbkj/power/getByType',
  topic_commentList: '/api/zbkj/optLog/commentList',
  topic_commentListByLog: '/api/zbkj/optLog/commentListByLog',
  topic_opt_subSupport: '/api/zbkj/optLog/subSupport',
  topic_saveComment: '/api/zbkj/optLog/saveComment',
  topic_saveCommentByLog: '/api/zbkj/optLog/saveCommentByLog',
  topic_commentDelete: '/api/zbkj/optLog/delete',

  // Quiz topics and calendars
  getLatelyWeiDaMonth: '/api/exam/bdt/getLatelyWeiDaMonth',
  examQuestionList: '/api/exam/topic/userList',
  examUserTopicMonthCalendar: '/api/exam/topic/userTopicMonthCalendar',
  examUserTopicDetail: '/api/exam/topic/userTopicDetail/',

  // Notice results
  delMsgMyReceive: '/api/tzgg/nodeMsg/result/delMsgMyReceive',
  getUserResultInfo: '/api/tzgg/nodeMsg/result/getUserResultInfo',
}

/** The main server. */
const mainPaths = {
  // Tokens, text-message codes, password reset, cached settings, device check
  token: '/api-auth/oauth/user/tokenNew',
  refreshToken: '/api-auth/oauth/refresh/tokenNew',
  appCache: '/api-auth/redis/appAIP/cache/',
  getCommonInfo: '/api-auth/redis/getCommonInfo',
  userinfo: '/api-auth/oauth/userinfo',
  sendCode: '/api-auth/oauth/sms/sendCode/',
  checkCode: '/api-auth/oauth/sms/match/code',
  updatePassWordByPhone: '/api-auth/oauth/user/updatePassWordByPhone',
  loginDeviceId: '/api-auth/redis/loginDeviceId/',

  // Volunteer service projects and party-member report-in
  sbdProjecctFwxm: '/api-user/sbd/sbdProjecct/fwxm',
  sbdProjecctZyxm: '/api-user/sbd/sbdProjecct/zyxm',
  sbdProjecctZyxmcx: '/api-user/sbd/sbdProjecct/zyxmcx',
  sbdProjecctXmdj: '/api-user/sbd/sbdProjecct/xmdj',
  sbdProjecctXmshlb: '/api-user/sbd/sbdProjecct/xmshlb',
  sbdProjecctMyXmlb: '/api-user/sbd/sbdProjecct/projectList',
  sbdProjecctScXms: '/api-user/sbd/sbdProjecct/scxm',
  sbdProjecctXmxx: '/api-user/sbd/sbdProjecct/xmxx',
  sbdProjecctXmsh: '/api-user/sbd/sbdProjecct/xmsh',
  sbdProjecctXmbm: '/api-user/sbd/sbdUser/xmbm',
  sbdProjecctQxbm: '/api-user/sbd/sbdUser/qxbm',
  sbdProjecctXmpj: '/api-user/sbd/sbdProjecct/xmpj',
  sbdProjecctDypj: '/api-user/sbd/sbdUser/dypj',
  sbdProjecctXmbmList: '/api-user/sbd/sbdUser/xmbmList',
  sbdProjecctUserPermission: '/api-user/sbd/sbdUser/ryqx',
  sbdDycyxm: '/api-user/sbd/sbdProjecct/dycyxm',
  sbdProjecctJqxm: '/api-user/sbd/sbdProjecct/jqxm',
  sbdProjecctTz: '/api-user/sbd/sbdProjecct/tzgg',
  partyMemberIsReport: '/api-user/sbd/sbdUser/sfbd',
  partyMemberReport: '/api-user/sbd/sbdUser/dybdOrxg',
  partyMemberVerifyList: '/api-user/sbd/sbdUser/sqdyList',
  partyMemerDetail: '/api-user/sbd/sbdUser/dyjcxx',
  partyMemberAudit: '/api-user/sbd/sbdUser/dysh',
  partyMemerFormInfo: '/api-user/sbd/sbdUser/dybdxq',

  // Village committee records
  villageCountApp: '/api-user/lw/lwUser/tj/countApp',
  villageGetLwzzqxByApp: '/api-user/lw/lwOsGroup/getLwzzqxByApp',
  villageGetLwzzqxByApp2: '/api-user/lw/lwOsGroup/getLwzzqxByApp2',
  villageGetSubGroup: '/api-user/lw/getSubGroup',
  villagePostSubGroup: '/api-user/lw/getSubGroup',
  villagePostAssistantSubGroup: '/api-user/lw/mqzl/getSubGroup',
  villageGetSubGroup2: '/api-user/lw/getSubGroupNotQx',
  villageGetListOfS: '/api-user/lw/lwOsGroup/getListOfS',
  villageGetListOfQx: '/api-user/lw/lwOsGroup/getListOfQx',
  villageGetListOfXzjd: '/api-user/lw/lwOsGroup/getListOfXzjd',
  villageGetListOfSq: '/api-user/lw/lwOsGroup/getListOfSq',
  villageGetList: '/api-user/lw/lwOsGroup/getList',
  villageGetAppMember: '/api-user/lw/lwUser/getListApp',
  villageGetAssistantMember: '/api-user/lw/mqzl/query',
  villageGetPersonalInfo: '/api-user/lw/lwUser/details',
  villageGetAssistantInfo: '/api-user/lw/mqzl/detail',
  villageGetJcqk: '/api-user/lw/lwUserFmqk/getJcqk',
  villageGetUserJtcy: '/api-user/lw/lwUserJtcy/getList',
  villageGetlsryList: '/api-user/lw/lwOsUserResume/getList',
  villageGetVInfoDetaile: '/api-user/lw/lwOsGroup/geDetaile',

  // User accounts
  photo: '/api-user/users/photo',
  loginCount: '/api-user/users/loginCount',
  currentNew: '/api-user/users/currentNew',
  usersQueryList: '/api-user/users/queryList',
  getUserInfo: '/api-user/users/',
  passwords: '/api-user/users/password',
  modifyMobile: '/api-user/users/me',
  modifyNickName: '/api-user/users/nickName',
  getUserInfoById: '/api-user/users/new/',
  editPassword: '/api-user/users/open/updatePasswordByUserNO',
  submitQrCodeKey: '/api-user/users/open/site/login/submitQrCodeKey',

  // Party membership, organisation data, groups, stores, activation, classes, chat groups, anonymous user lookup
  birthday: '/api-user/userExt/partyNew/birthday/',
  getOsGroupPageByPathNew: '/api-user/djsjk/toout/getOsGroupPageByPathNew',
  groupQueryList: '/api-user/group/queryList',
  homeActivationInfo: '/api-user/activation/info',
  loginNew: '/api-user/users-anon/loginNew',
  partyInfo: '/api-user/userExt/partyNew/',
  getDwxxByZbsjId: '/api-user/djsjk/getDwxxByZbsjId/',
  queryList: '/api-user/groupExt/zcbm/queryList',
  user_rdsjUpdate: '/api-user/djsjk/osUser/rdsjUpdate',
  mallGetStoreListDto: '/api-user/groupExt/store/listDto',
  mallGetStore: '/api-user/groupExt/store/',
  getWsbmList: '/api-user/train/trainClass/getWsbmList',
  getListByUser: '/api-user/train/trainClass/getListByUser',
  trainClassDetail: '/api-user/train/trainClass/detail/',
  appBm: '/api-user/train/TrainUserPlan/appBm',
  getIMGroup: '/api-user/im/user/listTimGroupByUserNo',

  // Files
  userAvatar: '/api-file/sysFile/file/photo/',
  o_upload: '/api-file/sysFile/upload/o_upload',
  sysFileSave: '/api-file/sysFile/save',

  // File records
  sysFile: '/file-center/sysFile/',

  // Request-signing vector
  getApiIv: '/api-gateway/getApiIv',

  // Dictionaries, points, inbox
  getOtherDictValue: '/api-core/systemCat/dictValue',
  dictValue: '/api-core/systemCat/dictValue',
  myIntegral: '/api-core/points/result/',
  dayDetailList: '/api-core/points/dayDetail/list',
  detailList: '/api-core/points/detail/list',
  subDetail: '/api-core/points/subDetail/list',
  getCurrentUserInfoNum: '/api-core/innerMsg/getCurrentUserInfoNum',
  pageMsg: '/api-core/innerMsg/pageMsg',
  innerMsg: '/api-core/innerMsg/delete/',
  updateBox: '/api-core/innerMsg/updateBox',
  updateReadByBusinessId: '/api-core/innerMsg/updateReadByBusinessId',

  // Content items, reading and watching points
  indexMiddle: '/cms/news/content/indexMiddle',
  cancelUpsAndDowns: '/cms/news/content/cancelUpsAndDowns',
  addOrUpdate: '/cms/news/content/addOrUpdate',
  updateCount: '/cms/news/content/updateCount',
  pageForBack: '/cms/news/content/pageForBack',
  appIndexSearch: '/cms/news/content/appIndexSearch',
  watchVideo: '/cms/news/content/watchVideo',
  watchVideoTime: '/cms/news/content/watchVideoTime',
  studyTime: '/cms/news/content/studyTime',
  contentPage: '/cms/news/content/page',
  contentDetailNew: '/cms/news/content/detail/',
  deleteNews: '/cms/news/content/deleteMultiple',
  contentHistory: '/cms/news/content/history/',
  contentCarousel: '/cms/news/content/carousel/',
  contentGetSfdz: '/cms/news/content/getSfdz/',
  contentGetSfsc: '/cms/news/content/getSfsc/',
  contentPageDetail: '/cms/news/content/',
  newsUpsAndDowns: '/cms/news/content/upsAndDowns',
  contentRead: '/cms/news/content/read',
  pageDqfwzx: '/cms/news/content/wgy/pageDqfwzx',
  getDqfwzxDetail: '/cms/news/content/wgy/',

  // Comments, favourites, history, short videos, other lists
  recommendPage: '/cms/news/recommend/page',
  newsFiles: '/cms/news/file/',
  commentAdd: '/cms/news/comment/add',
  upsOrDownsPage: '/cms/news/comment/upsOrDownsPage',
  commentPage: '/cms/news/comment/page',
  upsAndDowns: '/cms/news/comment/upsAndDowns',
  commentGetSfdz: '/cms/news/comment/getSfdz/',
  getCommentCount: '/cms/news/comment/getCommentCount/',
  myCollectionPage: '/cms/news/favourite/page',
  deleteMultiple: '/cms/news/favourite/deleteMultiple',
  browseHistoryPage: '/cms/news/history/page',
  browseHistoryDeleteMultiple: '/cms/news/history/deleteMultiple',
  commentDeleteCommentByNews: '/cms/news/comment/commentInfo/',
  smallVideoOwn: '/cms/news/smallVideo/own',
  smallVideoMyDianZan: '/cms/news/smallVideo/myDianZan',
  smallVideoWatch: '/cms/news/smallVideo/watch/',
  smallVideoCancelWatch: '/cms/news/smallVideo/cancelWatch/',
  cancelWatch: '/cms/news/smallVideo/cancelWatch/',
  addCollection: '/cms/news/favourite/add',
  historyAdd: '/cms/news/history/add',
  listInterestedUser: '/cms/news/smallVideo/listInterestedUser',
  deleteMyVideo: '/cms/news/smallVideo/delete/',
  fmPage: '/cms/news/fm/page',
  bigVideoPage: '/cms/news/bigVideo/page',
  dangWuPage: '/cms/news/app/dangWu/page',

  // Channels and followed departments
  childChannels: '/cms/channel/childChannels',
  userDept: '/cms/channel/userDept',
  userChannelDeptOne: '/cms/channel/userChannelDeptOne',
  deleteUserChannelDeptOne: '/cms/channel/deleteUserChannelDeptOne',
  currentDeptUserPage: '/cms/channel/currentDeptUserPage',
  channel: '/cms/channel/',
  currentChannel: '/cms/channel/appCurrentChannel',
  currentDeptUserNum: '/cms/channel/getBgzs',

  // Organisation work, honours, pushed notices, subscriptions, collections, short-video community
  observationQuery: '/cms/app/groupWork/news/query',
  newsQuery: '/cms/app/groupWork/news/query',
  honor_addOrUpdate: '/cms/app/partyGroup/honor/addOrUpdate',
  honor_deleteMultiple: '/cms/app/partyGroup/honor/deleteMultiple',
  honor_query: '/cms/app/partyGroup/honor/query',
  notifyDetail: '/cms/app/common/push/getDetail/',
  getPersonSysHonor: '/cms/app/common/sys/honor/getPersonSysHonor',
  currentUserDomainPage: '/cms/app/lydj/getSubscribe/',
  getDomainSubscribeCount: '/cms/app/lydj/getSubscribeCount',
  domainCancelSubscribe: '/cms/app/lydj/cancelSubscribe',
  domainSubscribe: '/cms/app/lydj/subscribe',
  recommendRecordQueryByDgwId: '/cms/app/groupWork/shiFanDian/query',
  recommendRecord: '/cms/app/groupWork/recommendRecord/query',
  honorQuery: '/cms/app/groupWork/honor/query',
  specialList: '/cms/app/news/collection/common/page',
  specialLydjList: '/cms/app/news/collection/common/pageForLydj',
  recommendRecordDianZan: '/cms/app/groupWork/shiFanDian/dianZan/',
  recommendRecordViews: '/cms/app/groupWork/shiFanDian/views/',
  play_queryRecommend: '/cms/app/fogbridgePlayer/queryRecommend',
  play_myWatched: '/cms/app/fogbridgePlayer/myWatched',
  play_recommendPage: '/cms/app/fogbridgePlayer/recommendPage',
  play_areaConfigQuery: '/cms/app/fogbridgePlayer/areaConfig/query',
  play_mySpaceData: '/cms/app/fogbridgePlayer/mySpaceData',
  play_queryShowInAdd: '/cms/app/fogbridgePlayer/areaConfig/queryShowInAdd',
  play_activityPage: '/cms/app/fogbridgePlayer/activity/page',
  play_getContentByActivity: '/cms/app/fogbridgePlayer/activity/getContentByActivity',

  // Back-office lists, banners, cloud video
  bannerQuery: '/cms/banner/query',
  getShareCount: '/cms/back/fogbridgePlayer/getShareCount/',
  dynamicBannerList: '/cms/back/common/dynamicBanner/getList',
  createUploadVideo: '/cms/vod/createUploadVideo',
  refreshUploadVideo: '/cms/vod/refreshUploadVideo',
  getUserWarning: '/cms/back/news/comment/warning/getWarning/',
  currentDeptDomainPage: '/cms/back/lydj/query',
  shareRecord: '/cms/back/common/shareRecord/addRecord',

  // Cadre training
  trainingplanEvaluationCriterion: '/com-tj-gbzx/gbzx/trainingplanEvaluationCriterion/findList',
  findPjOfGr: '/com-tj-gbzx/gbzx/trainingplanpj/findPjOfGr',
  findCountOfJsjkc: '/com-tj-gbzx/gbzx/TrainingplanTj/findCountOfJsjkc',
  findCountOfPxjg: '/com-tj-gbzx/gbzx/TrainingplanTj/findCountOfPxjg',
  findCountOfXy: '/com-tj-gbzx/gbzx/TrainingplanTj/findCountOfXy',
  findCountOfZbdw: '/com-tj-gbzx/gbzx/TrainingplanTj/findCountOfZbdw',
  trainingplanClassList: '/com-tj-gbzx/gbzx/trainingplanClass/list',
  trainingplanClassSelectAll: '/com-tj-gbzx/gbzx/trainingplanClass/selectAll',
  trainingPlanInfoList: '/com-tj-gbzx/gbzx/trainingPlanInfo/list',
  trainingPlanInfoSaveOrUpdate: '/com-tj-gbzx/gbzx/trainingPlanInfo/saveOrUpdate',
  classList: '/com-tj-gbzx/gbzx/trainingplanCurriculum/list',
  trainingplanpjSaveOrUpdateOfAll: '/com-tj-gbzx/gbzx/trainingplanpj/saveOrUpdateOfAll',
  trainingplanInfoLogSaveOrUpdateOfAll: '/com-tj-gbzx/gbzx/trainingplanInfoLog/saveOrUpdate',
  countXs: '/com-tj-gbzx/gbzx/TrainingplanTj/countXs',
  getDzdaByUserId: '/com-tj-gbzx/gbzx/TrainingplanTj/getDzdaByUserId',
  trainingplanpjList: '/com-tj-gbzx/gbzx/trainingplanpj/list',
  trainingPlanInfo: '/com-tj-gbzx/gbzx/trainingPlanInfo/selectAll',
  trainingplanClassSave: '/com-tj-gbzx/gbzx/trainingplanClass/saveOrUpdate',
  TrainingplanUserContactSave: '/com-tj-gbzx/gbzx/TrainingplanUserContact/saveOrUpdateOfAll',
  trainingplanCurriculumSave: '/com-tj-gbzx/gbzx/trainingplanCurriculum/saveOrUpdateOfAll',
  trainingplanClassUpdateById: '/com-tj-gbzx/gbzx/trainingplanClass/updateById',
  trainingplanLeave: '/com-tj-gbzx/gbzx/trainingplanLeave/list',
  findZbdwPjOfApp: '/com-tj-gbzx/gbzx/trainingplanClass/findZbdwPjOfApp',

  // Points mall
  mallProductHotPage: '/mall/app/product/productHotPage',
  secKillPage: '/mall/web/miaoSha/getMallIndexMiaoSha',
  panicBuying: '/mall/web/miaoSha/createOrder/',
  mallProductHybPage: '/mall/app/product/productHybPage',
  mallProductInfoPage: '/mall/app/product/productInfoPage',
  mallCreateOrder: '/mall/app/order/createOrder',
  mallGetProductInfo: '/mall/app/product/getProductInfo/',
  mallGetProductOrderInfo: '/mall/app/product/getProductOrderInfo',
  mallOrderPage: '/mall/app/order/page',
  mallOrderYuyue: '/mall/app/order/yuYue',
  mallOrderCancelYuyue: '/mall/app/order/cancelYuYue',
  mallGetOrdersWithCancel: '/mall/app/order/getOrdersWithCancel',
  mallGetOrderDetail: '/mall/web/order/getOrderDetail/',
  mallOrderCost: '/mall/app/order/cost',
  getCancelByOrder: '/mall/app/order/getCancelByOrder',
  getOrderStatus: '/mall/app/order/getOrderStatus/',
  updateYuyueRecord: '/mall/app/order/updateYuyueRecord',
  postConsultInfoList: '/mall/app/consult/postConsultInfoList',
  postAddConsultInfo: '/mall/app/consult/postAddConsultInfo',
  postDeleteConsultInfo: '/mall/app/consult/postDeleteConsultInfo/',

  // Honours
  putHonor: '/mist-friend/honor/putHonor',

  // Party-centre quiz questions reached through the main base
  getProblemList: '/party-center/rest/partyAffairs/exam/pageUserTopic',
  getProblemDetail: '/party-center/api/exam/topic/userTopicDetail/',
}

/** The friends service. */
const friendPaths = {
  // Friends circle, coaching questions, group pages, honours, suggestions
  friends: '/api-friend/friend/friends',
  friendNews: '/api-friend/action/friendNews',
  friendNewsDelete: '/api-friend/action/deleteFriendNews',
  releaseNews: '/api-friend/action/postFriendNews',
  friendApply: '/api-friend/friend/friendApply',
  friendComment: '/api-friend/action/friendComment',
  getFriendComment: '/api-friend/action/friendComment',
  friendCommentDelete: '/api-friend/action/deleteFriendComment',
  groupInfoNes: '/api-friend/group/groupInfoNes',
  catalogInfoByGroupId: '/api-friend/catalog/catalogInfoByGroupId',
  groupInfoById: '/api-friend/group/groupInfo/',
  groupInfoContentInfo: '/api-friend/content/contentInfo/',
  groupInfoContentInfoViews: '/api-friend/content/contentInfo/views',
  groupInfoCommentInfo: '/api-friend/content/commentInfo',
  groupInfoCommentInfoPage: '/api-friend/content/commentInfo/page',
  groupInfoCommentInfoUps: '/api-friend/content/commentInfo/ups',
  groupInfoCommentInfoDelete: '/api-friend/content/commentInfo/',
  groupInfoUps: '/api-friend/content/contentInfo/ups',
  groupInfoClick: '/api-friend/group/groupInfo/click/',
  honorInfo: '/api-friend/honor/honorInfo',
  suggestAdd: '/api-friend/suggest/add',
  deleteHonor: '/api-friend/honor/deleteHonor/',
  shareFriendNews: '/api-friend/share/friendNews',
  shareFriendAdd: '/api-friend/share/friendNews',
  shareFriendComment: '/api-friend/share/friendComment',
  actionFriendShare: '/api-friend/action/actionFriendShare',
  groupInfoYear: '/api-friend/group/groupInfoYear/',
  coachSuggest: '/api-friend/coach/coachSuggest',
  coachSuggestList: '/api-friend/coach/coachSuggestList',
  coachSuggestListOwn: '/api-friend/coach/coachSuggestListOwn',
  getMyApplyList: '/api-friend/friend/getMyApplyList',
  getIsFriend: '/api-friend/friend/getIsFriend',
  getFrindsApplyList: '/api-friend/friend/getFrindsApplyList',
  getCocachSuggestInfo: '/api-friend/coach/getCocachSuggestInfo/',
  replayComment: '/api-friend/coach/replayComment',
  replayContext: '/api-friend/coach/replayContext',
  agreeApply: '/api-friend/friend/agreeApply',
  friendApplyPut: '/api-friend/friend/putFriendApply',
  deletefriend: '/api-friend/friend/delete/',
  coachTeacherInfo: '/api-friend/coach/coachTeacherInfo',
  coachTeacherSuggest: '/api-friend/coach/coachTeacherSuggest',
  coachSuggestNum: '/api-friend/coach/coachSuggestNum/',
  coachDeptInfo: '/api-friend/coach/coachDeptInfo',
  honorInfoOwn: '/api-friend/honor/honorInfoOwn',
  suggestQueryList: '/api-friend/suggest/queryList',
  linkShare: '/api-friend/action/linkShare',
  suggestByid: '/api-friend/suggest/',
}

type PathKey = keyof typeof partyCenterPaths | keyof typeof mainPaths | keyof typeof friendPaths
export type EndpointKey = PathKey | 'downLoadFile' | 'host' | 'usageReportApi' | 'dynamicHost'

/** Every operation's address, as it stands now: a replacement server moves them all. */
export const apiEndpoints = {} as Record<EndpointKey, string>

const hang = (paths: Record<string, string>, base: string) => {
  for (const [key, path] of Object.entries(paths))
    apiEndpoints[key as PathKey] = base + path
}

let mainBase = settings.mainBase

/** Builds the table, on the replacement server if the gateway has named one. */
export function makeApi() {
  const replacement = sessionStorage.getItem('dynamicHost')
  if (replacement?.startsWith('http'))
    mainBase = replacement.replace(/\/+$/, '')
  hang(partyCenterPaths, `${mainBase}/party-center`)
  hang(mainPaths, mainBase)
  hang(friendPaths, settings.friendBase)
  Object.assign(apiEndpoints, {
    downLoadFile: `${mainBase}/api-file/sysFile/download/`,
    host: mainBase,
    usageReportApi: settings.usageReportBase,
    dynamicHost: settings.gatewayAddress,
  } satisfies Partial<typeof apiEndpoints>)
}

/** Points the app at a developer's server, until the table is built anew. */
export function testHost(address: string) {
  hang(partyCenterPaths, address)
  hang(mainPaths, address)
  apiEndpoints.downLoadFile = `${address}/api-file/sysFile/download/`
}

const hostOf = (address: string) => {
  try {
    return new URL(address, location.href).host
  }
  catch {
    return undefined
  }
}

/** May this address see the session token? Only our own servers and the partners that the settings name. */
export function isTrusted(address: string) {
  const host = hostOf(address)
  const { inAppFrameHosts = [], trustedHosts = [] } = settings
  const { host: main, getUserInfo: current, friends, usageReportApi, dynamicHost } = apiEndpoints
  return !!host && [
    ...[main, current, friends, usageReportApi, dynamicHost, settings.pinnedMainBase ?? settings.mainBase].map(hostOf),
    ...inAppFrameHosts,
    ...trustedHosts,
  ].includes(host)
}

makeApi()
