/** What stands on the desk: lamps, mirrors, televisions, radios, telephones. */
import { spot } from '../icons/bodies/solids.ts'
import {
  aslant,
  at,
  blot,
  circle,
  dim,
  ellipse,
  fade,
  g,
  grad,
  grain,
  line,
  lit,
  n,
  type Pt,
  path,
  radial,
  rect,
  repeat,
  within,
} from '../kit/index.ts'
import { text } from '../kit/text.ts'
import { sitter } from './onWalls.ts'
import {
  along,
  area,
  BRASS,
  board,
  box,
  cropped,
  type Face,
  footShadow,
  lathe,
  lying,
  onLeft,
  outlined,
  peony,
  SHADE,
  sheen,
} from './solids.ts'

const onDesk = (foot: [width: number, length: number], drawing: string | string[]) =>
  footShadow([0, 0, 0], foot, 15) + outlined(drawing)

// ---- lamps: (0, 0) is the middle of the foot ----------------------------------------------------------

export const LAMPLIGHT = blot(0, -74, 120, 120, '#ffe08a', 0.42)

const lamp = (drawing: string[]) => footShadow([-22, -18, 0], [40, 36], 15) + outlined(drawing)

/** Its tank is of green glass. */
export const oilLamp = () => {
  const glass = grad([
    [0, '#fffbe6'],
    [0.6, '#ffe9a0'],
    [1, '#ffd877'],
  ])
  return lamp([
    lathe([0, 0, 0], '24 0, 22 5, 9 12, 9 18, 25 30, 24 42, 11 52', '#5aa88c'),
    line('M-17 -34Q-16 -24 -8 -20', '#e9fff4', 4, { opacity: 0.7 }),
    lathe([0, 0, 50], '12 0, 13 8', BRASS) + line('M13 -54h9', '#a86a2c', 3) + circle(24, -54, 4, BRASS),
    path('M-10 -58C-24 -76 -10 -88 -9 -108H9C10 -88 24 -76 10 -58Q0 -53 -10 -58Z', glass),
    path('M0 -96Q12 -74 0 -63Q-12 -74 0 -96Z', '#ff9d3f') + path('M0 -84Q6 -72 0 -65Q-6 -72 0 -84Z', '#fff3b0'),
    ellipse(0, -108, 9, 3.6, '#fffdf0', { stroke: '#d9b56a', strokeWidth: 1.2 }),
  ])
}

/** Of cloth with seams, `lift` above the desk. */
function lampShade(lift: number, w: number, h: number, colour: string, rim: string) {
  const seams = [-0.66, -0.33, 0, 0.33, 0.66].map(side => {
    const drop = (w / 2) * Math.sqrt(1 - side * side)
    return `M${n(w * side)} ${n(drop - lift)}L${n((w / 2) * side)} ${n(drop / 2 - lift - h)}`
  })
  return g([
    path(`M${-w} ${-lift}Q0 ${w - lift} ${w} ${-lift}`, '#fff0b0'),
    lathe([0, 0, lift], `${w} 0, ${w * 0.88} ${h * 0.4}, ${w / 2} ${h}`, colour, '#fff3bf'),
    line(seams.join(''), dim(colour, 0.3), 2, { opacity: 0.5 }),
    line(`M${-w} ${-lift}A${w} ${w / 2} 0 0 0 ${w} ${-lift}`, rim, 5),
    ellipse(0, -lift - h, w / 2, w / 4, 'none', { stroke: rim, strokeWidth: 3 }),
  ])
}
export const retroLamp = () =>
  lamp([
    lathe([0, 0, 0], '25 0, 23 5, 6 12, 4 30, 7 40, 4 72', BRASS),
    line('M18 -54v22', BRASS, 2) + circle(18, -30, 3.6, '#fff0b8'),
    lampShade(62, 42, 34, '#4fa383', BRASS),
  ])
export const grandLamp = () => {
  const beads = repeat(9, i => {
    const turn = Math.PI * (0.06 + i * 0.11)
    return circle(-44 * Math.cos(turn), 22 * Math.sin(turn) - 59, 3, '#ffd970')
  })
  return lamp([
    lathe([0, 0, 0], '20 0, 18 5, 10 9, 20 26, 17 42, 7 52, 5 72', '#fdf3e4'),
    peony(-1, -26, 8, '#e8757a') + lampShade(64, 44, 46, '#f3b3ab', '#d9534a') + beads,
  ])
}

