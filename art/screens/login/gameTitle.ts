/** The game's name: four fat letters, a roof on the first, a branch in blossom, and swallows that come home. */
import { at, circle, contour, dim, down, ellipse, flip, g, line, lit, path, repeat, turned } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { leaf as outline } from '../../nature/leaves.ts'
import { C } from '../../palette.ts'
import { lantern } from '../../props/hanging.ts'
import { eave } from '../../ui/index.ts'
import type { Drawing } from '../Drawing.ts'

const SIZE = 162
const LETTERS: [character: string, x: number, y: number, tilt: number][] = [
  ['回', 122, 152, -6],
  ['乡', 268, 134, -2],
  ['建', 418, 136, 2],
  ['村', 576, 150, 6],
]

/** All letters in one paint, fattened by `width`. */
const layer = (paint: string, width: number, drop = 0) =>
  LETTERS.map(([character, x, y, tilt]) => {
    const style = { face: 'title', anchor: 'middle', stroke: paint, sw: width } as const
    return at(x, y + drop, text(character, 0, SIZE * 0.36, SIZE, paint, style), 1, tilt)
  }).join('')

const letters = () =>
  g(layer(C.paper, 38, 9) + layer(C.paper, 38), { filter: contour(3, C.ink, 1) }) +
  layer(dim(C.woodDim, 0.3), 21, 9) +
  layer(C.woodDim, 21) +
  layer(dim(C.rust, 0.2), 1, 4) +
  layer(down(lit(C.gold, 0.75), C.gold, '#f79a3e'), 1)

const blossom = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    repeat(5, i => turned(72 * i + x, ellipse(0, -9, 7.5, 9, down(lit(C.pink, 0.6), C.pink, dim(C.pink, 0.1))))) +
      circle(0, 0, 4.4, C.gold),
    scale,
  )

const leaf = (x: number, y: number, angle: number) =>
  at(x, y, path(outline(0, 0, 32, 0), down(C.leafLit, C.leaf, C.leafDim)), 1, angle)

const branch = () =>
  line('M540 90Q590 48 676 46M612 54Q626 26 650 16', C.woodDim, 8) +
  leaf(574, 62, -110) +
  leaf(668, 46, -24) +
  leaf(626, 30, -140) +
  blossom(596, 52, 1.15) +
  blossom(650, 18, 0.9) +
  blossom(640, 50, 1)

const swallow = () =>
  path('M-2 -2Q-6 -26 -30 -34Q-20 -16 -16 0Z', dim(C.slate, 0.55)) +
  path('M22 -4Q14 -14 2 -6Q-14 0 -42 -6L-26 4L-40 14Q-14 8 0 10Q16 10 22 -4Z', dim(C.slate, 0.4)) +
  path('M19 1Q12 11 -8 8Q6 4 10 -2Z', C.white) +
  path('M4 -2Q4 -28 -12 -42Q-8 -18 -10 2Z', dim(C.slate, 0.25)) +
  path('M21 -7L30 -4L20 0Z', C.gold) +
  circle(15, -5, 1.8, C.white)

function ribbon() {
  const end = path('M-170 -12H-236L-220 10L-238 34H-170Z', C.redDim)
  const band = path('M-196 -20Q0 -40 196 -20V26Q0 6 -196 26Z', down(lit(C.red, 0.3), C.red, dim(C.red, 0.1)))
  const words = [...'回到小山村 建个新家园'].map((character, i) => {
    const x = (i - 5) * 32
    return at(
      x,
      -7 + (x / 196) ** 2 * 10,
      text(character, 0, 11, 30, C.paper, { face: 'title', anchor: 'middle', stroke: C.paper, sw: 0.8 }),
      1,
      x / 34,
    )
  })
  return outlined(end + flip(end) + band) + words.join('')
}

const outlined = (drawing: string) => g(drawing, { filter: contour(2.5, C.ink, 1) })

export const gameTitle: Drawing = {
  size: [700, 300],
  bleed: [8, 12, 8, 8],
  svg: () =>
    at(0, 10, outlined(branch())) +
    at(350, 262, ribbon()) +
    letters() +
    outlined(line('M34 74V104', C.ink, 2) + at(34, 112, lantern(2))) +
    at(114, 58, eave(-105, 0, 210), 0.78, -6) +
    outlined(at(330, 34, swallow(), 0.8, -10) + at(410, 26, swallow(), 0.6, 4)),
}
