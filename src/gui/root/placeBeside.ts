/** Puts a view above or below another one, inside the screen; on the other side where the wanted one has no room. */
import { Screen } from '../../engine/index.ts'
import { arrangeNow } from '../view/arranging.ts'
import type { View } from '../view/View.ts'

export function placeBeside(view: View, target: View, side: 'above' | 'below' = 'below') {
  arrangeNow()
  const own = view.rectIn()
  const other = target.rectIn()
  const { left, top, right, bottom } = Screen.unsafeEdges
  const lowest = Screen.height - bottom - own.height

  const places = [other.y + other.height, other.y - own.height]
  if (side === 'above') places.reverse()
  const y = places.find(place => place >= top && place <= lowest) ?? Math.max(top, Math.min(places[0], lowest))
  const x = Math.max(left, Math.min(other.x, Screen.width - right - own.width))

  const space = view.parent ?? view
  const [from, to] = [space.toLocal(own), space.toLocal({ x, y })]
  view.x += to.x - from.x
  view.y += to.y - from.y
}
