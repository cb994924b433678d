/** What the trucks see only far from home. */
import { at, circle, dim, each, ellipse, fade, foot, g, line, lit, n, path, points, repeat } from '../kit/index.ts'
import { bough } from '../nature/boughs.ts'
import { C } from '../palette.ts'

const shadow = (x: number, y: number, width: number) => ellipse(x, y, width, width * 0.28, C.shadow, { opacity: 0.26 })

/** Looks up from the grass, spotted as in summer. */
export function deer() {
  const [fur, horn] = ['#dc9a60', '#d9b083']
  const legs = (tone: string, left: number, right: number) =>
    line(`M${left} -22L${left - 1} -3M${right} -22L${right + 1} -3`, tone, 5.5)
  const antler = 'M0 0Q4 -9 -3 -21M1 -10L-9 -17'
  return g([
    shadow(8, 0, 32),
    legs(dim(fur, 0.3), -7, 20),
    path('M22 -40Q34 -44 30 -30L23 -28Z', C.white),
    legs(fur, -13, 14),
    at(-13, -62, line(antler, dim(horn, 0.2), 4)) + at(-25, -63, line(antler, horn, 4)),
    path(
      'M-29 -54L-10 -54C-9 -46 -6 -44 4 -44C20 -46 28 -42 27 -31C27 -20 16 -16 4 -16C-10 -16 -18 -20 -19 -32Z',
      fade(lit(fur, 0.2), dim(fur, 0.06)),
    ),
    each('1 -37, 10 -39, 19 -36, 6 -30, 15 -30', (x, y) => circle(x, y, 2.2, C.paper)),
    path('M-14 -58Q-6 -70 0 -62Q-4 -53 -14 -53Z', dim(fur, 0.12)),
    path('M-11 -56C-11 -68 -27 -69 -31 -60L-41 -55Q-44 -47 -35 -46C-22 -44 -11 -46 -11 -56Z', fade(lit(fur, 0.4), fur)),
    circle(-40, -53, 2.8, C.ink) + circle(-26, -57, 2.6, C.ink),
  ])
}

/** Washed ashore, as large as a child: its turns grow from the tip to the mouth. */
export function conch() {
  const shell = '#f9c79c'
  const turns = points('-23 -32, -18 -28, -11 -23, 0 -15').map(([x, y], i) => {
    const size = 4 + i * i * 0.8 + i * 2
    const light = fade(lit(shell, 0.6), dim(shell, 0.16))
    return at(x, y, ellipse(0, 0, size * 0.8, size * 1.1, light, { stroke: dim(shell, 0.4), strokeWidth: 1.6 }), 1, -52)
  })
  const mouth = 'M4 -22C18 -24 24 -12 16 -4C10 2 -4 2 -8 -3C2 -6 6 -12 4 -22Z'
  return g([shadow(4, 0, 22), turns.join(''), path(mouth, '#e58a86', { stroke: C.paper, strokeWidth: 2.4 })])
}

const FRONDS: [tipX: number, tipY: number, tone: string][] = [
  [-26, 30, dim(C.leafDim, 0.1)],
  [34, 28, dim(C.leafDim, 0.1)],
  [-46, 8, C.leafDim],
  [50, 10, dim(C.leaf, 0.2)],
  [-36, -20, lit(C.leaf, 0.25)],
  [38, -18, C.leaf],
  [4, 26, C.leaf],
]
/** A rib that bends down under its feathers, which hang from it in tufts. */
function frond(x: number, y: number, tone: string) {
  const [overX, overY] = [x * 0.55, y - 0.6 * Math.abs(x) - 6]
  const along = (t: number, hanging: number) => {
    const [first, second] = [2 * t * (1 - t), t * t]
    return `L${n(first * overX + second * x)} ${n(first * overY + second * y + hanging)}`
  }
  const tufts = repeat(4, i => along(0.9 - i * 0.22, 14 - i) + along(0.8 - i * 0.22, 4))
  const rib = `M0 0Q${n(overX)} ${n(overY)} ${x} ${y}`
  return (
    path(`${rib}${tufts}Z`, tone, { stroke: tone, strokeWidth: 3, strokeLinejoin: 'round' }) +
    line(rib, lit(tone, 0.4), 2)
  )
}
/** Leans towards the sea. */
export const palm = () =>
  g([
    foot(26),
    bough([0, 2, -2, -50, 16, -94, 15]),
    line(
      repeat(6, i => `M${-5 + i * i * 0.5} ${-13 - i * 13}q5 4 10 0`),
      C.woodDim,
      2,
      { opacity: 0.6 },
    ),
    at(16, -94, FRONDS.map(each => frond(...each)).join('') + circle(-5, 4, 6, C.woodDim) + circle(7, 6, 6, C.wood)),
  ])

/** A small aeroplane that has just landed, its nose to the right. */
export function aeroplane() {
  return g([
    shadow(4, 2, 46),
    path('M2 -26L22 -48H34L24 -24Z', fade(C.red, dim(C.red, 0.3))),
    path('M-46 -24L-58 -52H-46L-28 -28Z', fade(lit(C.red, 0.2), C.red)),
    line('M-34 -8V-2M20 -10V-2', C.ink, 4) + circle(-34, -2, 4, C.ink) + circle(20, -2, 5, C.ink),
    path(
      'M-54 -24C-40 -32 -10 -36 18 -36C40 -36 50 -28 50 -20C50 -12 36 -7 18 -7C-10 -7 -40 -14 -54 -20Z',
      fade(C.white, dim(C.white, 0.2)),
    ),
    path('M-54 -22C-30 -18 10 -16 50 -21C50 -12 36 -7 18 -7C-10 -7 -40 -14 -54 -20Z', C.sky),
    path('M24 -33Q38 -33 42 -26L24 -25Z', dim(C.sky, 0.35)),
    repeat(4, i => circle(-26 + i * 12, -26, 3.2, dim(C.sky, 0.35))),
    path('M-6 -18H18L-2 8H-18Z', fade(lit(C.red, 0.25), C.red)),
    path('M-50 -24L-30 -24L-48 -12H-60Z', fade(lit(C.red, 0.25), C.red)),
    ellipse(52, -20, 3, 16, C.woodDim) + circle(51, -20, 5, C.gold),
  ])
}
