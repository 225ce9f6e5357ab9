import type { Settings } from '../src/core/settings'
import { bulletinCollection, podcastChannel, serviceCentreChannel, todayChannel } from './contents'

/** Made for this stand-in and used nowhere else. */
export const keys = {
  signingKey: 'local-signing-16',
  ivKey: 'local-vector-16k',
  /** What the vector of all signatures is here. */
  vector: 'every-signature!',
  rsaPublicKey: 'MIGfMA0GCSqGSIb3DQEBAQUAA4GNADCBiQKBgQD1HUpjJhJcSOU2DYRkBEm+zv/2JmJXsoydChEGF5k8AMSFiE7zRqF5Qk2wKwtf4YF32xRdV/dREVSNKB4p+jtTaW+X0xiLqPgTS6sQUOpURJguZP94W45INxcuu9V9LCyf/c0yYKLYaxkMqKrV4A30CCzYT5f6BKVfzmQumbA6NQIDAQAB',
  rsaPrivateKey: 'MIICdgIBADANBgkqhkiG9w0BAQEFAASCAmAwggJcAgEAAoGBAPUdSmMmElxI5TYNhGQESb7O//YmYleyjJ0KEQYXmTwAxIWITvNGoXlCTbArC1/hgXfbFF1X91ERVI0oHin6O1Npb5fTGIuo+BNLqxBQ6lREmC5k/3hbjkg3Fy671X0sLJ/9zTJgothrGQyoqtXgDfQILNhPl/oEpV/OZC6ZsDo1AgMBAAECgYEAyNm1iMU7qk85My+kWmiBHU91wnf1gbMXMd97z6gqslZWsqzdNM+dpUVFb6P18B1S/6mPaGWajN1MkVZcUT1wufBVp7/dMoyuw6VLJ01amLCycFc2jZ+OH0/DxoPbiM00dLTukEuV6aH+IezXN0xqZu7J3glOCwgN2OD+kaqUUQkCQQD7KgYws5dzfWPvewghj3z368LKfDD3E3+vizBA44Y9ptGVGq0WUEmHjwlWF/55bxFBRljvsJ687TC4WacHnSB7AkEA+dVykKWaSKy1di7sVV4mLa6syjK2N2AB5/0TnnzwoEyJD5XsDE/OeN9t6LrsDbAi2ZVZU/d3s2mUlQJiYdUJDwJACcXK095JCE9ashjBajzhCex8edB3P0Xc9AGgcQXpVUDGatzM209obQPdwyHP3v25WCbakwj2RDeea63hV+R/PQJAa0ycFrm5KKtciDSg9g0okogp1/GtxtyqFOvhqDj6063rU9FM/wCrqcg0GTdmuH5EiXSWV/S56UlYMiNDA8eOSwJAcEO111K+LuY0a0qH2Ov51r6h/DnbNkD6uHt6O6BxyQ6cdXZrHDbmDsBK55pHxLNvM1IhcpsrzUIfCcCZVJ0Igg==',
  oauthClientId: 'bolanqiao-app',
  oauthClientSecret: 'local-client',
  guestPassword: 'local-guest-pass',
}

/** The `settings.js` that points the app at this stand-in. */
export const settingsAt = (origin: string): Settings => ({
  appVersion: '1.0.0',
  appVersionName: 'V1.0.0',

  mainBase: `${origin}/platform`,
  friendBase: `${origin}/friend`,
  usageReportBase: `${origin}/usage`,
  gatewayAddress: `${origin}/gateway/getGatewayAddress`,

  signingKey: keys.signingKey,
  ivKey: keys.ivKey,
  rsaPublicKey: keys.rsaPublicKey,
  rsaPrivateKey: keys.rsaPrivateKey,
  oauthClientId: keys.oauthClientId,
  oauthClientSecret: keys.oauthClientSecret,
  usageReportKey: 'local-usage',

  cloudServiceDomain: `${origin}/storage`,
  ossEndpoint: origin,
  ossRegion: 'oss-local',
  ossBucket: 'storage',
  ossAccessKeyId: 'local-access-key',
  ossAccessKeySecret: 'local-access-secret',
  ossPublicBase: `${origin}/storage/`,

  todayChannel,
  commonQuestionChannelId: 'questions',
  tutoringPoliciesChannel: 'tutoring-policies',
  themeChannel: 'theme',
  bulletinCollection,
  serviceCentreChannel,
  portalChannel: 'portal',
  framesCard: 'portal-frames',
  villageRecordsAlbum: 'portal-villages',
  pioneersAlbum: 'portal-pioneers',
  volunteersAlbum: 'portal-volunteers',
  meetingsAlbum: 'portal-meetings',
  newestFirstAlbums: ['portal-news'],
  trendsChannel: 'trends',
  beltArticlesChannel: 'belt',
  beltVideosChannel: 'belt-videos',
  termFlowChart: 'page-5-换届流程图-请示.准备.选举.报批.svg',
  albumChannels: ['video'],
  audioChannels: ['audio'],
  shortVideoChannels: [podcastChannel],
  podcastChannel,
  courseChannel: 'video',
  radioChannel: 'audio',
  driverAppealUrl: `${origin}/platform/appeal.html?source=2&openid=`,
  developerCode: 'KFZMS001',
  testArguments: { 1: '2001', 2: `${origin}/platform/test.html`, 5: 'video001', 6: 'audio001', 8: '2002', 9: '2003', 12: '2004', 13: 'notice-1', 19: '2005' },
  testSound: `${origin}/storage/samples/speech.pcm`,
  guestPassword: keys.guestPassword,
  sharePageBase: `${origin}/platform`,
  birthdayCardPage: `${origin}/platform/zzhk.html`,
  examCalendarPage: `${origin}/platform`,
  inAppFrameHosts: [],
  trustedHosts: [],
})
