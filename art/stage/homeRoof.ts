/** The blue roof of grandfather's house: it sags towards the eaves, and its far corner curls up. */
import {
  circle,
  curve,
  dim,
  fade,
  gradAt,
  line,
  lit,
  n,
  type Pt,
  path,
  poly,
  repeat,
  rng,
  within,
} from '../kit/index.ts'
import { onFront } from './camera.ts'

const TILES = '#6fa3c8'
const RAFTERS = '#d9a673'
/**
 * Forty-two rows of 0.062 reach from here to 2.414, so the roof overhangs the wall, which runs
 * from 0 to 2.3, at both ends.
 */
const START = -0.19
/** Of one row of tiles. */
const ROW = 0.062
const ROWS = 42
const COURSES = 9

/** A place on the roof: along it, and from the eaves (0) up to the ridge (1). */
function onRoof(along: number, up: number): Pt {
  // The square term makes the sag. Half-way up, the height is 1.38 + 0.84 * 0.45 = 1.758, where a
  // straight slope would have 1.8; the depth goes evenly from 0.4 to -0.85.
  const [x, y] = onFront(along, 1.38 + 0.84 * (up * 0.8 + up * up * 0.2), 0.4 - 1.25 * up)
  // The curl is 33 at START, a quarter of that 0.17 further on, and nothing from 0.15 onwards.
  // Without the `max`, squaring would lift the other end as well.
  const curl = Math.max(0, 1 - (along - START) / 0.34) ** 2 * 33
  // Up is less y, hence the minus. At the ridge 0.3 of the curl is left, 9.9 at most.
  return [x, y - curl * (1 - up * 0.7)]
}
const row = (along: number) =>
  curve(
    [0, 0.2, 0.4, 0.6, 0.8, 1].map(up => onRoof(along, up)),
    false,
  )
/**
 * The shift is counted in rows: 0.5 puts the lines midway between two rows. The last of those
 * falls beyond the end of the roof, so the result must be clipped.
 */
const rowsAt = (shift: number) => repeat(ROWS + 1, i => row(START + (i + shift) * ROW))
/**
 * One point more than there are rows, so both ends are included. `ridge` and `underside` count on
 * this order, from START onwards.
 */
const alongRoof = (up: number) => Array.from({ length: ROWS + 1 }, (_, i) => onRoof(START + i * ROW, up))
/** Rows are the wider the nearer they are. */
const nearness = (i: number) => 1 + i * 0.035

export function homeRoof() {
  const [eaves, top] = [alongRoof(0), alongRoof(1)]
  // Goes out along the eaves and back along the ridge. `slice(1)` drops the second curve's own
  // move command, so that the `L` joins both into one closed shape. `toReversed` copies, which
  // leaves `top` in order for `ridge`.
  const outline = `${curve(eaves, false)}L${curve(top.toReversed(), false).slice(1)}Z`
  const slope = gradAt(
    [
      [0, lit(TILES, 0.34)],
      [0.55, TILES],
      [1, dim(TILES, 0.2)],
    ],
    onRoof(0.2, 1),
    onRoof(0.9, 0),
  )
  // Replaced tiles come first, so that grooves, lights and edges run over them as over the rest.
  const rows = [
    odd(),
    line(rowsAt(0.5), dim(TILES, 0.42), 6, { opacity: 0.55 }),
    line(rowsAt(-0.12), lit(TILES, 0.55), 4.4, { opacity: 0.6 }),
    line(courses(), dim(TILES, 0.4), 2, { opacity: 0.6 }),
  ]
  // The underside lies below the slope. Tile ends, gable and ridge stick out past the outline, so
  // they are added outside the clipping.
  return underside(eaves) + path(outline, slope) + within(outline, rows) + tileEnds() + gable() + ridge(top)
}

