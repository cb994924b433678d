/** Keeps `Screen` as large as the element that holds the canvas, through resizing and turned phones. */
import { Screen } from './Screen.ts'

/** Only CSS knows the safe area, so an unseen element takes it as its padding. */
const PROBE = `position:fixed;inset:0;visibility:hidden;pointer-events:none;
  padding:env(safe-area-inset-top) env(safe-area-inset-right) env(safe-area-inset-bottom) env(safe-area-inset-left)`

export function watchPageSize(canvas: HTMLCanvasElement) {
  const probe = document.body.appendChild(document.createElement('div'))
  probe.style.cssText = PROBE
  const measure = () => {
    const { width, height } = canvas.getBoundingClientRect()
    Screen.fit({ width, height, pixelRatio: devicePixelRatio, unsafeEdges: paddingOf(probe) })
  }
  const observer = new ResizeObserver(measure)
  observer.observe(canvas)
  observer.observe(probe)
  addEventListener('resize', measure)
  measure()
}

function paddingOf(element: Element) {
  const style = getComputedStyle(element)
  const side = (name: string) => Number.parseFloat(style.getPropertyValue(`padding-${name}`)) || 0
  return { left: side('left'), top: side('top'), right: side('right'), bottom: side('bottom') }
}
