/** Feeds `Input` with the fingers, the mouse and the wheel on the canvas. */
import { Screen } from '../device/Screen.ts'
import { Input } from './Input.ts'

/** Page pixels for each unit of `deltaMode`: pixels, lines, pages. */
const WHEEL_UNITS = [1, 33, 600]

export function listenToPointers(canvas: HTMLCanvasElement) {
  function pointOf({ clientX, clientY }: MouseEvent) {
    const { left, bottom } = canvas.getBoundingClientRect()
    return { x: (clientX - left) / Screen.scale, y: (bottom - clientY) / Screen.scale }
  }

  canvas.addEventListener('pointerdown', event => {
    if (event.button !== 0) return
    // A touch beside a text field closes the keyboard; the browser's own way of doing so is switched off.
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
    if (event.isTrusted) canvas.setPointerCapture(event.pointerId)
    Input.press(event.pointerId, pointOf(event), event.pointerType === 'mouse')
  })
  canvas.addEventListener('pointermove', event => {
    if (event.pointerType === 'mouse' && event.buttons === 0) Input.hover(event.pointerId, pointOf(event))
    else Input.move(event.pointerId, pointOf(event))
  })
  canvas.addEventListener('pointerup', event => Input.release(event.pointerId, pointOf(event)))
  canvas.addEventListener('pointercancel', event => Input.cancel(event.pointerId))
  canvas.addEventListener('lostpointercapture', event => Input.cancel(event.pointerId))
  canvas.addEventListener('wheel', event => Input.wheel(pointOf(event), event.deltaY * WHEEL_UNITS[event.deltaMode]), {
    passive: true,
  })
}