// ---- mirrors: (0, 0) is the middle of the foot --------------------------------------------------------

const GLASS = aslant('#f2fdfb', '#b4dfe6', '#d9efe0')
const gleam = (y: number) => line(`M-12 ${y + 14}L8 ${y - 18}M-1 ${y + 17}L15 ${y - 8}`, '#ffffff', 5, { opacity: 0.8 })

/** In a red frame on wire feet: a wedding present. */
export const oldMirror = () => {
  const frame = 'M-29 -6Q-29 0 -23 0H23Q29 0 29 -6V-70Q29 -76 23 -76H-23Q-29 -76 -29 -70Z'
  const front =
    rect(-23, -70, 46, 56, GLASS, 3) + gleam(-44) + text('囍', 0, -2.5, 11.5, '#ffe3a0', { anchor: 'middle' })
  return (
    footShadow([-28, -10, 0], [56, 14], 15) +
    outlined([
      onLeft(0, 4, 0, line('M-22 0V-14M22 0V-14M-26 0H-18M18 0H26', '#9aa3b2', 4)),
      board([0, 0, 8], 6, frame, '#d9473c', front),
    ])
  )
}
function standMirror(colour: string, frame: string, front: string) {
  const foot = lathe([0, -3, 0], '21 0, 18 5, 5 10, 5 20', colour)
  return footShadow([-22, -14, 0], [44, 28], 15) + outlined([foot, board([0, 0, 10], 6, frame, colour, front)])
}
export const bronzeMirror = () => {
  const studs = repeat(8, i => circle(29 * Math.cos(i * 0.785), 29 * Math.sin(i * 0.785) - 41, 2.4, '#ffe3a0'))
  const front = circle(0, -41, 25, GLASS, { stroke: '#8f5c38', strokeWidth: 2 }) + gleam(-41) + studs
  return standMirror('#d99a3c', 'M0 -8A33 33 0 0 1 0 -74A33 33 0 0 1 0 -8Z', front)
}
export const grandMirror = () => {
  const front = ellipse(0, -42, 23, 33, GLASS, { stroke: '#b07c3c', strokeWidth: 2 }) + gleam(-42)
  return standMirror(
    '#f3c862',
    'M0 -4C-36 -6 -40 -72 0 -88C40 -72 36 -6 0 -4Z',
    front + peony(0, -86, 8) + peony(-27, -24, 6) + peony(27, -24, 6),
  )
}

// ---- televisions --------------------------------------------------------------------------------------

/** A crocheted cloth keeps the dust off. */
function doily([w, l, h]: [number, number, number]) {
  const loops = repeat(6, i =>
    circle(24 + (i % 3) * ((w - 48) / 2), 18 + Math.floor(i / 3) * (l - 36), 6, 'none', {
      stroke: '#e3cfb0',
      strokeWidth: 2,
    }),
  )
  const scallop = -(w - 28) / 6
  const edge = [10, 14, 17, 17, 14, 10].map(drop => `q${n(scallop / 2)} ${drop} ${n(scallop)} 0`).join('')
  return (
    lying(0, 0, h, rect(14, 4, w - 28, l - 4, '#fffaf0') + loops) +
    onLeft(0, l, h, path(`M14 0H${w - 14}${edge}Z`, '#fffaf0', { stroke: '#e3cfb0', strokeWidth: 1.2 }))
  )
}
const aerial = () =>
  g([
    ellipse(0, 0, 10, 5, '#5b5060') + line('M-3 -2L-42 -50M3 -2L32 -58', '#aab3c0', 3.6),
    circle(-42, -50, 3.6, '#e4e8ec') + circle(32, -58, 3.6, '#e4e8ec'),
  ])

