/** The kang: a bed of clay, brick or wood with a fire below, its quilts by day at the back, a low table on the mat. */
import { spot } from '../icons/bodies/solids.ts'
import {
  at,
  boards,
  bricks,
  circle,
  clay,
  crack,
  curve,
  dim,
  down,
  ellipse,
  g,
  grain,
  line,
  lit,
  mat,
  type Pt,
  path,
  radial,
  rect,
  repeat,
  rng,
  within,
} from '../kit/index.ts'
import { PLACES } from './places.ts'
import {
  area,
  box,
  cushion,
  type Face,
  footShadow,
  lathe,
  lying,
  outlined,
  panel,
  peony,
  SHADE,
  shadeFrom,
  softShadow,
} from './solids.ts'
import { sunlight } from './sunlight.ts'

/**
 * Draws a heated bed with its bedding as one SVG group, in three designs that hand their faces,
 * colours and prints to kang. That function builds the body from boxes, then lays shoes, pillows,
 * quilts, table and cat on fixed spots around it. Solid things are given as x, y and height; flat
 * drawings go through lying, and spot finds the place on the screen for things drawn around their
 * own origin. The spots are plain numbers, so other measures of the bed mean moving the things by
 * hand.
 */
const [WIDTH, DEPTH, HEIGHT] = [394, 368, 112]
/** On the mat. */
const TOP = HEIGHT + 4

interface Kang {
  /**
   * Drawn once for each of the two visible sides, 394 and 368 wide and 98 high. It has to work
   * from the size it is given; the shade under the rim and the fire are added by kang.
   */
  base: Face
  colour: string
  rim: string
  /** From its left edge. */
  fire: number
  /**
   * Border of the reed mat, not of the quilt.
   */
  hem: string
  /**
   * The print is drawn for a cloth of 268 x 192 and is cut off at the crumpled outline, so it may
   * run over the edges.
   */
  quilt: { colour: string; lining: string; stripe: string; print: string }
  pillow: { colour: string; end: string; top: string }
  /** By day they lie folded, the lowest first. */
  folded: { colours: string[]; print: (i: number) => string }
  table: string
  teapot: [clay: string, knob: string]
}

// ---- the fire ---------------------------------------------------------------------------------------

function fire(x: number, colour: string) {
  // Used twice: filled as the dark hole and again as the limit for glow, wood and flames, so that
  // nothing of the fire spills over the wall.
  const mouth = 'M0 104V52Q0 30 38 30T76 52V104Z'
  const glow = radial([
    [0, '#ffcf5a'],
    [0.45, '#f4813f', 0.9],
    [1, '#f4813f', 0],
  ])
  return at(
    x,
    -9,
    g([
      path('M-12 30Q38 -16 88 30L76 60H0Z', '#5a4048', { opacity: 0.26 }),
      path(mouth, '#4a2f36', { stroke: dim(colour, 0.34), strokeWidth: 7 }),
      line('M-3 104V52Q-3 27 38 27', lit(colour, 0.6), 2.4, { opacity: 0.7 }),
      within(mouth, [
        ellipse(38, 104, 46, 44, glow),
        line('M12 100L58 90M20 88L66 101', '#7a4a34', 9) + line('M12 98L58 88', '#b5754c', 2.5),
        path('M22 92Q18 74 30 62Q32 72 38 52Q52 68 47 78Q54 74 54 68Q62 84 52 94Z', '#ff9d3f'),
        path('M32 94Q28 82 38 70Q48 82 45 94Z', '#ffe27a'),
      ]),
    ]),
  )
}

// ---- bedding ----------------------------------------------------------------------------------------

/** The outline of a cloth that lies: nearly a rectangle. */
function crumpled(w: number, l: number, seed: string) {
  const random = rng(seed)
  // No point sits in a corner, so the curve rounds the corners by itself. On a width of 268 the
  // outer points lie at about 19 and 249.
  const steps = [0.07, 0.35, 0.65, 0.93]
  const across = (y: number) => steps.map((x): Pt => [x * w, y + random.range(-4, 4)])
  const down = (x: number) => steps.map((y): Pt => [x + random.range(-4, 4), y * l])
  // Goes once round the cloth: along the top, down the right, back along the bottom and up the
  // left. Without the two reversals the outline would cross itself.
  return curve([...across(0), ...down(w), ...across(l).reverse(), ...down(0).reverse()])
}

