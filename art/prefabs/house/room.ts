/** The room, with an empty slot for each kind of furniture. */
import { BUTTON, inScene, type Kind, PLACES, ROOM } from '../../room/places.ts'
import { YARD } from '../../room/yard.ts'
import { FOOT, node, picture } from '../nodes.ts'

/** A slot stands on the lower edge of its picture, since the game sorts the pieces by their y. */
function slot(kind: Kind) {
  const { field, button } = PLACES[kind]
  const [x, y] = inScene(kind)
  const [middle, foot] = [field[0] + field[2] / 2, field[1] + field[3]]
  return node(
    kind,
    { x: Math.round(x + middle), y: Math.round(-y - foot), anchor: FOOT, sprite: {} },
    node('btn', { x: Math.round(button[0] - middle), y: Math.round(foot - button[1] - BUTTON / 2) }),
  )
}

/** `surround` hides the village on any screen, wherever the room is scrolled to. A thumbnail switches it off. */
export const room = () =>
  node(
    'ui',
    { size: [ROOM.width, ROOM.height] },
    picture(
      'surround',
      'far',
      { size: [12000, 6000], blocksTouches: true },
      picture('yard', 'yard', { size: [YARD.width, YARD.height] }),
    ),
    ...(Object.keys(PLACES) as Kind[]).map(slot),
  )
