/** The room, with an empty slot for each kind of furniture. */
import { PLACES, ROOM } from '../../icons/furniture/room.ts'
import { FOOT, node, picture } from '../nodes.ts'

/** Side of an unlock button. */
export const BUTTON = 104

/** The things on the desk stand closer than their buttons may: these move aside from the middle of their piece. */
const ASIDE: Record<string, [x: number, y: number]> = {
  calendar: [10, -20],
  lamp: [-10, 0],
  tv: [0, 10],
  mirror: [-50, -50],
  phone: [-14, -30],
  radio: [0, -10],
}

/** A slot stands on the lower edge of its picture, since the game sorts the pieces by their y. */
function slot(name: string) {
  const { x, y, height } = PLACES[name]
  const [right, up] = ASIDE[name] ?? [0, 0]
  return node(
    name,
    { x: Math.round(x), y: Math.round(-y - height / 2), anchor: FOOT, sprite: {} },
    node('btn', { x: right, y: Math.round((height - BUTTON) / 2) + up }),
  )
}

/** `surround` hides the village on any screen, wherever the room is scrolled to. A thumbnail switches it off. */
export const room = () =>
  node(
    'ui',
    { size: [ROOM.width, ROOM.height] },
    picture('surround', 'backdrop', { size: [12000, 6000], blocksTouches: true }),
    ...Object.keys(PLACES).map(slot),
  )
