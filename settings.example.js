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
  // The card for the day on which a member joined the party, where the server names none. It learns the session token
  // when its host is ours or one of `trustedHosts`.
  // birthdayCardPage: 'https://main.example/zzhk.html',
  // Hosts whose pages open inside the app; they receive the session token.
  // inAppFrameHosts: ['partner.example'],
  // Other partner hosts that receive the session token.
  // trustedHosts: ['partner.example'],

  // ---- Further ----
  // The channel "党史上的今天", which has a screen of its own.
  todayChannel: '1deda3e0e5ff41c99706f69544a41927',
  // Key of the map service.
  // mapServiceKey: '',
  // Address of a style sheet (https) that corrects the app's look between two releases.
  // patchSheet: '',
  // Password of the account behind "游客登录".
  // guestPassword: '',
  // Typed as login name, it shows the field for another server: 8 characters, in capitals.
  // developerCode: '',
}
