/** The walls of the room, with all that belongs to the house: beams, the window, its curtains, and what is pasted on. */
import { spot } from '../icons/bodies/solids.ts'
import {
  at,
  blot,
  bricks,
  circle,
  clay,
  crack,
  dim,
  down,
  ellipse,
  fade,
  g,
  grain,
  line,
  lit,
  mix,
  n,
  path,
  points,
  rect,
  repeat,
  rng,
  soft,
  within,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { C } from '../palette.ts'
import { HEIGHT, LENGTH } from './places.ts'
import { area, box, cropped, hung, onLeft, onRight, outlined, peony, SHADE, shadeFrom } from './solids.ts'
import { sunbeam, WINDOW } from './sunlight.ts'

type Side = 'left' | 'right'

interface Wall {
  /** LENGTH × HEIGHT. Seen from inside, the left wall begins at the front and the right one in the corner. */
  surface: (side: Side) => string
  /** Posts, beams and the window's frame. */
  trim: string
  skirting?: string
  curtain: { colour: string; print: string; ribbon: string }
  flowers: string
}

// ---- clay -------------------------------------------------------------------------------------------

/** Where the plaster has fallen off, bricks of mud look out. */
function bareBricks(x: number, y: number, colour: string) {
  const edge = soft(
    points('-12 10, 14 -14, 46 -8, 60 -12, 96 -6, 102 10, 120 18, 112 36, 92 38, 84 56, 52 48, 30 56, 14 42, -8 36'),
    5,
  )
  const wall = bricks(140, 80, dim(colour, 0.12), `bare${x}`, { size: [52, 20], joint: 3.4, mortar: dim(colour, 0.32) })
  const lips =
    line(edge, dim(colour, 0.4), 2.4, { opacity: 0.6 }) +
    line(edge, lit(colour, 0.6), 2, { opacity: 0.5, transform: 'translate(1 3)' })
  return at(x, y, within(edge, at(-12, -14, wall)) + lips)
}

/** Old newspapers keep the quilts clean where one sleeps. */
function newspapers() {
  const sheet = (x: number, y: number, turn: number, i: number) => {
    const columns = repeat(10, row => `M6 ${22 + row * 7}h36M52 ${22 + row * 7}h38`)
    const page = g([
      rect(0, 0, 97, 102, i % 2 ? '#efe3c8' : '#e6d8ba', 1, { stroke: '#bfa886', strokeWidth: 1.2 }),
      rect(6, 6, 54, 9, i === 2 ? '#cf5a48' : '#8b7a70', 1),
      line(columns, '#a3907c', 1.8, { opacity: 0.8 }),
      rect(52, 20, 38, 24, i % 2 ? '#b5a593' : '#d8c8aa'),
    ])
    return at(x, y, page, 1, turn)
  }
  return repeat(8, i => sheet(24 + (i % 4) * 91, HEIGHT - 198 + Math.floor(i / 4) * 96 + (i % 3) * 3, (i % 3) - 1, i))
}

function clayWall(side: Side) {
  const colour = '#deb384'
  const damp = `M0 332Q60 308 130 330T290 326T470 334T640 320T${LENGTH} 332V${HEIGHT}H0Z`
  const marks =
    side === 'right'
      ? bareBricks(440, 205, colour) +
        bareBricks(12, 300, colour) +
        crack('M330 60l22 16l-6 24l26 14M510 34l-14 24l18 16M812 120l-22 18l4 30l-20 12', colour)
      : bareBricks(640, 300, colour) +
        crack('M300 96l18 22l-8 20l24 22l-6 18M316 118l18 -6M700 46l16 24l-10 20M60 110l26 14l6 22', colour) +
        newspapers()
  return g([
    rect(0, 0, LENGTH, HEIGHT, colour) + clay(LENGTH, HEIGHT, colour, `clay${side}`),
    rect(0, HEIGHT - 96, LENGTH, 96, fade(colour, dim(colour, 0.26)), 0, { opacity: 0.55 }),
    path(damp, dim(colour, 0.24), { opacity: 0.3 }),
    marks,
  ])
}

/** The harvest hangs below the beam. */
function cornAndChillies() {
  const cob = (x: number, y: number, turn: number) => {
    const grains = fade('#ffe07a', '#cf8a2a', 0, 0, 1, 0)
    const drawing =
      path('M-7 -2C-9 12 -7 26 0 34C7 26 9 12 7 -2Z', grains) +
      line('M-3 2V27M2.5 2V28M-6 8H6M-6.5 15H6.5M-5 22H5', '#c98a2e', 1.2, { opacity: 0.7 }) +
      path('M-8 2Q0 -12 8 2Q0 6 -8 2Z', '#eddca6')
    return at(x, y, drawing, 1, turn)
  }
  const chilli = (x: number, y: number, turn: number) =>
    at(
      x,
      y,
      path('M-4 0C-5 10 -3 20 3 25C5 16 6 8 4 0Z', fade('#f4735a', '#b8343a', 0, 0, 1, 0)) +
        line('M0 0V-4', '#6a9a4a', 3),
      1,
      turn,
    )
  const cobs = repeat(8, i => cob(i % 2 ? -8 : 8, 62 - Math.floor(i / 2) * 18, i % 2 ? 26 : -26))
  const chillies = repeat(12, i => chilli(i % 2 ? 40 : 30, 12 + Math.floor(i / 2) * 12, i % 2 ? -34 : 34))
  return hung(onLeft(333, 5, HEIGHT - 20, line('M0 -4V12M35 -4V12', '#8a6a4c', 3) + cobs + chillies))
}

// ---- cement -----------------------------------------------------------------------------------------

/** Printed cotton behind the bed, with a blue hem. */
const printedCotton = () =>
  at(
    22,
    HEIGHT - 198,
    g([
      rect(0, 0, 368, 198, '#f7e6cd'),
      repeat(48, i =>
        peony(18 + (i % 16) * 23.5, (i % 2 ? 34 : 60) + Math.floor(i / 16) * 56, 9, i % 3 ? '#ef8f8a' : '#7fb0d0'),
      ),
      rect(0, 0, 368, 9, '#5f97c4') + line('M0 12H368', '#ffffff', 2),
    ]),
  )

function cementWall(side: Side) {
  const [upper, lower] = side === 'left' ? ['#d3c6b9', '#b3a9a4'] : ['#e9ded0', '#c6bcb4']
  const random = rng(`cement ${side}`)
  const edge = `M0 232Q60 226 120 232T260 230T400 234T560 229T700 233T${LENGTH} 230`
  const clouds = (colour: string, top: number, foot: number) =>
    repeat(24, () => {
      const tone = random.f() < 0.6 ? lit(colour, 0.55) : dim(colour, 0.17)
      return blot(
        random.range(0, LENGTH),
        random.range(top, foot),
        random.range(55, 130),
        random.range(18, 46),
        tone,
        0.48,
      )
    })
  const trowel = () =>
    `M${n(random.range(10, 700))} ${n(random.range(40, 220))}q40 ${n(random.range(-9, 9))} 90 ${n(random.range(-6, 6))}`
  return g([
    rect(0, 0, LENGTH, HEIGHT, upper) +
      clouds(upper, 0, 230) +
      line(repeat(20, trowel), lit(upper, 0.8), 2.4, { opacity: 0.35 }),
    path(`${edge}V${HEIGHT}H0Z`, lower) + clouds(lower, 290, HEIGHT),
    line(edge, lit(lower, 0.7), 3, { opacity: 0.8, transform: 'translate(0 3)' }) +
      line(edge, dim(lower, 0.35), 2.4, { opacity: 0.7 }),
    line(`M207 236V${HEIGHT}M414 236V${HEIGHT}M621 236V${HEIGHT}`, dim(lower, 0.35), 2.4, { opacity: 0.5 }),
    crack(side === 'right' ? 'M338 30l14 30l-8 22l20 26M800 60l-18 30l6 24' : 'M640 40l14 24l-8 22l16 20', upper, 1.8),
    side === 'left' ? printedCotton() : '',
  ])
}

// ---- painted ----------------------------------------------------------------------------------------

const sprig = (x: number, y: number) =>
  at(
    x,
    y,
    path('M0 3Q-10 4 -13 14Q-3 14 0 3ZM0 3Q10 4 13 14Q3 14 0 3Z', '#cfdcbb') +
      repeat(5, i => circle(Math.cos(i * 1.257 - 1.57) * 5.4, Math.sin(i * 1.257 - 1.57) * 5.4 - 4, 4.2, '#f8cbae')) +
      circle(0, -4, 2.8, '#f7cf86'),
  )

/** Paper with sprigs above, green oil paint up to the elbow, a red strip between them. */
function paintedWall(side: Side) {
  const [upper, lower] = side === 'left' ? ['#f3dcb8', '#6fae90'] : ['#fff1d3', '#86c5a3']
  const top = HEIGHT - 168
  const field = (i: number) =>
    at(
      14 + i * 103,
      top + 28,
      rect(0, 0, 78, 106, 'none', 6, { stroke: dim(lower, 0.24), strokeWidth: 3, opacity: 0.75 }) +
        line('M3 104h74', lit(lower, 0.7), 3, { opacity: 0.7 }) +
        line('M14 68l44 -52', '#ffffff', 8, { opacity: 0.13 }),
    )
  const sprigs = repeat(42, i =>
    sprig(34 + (i % 14) * 60 + (Math.floor(i / 14) % 2) * 30, 42 + Math.floor(i / 14) * 62),
  )
  return g([
    rect(0, 0, LENGTH, HEIGHT, fade(lit(upper, 0.2), upper)) + sprigs,
    rect(0, top, LENGTH, 168, fade(lit(lower, 0.14), dim(lower, 0.1))) + repeat(8, field),
    rect(0, top - 6, LENGTH, 13, '#c8553f') + line(`M0 ${top - 5}H${LENGTH}`, '#ffc9a0', 2.4, { opacity: 0.8 }),
    rect(0, top + 7, LENGTH, 6, SHADE, 0, { opacity: 0.2 }),
  ])
}

const CLAY: Wall = {
  surface: clayWall,
  trim: '#a8764c',
  curtain: {
    colour: '#7d9fc4',
    print: repeat(26, i => circle(4 + ((i * 17) % 54), 10 + i * 7.4, 3, '#f3f0e2')),
    ribbon: '#b9cfe0',
  },
  flowers: '#f08a76',
}
const CEMENT: Wall = {
  surface: cementWall,
  trim: '#a9714a',
  skirting: '#a79d94',
  curtain: {
    colour: '#e58a72',
    print: repeat(14, i =>
      at(6 + ((i * 23) % 50), 14 + i * 14, circle(0, 0, 6, '#ffd9b8') + circle(0, 0, 2.6, '#c94b40')),
    ),
    ribbon: '#f8c8a8',
  },
  flowers: '#f5b23c',
}
const PAINTED: Wall = {
  surface: paintedWall,
  trim: '#a84f3a',
  skirting: '#a84f3a',
  curtain: {
    colour: '#f2c46a',
    print: path(
      repeat(16, i => `M${4 + ((i * 23) % 50)} ${6 + i * 13}l5 6l-5 6l-5 -6Z`),
      '#fff2c4',
    ),
    ribbon: '#d9534a',
  },
  flowers: '#f28fa6',
}

// ---- window -----------------------------------------------------------------------------------------

const [WIDE, HIGH] = [WINDOW.near - WINDOW.far, WINDOW.top - WINDOW.sill]

/** The neighbour's house beyond the meadow, and a branch in blossom. */
const view = () =>
  g([
    rect(0, 0, WIDE, HIGH, down('#a9dcf2', '#e8f6e4', '#fdf3c4', 0.6)),
    ellipse(40, 34, 24, 9, '#ffffff', { opacity: 0.9 }) + ellipse(60, 28, 18, 10, '#ffffff', { opacity: 0.9 }),
    path(`M0 110Q40 66 92 96T${WIDE} 82V${HIGH}H0Z`, '#a5cfae') +
      path(`M0 132Q70 104 130 126T${WIDE} 116V${HIGH}H0Z`, '#8cc468'),
    rect(130, 128, 66, 26, '#f6e3bd') + rect(152, 134, 14, 20, '#a8563f'),
    path('M120 128l10 -30q34 -4 66 2l12 32Z', C.slate) +
      line('M134 100l-5 26M150 98l-2 28M166 98l1 29M182 99l6 30', '#4579a8', 2.4),
    line('M-4 30Q50 40 96 18M40 36q10 14 26 16', '#8a5a42', 5),
    repeat(15, i => circle(8 + ((i * 37) % 96), 20 + ((i * 23) % 34), 6.5, i % 3 ? '#f8b4bd' : '#ffd9dc')),
  ])

function frame(wood: string) {
  const bars = (shift: number) =>
    [1, 2].map(i => `M${n((i * WIDE) / 3 - shift)} 0V${HIGH}M0 ${n((i * HIGH) / 3 - shift)}H${WIDE}`).join('')
  return g([
    rect(-13, -13, WIDE + 26, HIGH + 26, fade(lit(wood, 0.14), dim(wood, 0.12)), 3),
    line(`M-11 ${HIGH + 11}V-11H${WIDE + 11}`, lit(wood, 0.6), 2.2, { opacity: 0.8 }),
    cropped(WIDE, HIGH, at(-14, -6, view()) + rect(WIDE - 16, 0, 16, HIGH, fade('#fff0c4', '#f2d193'))),
    line(bars(0), dim(wood, 0.1), 9, { strokeLinecap: 'butt' }) +
      line(bars(2.6), lit(wood, 0.5), 2.2, { opacity: 0.75 }),
    rect(0, 0, WIDE, HIGH, 'none', 0, { stroke: dim(wood, 0.4), strokeWidth: 2.4, opacity: 0.8 }),
  ])
}

/** Gathered by a ribbon. */
function curtain({ colour, print, ribbon }: Wall['curtain']) {
  const cloth = `M0 0H62Q60 60 44 92Q34 109 30 116Q44 158 40 202Q18 210 -4 202Q2 88 0 0Z`
  const folds = 'M14 0Q16 70 12 106M30 0Q32 60 22 109M46 0Q46 50 32 106M14 127Q20 176 14 206M26 127Q34 176 30 206'
  return g([
    path(cloth, fade(lit(colour, 0.2), dim(colour, 0.12))),
    within(cloth, [
      print,
      line(folds, dim(colour, 0.4), 4, { opacity: 0.45 }),
      line('M8 0Q10 70 6 106M38 0Q40 50 27 106', lit(colour, 0.7), 3, { opacity: 0.55 }),
    ]),
    line('M-3 113Q18 123 33 114', ribbon, 6),
  ])
}

function flowerPot(colour: string) {
  const blossom = (x: number, y: number) => circle(x, y, 7.5, colour) + circle(x, y, 2.8, '#ffd970')
  return g([
    path('M-13 -22H13L9 1Q0 5 -9 1Z', fade('#e79a6c', '#a9573f', 0, 0, 1, 0)) + ellipse(0, -22, 14, 5.5, '#8a5a42'),
    line('M0 -22Q-2 -36 -10 -42M0 -22Q2 -38 4 -50M0 -22Q6 -32 14 -38', '#5b9450', 4),
    blossom(-11, -45) + blossom(5, -53) + blossom(15, -41),
  ])
}

function windowOf({ trim, curtain: cloth, flowers }: Wall) {
  const { far, near, sill, top } = WINDOW
  const wood = dim(trim, 0.06)
  const rod = line(`M-44 -20H${WIDE + 44}`, dim(wood, 0.2), 9) + line(`M-44 -22H${WIDE + 44}`, lit(wood, 0.4), 2.4)
  const right = g(curtain(cloth), { transform: `translate(${WIDE + 34} -14) scale(-1 1)` })
  const board = box([0, far - 22, sill - 24], [24, WIDE + 44, 12], wood, (w, h) =>
    grain(w, h, wood, 'sill', { gap: 6 }),
  )
  return (
    onRight(0, near, top, frame(wood)) +
    outlined([
      onRight(0, near, top, rod + at(-34, -14, curtain(cloth)) + right),
      board,
      at(...spot(12, far + 60, sill - 12), flowerPot(flowers)),
    ])
  )
}

// ---- the whole --------------------------------------------------------------------------------------

/** Red paper in the corner: "good fortune". */
function luck() {
  const red = C.red
  const paper =
    rect(-34, -34, 68, 68, fade(lit(red, 0.14), dim(red, 0.1)), 2) +
    rect(-28, -28, 56, 56, 'none', 1, { stroke: '#ffcf6b', strokeWidth: 2.4 })
  const character = text('福', 0, 17, 46, '#ffe08a', { face: 'heavy', anchor: 'middle' })
  return onLeft(246, 0, 322, outlined(at(0, 0, paper, 1, 45) + character))
}

/** Posts and beams, with the ends of the rafters. */
function timber(colour: string) {
  const wood = (upright: boolean) => (w: number, h: number) => grain(w, h, colour, `${w} ${h}`, { upright, gap: 6 })
  const post = (x: number, y: number, size: number) =>
    box([x, y, 0], [size, size, HEIGHT - 10], colour, { left: wood(true), right: wood(true) })
  const beam = (w: number, l: number) =>
    box([-24, -24, HEIGHT - 14], [w, l, 20], dim(colour, 0.05), {
      left: wood(false),
      right: wood(false),
      top: wood(w < l),
    })
  const rafter = (x: number, y: number) =>
    at(
      ...spot(x, y, HEIGHT + 11),
      circle(0, 0, 9.5, '#e9c592', { stroke: dim(colour, 0.3), strokeWidth: 3 }) +
        circle(0, 0, 4, 'none', { stroke: '#b98a5b', strokeWidth: 1.4 }),
    )
  return g([
    post(-24, LENGTH - 24, 26) + post(LENGTH - 2, -24, 26) + post(-2, -2, 13),
    beam(LENGTH + 24, 36) + beam(36, LENGTH + 24),
    repeat(8, i => rafter(70 + i * 100, 2) + rafter(2, 70 + i * 100)),
  ])
}

/** Shade below the beam and in the corner, light on the right wall and around the window. */
const shadeBelowBeam = at(0, 14, shadeFrom('top', LENGTH, 50))
const rightLight = shadeFrom('left', 230, HEIGHT) + blot(430, HEIGHT / 2, 420, 240, '#fff2c0', 0.24)
const leftLight =
  at(LENGTH - 300, 0, shadeFrom('right', 300, HEIGHT, 0.38)) +
  blot(LENGTH - 284, HEIGHT - 240, 240, 190, '#fff0b0', 0.5)

function inPlace(wall: Wall, ornament = '') {
  const skirting = wall.skirting
    ? box([0, 0, 0], [LENGTH, 7, 20], wall.skirting) + box([0, 0, 0], [7, LENGTH, 20], wall.skirting)
    : ''
  return g([
    line(SILHOUETTE, C.ink, 5.4, { opacity: 0.9 }),
    onLeft(0, 0, HEIGHT, cropped(LENGTH, HEIGHT, wall.surface('right')) + rightLight + shadeBelowBeam),
    onRight(0, LENGTH, HEIGHT, cropped(LENGTH, HEIGHT, wall.surface('left')) + leftLight + shadeBelowBeam),
    skirting + timber(wall.trim),
    windowOf(wall) + luck() + ornament + sunbeam(),
  ])
}
/** A line of its own: a filter over so large an area takes seconds. */
const SILHOUETTE = area(
  [-24, -24, HEIGHT + 6],
  [LENGTH, -24, HEIGHT + 6],
  [LENGTH, 12, HEIGHT + 6],
  [LENGTH, 12, HEIGHT - 14],
  [LENGTH + 24, 2, HEIGHT - 10],
  [LENGTH + 24, 2, 0],
  [LENGTH, 2, 0],
  [0, 0, 0],
  [2, LENGTH, 0],
  [2, LENGTH + 2, 0],
  [-24, LENGTH + 2, 0],
  [-24, LENGTH, HEIGHT - 14],
  [-24, LENGTH, HEIGHT + 6],
)

/** A piece of it, cut out as in a shop. */
function sample({ surface, trim }: Wall) {
  const [w, h] = [250, 226]
  const wall = box([0, 0, 0], [w, 34, h], mix(trim, '#efe0c4', 0.5), {
    left: () => cropped(w, h, at(-400, h - HEIGHT, surface('right'))),
  })
  return outlined([wall, box([-6, -4, h], [w + 12, 42, 24], trim, (w, h) => grain(w, h, trim, 'sample', { gap: 6 }))])
}

export const WALLS = [
  { draw: () => inPlace(CLAY, cornAndChillies()), icon: () => sample(CLAY) },
  { draw: () => inPlace(CEMENT), icon: () => sample(CEMENT) },
  { draw: () => inPlace(PAINTED), icon: () => sample(PAINTED) },
]
