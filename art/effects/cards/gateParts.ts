/** The pictures of the village gate at which newcomers knock. (0, 0) is the middle of its doorway. */
import { ball, crease, flat, polished, round } from '../../icons/bodies/shade.ts'
import { at, circle, dim, down, ellipse, flip, g, line, lit, path, points, rect, repeat } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { leaves } from '../../nature/leaves.ts'
import { bush } from '../../nature/trees.ts'
import { C } from '../../palette.ts'
import { eave, plaque } from '../../ui/surfaces.ts'
import { haze, plain, thing } from '../parts/pictures.ts'

export const DOOR = { width: 116, height: 280 }
const [TOP, FOOT] = [-DOOR.height / 2, DOOR.height / 2]

const crown = (colour: string, seed: number) => leaves(0, -50, 52, 44, colour, seed)
const both = (half: string) => half + flip(half)

export function lawn() {
  const stones = points('0 214, -22 250').map(([x, y], i) => ellipse(x, y, 74 - i * 16, 15 - i * 2, flat(C.road)))
  const grass =
    ellipse(0, FOOT + 56, 345, 100, dim(C.earth, 0.2)) +
    ellipse(0, FOOT + 40, 350, 98, down(C.tuft, C.grass, C.grassLit))
  return thing(grass + g(stones), 740, 620)
}

export const trees = () => thing(at(-244, 40, crown(C.pink, 2), 1.9) + at(248, 40, crown(C.leaf, 3), 1.9), 760, 400)

/** The sky is stretched sideways over any screen. */
export const sky = () =>
  haze(rect(-20, -500, 40, 1000, down(C.sky, lit(C.sky, 0.75), lit(C.terra, 0.6), 0.45)), 40, 1000)

export function gatehouse() {
  const wall =
    rect(140, -40, 160, FOOT + 40, flat(C.plaster)) +
    rect(140, FOOT - 34, 160, 34, flat(C.rock)) +
    crease(`M200 ${FOOT - 32}v30M252 ${FOOT - 32}v30`, C.rock) +
    rect(140, -60, 172, 26, flat(C.terra), 11) +
    repeat(6, i => circle(182 + i * 23, -35, 10, dim(C.terra, 0.2)) + circle(182 + i * 23, -36, 5, lit(C.terra, 0.3)))
  const post =
    rect(DOOR.width, TOP - 40, 52, DOOR.height + 40, round(C.wood)) +
    rect(DOOR.width - 4, FOOT - 26, 60, 28, flat(C.stone), 7)
  const couplet = (x: number, words: string) =>
    rect(x - 17, TOP + 44, 34, 168, flat(C.red), 4) +
    repeat(4, i => text(words[i], x, TOP + 78 + i * 39, 26, lit(C.gold, 0.6), { face: 'heavy', anchor: 'middle' }))
  const frame = g([
    both(wall + post),
    couplet(DOOR.width + 26, '喜迎新邻') + couplet(-DOOR.width - 26, '共建家园'),
    rect(-206, TOP - 70, 412, 70, flat(C.woodDim), 10),
    rect(-150, FOOT, 300, 22, flat(C.stone), 8) + rect(-176, FOOT + 20, 352, 24, flat(lit(C.stone, 0.3)), 9),
  ])
  return thing(frame, 660, 460)
}

export const roof = () =>
  plain(
    at(0, TOP - 142, eave(-160, 0, 320), 1.3) + at(0, TOP - 104, eave(-185, 0, 370), 1.3) + plaque(0, TOP - 44, '招募'),
    580,
    660,
  )

export const bushes = () =>
  plain(at(-246, FOOT + 40, bush(2, C.leaf, C.pink), 2.2) + at(250, FOOT + 44, bush(5, C.leaf, C.white), 2.1), 740, 480)

/** The left one; its hinge is (0, 0). */
export function doorLeaf() {
  const { width, height } = DOOR
  const studs = repeat(12, i => circle(24 + (i % 3) * 32, [-108, -72, 72, 108][Math.floor(i / 3)], 6.5, ball(C.gold)))
  const knocker =
    circle(width - 32, -8, 17, polished(C.gold)) +
    circle(width - 32, 12, 16, 'none', { stroke: C.goldDim, strokeWidth: 6 })
  return plain(
    rect(0, TOP, width, height, flat(C.red)) +
      studs +
      knocker +
      line(`M${width - 1} ${TOP}V${FOOT}`, dim(C.red, 0.7), 3),
    2 * width + 8,
    height,
  )
}

export const doorway = () =>
  plain(rect(-DOOR.width, TOP, 2 * DOOR.width, DOOR.height, down(lit(C.gold, 0.5), C.paper, C.white)), 240, DOOR.height)

/** The light that falls through the open door onto the steps. */
export const spill = () =>
  plain(path(`M${-DOOR.width} 0H${DOOR.width}L210 116Q0 160 -210 116Z`, lit(C.gold, 0.8), { opacity: 0.55 }), 440, 300)
