/** Makes a page behave like a game: the canvas fills it, and nothing zooms, scrolls or gets selected. */
const CANVAS = `inset:0;width:100%;height:100%;touch-action:none;user-select:none;-webkit-user-select:none;
  -webkit-touch-callout:none;-webkit-tap-highlight-color:transparent`

/**
 * Safari zooms on a pinch or a double tap whatever `touch-action` says, and so does every desktop browser on a
 * trackpad. The mouse events that follow `touchend` would take the focus from a text field that the tap has opened.
 */
const UNWANTED = ['contextmenu', 'gesturestart', 'dblclick', 'touchmove', 'touchend', 'wheel']

export function preparePage(canvas: HTMLCanvasElement, host: HTMLElement) {
  const fillsPage = host === document.body
  canvas.style.cssText = `${CANVAS};display:block;position:${fillsPage ? 'fixed' : 'absolute'}`
  if (!fillsPage && getComputedStyle(host).position === 'static') host.style.position = 'relative'
  if (fillsPage) document.documentElement.style.overscrollBehavior = 'none'
  host.prepend(canvas)
  for (const type of UNWANTED) canvas.addEventListener(type, prevent, { passive: false })
}

function prevent(event: Event) {
  if (event.cancelable) event.preventDefault()
}
