/** Lets a window take every touch of the screen, and closes it at a tap where its content shows nothing. */
import { Bounds, type Container, type PointData } from 'pixi.js'
import { Component, isPaintedAt, TextInput, View } from '../../gui/index.ts'
import type { BaseWindow } from '../BaseWindow.ts'

/** The hint that says so lies in the blank area itself. */
const HINT = 'ui://Common/closeTips'

export function closeOnBlankTap(win: BaseWindow) {
  // A finger that slips off the content means no closing, nor does a button that changes what lies under it.
  let keepsOpen = false
  win.opaque = true
  win.on('pointerdowncapture', ({ global }) => {
    // Players put the keyboard away by a tap outside, and must not lose their text by it.
    keepsOpen = TextInput.isBeingLeft || !isClosingAt(win, global)
  })
  win.on('pointertap', ({ global }) => {
    if (!keepsOpen && isClosingAt(win, global)) win.hide()
  })
}

function isClosingAt({ enableBlankClose, contentPane: content }: BaseWindow, point: PointData) {
  if (!enableBlankClose || !content.touchable || !content.shown) return false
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

const isHint = (view: Container) => view instanceof Component && view.address === HINT

const holdsHint = (view: Container): boolean => view.children.some(child => isHint(child) || holdsHint(child))
