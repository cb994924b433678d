/** The village gate by lamplight. (0, 0) is the middle of its doorway. */
import { ball, polished } from '../../../icons/bodies/shade.ts'
import {
  across,
  at,
  blot,
  boards,
  circle,
  dim,
  ellipse,
  fade,
  flip,
  grain,
  line,
  lit,
  path,
  rect,
  repeat,
  turned,
  within,
} from '../../../kit/index.ts'
import { text } from '../../../kit/text.ts'
import { lighted, outlined } from '../../../stage/hours.ts'
import { plain } from '../../parts/pictures.ts'

/** Half of its width, and its whole height. */
export const DOOR = { width: 116, height: 280 }
export const [TOP, FOOT] = [-DOOR.height / 2, DOOR.height / 2]
/** Where the steps end and the street begins. */
export const STREET = FOOT + 44

const LACQUER = '#c25040'
const STONE = '#d8ccc4'
const JADE = '#3f9488'
const GILT = '#f2c25a'
const BRASS = '#f2b840'
const DOOR_RED = '#cf4f42'
/** Paper in a window, with a lamp behind it. */
export const LAMPLIT = fade('#fff0b0', '#ffbf5c')

const both = (half: string) => half + flip(half)

/** Posts, beam and steps: all that stands still while doors and roof jump. */
export const gatehouse = () =>
  plain(
    outlined([
      lighted('evening', 'byTheLamp', [
        both(post()),
        step(182, FOOT + 21, 27) + step(152, FOOT, 24),
        both(drumStone(DOOR.width + 36)),
        paintedBeam(),
      ]),
      couplet(DOOR.width + 26, '喜迎新邻') + couplet(-DOOR.width - 26, '共建家园'),
    ]),
    480,
    480,
  )

function post() {
  const [x, y, w, h] = [DOOR.width, TOP - 40, 52, DOOR.height + 30]
  const wood = rect(0, 0, w, h, across(lit(LACQUER, 0.3), LACQUER, dim(LACQUER, 0.3), 0.4))
  return at(x, y, wood + grain(w, h, LACQUER, 'post', { upright: true })) + rect(x - 2, FOOT - 14, w + 6, 16, STONE, 4)
}

function step(half: number, y: number, height: number) {
  const joints = repeat(3, i => `M${-half * 0.55 + i * half * 0.56} ${y + 8}v${height - 9}`)
  return (
    rect(-half, y, 2 * half, height, fade('#c3b3b2', '#9c8d9c'), 5) +
    rect(-half, y, 2 * half, 8, '#f7ead8', 4) +
    line(joints, '#8a7b8c', 2, { opacity: 0.5 })
  )
}

/** It keeps the post upright. */
const drumStone = (x: number) =>
  rect(x - 27, FOOT - 18, 54, 22, fade(STONE, dim(STONE, 0.25)), 5) +
  circle(x + 2, FOOT - 44, 28, dim(STONE, 0.35)) +
  circle(x - 1, FOOT - 45, 26, polished(STONE)) +
  circle(x - 1, FOOT - 45, 17, 'none', { stroke: dim(STONE, 0.3), strokeWidth: 3 }) +
  repeat(5, i => at(x - 1, FOOT - 45, turned(i * 72, ellipse(0, -7, 4, 6, dim(STONE, 0.28)))))

/** Clouds and lozenges by turns, as on every old gate. */
function paintedBeam() {
  const [half, top, height] = [212, TOP - 46, 46]
  const middle = top + height / 2
  const gilt = (y: number) => rect(-half, y, 2 * half, 5, GILT, 2)
  const cloud = 'M-19 5q3 -10 11 -5q2 -11 11 -4q9 -3 11 9'
  const ornaments = repeat(7, i => {
    const ornament =
      i % 2
        ? line(cloud, lit(JADE, 0.65), 3.4)
        : path('M-24 0L0 -14L24 0L0 14Z', LACQUER, { stroke: GILT, strokeWidth: 2 }) + circle(0, 0, 6, GILT)
    return at(-180 + i * 60, middle, ornament)
  })
  return rect(-half, top, 2 * half, height, fade(JADE, dim(JADE, 0.3)), 6) + ornaments + gilt(top) + gilt(top + 41)
}

