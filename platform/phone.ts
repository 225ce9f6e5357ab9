/** What a browser can do in place of the phone around the app. It runs in the page as it is, so it stands alone and knows what Chrome 80 knows. */
export function phone() {
  const open = window.open.bind(window)
  const openTab = (address: string) => void open(address, '_blank', 'noopener')
  const openPage = (name: string) => () => openTab(`/platform/${name}.html`)
  window.android = window.android || {
    openUrl: openTab,
    openBarUrl: openTab,
    browerOpenUrl: openTab,
    brc: openPage('brc'),
    bms: openPage('bms'),
    redLanping: openPage('redLanping'),
    distanceLearning: openPage('distanceLearning'),
    gotoChatPage: (user: string) => openTab(`/platform/chat.html?token=${JSON.parse(user).token}`),
    getImUnreadCount: () => window.getUnread?.(2),
    finish: () => history.back(),
    // To dial from here would stop the page with a question of the browser.
    callNumber: (number: string) => console.info('拨打', number),
    downloadFile(address: string, fileName: string) {
      const link = document.createElement('a')
      Object.assign(link, { href: address, download: fileName, target: '_blank' }).click()
    },
  }
}