/** A thick quilt, spread out; its head end is turned back. */
function spreadQuilt({ colour, lining, stripe, print }: Kang['quilt']) {
  const [w, l] = [268, 192]
  // The colour is part of the seed, so a quilt keeps its shape from call to call and another
  // colour gets another shape. The lining is 8 longer than the quilt and shows past its edge.
  const [quilt, turned] = [crumpled(w, l, `quilt ${colour}`), crumpled(58, l + 8, `lining ${colour}`)]
  // Moves the flat cloth down the screen by drop pixels, or up if it is negative. The same outline
  // at several drops looks like thickness.
  const sheet = (drop: number, drawing: string) => g(lying(0, 0, 0, drawing), { transform: `translate(0 ${drop})` })
  const creases = 'M70 10Q96 70 72 176M150 4Q128 60 156 120T150 182M214 8Q236 80 212 178'
  // Three strokes of shrinking width lie on each other, each with a third of the opacity. They add
  // up in the middle of the crease and thin out towards its sides, which gives soft edges.
  const folds = (shift: number, tone: string, opacity: number) =>
    at(shift, 0, [18, 12, 6].map(width => line(creases, tone, width, { opacity: opacity / 3 })).join(''))
  // The drops 13, 8.5 and 4 are painted from the lowest and darkest up to form the thick edge. The
  // turned lining needs its own shade and underside before its upper side at -7, or it would look
  // flat on the quilt.
  return g([
    lying(6, 8, -12, softShadow(quilt, 5, 0.3)),
    [13, 8.5, 4].map(drop => sheet(drop, path(quilt, dim(colour, drop * 0.027)))).join(''),
    sheet(
      0,
      path(quilt, colour) + within(quilt, [print, folds(0, dim(colour, 0.5), 0.22), folds(12, '#fff8e0', 0.28)]),
    ),
    sheet(0, path(quilt, 'none', { stroke: lit(colour, 0.6), strokeWidth: 2, opacity: 0.5 })),
    g(sheet(3, path(turned, SHADE)), { transform: 'translate(7 0)', opacity: 0.28 }),
    sheet(-2, path(turned, dim(lining, 0.2))),
    sheet(
      -7,
      path(turned, lining) +
        within(turned, [
          line('M14 6Q22 90 12 182M36 4Q28 80 40 184', dim(lining, 0.3), 5, { opacity: 0.35 }),
          line('M46 0Q54 60 45 110T46 200', stripe, 4),
        ]),
    ),
  ])
}

const pillows = ({ colour, end, top }: Kang['pillow']) =>
  [168, 262].map(y => cushion([20, y, TOP], [66, 84, 25], colour, { radius: 13, left: end, top })).join('')

function foldedQuilts({ colours, print }: Kang['folded']) {
  const edges = (colour: string) =>
    line('M140 6H12Q2 14 12 22H140M140 14H16', dim(colour, 0.5), 2.6, { opacity: 0.55 }) +
    line('M140 9H14', lit(colour, 0.5), 2, { opacity: 0.5 })
  return colours
    .map((colour, i) => {
      // Each quilt is 3 smaller on every side than the one below: the third measures 110 x 120
      // instead of 122 x 132. The starting corner moves by the same 3, so the pile stays centred.
      const inset = i * 3
      const sides = line('M0 10Q60 14 130 9M0 20Q60 23 130 19', dim(colour, 0.45), 2.4, { opacity: 0.5 })
      const size: [number, number, number] = [122 - inset * 2, 132 - inset * 2, 29]
      // The step of 27 is less than the height of 29, so each quilt sinks 2 into the one below and
      // no gap shows.
      return cushion([8 + inset, 12 + inset, TOP + i * 27], size, colour, {
        radius: 11,
        top: print(i),
        right: edges(colour),
        left: sides,
      })
    })
    .join('')
}