/** One half of the couplet, written from top to bottom. */
const couplet = (x: number, words: string) =>
  rect(x - 19, TOP + 16, 38, 176, GILT, 4) +
  rect(x - 16, TOP + 19, 32, 170, fade('#ee5a45', '#cc3b38'), 3) +
  repeat(4, i => text(words[i], x, TOP + 54 + i * 41, 27, '#ffeeb4', { face: 'heavy', anchor: 'middle' }))

/** The left one; its hinge is (0, 0). Behind its lattice burns the lamp of the yard. */
export function doorLeaf() {
  const { width: w, height: h } = DOOR
  const studs = (y: number) => repeat(4, i => circle(21 + i * 25, y, 5.6, ball(BRASS)))
  const leaf = [
    at(0, TOP, boards(w, h, 4, DOOR_RED, 'leaf')),
    rect(0, TOP, w, h, across('#5a2440', '#5a2440', '#ffb070', 0.1), 0, { opacity: 0.16 }),
    lattice(12, TOP + 14, 92, 100),
    studs(-12) + studs(126),
    at(58, 84, flowerPanel()),
    at(w - 27, 14, knocker()),
    line(`M${w - 1.5} ${TOP}V${FOOT}`, dim(DOOR_RED, 0.7), 3),
  ]
  return plain(within(`M0 ${TOP}H${w}V${FOOT}H0Z`, leaf), 2 * w + 8, h)
}

function lattice(x: number, y: number, w: number, h: number) {
  const bars = repeat(3, i => `M${((i + 1) * w) / 4} 0V${h}M0 ${((i + 1) * h) / 4}H${w}`)
  return at(
    x,
    y,
    rect(0, 0, w, h, LAMPLIT) +
      line(bars, '#8f3a34', 5) +
      rect(w / 4, h / 4, w / 2, h / 2, LAMPLIT, 3, { stroke: '#8f3a34', strokeWidth: 6 }) +
      rect(0, 0, w, h, 'none', 3, { stroke: GILT, strokeWidth: 4 }),
  )
}
const flowerPanel = () =>
  rect(-44, -30, 88, 60, '#a8383f', 6, { stroke: GILT, strokeWidth: 3 }) +
  repeat(4, i => turned(i * 90 + 45, ellipse(0, -12, 7.5, 11, '#ee8a68'))) +
  circle(0, 0, 6, GILT)

/** A lion with a ring in its mouth. */
const knocker = () =>
  circle(0, 0, 18, polished(BRASS)) +
  circle(-7, -9, 5, ball(BRASS)) +
  circle(7, -9, 5, ball(BRASS)) +
  circle(-5, -2, 2.6, '#5b3a3a') +
  circle(5, -2, 2.6, '#5b3a3a') +
  circle(0, 19, 14, 'none', { stroke: dim(BRASS, 0.35), strokeWidth: 6 }) +
  circle(-0.6, 18, 14, 'none', { stroke: lit(BRASS, 0.5), strokeWidth: 2 })

/** Round, with the lamp of a room behind its lattice. */
export function moonWindow(x: number, y: number, r: number) {
  const bars = repeat(3, i => `M${-r} ${(i - 1) * r * 0.5}h${2 * r}M${(i - 1) * r * 0.5} ${-r}v${2 * r}`)
  const outline = `M${-r} 0a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0Z`
  return at(
    x,
    y,
    blot(0, 0, r * 2.2, r * 2.2, '#ffb35c', 0.6) +
      circle(0, 0, r + 7, '#9c7f94') +
      path(outline, LAMPLIT) +
      within(outline, line(bars, '#7a4636', 3.6)) +
      rect(-r / 2, -r / 2, r, r, LAMPLIT, 2, { stroke: '#7a4636', strokeWidth: 4 }),
  )
}
