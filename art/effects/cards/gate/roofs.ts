/** The gate's two roofs with its name between them. They jump when the door flies open. */
import { ball } from '../../../icons/bodies/shade.ts'
import {
  blot,
  circle,
  curve,
  dim,
  ellipse,
  fade,
  flip,
  gradAt,
  line,
  lit,
  n,
  type Pt,
  path,
  rect,
  repeat,
  rng,
  within,
} from '../../../kit/index.ts'
import { lighted, outlined } from '../../../stage/hours.ts'
import { plaque } from '../../../ui/surfaces.ts'
import { plain } from '../../parts/pictures.ts'
import { LAMPLIT } from './gatehouse.ts'

const TILES = '#7fb8dc'
const WOOD = '#c9784f'
const COURSES = 7
/** How far the corners of the eaves curl up. */
const CURL = 30

interface Slope {
  /** Half of its width at the ridge and at the eaves. */
  ridge: number
  half: number
  top: number
  low: number
}

/** The window that recruits writes its own title over them. */
export function roofs(name = '招募') {
  const upper = roof({ ridge: 118, half: 222, top: -414, low: -328 })
  const lower = roof({ ridge: 200, half: 302, top: -252, low: -190 })
  return plain(
    outlined([
      lighted('evening', 'house', storey()),
      litWindows(),
      lighted('evening', 'house', lower + upper),
      pearl(),
    ]) +
      blot(0, -286, 170, 60, '#ffae5c', 0.5) +
      (name && plaque(0, -290, name, 190)),
    680,
    940,
  )
}

/** What is seen of the room above the door. */
function storey() {
  const post = rect(128, -332, 22, 88, fade('#d9644c', '#a8483f'))
  return rect(-150, -336, 300, 92, fade('#7a3f3c', '#a85a48')) + post + flip(post)
}
function litWindows() {
  const window =
    rect(62, -330, 62, 76, LAMPLIT, 2, { stroke: '#8f4a3c', strokeWidth: 6 }) +
    line('M82 -330v76M104 -330v76M62 -306h62M62 -280h62', '#8f4a3c', 3.4)
  return window + flip(window)
}
const pearl = () => path('M-12 -424H12L18 -410H-18Z', dim('#f2b840', 0.2)) + circle(0, -438, 14, ball('#f8c64a'))

function roof(slope: Slope) {
  const { ridge, half, top, low } = slope
  const rows = Math.round(half / 8)
  const across = (i: number) => (2 * i) / rows - 1
  /** A place on the tiles: -1 to 1 across, 0 at the ridge to 1 at the eaves. */
  const on = (aside: number, down: number): Pt => [
    aside * (ridge + (half - ridge) * (0.55 * down + 0.45 * down ** 3)),
    top + (low - top) * (1.35 * down - 0.35 * down ** 2) - CURL * Math.abs(aside) ** 4 * down ** 2,
  ]
  const row = (aside: number) =>
    curve(
      [0, 0.25, 0.5, 0.75, 1].map(down => on(aside, down)),
      false,
    )
  const all = (shift: number) => repeat(rows, i => row(across(i + shift)))
  const eaves = Array.from({ length: rows + 1 }, (_, i) => on(across(i), 1))
  const outline = `${row(-1)}L${curve(eaves, false).slice(1)}L${curve(
    [1, 0.75, 0.5, 0.25, 0].map(down => on(1, down)),
    false,
  ).slice(1)}Z`
  const evening = gradAt(
    [
      [0, lit(TILES, 0.5)],
      [0.5, TILES],
      [1, dim(TILES, 0.25)],
    ],
    [-half, top],
    [half * 0.6, low + 60],
  )
  return [
    underEaves(rows, i => on(across(i + 0.5), 1)),
    path(outline, evening),
    within(outline, [
      odd(rows, (i, down) => on(across(i), down)),
      line(all(0), dim(TILES, 0.45), 4, { opacity: 0.6 }),
      line(all(0.4), lit(TILES, 0.6), 3, { opacity: 0.6 }),
      line(
        laps(rows, (i, down) => on(across(i), down)),
        dim(TILES, 0.45),
        2,
        { opacity: 0.5 },
      ),
    ]),
    ridges(slope, row),
  ].join('')
}

/** Tiles that were replaced. */
function odd(rows: number, on: (i: number, down: number) => Pt) {
  const random = rng(`odd${rows}`)
  return repeat(rows, () => {
    const [i, course] = [random.int(0, rows - 1), random.int(0, COURSES - 1)]
    const tile = [on(i, course / COURSES), on(i, (course + 1) / COURSES)]
    return line(curve(tile, false), random.pick(['#4f7fb0', '#a9d0e2', '#8a9fc8']), 12, { opacity: 0.4 })
  })
}
/** The round edge of each tile on the one below. */
const laps = (rows: number, on: (i: number, down: number) => Pt) =>
  repeat(rows * (COURSES - 1), at => {
    const [i, down] = [at % rows, (Math.floor(at / rows) + 1) / COURSES]
    const [[left, y], [right, end]] = [on(i, down), on(i + 1, down)]
    return `M${n(left)} ${n(y)}Q${n((left + right) / 2)} ${n((y + end) / 2 + 5)} ${n(right)} ${n(end)}`
  })

/** Rafters, and the round ends of the tiles over them. */
const underEaves = (rows: number, on: (i: number) => Pt) =>
  repeat(rows, i => {
    const [x, y] = on(i)
    return rect(x * 0.97 - 4, y + 2, 8, 16, WOOD, 2)
  }) +
  repeat(rows, i => {
    const [x, y] = on(i)
    return circle(x, y + 3, 8, dim(TILES, 0.4)) + circle(x, y + 2, 4.6, lit(TILES, 0.45))
  })

/** Along the top and down to the corners, where they end in a curl. */
function ridges({ ridge, half, top, low }: Slope, row: (aside: number) => string) {
  const crest = `M${-ridge - 18} ${top - 15}Q${-ridge} ${top} ${-ridge + 26} ${top - 3}H${ridge - 26}Q${ridge} ${top} ${ridge + 18} ${top - 15}`
  const tip = half + 8
  const end = ellipse(tip, low - CURL - 4, 9, 7, dim(TILES, 0.35))
  const raised = (d: string, width: number) =>
    line(d, dim(TILES, 0.5), width) + line(d, lit(TILES, 0.5), width * 0.28, { transform: 'translate(-1 -3)' })
  return end + flip(end) + raised(row(-1), 10) + raised(row(1), 10) + raised(crest, 16)
}