// ---- on the mat -------------------------------------------------------------------------------------

/** With tea and something to nibble. */
function lowTable(colour: string, [clayColour, knobColour]: Kang['teapot']) {
  const [w, l, top] = [142, 104, 38]
  // The legs are 11 thick, so l - 15 and w - 15 leave the same 4 to the edge as on the other side.
  // They are 28 high and the board adds 10, which makes the 38 of top.
  const legs = [4, l - 15].flatMap(y => [4, w - 15].map(x => box([x, y, 0], [11, 11, 28], colour)))
  const cup = (x: number, y: number) => lathe([x, y, top], '5 0, 8 5, 9 12', '#fff3e0', '#b9793f')
  // Two rows inside the rim of the bowl: 0 to 4 lie about 15 above its foot, 5 to 8 about 20. Nut
  // 6, for example, lands at x = -6, y = -20.
  const nuts = repeat(9, i =>
    ellipse((i % 5) * 6 - 12, (i % 2) * 2 - (i > 4 ? 20 : 15), 4.6, 3.2, i % 2 ? '#e6b46c' : '#cf9550'),
  )
  const pot = g([
    line('M20 -22q20 -2 17 13t-20 9', dim(clayColour, 0.2), 5),
    path('M-17 -14L-36 -30L-30 -33L-14 -24Z', dim(clayColour, 0.08)),
    lathe([0, 0, 0], '14 0, 22 12, 19 24, 11 31', clayColour),
    ellipse(0, -32, 11, 5, lit(clayColour, 0.2)) + circle(0, -37, 4.4, knobColour),
    circle(-2, -14, 6, knobColour) + circle(-2, -14, 2.4, '#ffe3a0'),
  ])
  return g([
    ...legs,
    box([0, 0, 28], [w, l, 10], colour, { top: (w, h) => boards(w, h, 3, colour, 'low table', false) }),
    lathe([112, 36, top], '9 0, 16 7, 19 13', '#f4e8d4', '#8a5a42') + at(...spot(112, 36, top), nuts),
    at(...spot(62, 40, top), pot) + cup(34, 78) + cup(92, 82),
  ])
}

/** Always asleep where it is warm. */
function cat() {
  const fur = '#f0a95c'
  const stripes = dim(fur, 0.35)
  return g([
    path(
      'M-44 -2C-46 -34 -10 -46 14 -42C44 -38 54 -12 44 2C34 16 -40 18 -44 -2Z',
      down(lit(fur, 0.35), fur, dim(fur, 0.22), 0.6),
    ),
    line('M2 -42q-4 10 0 16M16 -41q0 9 4 14M30 -34q-2 8 2 14', stripes, 5, { opacity: 0.7 }),
    path('M44 -8C60 6 40 22 8 16C-4 14 -10 8 -4 4C12 10 30 8 36 -2Z', lit(fur, 0.12)) +
      line('M34 12l4 -8M22 16l2 -8', stripes, 4, { opacity: 0.6 }),
    path('M-46 -4C-50 -24 -36 -32 -24 -30C-8 -30 0 -20 -2 -6C-4 8 -14 12 -24 12C-36 12 -44 6 -46 -4Z', lit(fur, 0.2)),
    path('M-44 -18L-44 -38L-30 -29ZM-16 -30L-4 -38L-2 -18Z', fur) +
      path('M-41 -22L-41 -32L-34 -28ZM-12 -29L-6 -33L-5 -23Z', '#f6a3a0'),
    ellipse(-24, 3, 11, 7, '#fff3dc') + path('M-27 -1h6l-3 3.6Z', '#e0757a'),
    line('M-38 -8q4 4 8 0M-18 -8q4 4 8 0M-24 3q-3 4 -6 2M-24 3q3 4 6 2', '#5b3a3a', 2.2),
    line('M-24 -29v9M-30 -28l1 7M-18 -28l-1 7', stripes, 3, { opacity: 0.7 }),
  ])
}

