/** Walls and floors as the room shows them. (0, 0) is the back corner of the floor. */
import { at, dim, ellipse, fade, g, line, lit, n, path, poly, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { each, numbers } from '../arrange.ts'
import { sign } from '../bodies/paper.ts'
import { flat } from '../bodies/shade.ts'
import { spot } from '../bodies/solids.ts'

export type Side = 'left' | 'right'

/** Length of both walls, and their height. */
const LENGTH = 850
const HEIGHT = 430

/** A face between places in space, "x y z, x y z". */
export const corners = (list: string) => poly(numbers(list).map(([x, y, z]) => spot(x, y, z)))

/** Bends a drawing that faces us to the slope of a wall. */
export const skew = (side: Side, drawing: string) =>
  g(drawing, { transform: `matrix(.87 ${side === 'right' ? 0.45 : -0.45} 0 1 0 0)` })

// ---- walls ------------------------------------------------------------------------------------------

/** Things on a wall: (0, 0) is a place `along` it and `z` above the floor. */
const onWall = (side: Side, along: number, z: number, drawing: string) => {
  const [x, y] = side === 'right' ? spot(along, 0, z) : spot(0, along, z)
  return at(x, y, skew(side, drawing))
}

/** Paper panes behind a lattice, evening sun on them. */
const window = () =>
  g([
    rect(-96, -86, 192, 172, C.woodDim, 7),
    rect(-82, -72, 164, 144, fade('#fff8d6', '#ffdf98')),
    line(repeat(3, i => `M${-41 + i * 41} -72V72`) + repeat(2, i => `M-82 ${-24 + i * 48}H82`), C.wood, 9),
    rect(-108, 82, 216, 18, C.wood, 6),
  ])

/** Red paper in the corner: "good fortune". */
const luck = () => g(path('M0 -44L44 0L0 44L-44 0Z', C.red) + sign('福', 0, 0, 46, '#ffe08a'))

interface WallStyle {
  colour: string
  /** Oil paint up to the elbow. */
  lower?: string
  marks: string
}

/** One wall from the corner outwards; the left one lies in the shade. */
function wall(side: Side, { colour, lower, marks }: WallStyle) {
  const shade = side === 'left' ? 0.13 : 0
  const direction = side === 'left' ? -1 : 1
  const strip = (top: number, height: number, fill: string) =>
    rect(side === 'left' ? -LENGTH : 0, -top, LENGTH, height, dim(fill, shade))
  return skew(
    side,
    g([
      strip(HEIGHT, HEIGHT, colour),
      lower ? strip(170, 170, lower) : '',
      g(line(marks, dim(colour, 0.4), 4, { opacity: 0.45 }), { transform: `scale(${direction} 1)` }),
      strip(24, 24, C.wood) + strip(HEIGHT, 22, C.wood),
    ]),
  )
}

const walls = (style: WallStyle) =>
  g([
    wall('left', style) + wall('right', style),
    onWall('left', 290, 258, window()) + onWall('right', 250, 350, luck()),
    line(`M0 0V${-HEIGHT}`, dim(style.colour, 0.45), 5, { opacity: 0.55 }),
  ])

const CRACKS = 'M130 -250l26 14l-10 18M560 -300l34 8l8 -14M300 -70l30 10M760 -160l20 18l24 -6'
const SLABS = 'M0 -215H850M283 -430V-215M566 -430V-215M142 -215V0M425 -215V0M708 -215V0'

// ---- floor ------------------------------------------------------------------------------------------

const FLOOR = `0 0 0, ${LENGTH} 0 0, ${LENGTH} ${LENGTH} 0, 0 ${LENGTH} 0`
const seams = (count: number, colour: string) =>
  line(
    repeat(count - 1, i => {
      const along = ((i + 1) * LENGTH) / count
      return `M${spot(along, 0).map(n)}L${spot(along, LENGTH).map(n)}M${spot(0, along).map(n)}L${spot(LENGTH, along).map(n)}`
    }),
    colour,
    4,
  )
/** Every other square of a chequered floor. */
const squares = (count: number, colour: string) => {
  const size = LENGTH / count
  const square = (i: number) => {
    const [x, y] = [(i % count) * size, Math.floor(i / count) * size]
    return path(corners(`${x} ${y} 0, ${x + size} ${y} 0, ${x + size} ${y + size} 0, ${x} ${y + size} 0`), colour)
  }
  return repeat(count * count, i => (i % 2 ? square(i) : ''))
}
const stains = (colour: string) =>
  each('200 560, 520 300, 640 720, 380 770, 700 480', (x, y) =>
    at(...spot(x, y), ellipse(0, 0, 54, 19, colour, { opacity: 0.5 })),
  )

const slab = (colour: string, pattern: string) =>
  g([
    path(corners(`0 ${LENGTH} 0, ${LENGTH} ${LENGTH} 0, ${LENGTH} ${LENGTH} -26, 0 ${LENGTH} -26`), dim(colour, 0.16)),
    path(corners(`${LENGTH} 0 0, ${LENGTH} ${LENGTH} 0, ${LENGTH} ${LENGTH} -26, ${LENGTH} 0 -26`), dim(colour, 0.34)),
    path(corners(FLOOR), flat(colour)),
    pattern,
  ])

/** Their icons are in `large.ts`, under the same names. */
export const SHELL: Record<string, () => string> = {
  'wall-1': () => walls({ colour: '#e0b27c', marks: CRACKS }),
  'wall-2': () => walls({ colour: '#dcd3c6', marks: SLABS }),
  'wall-3': () => walls({ colour: '#fff0d2', lower: '#8ac6a4', marks: 'M0 -172H850' }),
  'floor-1': () => slab('#d9ae78', stains('#c4935c')),
  'floor-2': () => slab('#cfc6b8', seams(4, '#a99f96')),
  'floor-3': () => slab('#f8ecd6', squares(11, lit('#7fbb98', 0.15))),
}
