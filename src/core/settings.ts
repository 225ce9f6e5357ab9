/**
 * The platform's fixed ids: channels, and records with a part of their own. A deployment names one in its `settings.js`
 * only where its platform has another.
 */
const fixedIds = {
  /** The channel "党史上的今天", which has a screen of its own. */
  todayChannel: '1deda3e0e5ff41c99706f69544a41927',
  /** The channel of the questions that members ask about the app, and that of the policies for village tutoring. */
  commonQuestionChannelId: '00f27210c6c945e39dbaf2a3b381247f',
  tutoringPoliciesChannel: '1f2c47f8273a43efb0b9dfd2fe554808',
  /** The card and channel of the party-mass service centres. */
  serviceCentreChannel: 'adf9acac406b4410a8e79d0fd6dcaf6b',
  /** The news of the volunteer service, and in whose name its notices are asked for. */
  volunteerNewsChannel: '2feb83f53a0d50ab2843ed54c7809103',
  volunteerNoticesLoginId: '87531352991821647961',
  /** The city's sub-portal: the channel behind its home, and the card there whose albums are shown as frames. */
  portalChannel: 'e6da6b366f38411c9ae3c1526356b811',
  framesCard: '277733c67ba440399e9c54f8863352b4',
  /** Albums of the sub-portal that stand for another screen. */
  villageRecordsAlbum: 'ce976fdc868949398a7194a21d4e1e42',
  pioneersAlbum: 'fa0ac38fce774322afc6281d4b3bc7e2',
  volunteersAlbum: 'dbc3089d5f5c4bcb94c66bece8720a82',
  meetingsAlbum: '714d1380cfc142b396234fa1fea3973b',
  /** Albums of the sub-portal that are asked for with the newest first. */
  newestFirstAlbums: [
    'f83376b32435439f906baf5271ecddeb',
    'a9379b5abd374aab8ca874229e302783',
    '0a35a7494f1b48e391ba3186ff8c242b',
    '41390151be95462f94fe9814ac2589da',
    'b2fba4d9e3a5446da23d062e0a2fb881',
  ],
  /** Channels whose contents the search opens as an album's video, as audio, as a short video. All others hold articles. */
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
  /** The vertical feed's channels: the members' podcasts, the course videos and the radio. */
  podcastChannel: '41d29e64c0ea0633124de26fc6e99b35',
  courseChannel: 'd848e28cd5a14617be976be23efed142',
  radioChannel: '7f14dd4a9b7246abbf9d1a750a2a42e3',
  /** The channels of the daily news, as they stand there. One of them is the newspaper, with its own address. */
  dailyNewsChannels: [
    '83def6bfa8654230ad9dd10e398985e3',
    '7e841ccc77484535be00a3d3e205901f',
    'db96d49c341644d78a9c2743b6042ff4',
    '3a9d846b09aa4ef6b854593e4135076e',
  ],
  paperChannel: '3a9d846b09aa4ef6b854593e4135076e',
  /** Channels of films whose rows name the source. */
  sourceChannels: ['89d50ad278c342e59b7c7e1b4afd5bb0', 'be4080d1ad794a258a2f23d214daf9f7'],
  /** The videos of the demonstration belt. */
  beltVideosChannel: 'df6ff787ac0f4eaf8ccff37fc107cf60',
  /** The rule for points whose bar is full with the first one. */
  fullBarRule: '08fee8ad09014486b37971acbdd7892c',
}

/** What a deployment sets, in `settings.js` beside `index.html`. `settings.example.js` explains every field. */
export interface Settings extends Partial<typeof fixedIds> {
  appVersion: string
  appVersionName: string

  /** Scheme, host and port of the main server, without a "/" at the end. */
  mainBase: string
  friendBase: string
  /** For the two operations that follow no replacement server; the main server when it is not set. */
  pinnedMainBase?: string
  usageReportBase: string
  gatewayAddress: string

  signingKey: string
  ivKey: string
  rsaPublicKey: string
  /** Opens the members' mobile numbers; without it none is shown. */
  rsaPrivateKey?: string
  oauthClientId: string
  oauthClientSecret: string
  usageReportKey: string

  /** Domain of the storage provider: its services get none of our headers. */
  cloudServiceDomain?: string
  /** Address of the storage service when it is not the provider's own: the bucket is then the first part of the path. */
  ossEndpoint?: string
  ossRegion?: string
  /** Without a bucket, files go through our own server. */
  ossBucket?: string
  ossAccessKeyId?: string
  ossAccessKeySecret?: string
  ossPublicBase?: string

  /** The root of the theme activities' channels. Without it there are none. */
  themeChannel?: string
  /** The channel "组工动态", which collects what belongs to the organisation-work bulletin. */
  bulletinCollection?: string
  /** The newspaper's page, where its newest issue names none. */
  paperUrl?: string
  /** Where the drivers among the members appeal, up to the user id. */
  driverAppealUrl?: string
  /** The consolidation project "泊固工程": its news, and the articles of its demonstration belt. */
  trendsChannel?: string
  beltArticlesChannel?: string
  /** In whose name the party centre's dictionaries are asked for; the user's own when it is not set. */
  dictionaryLoginId?: string
  /** The picture of how a branch elects its committee: a file id. */
  termFlowChart?: string
  mapServiceKey?: string
  /** A remote style sheet (https) that corrects the app's look. */
  patchSheet?: string
  /** Typed as login name, it opens the developer fields. */
  developerCode?: string
  /** What the testers' pages open, by the number of the deep link, and the sound that they play. */
  testArguments?: Record<number, string>
  testSound?: string
  guestPassword?: string
  /** Public pages of shared items. */
  sharePageBase: string
  /** The store of the mall whose goods are shown and not sold: its key, which is its id too. */
  featuredStoreKey?: string
  /** The card for the day on which a member joined the party, where the server names none. */
  birthdayCardPage?: string
  /** The exam service's pages: there a member sees the answers of a month. It learns the session token. */
  examCalendarPage?: string
  /** Hosts whose pages open inside the app. */
  inAppFrameHosts?: string[]
  /** Partner hosts that may receive the session token. */
  trustedHosts?: string[]
}

declare global {
  interface Window { appSettings?: Settings }
}

const required = [
  'appVersion',
  'appVersionName',
  'mainBase',
  'friendBase',
  'usageReportBase',
  'gatewayAddress',
  'signingKey',
  'ivKey',
  'rsaPublicKey',
  'oauthClientId',
  'oauthClientSecret',
  'usageReportKey',
  'sharePageBase',
] as const satisfies (keyof Settings)[]

/**
 * On https where the main server is: else anybody on the way could read the session token, or answer as the gateway and
 * move the whole app to another server.
 */
const safeAsMain = ['gatewayAddress', 'friendBase', 'pinnedMainBase'] as const satisfies (keyof Settings)[]

export const isHttps = (address = '') => /^https:/i.test(address)

/** What is wrong with the settings of a deployment; nothing, if the app can start. */
export function settingsFault(given: Partial<Settings> = {}) {
  const missing = required.filter(name => !given[name])
  if (missing.length)
    return `settings.js: ${missing.join(', ')} 未设置`
  const open = safeAsMain.filter(name => given[name] && !isHttps(given[name]))
  if (isHttps(given.mainBase) && open.length)
    return `settings.js: ${open.join(', ')} 须与 mainBase 一样使用 https`
}

export const settings: Settings & typeof fixedIds = { ...fixedIds, ...window.appSettings! }