/** Cloth shoes, left before the bed. */
function shoes(colour: string) {
  const sole = 'M2 10C2 -2 16 1 26 1C42 0 50 5 50 11C50 19 40 21 26 20C14 20 2 22 2 10Z'
  const upper = 'M3 10C3 0 16 2 26 2C41 1 48 5 48 11C48 18 40 20 26 19C14 19 3 20 3 10Z'
  const opening = 'M7 10C7 4 16 5 24 6C30 8 30 13 24 15C16 16 7 17 7 10Z'
  // Shadow, sole and upper share their coordinates and differ in height: 0, 3 and 9. The sole
  // shows below the upper because of that distance.
  const shoe = (x: number, y: number) =>
    lying(x, y, 0, ellipse(24, 14, 26, 12, SHADE, { opacity: 0.3 })) +
    lying(x, y, 3, path(sole, '#f6ead2')) +
    lying(x, y, 9, path(upper, colour) + path(opening, '#e8cfa6'))
  // An x beyond 401, where the rim ends, keeps the shoes on the floor in front of the bed.
  return shoe(412, 2) + shoe(420, 28)
}

// ---- the whole --------------------------------------------------------------------------------------

function kang(own: Kang) {
  const { base, colour, rim, hem } = own
  const wood: Face = (w, h) => grain(w, h, rim, `rim ${w}`, { gap: 6 })
  // The mat is 14 smaller than the body, while the rim is 7 larger, so 21 of wood stay visible
  // along the front edges.
  const [w, l] = [WIDTH - 14, DEPTH - 14]
  const reed = '#ecd596'
  const matOfReed = g([
    rect(0, 0, w, l, reed) + mat(w, l, reed, 17.6),
    rect(3, 3, w - 6, l - 6, 'none', 0, { stroke: hem, strokeWidth: 7, opacity: 0.85 }),
    shadeFrom('left', 60, l, 0.44),
  ])
  // The heights build on each other: the wall ends at 98, the rim at 112, a darker copy of the mat
  // lies at 114 and the mat itself at 116. The copy gives the mat a visible thickness.
  const body = [
    box([0, 0, 0], [WIDTH, DEPTH, HEIGHT - 14], colour, {
      // The fire comes after the shade of the rim, so that it is not darkened by it.
      left: (w, h) => base(w, h) + shadeFrom('top', w, 24, 0.44) + fire(own.fire, colour),
      right: (w, h) => base(w, h) + shadeFrom('top', w, 24, 0.44),
    }),
    box([0, 0, HEIGHT - 14], [WIDTH + 7, DEPTH + 7, 14], rim, wood),
    lying(0, 0, HEIGHT + 2, rect(0, 0, w, l, dim(reed, 0.3))) + lying(0, 0, TOP, matOfReed),
  ]
  const sunny = area([0, 0, TOP], [WIDTH, 0, TOP], [WIDTH, DEPTH, TOP], [0, DEPTH, TOP])
  // The order decides what the sun touches. Its light is painted over the mat, the pillows and the
  // spread quilt, while the folded quilts, the table and the cat come later and cover it. Each
  // thing is preceded by its own shadow.
  return g([
    footShadow([0, 0, 0], [WIDTH, DEPTH], 44) + shoes(own.quilt.colour),
    outlined(body),
    footShadow([20, 168, TOP], [66, 178], 16) +
      outlined(pillows(own.pillow) + at(...spot(106, 160, HEIGHT + 14), spreadQuilt(own.quilt))),
    sunlight(sunny, TOP, PLACES.bed.at),
    footShadow([8, 12, TOP], [122, 132], 20) + outlined(foldedQuilts(own.folded)),
    footShadow([190, 28, TOP], [142, 104], 20) + outlined(at(...spot(190, 28, TOP), lowTable(own.table, own.teapot))),
    at(...spot(312, 182, HEIGHT + 20), ellipse(4, 8, 50, 17, SHADE, { opacity: 0.26 }) + outlined(cat())),
  ])
}

