/** What the game runs on, and what it can ask of that. This client is always a page in a browser. */
export const Platform = {
  isMiniGame: false,

  get isAndroid() {
    return /android/i.test(navigator.userAgent)
  },

  /** Addresses come from the server too, so only http(s) is opened: `javascript:` would run in the game's page. */
  openAddress(address: string) {
    if (!/^https?:\/\//i.test(address)) return false
    open(address, '_blank', 'noopener,noreferrer')
    return true
  },

  /** Saves a file where the browser keeps its downloads. */
  download(name: string, file: Blob) {
    const href = URL.createObjectURL(file)
    Object.assign(document.createElement('a'), { href, download: name }).click()
    // The browser reads it only after the click.
    setTimeout(() => URL.revokeObjectURL(href), 60_000)
  },

  restart() {
    location.reload()
  },

  /** A browser closes only a page that a script has opened; any other is left for an empty one. */
  exit() {
    close()
    location.href = 'about:blank'
  },
}
