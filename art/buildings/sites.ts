/** What stands on a plot before there is a house: a building site. And the scaffold for later work. */
import type { Prop, Volume } from '../house/index.ts'
import { sprite } from '../house/sprite.ts'
import { at, dim, line, lit, open, repeat } from '../kit/index.ts'
import { type Frame, frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { boardPile, logs, sack, slab } from '../props/index.ts'
import { type Art, art } from './art.ts'

/**
 * Draws building sites for empty plots and scaffolding for houses under work. Both project tile
 * coordinates and a height to the screen through one frame per plot, and share cane and scaffold
 * for the bamboo. site wraps half-built walls, roof timbers and scaffolding into a single prop for
 * art, while scaffoldAround returns a sprite that stands in front of an existing building. Pieces
 * are joined from back to front, so the order of each sum decides what hides what.
 */
const BAMBOO = '#d9b56a'

const cane = (f: Frame, from: [number, number, number], to: [number, number, number]) => {
  // The same line is stroked twice, a wide dark one under a narrow light one, which makes the cane
  // look round.
  const ends = open([f(...from), f(...to)])
  return line(ends, dim(BAMBOO, 0.4), 5) + line(ends, lit(BAMBOO, 0.2), 2)
}

/** Bamboo scaffolding round the first courses of a wall. */
function scaffold(f: Frame, [x0, y0, x1, y1]: Volume['box'], height: number) {
  const out = 0.1
  const [left, front, right] = [x0 - out, y1 + out, x1 + out]
  const across = (t: number) => left + (right - left) * t
  const along = (t: number) => y0 - out + (front - y0 + out) * t
  const count = Math.max(2, Math.round((x1 - x0) * 1.6))
  const depth = Math.max(2, Math.round((y1 - y0) * 1.6))
  // The side row stops short of the front corner because the front row, with its extra post,
  // already puts one there.
  const posts =
    repeat(depth, i => cane(f, [right, along(i / depth), 0], [right, along(i / depth), height])) +
    repeat(count + 1, i => cane(f, [across(i / count), front, 0], [across(i / count), front, height]))
  const rails = [0.45, 0.92].map(
    t =>
      cane(f, [right, y0 - out, height * t], [right, front, height * t]) +
      cane(f, [left, front, height * t], [right, front, height * t]),
  )
  return posts + rails.join('')
}

/** The wooden frame that will carry the roof. */
function trusses(f: Frame, [x0, y0, x1, y1]: Volume['box'], height: number) {
  const middle = (y0 + y1) / 2
  // The ridge rises with the depth of the house, 26 for each tile, so deeper houses get taller
  // roofs.
  const ridge = height + (y1 - y0) * 26
  const timber = (from: [number, number, number], to: [number, number, number], width = 6) => {
    const ends = open([f(...from), f(...to)])
    return line(ends, C.woodDim, width) + line(ends, C.woodLit, width * 0.45)
  }
  const count = Math.max(1, Math.round((x1 - x0) * 1.2))
  const truss = (i: number) => {
    // Keeps the first and last truss 0.06 inside the ends.
    const x = x0 + 0.06 + ((x1 - x0 - 0.12) * i) / count
    return (
      timber([x, y0, 0], [x, y0, height]) +
      timber([x, y1, 0], [x, y1, height]) +
      timber([x, y0, height], [x, y1, height], 5) +
      timber([x, y0, height], [x, middle, ridge], 5) +
      timber([x, y1, height], [x, middle, ridge], 5)
    )
  }
  const along = timber([x0, middle, ridge], [x1, middle, ridge]) + timber([x0, y1, height], [x1, y1, height], 5)
  return repeat(count + 1, truss) + along
}

/** Half-built brick walls with their tops still uneven. */
function shell(f: Frame, [x0, y0, x1, y1]: Volume['box'], height: number) {
  // The point given is the slab's front corner; it extends back from there by w and l.
  const place = (x: number, y: number, w: number, l: number, h: number) => at(...f(x, y), slab(w, l, h, C.brick))
  const wall = 0.12
  const steps = Math.max(2, Math.round((x1 - x0) * 2))
  const width = (x1 - x0) / steps
  // Leaves out the middle piece as a doorway. With four pieces, number 2 is missing and the others
  // reach 0.45, 0.81 and 0.57 of the height.
  const front = repeat(steps, i =>
    i === Math.floor(steps / 2)
      ? ''
      : place(x0 + (i + 1) * width, y1, width, wall, height * (0.45 + ((i * 3) % 4) * 0.12)),
  )
  // The back and left walls come before the timbers, and the right and front walls after them, so
  // that the frame appears to stand inside.
  return (
    place(x1, y0 + wall, x1 - x0, wall, height) +
    place(x0 + wall, y1, wall, y1 - y0, height * 0.8) +
    trusses(f, [x0 + wall, y0 + wall, x1 - wall, y1 - wall], height * 1.5) +
    place(x1, y1, wall, y1 - y0, height * 0.7) +
    front
  )
}

/** From the house's front corner to that of the plot, on the screen. */
function toCorner(f: Frame, [, , x1, y1]: Volume['box']): [number, number] {
  const [x, y] = f(x1, y1)
  return [-x, -y]
}

/** Stands before a building that is upgraded or repaired, along the two front edges of its plot. */
export function scaffoldAround(w: number, l: number) {
  const f = frame(w, l)
  const height = w * l === 1 ? 56 : 70 + Math.min(w, l) * 18
  const [back, right, front] = [0.3, w - 0.25, l - 0.25]
  const [walk, top] = [height * 0.45, height * 0.92]
  // The boards run round the front corner at 0.45 of the height, the level of the lower rail in
  // scaffold.
  const planks = [f(back - 0.1, front, walk), f(right, front, walk), f(right, back - 0.1, walk)]
  const braces =
    cane(f, [back - 0.1, front + 0.1, walk], [w / 2, front + 0.1, top]) +
    cane(f, [right + 0.1, back - 0.1, walk], [right + 0.1, l / 2, top])
  const stock = w * l === 1 ? '' : at(...f(w * 0.6, l - 0.04), sack(0.9, '#e4ded4'))
  const boardwalk = line(open(planks), C.woodDim, 13) + line(open(planks), C.woodLit, 8)
  return sprite(boardwalk + braces + scaffold(f, [back, back, right, front], height) + stock)
}

export function site(w: number, l: number): Art {
  const f = frame(w, l)
  const small = w * l === 1
  const margin = small ? 0.2 : 0.35
  // On a 3 by 2 plot this gives [0.35, 0.35, 2.51, 1.44]; the wider front margins leave room for
  // the stock.
  const ground: Volume['box'] = [margin, margin, w - margin * 1.4, l - margin * 1.6]
  const height = small ? 30 : 50 + Math.min(w, l) * 6
  const body = shell(f, ground, height * 0.7) + scaffold(f, ground, height)
  const stock: Prop[] = small
    ? []
    : [
        [w - 0.12, l * 0.55, boardPile(4, 0.3, 0.5)],
        [w * 0.45, l - 0.1, sack(0.9, '#e4ded4')],
        [w * 0.45 + 0.26, l - 0.06, sack(0.8, '#e4ded4')],
        [0.3, l - 0.25, logs(0.8)],
      ]
  // The body is drawn in the plot's frame but placed at the house's front corner, so toCorner
  // subtracts that corner's screen position. Without it the offset would count twice.
  const walls: Prop = [ground[2], ground[3], at(...toCorner(f, ground), body)]
  return art({ w, l, seed: w * 10 + l, volumes: [], props: [walls, ...stock] })
}
