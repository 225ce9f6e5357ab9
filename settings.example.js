// The settings of one deployment. Copy this file to `settings.js` beside `index.html` of the built app and fill it in:
// one build serves every deployment. Fields that are commented out may be missing. Everything here can be read on
// every phone, so no key that opens more than the app needs belongs in it.
window.appSettings = {
  // Sent with every request; the name is what the settings screen shows.
  appVersion: '1.0.0',
  appVersionName: 'V1.0.0',

  // ---- Servers: scheme, host and port, without a "/" at the end ----
  // Where the main server is on https, the others must be too: they learn the session token.
  mainBase: 'https://main.example',
  friendBase: 'https://main.example',
  // The only one that may then be on http. It gets its reports without the token there.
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
  // The card for the day on which a member joined the party, where the server names none. It learns the session token
  // when its host is ours or one of `trustedHosts`.
  // birthdayCardPage: 'https://main.example/zzhk.html',
  // The quiz's answer calendar: "/exam/monthCalendar.html?token=" and the session token follow, in the clear where this
  // says "http".
  // examCalendarPage: 'https://main.example',
  // Hosts whose pages open inside the app; they receive the session token, in the clear where a link says "http". A port
  // other than the usual one belongs to the host. Both hold for the hosts below too.
  // inAppFrameHosts: ['partner.example', 'partner.example:8080'],
  // Other partner hosts that receive the session token.
  // trustedHosts: ['partner.example'],

  // ---- Further ----
  // The root of the theme activities' channels.
  // themeChannel: '',
  // The channel that collects what belongs to the organisation-work bulletin.
  // bulletinCollection: '',
  // The consolidation project "泊固工程": the channels of its news, and of the demonstration belt's articles.
  // trendsChannel: '',
  // beltArticlesChannel: '',
  // The newspaper's page, where its newest issue names none.
  // paperUrl: 'https://paper.example',
  // The drivers' appeal page; the user id follows.
  // driverAppealUrl: 'https://transport.example/DriverAppeal/Index2?source=2&openid=',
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

  // ---- Fixed ids of the platform ----
  // These may all be left out: the app knows the usual ones (`src/core/settings.ts`). Name only what is different here.
  // The channel "党史上的今天", which has a screen of its own.
  // todayChannel: '',
  // The questions that members ask about the app, with their answers.
  // commonQuestionChannelId: '',
  // The policies for village tutoring.
  // tutoringPoliciesChannel: '',
  // The card and channel of the party-mass service centres.
  // serviceCentreChannel: '',
  // The news of the volunteer service, and in whose name its notices are asked for.
  // volunteerNewsChannel: '',
  // volunteerNoticesLoginId: '',
  // The city's sub-portal: the channel behind its home, and the card there whose albums are shown as frames.
  // portalChannel: '',
  // framesCard: '',
  // Albums of the sub-portal that stand for another screen: the village records, the pioneers, the volunteer service and
  // the finished meetings.
  // villageRecordsAlbum: '',
  // pioneersAlbum: '',
  // volunteersAlbum: '',
  // meetingsAlbum: '',
  // Albums of the sub-portal that are asked for with the newest first.
  // newestFirstAlbums: [],
  // Channels whose contents the search opens as an album's video, as audio, and as a short video over the list.
  // albumChannels: [],
  // audioChannels: [],
  // shortVideoChannels: [],
  // The channels of the vertical feed: the members' podcasts, the course videos and the radio.
  // podcastChannel: '',
  // courseChannel: '',
  // radioChannel: '',
  // The channels of the daily news, in their order. One of them is the newspaper.
  // dailyNewsChannels: [],
  // paperChannel: '',
  // Channels of films whose rows name the source.
  // sourceChannels: [],
  // The videos of the demonstration belt.
  // beltVideosChannel: '',
  // The rule for points whose bar is full with the first one: its `pointId`.
  // fullBarRule: '',
}