/** Tiles that were replaced. */
function odd() {
  const random = rng('odd')
  return repeat(70, () => {
    // Starting half a row earlier puts the tile between two grooves instead of across one.
    const [along, course] = [START + (random.int(0, ROWS) - 0.5) * ROW, random.int(0, COURSES - 1)]
    const corners = [
      onRoof(along, course / COURSES),
      onRoof(along + ROW, course / COURSES),
      onRoof(along + ROW, (course + 1) / COURSES),
      onRoof(along, (course + 1) / COURSES),
    ]
    return path(poly(corners), random.pick(['#4f7fb0', '#a9d0e2', '#8a9fc8', '#5f8fb0']), { opacity: 0.42 })
  })
}
/** The round edge of each tile on the one below. */
function courses() {
  const random = rng('courses')
  return repeat((ROWS + 1) * (COURSES - 1), i => {
    // Each row has eight edges, leaving out eaves and ridge. For i = 19 this is row 2, and its
    // edge lies near 4 / 9 of the way up.
    const along = START + Math.floor(i / (COURSES - 1)) * ROW
    const up = ((i % (COURSES - 1)) + 1) / COURSES + random.range(-0.01, 0.01)
    const [[left, y], [right, end]] = [onRoof(along - ROW * 0.3, up), onRoof(along + ROW * 0.3, up)]
    return `M${n(left)} ${n(y)}Q${n((left + right) / 2)} ${n((y + end) / 2 + 5)} ${n(right)} ${n(end)}`
  })
}
function underside(eaves: Pt[]) {
  // The board grows from 16 deep at START to 37 at the other end, as the roof comes nearer.
  const board = eaves.map(([x, y], i): Pt => [x, y + 16 + i * 0.5])
  const rafters = repeat(ROWS, i => {
    const [x, y] = onRoof(START + (i + 0.5) * ROW, 0)
    return circle(x, y + 17 + i * 0.3, 5 + i * 0.14, RAFTERS, { stroke: dim(RAFTERS, 0.5), strokeWidth: 1.6 })
  })
  return path(`${curve(eaves, false)}L${curve(board.toReversed(), false).slice(1)}Z`, '#8a5a42') + rafters
}
/** Rows end in a disc, and between two of them water runs off over a lip. */
function tileEnds() {
  const lips = repeat(ROWS, i => {
    const [x, y] = onRoof(START + (i + 0.5) * ROW, 0)
    // Half a lip is 8 wide in the first row and about 19.5 in the last, in step with the discs,
    // which use the same `nearness`.
    const half = 8 * nearness(i)
    return `M${n(x - half)} ${n(y - 2)}Q${n(x - half * 0.75)} ${n(y + half * 1.1)} ${n(x)} ${n(y + half * 1.6)}Q${n(x + half * 0.75)} ${n(y + half * 1.1)} ${n(x + half)} ${n(y - 2)}Z`
  })
  const discs = repeat(ROWS + 1, i => {
    const [x, y] = onRoof(START + i * ROW, 0)
    return (
      circle(x, y + 2, 7.4 * nearness(i), fade(lit(TILES, 0.4), dim(TILES, 0.2))) +
      circle(x, y + 2, 3.8 * nearness(i), 'none', { stroke: dim(TILES, 0.42), strokeWidth: 1.8 })
    )
  })
  return path(lips, dim(TILES, 0.3)) + discs
}
const gable = () =>
  line(row(START), dim(TILES, 0.25), 15) + line(row(START - 0.006), lit(TILES, 0.4), 5, { opacity: 0.8 })
function ridge(top: Pt[]) {
  // Lifts the first three points on top of `by`: 13.5, 6 and 1.5, then nothing, so the ridge turns
  // up at the far end.
  const raised = (by: number) =>
    curve(
      top.map(([x, y], i): Pt => [x, y - by - Math.max(0, 3 - i) ** 2 * 1.5]),
      false,
    )
  return line(raised(6), dim(TILES, 0.3), 22) + line(raised(11), lit(TILES, 0.35), 7, { opacity: 0.9 })
}