// ---- clay, brick, wood ------------------------------------------------------------------------------

const CLAY = '#d9a871'
/**
 * The width tells the sides apart: 394 takes the first set of cracks, 368 the second. A bed not
 * wider than 380 would get the same cracks on both sides.
 */
const clayBase: Face = (w, h) =>
  rect(0, 0, w, h, CLAY) +
  clay(w, h, CLAY, `kang ${w}`) +
  crack(
    w > 380
      ? 'M300 30l16 22l-10 18l22 24M336 50l-18 6M40 60l22 10l4 24'
      : 'M90 26l-12 26l18 18l-6 30M260 50l24 12l8 30',
    CLAY,
  )

/** Pieces of worn-out clothes. */
function patchwork() {
  const tones = ['#e9d3a4', '#c9765c', '#6f97bd', '#9fb98a', '#e2a765', '#a98bb0', '#f1e2c6', '#8fb3c9']
  return repeat(42, i => {
    const [column, row] = [i % 7, Math.floor(i / 7)]
    // Steps of five through eight tones keep patches that touch along an edge different. Patch 8
    // is in column 1 of row 1 and gets (40 + 2) % 8 = 2, the third tone.
    const colour = tones[(i * 5 + row * 2) % 8]
    const dots = repeat(4, k => circle(9 + (k % 2) * 19, 9 + (k > 1 ? 14 : 0), 3, lit(colour, 0.7)))
    const stripes = line('M4 8h30M4 16h30M4 24h30', dim(colour, 0.2), 2.6, { opacity: 0.7 })
    const seam = { stroke: '#fff7e0', strokeWidth: 1.6, strokeDasharray: '4 4', opacity: 0.75 }
    // Seven columns of 38 after a margin of 2, and six rows of 32, fill the 268 x 192 of the quilt
    // exactly.
    return at(
      column * 38 + 2,
      row * 32,
      rect(0, 0, 38, 32, colour) + [dots, stripes, ''][i % 3] + rect(3, 3, 32, 26, 'none', 2, seam),
    )
  })
}
/**
 * The odd number of columns makes i % 2 alternate downwards as well; with an even one the squares
 * would line up as stripes.
 */
const checks = repeat(20, i => rect((i % 5) * 26, Math.floor(i / 5) * 34, 26, 34, i % 2 ? '#e6cf9e' : '#cfae78'))

export const clayKang = () =>
  kang({
    base: clayBase,
    colour: CLAY,
    rim: '#a07048',
    fire: 150,
    hem: '#6f93ad',
    quilt: { colour: '#7fa3c2', lining: '#f0e2c4', stripe: '#9db8cf', print: patchwork() },
    pillow: {
      colour: '#b9cbb0',
      end: line('M4 12h60M4 20h60', '#8fa78a', 2),
      top: line('M14 0V84M28 0V84M42 0V84M56 0V84', '#8fa78a', 3, { opacity: 0.5 }),
    },
    folded: { colours: ['#c99a74', '#7fa3c2', '#d9c08c'], print: i => (i === 2 ? checks : '') },
    table: '#a9744c',
    teapot: ['#8a5f4a', '#b5654a'],
  })

/**
 * Takes one colour for each folded quilt, in the same order as the pile, and returns the print for
 * quilt i.
 */
const roses = (colours: string[]) => (i: number) =>
  repeat(9, k => peony(22 + (k % 3) * 40, 22 + Math.floor(k / 3) * 42, 13, colours[i]))
const embroidered = (colour: string, end: string): Kang['pillow'] => ({
  colour,
  end: rect(0, 0, 66, 25, end) + circle(33, 12.5, 8, '#ffe3a0') + circle(33, 12.5, 4, '#e0574c'),
  top: rect(9, 8, 48, 68, 'none', 8, { stroke: end, strokeWidth: 3, opacity: 0.8 }) + peony(33, 42, 12),
})

/**
 * The middle row is shifted by 22, and its last flower is cut by the edge of the quilt. The dots
 * are spread by wrapping multiples: dot 5 lands at 305 % 268 = 37 and 235 % 192 = 43.
 */
