/** The picture at the top of a workshop's window: the building at home, and who works there. */
import { chicken, dog } from '../animals/index.ts'
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import { at, circle, clip, fade, g, path, rect } from '../kit/index.ts'
import { cloud, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { CAST, person, WAVE } from '../people/index.ts'
import type { Drawing } from './Drawing.ts'

/**
 * The whole picture is built from these two: the hills close at the lower edge, the animals stand
 * a few units above it, and the clip and the frame follow it.
 */
const [WIDTH, HEIGHT] = [634, 220]
const FRAME = `M20 0H${WIDTH - 20}Q${WIDTH} 0 ${WIDTH} 20V${HEIGHT - 20}Q${WIDTH} ${HEIGHT} ${WIDTH - 20} ${HEIGHT}H20Q0 ${HEIGHT} 0 ${HEIGHT - 20}V20Q0 0 20 0Z`

/**
 * An outline has to begin at x = 0 and end at x = WIDTH. From its end the path drops to the lower
 * edge, runs back to the left and closes upwards; an outline that stopped short would leave a gap
 * at the right.
 */
const hill = (outline: string, colour: string) => path(`${outline}V${HEIGHT}H0Z`, colour)

/**
 * Painted from back to front: a nearer hill covers the foot of the one behind it, so the order of
 * this list is the depth of the view.
 */
const land = () => [
  rect(0, 0, WIDTH, HEIGHT, fade('#a8def0', '#fff2cf')),
  circle(84, 62, 44, '#fff6c8', { opacity: 0.4 }),
  circle(84, 62, 30, '#fff6c8'),
  path(cloud(470, 40, 56, 15, 9), '#fff', { opacity: 0.85 }),
  path(cloud(210, 30, 36, 10, 8), '#fff', { opacity: 0.7 }),
  hill(`M0 120Q90 56 190 108T400 90T${WIDTH} 102`, '#a5d9b4'),
  hill(`M0 142Q140 96 300 136T${WIDTH} 120`, '#97cf80'),
  hill(`M0 160Q300 128 ${WIDTH} 156`, C.grass),
]

const life = () => [
  at(52, 174, tree('blossom', 4), 0.8),
  at(118, 160, tree('round', 5), 0.62),
  at(402, 164, tree('bamboo', 3), 0.78),
  at(610, 166, tree('fruit', 3, '#ffab3d'), 0.72),
  at(258, HEIGHT - 2, whole(drawBuilding('tofushop', 3)), 0.8),
  at(506, HEIGHT - 12, person(CAST.miller, 'front', WAVE), 0.72),
  at(420, HEIGHT - 10, chicken(1), 1.1),
  at(74, HEIGHT - 8, dog(1), 1.1),
]

export const workshop: Drawing = {
  // The wooden line stays outside the clipped group, as the clip would cut away its outer half.
  // That half is 1.5 wide and needs the bleed of 2.
  svg: () =>
    g([...land(), ...life()], { clipPath: clip(FRAME) }) + path(FRAME, 'none', { stroke: '#8d5638', strokeWidth: 3 }),
  size: [WIDTH, HEIGHT],
  bleed: [2, 2, 2, 2],
}
