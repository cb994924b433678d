/** Collects what has to be arranged or drawn again, and does it once before the next picture. */
import { Engine, guarded } from '../../engine/index.ts'
import { arrange } from '../shared/layout.ts'
import type { View } from './View.ts'

/** Lists and bars answer a new size with changes of their own. What has not settled by then waits for a frame. */
const MOST_ROUNDS = 10

const changed = new Set<View>()
const toDraw = new Set<() => void>()

export function arrangeLater(view: View) {
  if (changed.size === 0) Engine.events.on('beforeDraw', arrangeNow)
  changed.add(view)
}

/** For drawings that depend on their size: they are made once, however many properties change. */
export function drawLater(draw: () => void) {
  if (toDraw.size === 0) Engine.events.on('beforeDraw', arrangeNow)
  toDraw.add(draw)
}

/** For code that needs a size or a place right after a change. */
export function arrangeNow() {
  for (let round = 0; round < MOST_ROUNDS && changed.size > 0; round++) {
    const reached = new Set([...changed].map(outermostReachedBy))
    changed.clear()
    for (const view of reached) if (!view.destroyed) guarded(arrangeView, undefined, view)
  }
  for (const draw of toDraw) {
    toDraw.delete(draw)
    guarded(draw)
  }
}

/** Elements that fill keep the size their parent gave them; all others know their own. */
export function arrangeView(view: View) {
  const [width, height] = view.rules.size
  arrange(view, width === 'fill' ? view.width : undefined, height === 'fill' ? view.height : undefined)
}

/** Beyond an element whose size does not depend on its content, nothing moves. */
function outermostReachedBy(start: View) {
  let view = start.layoutParent ?? start
  while (view.layoutParent && view.rules.size.includes('content')) view = view.layoutParent
  return view
}