const bigFlowers = () =>
  repeat(15, i =>
    peony(
      34 + (i % 5) * 54 + (Math.floor(i / 5) % 2) * 22,
      30 + Math.floor(i / 5) * 62,
      17 + (i % 4) * 1.6,
      i % 2 ? '#ffc2c4' : '#ff9fae',
    ),
  ) + repeat(24, i => circle((i * 61) % 268, (i * 47) % 192, 3.2, '#ffd76e'))

export const brickKang = () =>
  kang({
    base: (w, h) => bricks(w, h, '#d9835f', `kang ${w}`, { size: [44, 18.6], joint: 3.4, mortar: '#e9cdb0' }),
    colour: '#d9835f',
    rim: '#b5764a',
    fire: 150,
    hem: '#d9534a',
    quilt: { colour: '#e0574c', lining: '#fff0dc', stripe: '#e0574c', print: bigFlowers() },
    pillow: embroidered('#f6e6cf', '#d9534a'),
    folded: { colours: ['#5f97c4', '#e0574c', '#f2c46a'], print: roses(['#ffd1c0', '#ffb6bd', '#e0574c']) },
    table: '#c98a52',
    teapot: ['#f4ead8', '#5f97c4'],
  })

const LACQUER = '#a8503b'
/** Four fields with golden scrolls. */
const carvedBase: Face = (w, h) => {
  // Leaves equal margins of 12 at both ends. For a side of 394 this is 94.5: a panel of 86.5 and a
  // gap of 8.
  const width = (w - 16) / 4
  const scroll =
    'M-24 0q0 -16 14 -14q10 2 6 10q-4 6 -10 2M24 0q0 -16 -14 -14q-10 2 -6 10q4 6 10 2M-24 0q10 14 24 14t24 -14'
  const field = (i: number) =>
    panel(
      12 + i * width,
      26,
      width - 8,
      66,
      lit(LACQUER, 0.16),
      at((width - 8) / 2, 34, line(scroll, '#f0bb62', 3.2) + circle(0, -8, 5, '#f0bb62')),
    )
  return boards(w, h, 4, LACQUER, `kang ${w}`, false) + repeat(4, field)
}
/** Satin with a golden border. */
const satin = () =>
  g([
    rect(14, 14, 240, 164, 'none', 8, { stroke: '#f5cf7a', strokeWidth: 5 }) +
      rect(24, 24, 220, 144, 'none', 6, { stroke: '#f7dfa0', strokeWidth: 2 }),
    line(
      repeat(12, i => `M${i * 36 - 120} 0l192 192M${i * 36 - 20} 0l-192 192`),
      '#ffb3c0',
      1.6,
      { strokeDasharray: '5 4', opacity: 0.4 },
    ),
    peony(134, 96, 32, '#ffd5da') +
      peony(64, 52, 15, '#ffc7a8') +
      peony(206, 142, 15, '#ffc7a8') +
      peony(64, 142, 13, '#ffe3a8') +
      peony(206, 52, 13, '#ffe3a8'),
    line('M96 96q-18 -22 -34 -4M172 96q18 22 34 4', '#f5cf7a', 4),
  ])

/**
 * The fire sits at 112 because its mouth is 76 wide: its middle at 150 then falls on the middle of
 * the second carved field, and the frame of the mouth takes the place of the scroll.
 */
export const woodenKang = () =>
  kang({
    base: carvedBase,
    colour: LACQUER,
    rim: '#7f3a2c',
    fire: 112,
    hem: '#5aa88c',
    quilt: { colour: '#c94f6d', lining: '#ffe9c9', stripe: '#f0bb62', print: satin() },
    pillow: embroidered('#f2c46a', '#c94f6d'),
    folded: { colours: ['#5aa88c', '#c94f6d', '#f0b850'], print: roses(['#ffd1c0', '#ffb6bd', '#e0574c']) },
    table: '#9c4433',
    teapot: ['#fdf3e4', '#d9534a'],
  })
