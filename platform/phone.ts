/** What a browser can do in place of the phone around the app. It runs in the page, so it stands alone. */
export function phone() {
  const open = window.open.bind(window)
  const openTab = (address: string) => void open(address, '_blank', 'noopener')
  window.android ??= {
    openUrl: openTab,
    openBarUrl: openTab,
    browerOpenUrl: openTab,
    callNumber: (number: string) => void open(`tel:${number}`, '_self'),
    downloadFile(address: string, fileName: string) {
      const link = document.createElement('a')
      Object.assign(link, { href: address, download: fileName, target: '_blank' }).click()
    },
  }
}
