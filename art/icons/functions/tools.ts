/** What hands hold: tools with wooden handles, the bag, the camera. */
import { at, circle, dim, ellipse, line, lit, path, rect, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { star } from '../bodies/marks.ts'
import { sign } from '../bodies/paper.ts'
import { ear, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, polished, round, solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'

/**
 * Hammer, saw and cogwheel share this tone through dim and lit, so a change here recolours the
 * three together.
 */
const IRON = '#8ea4bb'
const CANVAS = '#8fae5c'
const LEATHER = '#96604a'

/**
 * The hammer stands upright around (0, 0), so that its users can tilt it with turned. The head
 * reaches down to y -34 and the handle up to -38; this overlap of 4 keeps them joined.
 */
const hammer = () =>
  solid([
    rect(-9, -38, 18, 102, round(C.woodLit), 7) + rect(-11, 34, 22, 26, round(C.red), 6),
    path('M-18 -66H12Q40 -62 54 -34Q36 -42 20 -34H-18Z', flat(IRON)),
    rect(-48, -70, 32, 40, polished(dim(IRON, 0.1)), 7),
    gloss('M-10 -58H14', 6),
  ])

/**
 * (x, y) is the upper left corner of a brick 46 wide and 25 high; the light line starts 7 further
 * in and 6 down.
 */
const brick = (x: number, y: number) =>
  solid(rect(x, y, 46, 25, flat(C.terra), 5) + line(`M${x + 7} ${y + 6}h28`, lit(C.terra, 0.6), 4), 3)
/**
 * The lower bricks end at x -18 and begin again at -14, and the upper one, from -40 to 6,
 * straddles that gap as in a real wall. The hammer comes last and lies over the pile.
 */
const build = () => [brick(-64, 34), brick(-14, 34), brick(-40, 6)].join('') + at(10, -10, turned(-40, hammer()))

const saw = () => {
  // A tooth goes 10 out and 10 back while moving 14 down. Five take 70, from y -54 to 16, and end
  // at x 16 again, so V24 can finish the straight edge. With more teeth the path would pass y 24
  // and have to run back up.
  const teeth = repeat(5, () => 'l10 7l-10 7')
  return solid([
    path(`M-16 -68L16 -54${teeth}V24H-16Z`, flat(lit(IRON, 0.45))),
    path('M-24 16H24Q32 42 22 62Q0 76 -22 62Q-32 42 -24 16Z', round(C.woodLit)),
    path('M-9 34Q0 27 9 34V50Q0 57 -9 50Z', dim(C.wood, 0.5)),
  ])
}
/**
 * Opposite turns make the cross; the hammer, added second, lies on top.
 */
const crossedTools = () => turned(40, saw()) + turned(-42, hammer())

/** As everybody wears it across the shoulder; an ear of wheat looks out. */
const satchel = () =>
  solid(line('M-38 -8C-44 -76 44 -76 38 -8', dim(CANVAS, 0.4), 11)) +
  solid([ear(24, -18, -62, C.gold, 4, 10), leaf(14, -18, 38, -106, C.leafDim)]) +
  solid([
    path('M-50 -14H50L55 40Q55 56 39 56H-39Q-55 56 -55 40Z', round(CANVAS)),
    path('M-57 -14Q-57 -28 -43 -28H43Q57 -28 57 -14V4Q52 30 26 32H-26Q-52 30 -57 4Z', flat(lit(CANVAS, 0.35))),
    star(0, 0, 21, C.red),
    rect(-9, 25, 18, 20, flat(C.gold), 5),
  ])

/**
 * Finder and button are painted before the body, whose top edge at y -34 covers their lower ends.
 * The lens is three discs about (0, 10): radii 34, 25 and 19 leave rings 9 and 6 wide.
 */
const camera = () =>
  solid([rect(-26, -54, 52, 30, flat(C.gold), 8), rect(-50, -44, 20, 16, flat(C.red), 5)]) +
  solid([
    rect(-60, -34, 120, 84, flat(LEATHER), 14),
    path('M-60 -12V-20Q-60 -34 -46 -34H46Q60 -34 60 -20V-12Z', flat('#f3dcaa')),
  ]) +
  solid([
    circle(0, 10, 34, flat('#f3dcaa')) + circle(0, 10, 25, dim(LEATHER, 0.5)) + circle(0, 10, 19, ball('#5fa8cc')),
    circle(-7, 3, 6.5, C.white),
  ])

/** Two turned discs of wood, and sand between them. */
const hourglass = () => {
  // y is the upper edge. Discs at -62 and 43, each 19 high, mirror each other and cover the last 3
  // units of the glass at both ends, so they must be drawn after it.
  const disc = (y: number) => rect(-44, y, 88, 19, flat(C.wood), 8)
  return solid([
    path(
      'M-34 -46H34C36 -18 10 -12 9 0C10 12 36 18 34 46H-34C-36 18 -10 12 -9 0C-10 -12 -36 -18 -34 -46Z',
      flat('#cfeef0'),
    ),
    path('M-25 -24H25C18 -12 5 -8 5 0V14Q28 24 29 44H-29Q-28 24 -5 14V0C-5 -8 -18 -12 -25 -24Z', flat(C.goldDim)),
    gloss('M-24 -36Q-24 -28 -18 -20', 6, 0.9),
    disc(-62) + disc(43),
  ])
}

/** A wooden cogwheel from the mill. */
const cogwheel = () =>
  solid([
    repeat(8, i => turned(i * 45, rect(-12, -62, 24, 28, C.woodLit, 5))),
    circle(0, 0, 47, flat(C.woodLit)),
    circle(0, 0, 31, dim(C.wood, 0.2)),
    repeat(2, i => turned(i * 90 + 45, rect(-7, -34, 14, 68, C.woodLit))),
    circle(0, 0, 16, polished(IRON)),
  ])

/** For those who look behind the numbers. */
const abacus = () => {
  // The rod goes first so that the beads seem threaded on it. Beads are 20 wide, so places 22
  // apart, such as -33 and -11, leave a gap of 2.
  const row = (y: number, places: number[], colour: string) =>
    line(`M-46 ${y}H46`, C.woodDim, 4) + places.map(x => ellipse(x, y, 10, 12, ball(colour))).join('')
  // Rows are 24 apart, exactly the height of a bead, so taller beads would overlap the next row.
  return solid([
    rect(-60, -50, 120, 100, flat(C.wood), 11) + rect(-47, -37, 94, 74, '#fff0c8', 4),
    row(-22, [-33, -11, 31], C.red) + row(2, [-33, 9, 31], C.slate) + row(26, [-33, -11, 11], C.leafDim),
  ])
}

/** The green box at the corner, a letter looking out. */
const letterbox = () =>
  solid(rect(-9, 36, 18, 30, round(C.woodDim), 4), 1) +
  solid(turned(8, rect(-26, -62, 58, 50, flat(C.white), 5) + crease('M-22 -56L3 -36L28 -56', C.roadDim, 5))) +
  solid([
    path('M-46 -16Q-46 -32 -30 -32H30Q46 -32 46 -16V40H-46Z', round(C.leafDim)),
    rect(-52, -28, 104, 16, flat(lit(C.leafDim, 0.35)), 7),
    rect(-28, -4, 56, 9, dim(C.leafDim, 0.6), 4),
    sign('邮', 0, 22, 27, '#fff1c8'),
  ])

/** Four plots of the ground: grass, earth, field and water. */
const plots = () => {
  // (x, y) is the middle of the upper face. The darker block is drawn first and shows merely below
  // the front edges, which gives the plot its thickness.
  const plot = (x: number, y: number, colour: string) =>
    at(
      x,
      y,
      path('M-35 0L0 20L35 0V10Q35 12 33 13L2 31Q0 32 -2 31L-33 13Q-35 12 -35 10Z', dim(colour, 0.3)) +
        path('M-33 -2L-3 -19Q0 -21 3 -19L33 -2Q35 0 33 2L3 19Q0 21 -3 19L-33 2Q-35 0 -33 -2Z', flat(colour)),
    )
  // The order runs from the back to the front, so that a nearer plot covers the sides of the one
  // behind it.
  return solid(plot(0, -24, C.leaf) + plot(-38, -2, C.terra) + plot(38, -2, '#6cbcdc') + plot(0, 20, C.gold), 2)
}

/**
 * The drawing functions are named here, not called, so each icon is built on demand.
 */
export const TOOLS: Icons = {
  build: ['建造', build],
  workshop: ['作坊', crossedTools],
  bag: ['背包', satchel],
  camera: ['拍照', camera],
  hourglass: ['沙漏', hourglass],
  settings: ['设置', cogwheel],
  debug: ['调试', abacus],
  mail: ['邮件', letterbox],
  tiles: ['地基', plots],
}
