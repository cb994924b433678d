/** Wall surfaces: flat art whose (0, 0) is the wall's lower left corner; up is negative. */
import { dim, ellipse, grad, line, lit, mix, n, type Random, rect } from '../kit/index.ts'
import { C } from '../palette.ts'

export type WallKind = 'plaster' | 'mud' | 'brick' | 'plank' | 'rock'
export const WALL_COLOUR: Record<WallKind, string> = {
  plaster: C.plaster,
  mud: C.mud,
  brick: C.brick,
  plank: C.plank,
  rock: C.rock,
}

interface Surface {
  w: number
  h: number
  kind: WallKind
  /**
   * Already toned, so painters use it as it is; only fixed colours such as bare brick or footing
   * stone still go through `tone`.
   */
  colour: string
  /** A colour as it looks on this wall. */
  tone: (colour: string) => string
  random: Random
  ruin: number
}

function planks({ w, h, colour, random }: Surface) {
  // Boards are about 13 wide, but never fewer than three: w = 60 gives 5 boards of 12, w = 20
  // gives 3 of 6.7.
  const count = Math.max(3, Math.round(w / 13))
  let out = ''
  for (let i = 0; i < count; i++) {
    if (random.f() < 0.4) {
      const tone = random.f() > 0.5 ? lit(colour, 0.4) : dim(colour, 0.25)
      out += rect((i * w) / count, -h, w / count, h, tone, 0, { opacity: 0.35 })
    }
    if (i) out += line(`M${n((i * w) / count)} ${-h}V0`, dim(colour, 0.4), 1.6, { opacity: 0.6 })
  }
  return out
}

/** Single bricks hint at a brick wall; groups of them show where plaster has come off. */
function bricks({ w, h, kind, colour, tone, random, ruin }: Surface) {
  const isBrick = kind === 'brick'
  // A brick wall gets one brick per 260 square units, so 100 by 52 gives 20. On plaster and mud
  // the count follows the width, and each step of `ruin` adds six bare patches.
  const groups = isBrick ? Math.round((w * h) / 260) : Math.round(w / 55) + ruin * 6
  const bare = tone(kind === 'mud' ? '#d9a769' : '#e3a27b')
  let out = ''
  for (let i = 0; i < groups; i++) {
    // Snapping to columns of 13 and courses of 8 keeps scattered bricks in one common bond.
    const left = Math.round((random.f() * (w - 16)) / 13) * 13 + 2
    const top = -Math.round(random.range(2, h / 8 - 2)) * 8
    const count = isBrick ? 1 : random.int(2, 3)
    for (let k = 0; k < count; k++) {
      // In a group the third brick touches the first on its right, and the second sits half a
      // brick along in the course below.
      const x = left + (k % 2 ? 6 : 0) + (k === 2 ? 11 : 0)
      const y = top + (k === 1 ? 7 : 0)
      // Bricks that would cross the right edge or the ground are dropped: with w = 100 and left =
      // 80, the third would end at 102.
      if (x + 11 >= w || y + 6 >= 0) continue
      const fill = isBrick ? (random.f() > 0.5 ? lit(colour, 0.35) : dim(colour, 0.22)) : bare
      out += rect(x, y, 11, 5.6, fill, 1.4, { opacity: isBrick ? 0.6 : 0.85 })
    }
  }
  return out
}

function rocks({ w, h, colour, random }: Surface) {
  let out = ''
  for (let i = 0; i < (w * h) / 150; i++) {
    // The margins exceed the largest radii, 7 and 4.6, so no stone sticks out of the wall.
    const x = random.range(7, w - 7)
    const y = -random.range(6, h - 8)
    const [rx, ry] = [random.range(4, 7), random.range(3, 4.6)]
    out += ellipse(x, y, rx, ry, random.f() > 0.5 ? lit(colour, 0.4) : dim(colour, 0.18), { opacity: 0.6 })
  }
  return out
}

function footing({ w, tone, random }: Surface) {
  const stone = tone('#b9aca4')
  let out = rect(-0.4, -8, w + 0.8, 8.4, dim(stone, 0.18))
  // Stopping 2 short of the end keeps the last stone wider than 0.6 after its joint of 1.4 is
  // taken off.
  for (let x = 0; x < w - 2; ) {
    const width = Math.min(w - x, random.range(9, 16))
    out += rect(x + 0.7, -7.6, width - 1.4, 7, random.f() > 0.5 ? lit(stone, 0.3) : stone, 2.2)
    x += width
  }
  return out
}

const SURFACE: Record<WallKind, (surface: Surface) => string> = {
  plaster: bricks,
  mud: bricks,
  brick: bricks,
  plank: planks,
  rock: rocks,
}

/** One wall without openings. */
export function wall(
  w: number,
  h: number,
  kind: WallKind,
  own: string,
  onRight: boolean,
  random: Random,
  ruin: number,
) {
  const tone = (colour: string) => (onRight ? dim(colour, 0.22) : colour)
  const colour = tone(own)
  const surface: Surface = { w, h, kind, colour, tone, random, ruin }
  const light = grad([
    [0, dim(colour, 0.1)],
    [0.35, colour],
    [0.75, onRight ? colour : lit(colour, 0.25)],
    [1, mix(colour, tone('#c99a66'), 0.45)],
  ])
  // The footing comes last to cover the lower ends of boards and rocks.
  return rect(-0.4, -h, w + 0.8, h + 0.4, light) + SURFACE[kind](surface) + footing(surface)
}

/** Corner posts and the beam on top. */
export function posts(w: number, h: number, onRight: boolean, own: string) {
  // The same 0.22 as in `wall`, so that frame and surface stay equally shaded.
  const colour = onRight ? dim(own, 0.22) : own
  return (
    rect(-0.5, -h, 5, h, colour) +
    rect(w - 4.5, -h, 5, h, colour) +
    rect(-0.5, -h, w + 1, 5, colour) +
    rect(-0.5, -h, 1.6, h, lit(colour, 0.3)) +
    rect(w - 4.5, -h, 1.4, h, lit(colour, 0.3))
  )
}
