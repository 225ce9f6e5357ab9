// The settings of one deployment. Copy this file to `settings.js` beside `index.html` of the built app and fill it in:
// one build serves every deployment. Fields that are commented out may be missing. Everything here can be read on
// every phone, so no key that opens more than the app needs belongs in it.
window.appSettings = {
  // Sent with every request; the name is what the settings screen shows.
  appVersion: '1.0.0',
  appVersionName: 'V1.0.0',

  // ---- Servers: scheme, host and port, without a "/" at the end ----
  mainBase: 'https://main.example',
  friendBase: 'https://main.example',
  usageReportBase: 'https://usage.example',
  // The whole address that names a replacement for the main server.
  gatewayAddress: 'https://main.example/gateway/getGatewayAddress',
  // Two operations follow no replacement server. Without this they stay on `mainBase` as it stands here.
  // pinnedMainBase: 'https://main.example',

  // ---- Keys that the servers share with the app ----
  // Signs every request: 16 characters.
  signingKey: '',
  // Opens the vector that the server issues for the signatures: 16 characters.
  ivKey: '',
  // Encrypts name and password of the login: Base64 of the DER record, 1024 bits.
  rsaPublicKey: '',
  // Opens the members' mobile numbers: Base64 of the PKCS#8 record. Without it no number is shown.
  // rsaPrivateKey: '',
  oauthClientId: '',
  oauthClientSecret: '',
  // Application key of the usage reports.
  usageReportKey: '',

  // ---- Uploads straight to the object storage; without a bucket the files go to the main server ----
  // Requests to addresses that contain this get none of the app's headers.
  // cloudServiceDomain: 'storage.example',
  // Only for a storage service of one's own: its address, where the bucket is the first part of the path.
  // ossEndpoint: 'https://storage.example',
  // ossRegion: '',
  // ossBucket: '',
  // A key that may add files and nothing else.
  // ossAccessKeyId: '',
  // ossAccessKeySecret: '',
  // The bucket's public address, with a "/" at the end.
  // ossPublicBase: 'https://files.example/',

  // ---- Pages and partners ----
  // Public pages of shared items: "/share/news.html?newsId=" and so on follow.
  sharePageBase: 'https://share.example',
  // The store of the mall whose goods are shown without prices: its key, which is its id too.
  // featuredStoreKey: '',
  // The rule for points whose bar is full with the first one: its `pointId`.
  fullBarRule: '08fee8ad09014486b37971acbdd7892c',
  // The card for the day on which a member joined the party, where the server names none. It learns the session token
  // when its host is ours or one of `trustedHosts`.
  // birthdayCardPage: 'https://main.example/zzhk.html',
  // The quiz's answer calendar: "/exam/monthCalendar.html?token=" and the session token follow.
  // examCalendarPage: 'https://main.example',
  // Hosts whose pages open inside the app; they receive the session token.
  // inAppFrameHosts: ['partner.example'],
  // Other partner hosts that receive the session token.
  // trustedHosts: ['partner.example'],

  // ---- Further ----
  // The channel "党史上的今天", which has a screen of its own.
  todayChannel: '1deda3e0e5ff41c99706f69544a41927',
  // The questions that members ask about the app, with their answers.
  commonQuestionChannelId: '00f27210c6c945e39dbaf2a3b381247f',
  // The policies for village tutoring.
  tutoringPoliciesChannel: '1f2c47f8273a43efb0b9dfd2fe554808',
  // The root of the theme activities' channels.
  // themeChannel: '',
  // The channel that collects what belongs to the organisation-work bulletin.
  // bulletinCollection: '',
  // The card and channel of the party-mass service centres.
  serviceCentreChannel: 'adf9acac406b4410a8e79d0fd6dcaf6b',
  // The news of the volunteer service, and in whose name its notices are asked for.
  volunteerNewsChannel: '2feb83f53a0d50ab2843ed54c7809103',
  volunteerNoticesLoginId: '87531352991821647961',
  // The city's sub-portal: the channel behind its home, and the card there whose albums are shown as frames.
  portalChannel: 'e6da6b366f38411c9ae3c1526356b811',
  framesCard: '277733c67ba440399e9c54f8863352b4',
  // Albums of the sub-portal that stand for another screen: the village records, the pioneers, the volunteer service and
  // the finished meetings.
  villageRecordsAlbum: 'ce976fdc868949398a7194a21d4e1e42',
  pioneersAlbum: 'fa0ac38fce774322afc6281d4b3bc7e2',
  volunteersAlbum: 'dbc3089d5f5c4bcb94c66bece8720a82',
  meetingsAlbum: '714d1380cfc142b396234fa1fea3973b',
  // Albums of the sub-portal that are asked for with the newest first.
  newestFirstAlbums: [
    'f83376b32435439f906baf5271ecddeb',
    'a9379b5abd374aab8ca874229e302783',
    '0a35a7494f1b48e391ba3186ff8c242b',
    '41390151be95462f94fe9814ac2589da',
    'b2fba4d9e3a5446da23d062e0a2fb881',
  ],
  // Channels whose contents the search opens as an album's video, as audio, and as a short video over the list.
  albumChannels: [
    '684772b0d56444fa9c0db6615da935be',
    '89d50ad278c342e59b7c7e1b4afd5bb0',
    '11db89fffa614a1ca2b1502e45f09dec',
    'd006b2b5dbc343d4999336cab839fa34',
    '1d361f9b72af4c57a93ad752fcedcdb8',
    '0fe8ed7c43254d84953ec0c7714df6a5',
    'd848e28cd5a14617be976be23efed142',
    '83def6bfa8654230ad9dd10e398985e3',
    '7e841ccc77484535be00a3d3e205901f',
    'db96d49c341644d78a9c2743b6042ff4',
  ],
  audioChannels: [
    '19caaad1cae44decb23f9cc3bf28e8d8',
    'a96feccba3c849ebb046a0004a9dcba0',
    '933dda58e75342f9bf3df3c26bc6d8b0',
    '4640b23264ef4a83a609bd7b3d7af836',
    '7f14dd4a9b7246abbf9d1a750a2a42e3',
  ],
  shortVideoChannels: ['41d29e64c0ea0633124de26fc6e99b35'],
  // The channels of the vertical feed: the members' podcasts, the course videos and the radio.
  podcastChannel: '41d29e64c0ea0633124de26fc6e99b35',
  courseChannel: 'd848e28cd5a14617be976be23efed142',
  radioChannel: '7f14dd4a9b7246abbf9d1a750a2a42e3',
  // The channels of the daily news, in their order. One of them is the newspaper: it opens the page that its newest item
  // names, else this address.
  dailyNewsChannels: [
    '83def6bfa8654230ad9dd10e398985e3',
    '7e841ccc77484535be00a3d3e205901f',
    'db96d49c341644d78a9c2743b6042ff4',
    '3a9d846b09aa4ef6b854593e4135076e',
  ],
  paperChannel: '3a9d846b09aa4ef6b854593e4135076e',
  // paperUrl: 'https://paper.example',
  // Channels of films whose rows name the source.
  sourceChannels: ['89d50ad278c342e59b7c7e1b4afd5bb0', 'be4080d1ad794a258a2f23d214daf9f7'],
  // The drivers' appeal page; the user id follows.
  // driverAppealUrl: 'https://transport.example/DriverAppeal/Index2?source=2&openid=',
  // The consolidation project "泊固工程": the channels of its news, and of the demonstration belt's articles and videos.
  // trendsChannel: '',
  // beltArticlesChannel: '',
  beltVideosChannel: 'df6ff787ac0f4eaf8ccff37fc107cf60',
  // The user id with which the party centre's dictionaries are asked for; without it, the user's own.
  // dictionaryLoginId: '',
  // The picture of how a branch elects its committee: the id that the file service gave it.
  // termFlowChart: '',
  // Key of the map service.
  // mapServiceKey: '',
  // Address of a style sheet (https) that corrects the app's look between two releases. Its @font-face "dang" becomes
  // the app's typeface.
  // patchSheet: '',
  // Password of the account behind "游客登录".
  // guestPassword: '',
  // Typed as login name, it shows the field for another server: 8 characters, in capitals.
  // developerCode: '',
  // For the testers' pages: what each number of a deep link opens, and a sound of raw 16-bit samples, 16,000 a second.
  // testArguments: { 1: 'id of an article', 2: 'https://main.example/page' },
  // testSound: '',
}
