/** Collects what has to be arranged again, and does it once before the next picture. */
import { Ticker, UPDATE_PRIORITY } from 'pixi.js'
import { arrange } from './shared/layout.ts'
import type { View } from './View.ts'

const waiting = new Set<View>()

/** Finds the outermost element that the change can reach: beyond an element of fixed size nothing moves. */
export function arrangeLater(changed: View) {
  let view = parentInLayout(changed) ?? changed

  for (let parent = parentInLayout(view); parent && followsContent(view); parent = parentInLayout(view)) view = parent
  waiting.add(view)
}

const followsContent = (view: View) => view.rules.size.includes('content')

function parentInLayout(view: View) {
  const parent = view.parent as View | null
  return parent?.items?.includes(view) ? parent : undefined
}

/** Arranges at once; for code that needs a size right after a change. */
export function arrangeNow() {
  for (const view of waiting) {
    waiting.delete(view)
    if (!view.destroyed) arrangeView(view)
  }
}

/** Elements that fill keep the size their parent gave them; all others know their own. */
export function arrangeView(view: View) {
  const [width, height] = view.rules.size
  arrange(view, width === 'fill' ? view.width : undefined, height === 'fill' ? view.height : undefined)
}

Ticker.shared.add(arrangeNow, undefined, UPDATE_PRIORITY.LOW + 1)
