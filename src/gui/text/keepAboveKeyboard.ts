/** A phone's keyboard lies over the page without making it smaller. This lifts the canvas until a field can be seen. */

/** Page pixels between field and keyboard: enough to see the field below. */
const CLEARANCE = 56

let lift = 0
let release: (() => void) | undefined

/** `bottom` is the field's lower edge in the canvas, in page pixels. */
export function keepAboveKeyboard(canvas: HTMLElement, bottom: number) {
  const seen = globalThis.visualViewport
  if (!seen) return
  const covered = () => Math.max(0, canvas.offsetHeight - seen.offsetTop - seen.height)
  const liftTo = (wanted: number) => {
    lift = Math.round(Math.max(0, Math.min(wanted, covered())))
    canvas.style.transform = lift ? `translateY(${-lift}px)` : ''
  }
  liftTo(bottom + CLEARANCE - seen.offsetTop - seen.height)
  if (release) return
  // It sinks with the keyboard, not when the typing ends: a button must stay under the finger that has ended it.
  release = () => liftTo(lift)
  seen.addEventListener('resize', release)
}
