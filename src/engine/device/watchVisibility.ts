/** Tells when the page goes to the background and comes back: once for each change, whichever notices a browser sends. */
export function watchVisibility(onChange: (isHidden: boolean) => void) {
  let wasHidden = false
  function report(isHidden: boolean) {
    if (isHidden === wasHidden) return
    wasHidden = isHidden
    onChange(isHidden)
  }
  document.addEventListener('visibilitychange', () => report(document.hidden))
  addEventListener('pagehide', () => report(true))
  addEventListener('pageshow', () => report(document.hidden))
  report(document.hidden)
}
