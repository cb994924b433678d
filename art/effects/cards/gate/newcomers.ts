/** Who comes: against the light only shapes can be seen. */
import { at, blot, down, g, gradAt, grade, path, rect } from '../../../kit/index.ts'
import { person } from '../../../people/figure.ts'
import type { Look } from '../../../people/look.ts'
import { poseAt } from '../../../people/motion.ts'
import { type ClipName, clipsOf } from '../../../people/motions/index.ts'
import { CAST } from '../../../people/stills.ts'
import { haze, plain } from '../../parts/pictures.ts'
import { DOOR, TOP } from './gatehouse.ts'

/** The lamps of the yard behind the door. */
export const doorway = () => {
  const light = rect(-DOOR.width, TOP, 2 * DOOR.width, DOOR.height, down('#ffc56a', '#fff0b8', '#ffd98f'))
  return haze(light + blot(0, 10, 110, 150, '#fffbe4', 0.9), 2 * DOOR.width, DOOR.height)
}

function moving(look: Look, name: ClipName, moment: number) {
  const clip = clipsOf(look, 'front')[name]!
  return person(look, 'front', poseAt(clip, moment), { tool: clip.tool, over: clip.over })
}

/** With a sack on the shoulder, and a child that has seen us. */
const family = () =>
  g([
    at(-62, 0, moving(CAST.aunt, 'walk', 0.1), 0.62),
    at(64, 0, moving(CAST.driver, 'carry', 0.35), 0.64),
    at(2, 4, moving(CAST.boy, 'cheer', 0.4), 0.58),
  ])

/** All in one colour: red, green and blue from 0 to 1. */
const shapes = ([red, green, blue]: number[], opacity: number) =>
  g(family(), { filter: grade([0, 0, 0, 0, red, 0, 0, 0, 0, green, 0, 0, 0, 0, blue, 0, 0, 0, opacity, 0]) })

/** They stand on (0, 0). */
export const newcomers = () => ({ ...plain(shapes([0.56, 0.27, 0.28], 0.92), 300, 420), scale: 1 })

/** The light that falls through the open door, and in it their long shadows. */
export function spill() {
  const light = gradAt(
    [
      [0, '#fff0b4', 0.85],
      [1, '#ffbe70', 0],
    ],
    [0, 0],
    [0, 230],
  )
  const pool = path(`M${-DOOR.width} 0H${DOOR.width}L262 200Q0 250 -262 200Z`, light)
  return haze(pool + g(shapes([0.3, 0.18, 0.36], 0.36), { transform: 'scale(1.45 -1)' }), 560, 480)
}