/** With a tube: deep, two knobs, a cloth and an aerial on top. The picture is 80 × 66. */
function tubeTv(colour: string, trim: string, picture: string) {
  const [w, l, h] = [128, 74, 94]
  const screen = 'M9 2Q40 -2 71 2Q78 3 78 11Q82 33 78 55Q78 63 71 64Q40 68 9 64Q2 63 2 55Q-2 33 2 11Q2 3 9 2Z'
  const turnable = (y: number, pointer: number) =>
    circle(w - 15, y + 1.5, 8.5, SHADE, { opacity: 0.35 }) +
    circle(w - 15, y, 8.5, '#f4e4c2', { stroke: dim(colour, 0.4), strokeWidth: 1.4 }) +
    line(`M${w - 15} ${y}l${pointer} -5`, '#5b3a3a', 2.4)
  const front: Face = () =>
    g([
      grain(w, h, colour, 'television', { gap: 8 }),
      rect(6, 12, 90, 76, '#524350', 10, { stroke: trim, strokeWidth: 2 }) +
        at(11, 17, within(screen, picture + path('M0 0H44L18 66H0Z', '#ffffff', { opacity: 0.2 }))),
      turnable(26, -3) + turnable(49, 4) + line('M105 66h16M105 72h16M105 78h16M105 84h16', dim(colour, 0.5), 2.4),
    ])
  const vents: Face = w =>
    line(
      repeat(6, i => `M16 ${26 + i * 8}H${w - 16}`),
      dim(colour, 0.6),
      3,
      { opacity: 0.6 },
    )
  const foot = (x: number, y: number) => box([x, y, 0], [9, 9, 8], '#5b4248')
  return onDesk(
    [w, l],
    [
      foot(6, l - 12) + foot(w - 16, l - 12) + foot(w - 16, 6),
      box([0, 0, 7], [w, l, h], colour, { left: front, right: vents }) + doily([w, l, h + 7]),
      at(...spot(w / 2 - 4, 30, h + 9), aerial()),
    ],
  )
}
export const greyTv = () => {
  const singer = sitter({ skin: '#f7f7f2', hair: '#5e666c', coat: '#7f898e', cheeks: '#b4bcbe', bun: true })
  return tubeTv(
    '#a0704c',
    '#d9b884',
    g([
      rect(
        0,
        0,
        80,
        66,
        radial([
          [0, '#eef3f0'],
          [0.7, '#b9c4c6'],
          [1, '#838f96'],
        ]),
      ) + path('M0 52Q20 40 40 50T80 46V66H0Z', '#98a3a6'),
      at(40, 34, singer, 0.92) +
        line(
          repeat(8, i => `M0 ${4 + i * 8}H80`),
          '#ffffff',
          1.4,
          { opacity: 0.25 },
        ),
    ]),
  )
}
export const colourTv = () =>
  tubeTv(
    '#d94f42',
    '#ffd9b0',
    g([
      rect(0, 0, 80, 66, fade('#7fcbe8', '#e8f6e0')) +
        path('M0 50Q20 34 44 46T80 40V66H0Z', '#7cc05a') +
        circle(64, 14, 7, '#ffd24a'),
      at(30, 30, sitter({ coat: '#f2b53c' }), 0.86) + at(56, 36, sitter({ coat: '#e8604c' }), 0.7),
    ]),
  )

/** The village, on a summer day. */
const landscape = (w: number, h: number) =>
  g([
    rect(0, 0, w, h, fade('#8fd0f2', '#fdf0c8')) +
      circle(w - 30, 22, 11, '#ffcf5a') +
      ellipse(38, 20, 16, 6, '#ffffff') +
      ellipse(50, 17, 12, 7, '#ffffff'),
    path(`M0 62Q40 30 80 56T${w} 46V${h}H0Z`, '#7fc08c') + path(`M0 74Q50 54 100 70T${w} 62V${h}H0Z`, '#f2c656'),
    line(
      repeat(10, i => `M${6 + i * 15} 82q4 -10 8 -12`),
      '#c98f2e',
      2.4,
    ),
    at(
      104,
      58,
      path('M-16 8V-6L0 -17L16 -6V8Z', '#fff0d2') +
        path('M-21 -4L0 -20L21 -4Z', '#e0654c') +
        rect(-4, -3, 8, 11, '#a5543f'),
    ),
    line('M52 92V60', '#8a5a42', 4) + circle(52, 52, 13, '#f6a9b4') + circle(44, 58, 8, '#ffc6cc'),
    sheen(w, h, 0.16),
  ])
export const flatTv = () => {
  const [w, h, dark] = [156, 96, '#423d54']
  const front: Face = (w, h) =>
    at(6, 6, cropped(w - 12, h - 15, landscape(w - 12, h - 15))) + circle(w / 2, h - 4.5, 2, '#8ff5c4')
  return at(
    ...spot(0, 34),
    footShadow([30, -12, 0], [w - 60, 36], 15) +
      outlined([
        box([34, -12, 0], [w - 68, 36, 5], '#6a6478'),
        box([w / 2 - 10, 0, 5], [20, 8, 14], '#4c4760'),
        box([0, 0, 17], [w, 8, h], dark, { left: front }),
      ]),
  )
}

