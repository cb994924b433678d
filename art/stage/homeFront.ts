/** The front of grandfather's house: plaster and stone, a door with its couplet, a window. The lamp behind them is lit at dusk. */
import {
  across,
  blot,
  circle,
  dim,
  fade,
  g,
  gradAt,
  line,
  lit,
  n,
  open,
  path,
  poly,
  repeat,
  rng,
  within,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { frontFace, onFront } from './camera.ts'
import { lamplight, shining } from './hours.ts'

const WOOD = '#a9714a'
const DOOR = '#c06a4c'
const STONE = '#cabdb4'
/**
 * Length and height are in the units of `onFront`, like the other measures of the front; pixels
 * appear only in line widths, blots and letters.
 */
const LENGTH = 2.3
/**
 * Higher than the 1.38 at which `homeRoof.ts` sets its eaves, so that the wall reaches up behind
 * the tiles.
 */
const HEIGHT = 1.5

/**
 * A glazed place in the front: `from` and `to` run along it, `low` and `high` up from the ground.
 * `from` must be less than `to` and `low` less than `high`; the numbers of panes are divisors, so
 * they must be at least 1.
 */
interface Opening {
  from: number
  to: number
  low: number
  high: number
  /** Panes side by side, and one above the other. */
  panes: [across: number, up: number]
}
/**
 * These are the panes alone. `door` makes each wing 0.03 wider on both sides, giving 0.25 to 0.475
 * and 0.485 to 0.71, with a gap of 0.01 between the wings. Widening an opening narrows that gap.
 */
const DOORS: Opening[] = [
  { from: 0.28, to: 0.445, low: 0.5, high: 1.05, panes: [3, 6] },
  { from: 0.515, to: 0.68, low: 0.5, high: 1.05, panes: [3, 6] },
]
const WINDOW: Opening = { from: 1.02, to: 1.5, low: 0.54, high: 1.08, panes: [5, 4] }

/**
 * Painted from the wall outwards: bare bricks over the plaster, then door, window and couplet,
 * then posts and beam, which stand further forward. The shade of the eaves comes last because it
 * has to darken everything under it.
 */
export const homeFront = () =>
  [
    plaster(),
    footing(),
    bareBricks(1.2, 0.2, 5, 3),
    bareBricks(1.75, 0.8, 4, 4),
    door(),
    windowFrame(),
    couplet(0.085, '春风入户'),
    couplet(0.745, '燕子归家'),
    [0, 0.86, 1.66].map(post).join(''),
    path(frontFace(0, 1.28, LENGTH, 1.36, 0.03), fade(lit(WOOD, 0.15), dim(WOOD, 0.15))),
    shadeOfEaves(),
  ].join('')

/** Lies over the dusk: lit panes, and what falls out of them. */
export function lampsAtHome() {
  // The same openings are glazed a second time, in warm colours, exactly over the panes of
  // `homeFront`. Since both read DOORS and WINDOW, moving an opening moves its lamplight panes;
  // the three glows below have places of their own and must be moved by hand.
  const panes = [...DOORS, WINDOW].map(opening => glazed(opening, '#8f5638', ['#ffeaa6', '#ffb452']))
  return (
    panes.join('') +
    shining([
      lamplight(...onFront(0.48, 0.78), 210, 0.5),
      lamplight(...onFront(1.25, 0.8), 280, 0.5),
      blot(...onFront(0.44, 0, 0.66), 200, 54, '#ff9a3c', 0.8),
    ])
  )
}

function plaster() {
  const random = rng('plaster')
  const wall = frontFace(0, 0, LENGTH, HEIGHT)
  const places = repeat(22, () => {
    const [x, y] = onFront(random.range(0, 2), random.range(0.2, 1.3))
    return blot(x, y, random.range(24, 60), random.range(10, 26), random.f() < 0.5 ? '#fffaf0' : '#e6c08c', 0.5)
  })
  // Blots may reach past the edge of the wall, so they are cut off at its outline.
  return path(wall, fade('#fff0d0', '#fbe6bf')) + within(wall, places)
}
function footing() {
  const joints = repeat(16, i => {
    // The upper course is shifted by 0.07, about half a stone of 0.15, so that joints do not meet:
    // the lower ones start at 0.06 and 0.21, the upper ones at 0.13 and 0.28.
    const [lower, upper] = [0.06 + i * 0.15, 0.13 + i * 0.15]
    return open([onFront(lower, 0), onFront(lower, 0.065)]) + open([onFront(upper, 0.065), onFront(upper, 0.13)])
  })
  const course = (up: number) => open([onFront(0, up), onFront(LENGTH, up)])
  return (
    path(frontFace(0, 0, LENGTH, 0.13), STONE) +
    line(joints + course(0.065), dim(STONE, 0.35), 2.2, { opacity: 0.7 }) +
    line(course(0.13), lit(STONE, 0.65), 2.4)
  )
}
/** Where the plaster has come off; the corners of the place are worn. */
function bareBricks(from: number, low: number, columns: number, rows: number) {
  const random = rng(`bare${from}`)
  return repeat(columns * rows, i => {
    // Bricks are counted row by row. With five columns from 1.2 and 0.2, i = 7 is column 2 of row
    // 1, so its corner lies at 1.2 + 0.15 + 0.035 = 1.385 and 0.2 + 0.046 = 0.246.
    const [column, row] = [i % columns, Math.floor(i / columns)]
    const isCorner = (column === 0 || column === columns - 1) && (row === 0 || row === rows - 1)
    // Chance is asked at the corners alone, and a brick left out takes no colour either. Changing
    // this test therefore shifts the draws, and with them the colours, of the bricks that follow.
    if (isCorner && random.f() < 0.6) return ''
    const [x, y] = [from + column * 0.075 + (row % 2) * 0.035, low + row * 0.046]
    const colour = random.pick(['#e0a078', '#d8926c', '#e8b08a'])
    // A brick is 0.067 by 0.038 on a grid of 0.075 by 0.046, which leaves 0.008 of joint both
    // ways.
    return path(frontFace(x, y, x + 0.067, y + 0.038, 0.005), colour, { opacity: 0.85 })
  })
}

function glazed({ from, to, low, high, panes: [columns, rows] }: Opening, frame: string, glass: [string, string]) {
  // Bars stand between panes, so there is one fewer than there are panes. A door wing from 0.28 to
  // 0.445 with three columns gets bars at 0.335 and 0.39; a single pane gets none.
  const upright = repeat(columns - 1, i => {
    const x = from + ((to - from) * (i + 1)) / columns
    return open([onFront(x, low), onFront(x, high)])
  })
  const level = repeat(rows - 1, i => {
    const y = low + ((high - low) * (i + 1)) / rows
    return open([onFront(from, y), onFront(to, y)])
  })
  const outline = frontFace(from, low, to, high)
  return path(outline, fade(...glass), { stroke: frame, strokeWidth: 3.4 }) + line(upright + level, frame, 3.6)
}
/**
 * Without the written type this would be a `string[]`, which `glazed` does not accept and which
 * could not be spread into the two colours of `fade`.
 */
const BY_DAY: [string, string] = ['#fff4cc', '#f6d896']
/** The sky in the panes. */
const reflection = (from: number, low: number, high: number, width: number) =>
  path(
    poly([
      onFront(from, low),
      onFront(from + 0.18, high),
      onFront(from + 0.18 + width, high),
      onFront(from + width, low),
    ]),
    '#ffffff',
    { opacity: 0.4 },
  )

function door() {
  const frame = path(frontFace(0.2, 0.04, 0.76, 1.17), fade(lit(WOOD, 0.1), dim(WOOD, 0.2)))
  const wings = DOORS.map(opening => {
    const [from, to] = [opening.from - 0.03, opening.to + 0.03]
    // One stroke up the left edge and along the top, where the light falls on the wing.
    const lights = open([onFront(from + 0.012, 0.08), onFront(from + 0.012, 1.085), onFront(to - 0.01, 1.085)])
    const panel = frontFace(from + 0.035, 0.14, to - 0.035, 0.42)
    return (
      path(frontFace(from, 0.06, to, 1.1), fade(lit(DOOR, 0.14), dim(DOOR, 0.12))) +
      glazed(opening, dim(DOOR, 0.35), BY_DAY) +
      path(panel, fade(DOOR, lit(DOOR, 0.14)), { stroke: dim(DOOR, 0.4), strokeWidth: 2.4 }) +
      line(lights, lit(DOOR, 0.5), 2.2, { opacity: 0.75 })
    )
  })
  // The wings meet at 0.48, and the knobs sit 0.03 to either side of it.
  const knobs = [0.45, 0.51].map(along => circle(...onFront(along, 0.46), 4, '#ffc94d'))
  return frame + wings.join('') + knobs.join('')
}
function windowFrame() {
  // The frame goes under the glass and the sill over both, since it juts out by 0.05. The second
  // reflection ends at 1.02 + 0.18 + 0.18 + 0.04 = 1.42, still inside the window's 1.5; nothing
  // clips it.
  const { from, to, low, high } = WINDOW
  return (
    path(frontFace(from - 0.04, low - 0.04, to + 0.04, high + 0.04), fade(lit(WOOD, 0.12), dim(WOOD, 0.2))) +
    glazed(WINDOW, WOOD, BY_DAY) +
    reflection(from + 0.03, low, high, 0.1) +
    reflection(from + 0.18, low, high, 0.04) +
    path(frontFace(from - 0.06, low - 0.08, to + 0.06, low - 0.04, 0.05), lit(WOOD, 0.3))
  )
}

/** One half of the couplet beside the door, written from top to bottom. */
function couplet(from: number, words: string) {
  const paper = path(frontFace(from, 0.5, from + 0.095, 1.1, 0.01), fade('#ee6a50', '#d9493f'))
  // Spreading splits the words by code point, so a character outside the basic plane stays whole.
  // Four characters sit at 1, 0.855, 0.71 and 0.565; a fifth would come to 0.42, below the paper's
  // edge at 0.5.
  const letters = [...words].map((word, i) => {
    const [x, y] = onFront(from + 0.047, 1 - i * 0.145)
    // How far the front falls or rises over 0.1 of its length, for each unit of a letter. Together
    // with `width` it lets the letters lie on the slanting wall while their uprights stay upright;
    // a letter keeps its full width where 0.1 of the front measures 44.
    const slant = (onFront(from + 0.1, 0.8)[1] - onFront(from, 0.8)[1]) / 44
    const width = (onFront(from + 0.1, 1)[0] - onFront(from, 1)[0]) / 44
    const letter = text(word, 0, 7, 23, '#ffe9ae', { face: 'heavy', anchor: 'middle' })
    return g(letter, { transform: `matrix(${n(width)} ${n(slant)} 0 1 ${n(x)} ${n(y)})` })
  })
  return paper + letters.join('')
}

/**
 * The stone foot is drawn after the shaft and a little further forward, so it hides the shaft's
 * lower end.
 */
const post = (from: number) =>
  path(frontFace(from, 0.06, from + 0.055, HEIGHT, 0.03), across(lit(WOOD, 0.3), WOOD, dim(WOOD, 0.3))) +
  path(frontFace(from - 0.015, 0, from + 0.07, 0.07, 0.04), dim(STONE, 0.05)) +
  line(open([onFront(from + 0.012, 0.08, 0.03), onFront(from + 0.012, 1.28, 0.03)]), lit(WOOD, 0.5), 2.4, {
    opacity: 0.7,
  })

/**
 * The gradient has faded to nothing at height 1, just above the lower edge of the painted face at
 * 0.98. If the face ended higher, its edge would show as a line.
 */
function shadeOfEaves() {
  const falling = gradAt(
    [
      [0, '#7a4a52', 0.62],
      [0.5, '#8a5a5a', 0.3],
      [1, '#8a5a5a', 0],
    ],
    onFront(0.4, 1.36),
    onFront(0.42, 1),
  )
  return path(frontFace(0, 0.98, LENGTH, HEIGHT, 0.03), falling)
}
