/** Runs in a page: what a player can touch, and what he would try to leave a window with. */
import type { Container } from 'pixi.js'
import type { BaseWindow } from '../../../src/core/BaseWindow.ts'
import { type Point, Screen } from '../../../src/engine/index.ts'
import { ViewBoundary } from '../../../src/engine/input/ViewBoundary.ts'
import { findView, Root, View } from '../../../src/gui/index.ts'

export const EXIT = /(close|back|exit|return|cancel|finish)(btn|tips|win)?$/i
const CONSENT = /^(btn)?(sure|ok)(btn)?$/i

const boundary = new ViewBoundary(Root.instance)

/** In design pixels, the likeliest first. `exit` names what closes the window where nothing of the usual does. */
export function waysOut({ contentPane }: Pick<BaseWindow, 'contentPane'>, exit?: string): Point[] {
  const { width, height } = Screen
  const edges = [
    { x: 5, y: height / 2 },
    { x: width / 2, y: height - 5 },
    { x: width / 2, y: 5 },
  ]
  const named = exit ? (findView(contentPane, exit) as View | undefined) : undefined
  const called = (names: RegExp) =>
    viewsIn(contentPane)
      .filter(view => names.test(view.label ?? '') && isReachable(view))
      .map(middleOf)
  return [...(named?.shown ? [middleOf(named)] : []), ...called(EXIT), ...edges, ...called(CONSENT)]
}

export const answersTaps = (view: View) => view.listenerCount('pointertap') > 0

export const viewsIn = (view: View): View[] => [
  view,
  ...view.children.flatMap(child => (child instanceof View && child.shown ? viewsIn(child) : [])),
]

export function middleOf(view: View) {
  const { x, y, width, height } = view.rectIn()
  return { x: x + width / 2, y: y + height / 2 }
}

/** The innermost view that answers a touch on the middle of this one. */
export function touchedIn(view: View) {
  const { x, y } = middleOf(view)
  if (x < 0 || y < 0 || x >= Screen.width || y >= Screen.height) return undefined
  let hit: Container | null = boundary.hitTest(x, y)
  while (hit && !(hit instanceof View && answersTaps(hit))) hit = hit.parent
  return hit as View | null
}

function isReachable(view: View) {
  for (let hit: Container | null | undefined = touchedIn(view); hit; hit = hit.parent) if (hit === view) return true
  return false
}
