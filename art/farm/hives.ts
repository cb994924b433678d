/** What bees live in, and what they give. */
import { at, dim, ellipse, fade, foot, line, lit, open, type Pt, path, repeat } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { slab } from '../props/index.ts'

const HONEY = '#f5a13b'

/** A painted box with a door for the bees. When it is full, honey runs from the upper one. */
export function hive(isFull: boolean, paint: string) {
  const f = frame(0.3, 0.3)
  const [x, y] = f(0.15, 0.3, 4)
  const door: Pt[] = [
    [x - 5, y - 4.5],
    [x + 5, y + 0.5],
  ]
  return (
    foot(16, 7) +
    slab(0.3, 0.3, 18, '#fff3d8', 4) +
    slab(0.3, 0.3, 14, paint, 23) +
    line(open([f(0, 0.3, 22), f(0.3, 0.3, 22), f(0.3, 0, 22)]), C.woodDim, 2, { opacity: 0.6 }) +
    line(open(door), C.ink, 3.4) +
    at(1, 1, slab(0.36, 0.36, 5, C.wood, 37)) +
    (isFull ? path('M-20 -26C-18 -14 -14 -22 -12 -17C-10 -8 -6 -16 -3 -12V-21Z', HONEY) : '')
  )
}

const basket = path(
  'M-19 0C-21 -26 -12 -41 0 -41S21 -26 19 0Q0 11 -19 0Z',
  fade(lit(C.straw, 0.4), dim(C.straw, 0.28), 0.1, 0, 1, 0.6),
)
const rings = repeat(4, i => {
  const [half, y] = [17 - i * i * 0.5, -15 - i * 8]
  return `M${-half} ${y}Q0 ${y + 8} ${half} ${y}`
})
/** The old kind: a basket of straw. */
export const skep = (isFull: boolean) =>
  foot(18, 8) +
  slab(0.34, 0.34, 5, C.wood) +
  at(0, -9, basket) +
  line(rings, dim(C.straw, 0.4), 2, { opacity: 0.7 }) +
  ellipse(-2, -8, 4.4, 4, C.ink) +
  (isFull ? path('M-9 -48C-12 -32 -7 -34 -5 -38C-3 -28 2 -30 3 -38C6 -32 9 -36 8 -48Q0 -53 -9 -48Z', HONEY) : '')

export const honeyPot =
  foot(9) +
  path('M-8 0C-13 -6 -11 -16 -7 -18H7C11 -16 13 -6 8 0C4 2 -4 2 -8 0Z', fade('#ffd978', '#e0902f')) +
  ellipse(0, -18, 8, 3, HONEY) +
  path('M-8 -17C-8 -8 -4 -12 -3 -8C-1 -5 1 -12 8 -17Z', '#ffc94d')

export const bee =
  ellipse(-2, -4, 3, 4, '#ffffff', { opacity: 0.8 }) +
  ellipse(0, 0, 5, 4, C.gold) +
  line('M-1 -3.4V3.4M2 -3V3', C.ink, 1.8)
