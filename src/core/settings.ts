/** What a deployment sets, in `settings.js` beside `index.html`. `settings.example.js` explains every field. */
export interface Settings {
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

  /** The channel "党史上的今天", which has a screen of its own. */
  todayChannel?: string
  /** The channel of the questions that members ask about the app, and that of the policies for village tutoring. */
  commonQuestionChannelId?: string
  tutoringPoliciesChannel?: string
  /** The root of the theme activities' channels. Without it there are none. */
  themeChannel?: string
  /** The channel "组工动态", which collects what belongs to the organisation-work bulletin. */
  bulletinCollection?: string
  /** The card and channel of the party-mass service centres. */
  serviceCentreChannel?: string
  /** The news of the volunteer service, and in whose name its notices are asked for. */
  volunteerNewsChannel?: string
  volunteerNoticesLoginId?: string
  /** The city's sub-portal: the channel behind its home, and the card there whose albums are shown as frames. */
  portalChannel?: string
  framesCard?: string
  /** Albums of the sub-portal that stand for another screen. */
  villageRecordsAlbum?: string
  pioneersAlbum?: string
  volunteersAlbum?: string
  meetingsAlbum?: string
  /** Albums of the sub-portal that are asked for with the newest first. */
  newestFirstAlbums?: string[]
  /** Channels whose contents the search opens as an album's video, as audio, as a short video. All others hold articles. */
  albumChannels?: string[]
  audioChannels?: string[]
  shortVideoChannels?: string[]
  /** The vertical feed's channels: the members' podcasts, the course videos and the radio. */
  podcastChannel?: string
  courseChannel?: string
  radioChannel?: string
  /** The channels of the daily news, as they stand there. One of them is the newspaper, with its own address. */
  dailyNewsChannels?: string[]
  paperChannel?: string
  paperUrl?: string
  /** Channels of films whose rows name the source. */
  sourceChannels?: string[]
  /** Where the drivers among the members appeal, up to the user id. */
  driverAppealUrl?: string
  /** The consolidation project "泊固工程": its news; of its demonstration belt, the articles and the videos. */
  trendsChannel?: string
  beltArticlesChannel?: string
  beltVideosChannel?: string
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
  /** The rule for points whose bar is full with the first one. */
  fullBarRule?: string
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

/** The settings that a deployment must give and has not. */
export const missingSettings = (given: Partial<Settings> = {}) => required.filter(name => !given[name])

export const settings: Settings = { ...window.appSettings! }