// ---- radios -------------------------------------------------------------------------------------------

export const oldRadio = () => {
  const wood = '#b67a48'
  const veneer: Face = (w, h) => grain(w, h, wood, `radio ${h}`, { gap: 7 })
  const weave = repeat(8, i => `M${n(11 + i * 5.6)} 9V49`) + repeat(7, i => `M8 ${n(13 + i * 5.6)}H54`)
  const turnable = (x: number) =>
    circle(x, 40, 6, '#fff0d2', { stroke: dim(wood, 0.5), strokeWidth: 1.6 }) + line(`M${x} 40v-4.5`, '#5b3a3a', 2)
  const front: Face = (w, h) =>
    g([
      veneer(w, h) +
        rect(6, 6, 50, 46, '#efd7a4', 5, { stroke: dim(wood, 0.45), strokeWidth: 2 }) +
        line(weave, '#c9a56a', 1.3, { opacity: 0.8 }),
      path('M31 18l3 7 8 .5 -6 5 2 8 -7 -4.5 -7 4.5 2 -8 -6 -5 8 -.5Z', '#d9473c'),
      rect(61, 8, 25, 18, '#fff3cf', 2, { stroke: dim(wood, 0.45), strokeWidth: 1.4 }) +
        line('M65 13H82M65 18H82', '#b59a78', 1.4) +
        line('M75 9V25', '#d9473c', 2),
      turnable(67) + turnable(81),
    ])
  return onDesk(
    [96, 44],
    [
      box([0, 0, 0], [96, 44, 5], dim(wood, 0.3)),
      box([2, 2, 5], [92, 40, 58], wood, { left: front, right: veneer, top: veneer }),
    ],
  )
}

const speaker = (x: number, y: number, radius: number) =>
  circle(x, y, radius, '#3f3a50', { stroke: '#c9c4d0', strokeWidth: 1.8 }) +
  circle(x, y, radius * 0.68, '#67607a') +
  circle(x, y, radius * 0.3, '#c9c4d0')

/** For cassettes, with a handle. */
export const recorder = () => {
  const [w, l, h, dark] = [102, 34, 58, '#3f3a50']
  const cassette =
    rect(38, 22, 26, 20, '#fff0d2', 2, { stroke: dark, strokeWidth: 1.6 }) +
    circle(45, 32, 3.6, dark) +
    circle(57, 32, 3.6, dark)
  const front: Face = w =>
    g([
      rect(3, 3, w - 6, 14, '#dfe7ea', 2) + line('M8 8H60M8 12H60', '#7f8ca0', 1.4) + line('M40 4V16', '#e0574c', 2),
      circle(w - 12, 10, 4.6, '#e8a53c') + circle(w - 25, 10, 4.6, '#e8a53c'),
      speaker(20, 38, 15) +
        speaker(w - 20, 38, 15) +
        cassette +
        repeat(5, i => rect(37 + i * 5.8, 46, 4.6, 7, i ? '#c9c4d0' : '#e0574c', 1)),
    ])
  const handle = along([12, 16, h - 2], [12, 16, h + 16], [w - 12, 16, h + 16], [w - 12, 16, h - 2])
  return onDesk(
    [w, l],
    [
      box([0, 0, 0], [w, l, h], '#54607c', { left: front }),
      line(handle, dark, 7) + line(along([12, 16, h + 17], [w - 12, 16, h + 17]), '#a9b3c4', 2.4),
    ],
  )
}

export const stereo = () => {
  const cone: Face = (w, h) => rect(3, 3, w - 6, h - 6, '#5c3a3a', 3) + speaker(w / 2, 20, 8) + speaker(w / 2, 50, 12)
  const loudspeaker = (x: number) =>
    box([x, 2, 0], [30, 34, 80], '#8a5040', {
      left: cone,
      right: (w, h) => grain(w, h, '#8a5040', `speaker`, { upright: true }),
    })
  const tuner: Face = w =>
    g([
      rect(4, 5, w - 8, 12, '#2f5a5a', 2) + text('FM 88', w / 2, 14, 7.5, '#8ff5c4', { anchor: 'middle' }),
      circle(w / 2, 29, 8, '#ffffff', { stroke: '#8d96a8', strokeWidth: 1.8 }) +
        line(`M${w / 2} 29l4 -4`, '#e0574c', 2) +
        line('M6 42H30M6 47H30', '#8d96a8', 2.4),
    ])
  return onDesk([102, 38], [loudspeaker(0), box([33, 4, 0], [36, 32, 52], '#d9dfe6', { left: tuner }), loudspeaker(72)])
}

