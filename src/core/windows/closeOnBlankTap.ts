/** Lets a window take every touch of the screen, and closes it at a tap where its content shows nothing. */
import { Bounds, type Container, type PointData } from 'pixi.js'
import { rectContains } from '../../engine/index.ts'
import { Component, isPaintedAt, TextInput, View } from '../../gui/index.ts'
import type { BaseWindow } from '../BaseWindow.ts'

/** The hint that says so lies in the blank area itself. */
const HINT = 'ui://Common/closeTips'

const hints = new WeakMap<BaseWindow, Component[]>()

/** Of the shown windows, the lowest first, only the top one says that a tap would close it. */
export function hintAtTop(dialogs: BaseWindow[]) {
  for (const win of dialogs) for (const hint of hints.get(win) ?? []) hint.renderable = win === dialogs.at(-1)
}

export function closeOnBlankTap(win: BaseWindow) {
  // A finger that slips off the content means no closing, nor does a button that changes what lies under it.
  let keepsOpen = false
  win.opaque = true
  hints.set(win, hintsIn(win.contentPane))
  win.on('pointerdowncapture', event => {
    // Players put the keyboard away by a tap outside, and must not lose their text by it. Nor what they have chosen in
    // the window, when they only close a panel over it.
    const isOnPanel = event.composedPath().some(view => view instanceof View && view.coversScreen)
    keepsOpen = TextInput.isBeingLeft || isOnPanel || !isClosingAt(win, event.global)
  })
  win.on('pointertap', ({ global }) => {
    if (!keepsOpen && isClosingAt(win, global)) win.hide()
  })
}

function isClosingAt(win: BaseWindow, point: PointData) {
  const { enableBlankClose, contentPane: content } = win
  if (!enableBlankClose || !content.touchable || !content.shown) return false
  // Rays of light may shine behind it.
  if (hints.get(win)?.some(hint => hint.shown && rectContains(hint.rectIn(), point))) return true
  // Measured anew each time: windows grow with their texts.
  const bounds = new Bounds()
  for (const { x, y, width, height } of partsOf(content).map(part => part.rectIn())) {
    bounds.addFrame(x, y, x + width, y + height)
  }
  return !(bounds.rectangle.contains(point.x, point.y) && isPaintedAt(content, point))
}

/** The children without the hint. A box that holds it counts with what else is in it. */
function partsOf(parent: Container): View[] {
  const views = parent.children.filter(child => child instanceof View).filter(view => view.visible && !isHint(view))
  return views.flatMap(view => (holdsHint(view) ? partsOf(view) : view))
}

const isHint = (view: Container): view is Component => view instanceof Component && view.address === HINT

const holdsHint = (view: Container) => hintsIn(view).length > 0

const hintsIn = (view: Container): Component[] =>
  view.children.flatMap(child => (isHint(child) ? [child] : hintsIn(child)))
