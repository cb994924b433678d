/** The great amusements. Each covers 4 x 4 tiles. */

import { art, type Fixture } from '../buildings/art.ts'
import { onL, onR } from '../buildings/growth.ts'
import type { Part, Prop, Volume } from '../house/index.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  fade,
  foot,
  g,
  line,
  lit,
  n,
  type Pt,
  path,
  points,
  repeat,
  turned,
} from '../kit/index.ts'
import { yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { diningSet, drum, hoops, pole, pot, slab } from '../props/index.ts'
import { operaStage } from './operaStage.ts'
import type { Decorations } from './piece.ts'

const SIZE = { w: 4, l: 4, yard: 'stone' as const }
const MIDDLE = 2
const TYRE = '#57475a'
const TURN = 2 * Math.PI

// ---------- merry-go-round ----------

const PANELS = 16
const ROOF = 146

const onRim = (i: number, r: number): Pt => {
  const angle = (i / PANELS) * TURN
  return [Math.cos(angle) * r, Math.sin(angle) * r * 0.5]
}

/** One stripe of the tent roof with its piece of the fringe. */
function stripe(i: number) {
  const [[x0, y0], [x1, y1]] = [onRim(i, ROOF), onRim(i + 1, ROOF)]
  const colour = i % 2 ? '#fff0d2' : C.red
  const fringe = i % 2 ? '#5fb8c4' : C.gold
  const low = `Q${n(x1)} ${n(y1 + 18)} ${n((x0 + x1) / 2)} ${n((y0 + y1) / 2 + 20)}Q${n(x0)} ${n(y0 + 18)} ${n(x0)} ${n(y0)}Z`
  return (
    path(`M0 -84L${n(x0)} ${n(y0)}L${n(x1)} ${n(y1)}Z`, x0 + x1 > 120 ? dim(colour, 0.18) : colour) +
    path(`M${n(x0)} ${n(y0)}L${n(x1)} ${n(y1)}${low}`, fringe)
  )
}
const roof: Part = {
  name: 'roof',
  svg:
    repeat(PANELS / 2, i => stripe(i + PANELS / 2)) +
    repeat(PANELS / 2, stripe) +
    repeat(8, i => circle(onRim(i, ROOF - 3)[0], onRim(i, ROOF - 3)[1] + 3, 3.6, '#fff8d0')) +
    at(0, -80, drum(10, 12, C.gold, 7)) +
    circle(0, -98, 7, C.red),
  motion: { kind: 'still' },
}

function horse(colour: string): Part {
  const light = fade(lit(colour, 0.4), colour)
  const shape =
    'M-22 -4C-24 -16 -10 -20 0 -18C6 -18 8 -25 12 -34L23 -39L32 -30L28 -23L19 -23C21 -12 19 -4 15 -1L22 10L15 12L8 0H-8L-14 12L-21 10Z'
  const mane = 'M13 -34C6 -31 4 -24 4 -17M-21 -8C-32 -8 -30 5 -25 8'
  return {
    name: 'horse',
    svg:
      line('M0 -62V26', C.goldDim, 3.6) +
      path(shape, light) +
      path('M-9 -18C-4 -14 4 -14 9 -19L7 -7H-7Z', C.red) +
      line(mane, C.gold, 4.4) +
      circle(23, -31, 2, C.ink),
    motion: { kind: 'bob', seconds: 2, pixels: 6 },
  }
}

const HORSES = ['#f5c98a', C.pink, C.white, '#9fd0e8', '#f2a078', '#d8b0e8']
function merryGoRound() {
  const jewel = (i: number) =>
    ellipse(-27 + i * 18, -66 + Math.sin((i + 0.5) * 0.785) * 11, 6.4, 17, ['#8fd0e8', C.pink, '#b9e05c', C.gold][i])
  const column = at(0, -20, drum(38, 136, '#fff0d2') + hoops(38, [30, 104], C.gold, 5) + repeat(4, jewel))
  const floor =
    ellipse(14, 8, 156, 76, C.shadow, { opacity: 0.2 }) +
    drum(150, 14, '#e86a7a', 146, '#ffe9c9') +
    at(0, -15, drum(112, 5, '#f7d9a0', 110, '#fff3dc'))
  const horses = HORSES.map((colour, i): Fixture => {
    const angle = ((i + 0.3) / HORSES.length) * Math.PI * 1.05 - Math.PI / 4
    return [MIDDLE + Math.cos(angle) * 1.12, MIDDLE + Math.sin(angle) * 1.12, 46, horse(colour)]
  })
  horses.sort((a, b) => a[0] + a[1] - b[0] - b[1])
  const props: Prop[] = [
    [MIDDLE, MIDDLE, floor + column],
    [0.5, 3.5, diningSet('#5fb8c4')],
    [3.55, 0.45, yardTree('blossom', 3, 0.8)],
    [3.5, 3.72, pot(1.4)],
    [3.74, 3.5, pot(1.3, C.gold, 8)],
  ]
  return art({ ...SIZE, seed: 109, volumes: [], props }, [...horses, [MIDDLE, MIDDLE, 150, roof]])
}

// ---------- big wheel ----------

const CABINS = ['#e5503f', '#f5a13b', '#f6d25a', '#7cc26a', '#4fb0c0', '#5f8fd8', '#a87fd8', '#ef86a8']
const RADIUS = 138
const AXLE = 190
const IRON = { dark: '#b0506a', light: '#ffd9d0', shade: '#8f4a66' }
/** From the near rim to the far one, on the screen. */
const DEPTH = { x: 20, y: -10 }

const ring = (r: number, colour: string, strokeWidth: number) =>
  circle(0, 0, r, 'none', { stroke: colour, strokeWidth })
const spoke = line(`M0 0V${-RADIUS}`, IRON.dark, 7) + line(`M0 0V${-RADIUS}`, IRON.light, 3)
const lamp = circle(0, -RADIUS, 4, '#fff6c8')
const cabin = (colour: string) =>
  circle(0, -RADIUS, 25, dim(colour, 0.35)) +
  circle(0, -RADIUS, 21.5, fade(lit(colour, 0.4), colour)) +
  circle(0, -RADIUS, 11.5, '#d5f3f5', { stroke: C.white, strokeWidth: 3 })

/** Round cabins look the same whichever way they hang. */
const bigWheel: Part = {
  name: 'wheel',
  svg: [
    ring(RADIUS, IRON.dark, 13),
    ring(RADIUS, IRON.light, 6),
    ring(RADIUS * 0.66, IRON.dark, 6),
    ring(RADIUS * 0.66, IRON.light, 2.4),
    repeat(8, i => turned(i * 45, spoke)),
    repeat(24, i => turned(i * 15, lamp)),
    ...CABINS.map((colour, i) => turned(i * 45 + 22.5, cabin(colour))),
  ].join(''),
  motion: { kind: 'turn', seconds: 40 },
  plane: 'left',
}
/** The far rim never changes its look, so it can stand still. */
const farRim = g(ring(RADIUS, IRON.shade, 10) + ring(RADIUS * 0.66, IRON.shade, 5), {
  transform: `matrix(.82 .41 0 1 ${DEPTH.x} ${DEPTH.y - AXLE})`,
})

/** Support from the ground to the axle; (0, 0) is the middle of the plot. */
const leg = (x: number, y: number, axle: number) =>
  line(`M${x} ${y}L${axle} ${-AXLE}`, '#4f7fa8', 15) + line(`M${x - 2.4} ${y}L${axle - 2.4} ${-AXLE}`, '#a9d0e2', 5)
const nearLegs: Part = {
  name: 'legs',
  svg: at(
    0,
    AXLE,
    leg(-92, -18, -10) + leg(50, 52, -10) + circle(-10, -AXLE, 21, C.goldDim) + circle(-11, -AXLE - 1, 15, C.gold),
  ),
  motion: { kind: 'still' },
}

const BALLOONS = points('-15 -74, 4 -86, 20 -72, -5 -66, 13 -60')
const balloons: Part = {
  name: 'balloons',
  svg:
    BALLOONS.map(([x, y]) => line(`M0 0L${x} ${y + 12}`, C.ink, 1.4)).join('') +
    BALLOONS.map(([x, y], i) => {
      const colour = CABINS[(i * 3) % CABINS.length]
      return (
        ellipse(x, y, 10.5, 13, fade(lit(colour, 0.5), colour)) +
        ellipse(x - 3.4, y - 4.6, 2.4, 3.6, C.white, { opacity: 0.7 })
      )
    }).join(''),
  motion: { kind: 'sway', seconds: 3.2, degrees: 5 },
}
const cartWheel = (x: number, y: number) => circle(x, y, 8, TYRE) + circle(x, y, 3.4, C.gold)
const cart = foot(24, 9) + slab(0.5, 0.34, 18, C.red, 9) + cartWheel(-29, -14) + cartWheel(-8, -5) + cartWheel(18, -9)

function ferrisWheel() {
  const booth: Volume = {
    box: [0.3, 2.95, 1.0, 3.6],
    height: 48,
    roof: 'hip',
    peak: true,
    rise: 28,
    curl: 8,
    crest: true,
    roofColor: C.red,
    open: [onL(0.5, 'shop', { w: 36 }), onR(0.5, 'window', { w: 18 })],
  }
  const rails = repeat(7, i => pole(-66 + i * 22, 33 - i * 11, 22, 4, C.white)) + line('M-68 13L70 -56', C.red, 4.4)
  const platform = at(-12, 80, slab(2.5, 1.6, 10, '#f3dcc0')) + ellipse(4, -6, 108, 48, C.shadow, { opacity: 0.16 })
  const behind = farRim + leg(-44, -62, 10) + leg(98, 8, 10)
  const props: Prop[] = [
    [MIDDLE, MIDDLE, platform + behind],
    [3.7, 2.96, rails],
    [1.5, 3.75, pot(1.3)],
    [3.75, 0.8, pot(1.3, C.gold, 8)],
    [2.3, 3.7, cart],
  ]
  return art({ ...SIZE, seed: 111, volumes: [booth], props }, [
    [MIDDLE, MIDDLE, AXLE, bigWheel],
    [MIDDLE, MIDDLE, AXLE, nearLegs],
    [2.2, 3.62, 28, balloons],
  ])
}

export const FAIR: Decorations = {
  大戏台: operaStage,
  旋转木马: merryGoRound,
  摩天轮: ferrisWheel,
}
