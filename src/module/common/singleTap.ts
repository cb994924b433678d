/** Makes one tap of a double one: a quick server has answered the first before the second comes. */
const DOUBLE_TAP_MS = 350

export function singleTap(action: () => void) {
  let last = Number.NEGATIVE_INFINITY
  // By the time of the touch: a slow phone may handle it much later.
  return (event?: { timeStamp: number }) => {
    const now = event?.timeStamp ?? performance.now()
    if (now - last < DOUBLE_TAP_MS) return
    last = now
    action()
  }
}