// ---- telephones ---------------------------------------------------------------------------------------

/** Low in front and high behind; `slope` is drawn w × l on the slant. */
function wedge([w, l]: [number, number], low: number, high: number, colour: string, slope: string) {
  const [x, y] = spot(0, 0, high)
  const upper = g(rect(0, 0, w, l, fade(lit(colour, 0.35), lit(colour, 0.12)), 4) + slope, {
    transform: `matrix(.87 .45 -.87 ${n(0.45 + (high - low) / l)} ${n(x)} ${n(y)})`,
  })
  return g([
    path(area([0, l, 0], [w, l, 0], [w, l, low], [0, l, low]), fade(lit(colour, 0.12), colour)),
    path(area([w, l, 0], [w, 0, 0], [w, 0, high], [w, l, low]), dim(colour, 0.3)),
    upper,
    line(along([2, l, low], [w, l, low], [w, 2, high]), lit(colour, 0.7), 1.8, { opacity: 0.7 }),
  ])
}
/** From ear to mouth. */
function handset([x, y]: Pt, [toX, toY]: Pt, colour: string) {
  const bow = (lift: number) =>
    `M${n(x)} ${n(y - lift / 4)}Q${n((x + toX) / 2)} ${n((y + toY) / 2 - 12 - lift)} ${n(toX)} ${n(toY - lift / 4)}`
  return g([
    ellipse(x, y + 4, 10, 8, dim(colour, 0.2)) + ellipse(toX, toY + 4, 10, 8, dim(colour, 0.35)),
    line(bow(0), colour, 12) + line(bow(4), lit(colour, 0.6), 3, { opacity: 0.8 }),
  ])
}

export const dialPhone = () => {
  const colour = '#5a5062'
  const holes = repeat(9, i => circle(12.5 * Math.cos(i * 0.6 - 2.6), 12.5 * Math.sin(i * 0.6 - 2.6), 2.9, colour))
  const disc = at(
    32,
    30,
    circle(0, 0, 18, '#f4ead6', { stroke: dim(colour, 0.3), strokeWidth: 2 }) + holes + circle(0, 0, 6, '#d9473c'),
  )
  return onDesk([64, 50], [wedge([64, 50], 14, 34, colour, disc), handset(spot(-4, 6, 46), spot(68, 6, 46), colour)])
}
export const officePhone = () => {
  const colour = '#5f7fa6'
  const keys = repeat(12, i =>
    rect(29 + (i % 3) * 13, 23 + Math.floor(i / 3) * 7.2, 10, 5, i === 11 ? '#e0574c' : '#fff6e1', 1.5),
  )
  const display =
    rect(28, 6, 38, 13, '#c4f0d4', 2, { stroke: dim(colour, 0.4), strokeWidth: 1.5 }) +
    line('M33 13h20', '#3f7a62', 2.4)
  return onDesk(
    [72, 54],
    [wedge([72, 54], 11, 26, colour, display + keys), handset(spot(13, 2, 36), spot(13, 52, 23), '#3f5578')],
  )
}
/** One for the room, one for the yard. */
export const cordless = () => {
  const phone = (x: number, y: number, size: number, colour: string) => {
    const shape = 'M-10 -4Q-10 0 -6 0H6Q10 0 10 -4V-46Q10 -54 0 -54T-10 -46Z'
    const keys = repeat(9, i => circle((i % 3) * 4.6 - 4.6, Math.floor(i / 3) * 7 - 26, 1.7, '#fff6e1'))
    const front = rect(-7, -46, 14, 14, '#c4f0d4', 2) + keys + line('M7 -52v-9', dim(colour, 0.2), 4)
    return at(...spot(x, y), box([0, 0, 0], [30, 26, 8], '#fdf6ea') + board([14, 14, 8], 8, shape, colour, front), size)
  }
  return footShadow([0, 4, 0], [66, 30], 15) + outlined([phone(2, 4, 1, '#d9473c'), phone(42, 14, 0.8, '#4f7fae')])
}
