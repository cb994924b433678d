/** What lifts a house off the ground: a deck on stilts, or a stone terrace with steps. */
import { dim, line, lit, open, type Pt, segment } from '../kit/index.ts'
import { box, type Frame } from '../kit/iso.ts'
import { C } from '../palette.ts'

const MARGIN = 0.16
const BOARD = 6

function stilt(f: Frame, x: number, y: number, height: number) {
  const ends: Pt[] = [f(x, y, -3), f(x, y, height)]
  return line(open(ends), C.woodDim, 7) + line(open(ends), C.wood, 3)
}

/** Wooden deck under the walls x0..x1, y0..y1; its top is at height z. */
export function deck(f: Frame, [x0, y0, x1, y1]: number[], z: number) {
  const [left, front, right] = [x0 - MARGIN * 0.5, y1 + MARGIN * 1.6, x1 + MARGIN * 1.6]
  const posts = [0, 0.5, 1].map(t => stilt(f, left + 0.05 + (right - left - 0.1) * t, front - 0.05, z - BOARD))
  const side = [0.5, 0].map(t => stilt(f, right - 0.05, y0 + (front - y0) * t, z - BOARD))
  return side.join('') + posts.join('') + box(f, left, y0 - MARGIN * 0.5, right, front, z - BOARD, z, C.woodLit)
}

const COURSE = 15
/** Joints between the stones of a high terrace. */
function courses(f: Frame, [left, back, right, front]: number[], z: number, colour: string) {
  const joint = (a: Pt, b: Pt) => line(segment(a, b), dim(colour, 0.3), 1.8, { opacity: 0.55 })
  let out = ''
  for (let row = 1; row * COURSE < z; row++) {
    const height = row * COURSE
    out +=
      joint(f(left, front, height), f(right, front, height)) + joint(f(right, front, height), f(right, back, height))
    for (let x = left + 0.2 + (row % 2) * 0.2; x < right; x += 0.4) {
      out += joint(f(x, front, height - COURSE), f(x, front, height))
    }
    for (let y = back + 0.2 + (row % 2) * 0.2; y < front; y += 0.4) {
      out += joint(f(right, y, height - COURSE), f(right, y, height))
    }
  }
  return out
}

/** Stone terrace; steps lead up to the middle of the left wall, or of the right one if it is turned. */
export function terrace(f: Frame, [x0, y0, x1, y1]: number[], z: number, turned = false) {
  const colour = '#e3dacb'
  const [left, back, right, front] = [x0 - MARGIN, y0 - MARGIN, x1 + MARGIN, y1 + MARGIN]
  const middle = turned ? (y0 + y1) / 2 : (x0 + x1) / 2
  const count = Math.max(2, Math.round(z / 6))
  const steps = Array.from({ length: count }, (_, i) => {
    const near = (turned ? right : front) + i * 0.08
    const [across, along] = [
      [middle - 0.3, middle + 0.3],
      [near, near + 0.08],
    ]
    const [[left, east], [back, south]] = turned ? [along, across] : [across, along]
    const height = z - ((i + 1) * z) / (count + 1)
    return box(f, left, back, east, south, 0, height, lit(colour, 0.3), { right: dim(colour, 0.18) })
  })
  const block = box(f, left, back, right, front, 0, z, colour, { right: dim(colour, 0.2) })
  return block + courses(f, [left, back, right, front], z, colour) + steps.join('')
}
