/** Stamps of people who are on their way: by boat, by train, by truck. */
import { at, circle, dim, fade, line, lit, n, path, rect, repeat, stitches } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { BLOSSOMS, foliage } from '../../nature/index.ts'
import { ripples } from '../../nature/meadow.ts'
import { C } from '../../palette.ts'
import { lantern } from '../../props/index.ts'
import { glow, petals, sun } from '../cards/backdrop.ts'
import { country, drawn, mountainAir } from '../cards/scenery.ts'
import { blossom, HEIGHT, light, snow, WIDTH, wide } from './ground.ts'
import { actor, together } from './meeting.ts'

// ---- things ------------------------------------------------------------------------------------

const wineJar = () =>
  drawn([
    path('M-23 -74H23L21 -62C44 -50 44 -14 28 0H-28C-44 -14 -44 -50 -21 -62Z', fade('#c9805c', '#8a4a3c')),
    path('M-24 -74a24 7 0 1 0 48 0a24 7 0 1 0 -48 0Z', '#5a3230') +
      path('M-18 -73a18 4.4 0 1 0 36 0a18 4.4 0 1 0 -36 0Z', '#f6b98a'),
    path('M0 -54L20 -33L0 -12L-20 -33Z', C.red),
    text('甜', 0, -26, 20, '#ffe6a8', { face: 'heavy', anchor: 'middle' }),
    line('M-30 -48Q-36 -30 -28 -12', '#f0b99a', 3.4, { opacity: 0.7 }),
  ])
/**
 * Drawn around its middle, not standing on y = 0 like the jar. The body is about 37 wide, so at
 * scale 0.72 it measures 27, and the two lower peaches on the boat, 28 apart, nearly touch. The
 * third, at x = 38, lies halfway between 24 and 52.
 */
const peach = () =>
  drawn([
    path('M0 -15C-24 -26 -26 8 0 18C26 8 24 -26 0 -15Z', fade('#ffd9a0', '#f47f72')),
    path('M0 -15Q6 -30 22 -26Q16 -12 0 -15Z', C.leaf),
    line('M0 -14Q5 2 0 15', '#d95f5a', 1.8, { opacity: 0.6 }),
  ])
/**
 * Uses the picture's own coordinates, so it is added without at(). The straight edge at x = 214
 * runs beside the mast, whose right side is at 212.5. It goes in before the people, who stand in
 * front.
 */
const sail = () =>
  drawn([
    path('M214 232V4Q330 50 322 196Q270 212 214 196Z', fade('#fffaf0', '#f2d2a4')),
    line('M214 60Q276 66 312 92M214 110Q280 112 322 136M214 158Q280 160 324 172', '#d9a878', 2.6),
    line('M208 250V-6', C.woodDim, 9),
  ])
/**
 * Also in picture coordinates, and wider than the picture on both sides so that no end shows. It
 * must follow together(): the rim, at y = 267 in the middle, hides the foot of the jar at 282 and
 * the legs of the people. Painted earlier, they would stand on top of the planks.
 */
const hull = () =>
  drawn([
    path('M-20 262Q200 290 420 258V330H-20Z', fade(C.wood, dim(C.wood, 0.35))),
    path('M-20 254Q200 282 420 250V264Q200 296 -20 268Z', lit(C.wood, 0.45)),
    line('M-10 288Q200 312 410 284', C.woodDim, 2.6),
  ])

/**
 * The thumb sticks out towards positive x, so the shape has a side and needs mirroring for its
 * partner.
 */
const GLOVE = 'M-13 16V-8Q-14 -27 0 -28Q13 -27 13 -10L22 -17Q30 -15 25 -6L13 7V16Z'
/**
 * "side" is 1 or -1 and flips the outline alone: the thumb that reaches towards 30 then points to
 * -30. Ribs and cuff are nearly even about x = 0 and stay as they are. The cuff starts at y = 12
 * to cover the outline's lower edge at 16.
 */
const glove = (side: number) =>
  path(GLOVE, fade('#eeeaf4', '#b3aec6'), { transform: `scale(${side} 1)` }) +
  line('M-7 -20V10M0 -22V12M7 -19V8', '#77728f', 1.4, { opacity: 0.6 }) +
  rect(-15, 12, 30, 11, '#e5717f', 4) +
  line('M-9 14v7M-3 14v7M3 14v7M9 14v7', '#fff0e4', 1.6)
/**
 * A patch in the glove's own coordinates. gloves() adds it to the right one inside at(), so it
 * tilts along with the glove, and after it, so it lies on top of the ribs.
 */
const mend =
  rect(-8, -14, 11, 10, '#f3c25a', 2) + line('M-10 -15l3 3M4 -15l-3 3M-10 -3l3 -3M4 -3l-3 -3', '#8a5a3c', 1.4)
/** Grey, the thumb a little crooked, mended nine times. */
const gloves = () =>
  drawn([line('M-20 20Q0 40 20 20', '#e5717f', 3), at(-20, 0, glove(-1), 1, -8) + at(20, 0, glove(1) + mend, 1, 8)])

/**
 * Sits in the train's third window, which spans x = 108 to 150 and ends at y = 170, the figure's
 * lower edge. Whoever shifts the windows has to shift this too.
 */
const traveller =
  path('M112 170V158Q112 150 120 150H126Q134 150 134 158V170Z', '#8a5a6a') + circle(123, 144, 7, '#8a5a6a')
/** Carriages with lit windows, and snow on their roofs. */
const train = () =>
  drawn([
    rect(-20, 116, 440, 96, fade('#3f8f86', '#2c5f74')),
    path('M-20 118V104Q200 84 420 104V118Z', fade('#fffdfa', '#cfd0e6')),
    rect(-20, 178, 440, 6, C.gold) + line('M170 116V212M232 116V212', '#274f62', 4),
    repeat(7, i => rect(-16 + i * 62, 134, 42, 36, '#ffd98a', 5)),
  ]) +
  glow(60, 152, 90, '#ffd277', 0.5) +
  glow(330, 152, 90, '#ffd277', 0.5) +
  traveller +
  repeat(5, i => circle(40 + i * 84, 214, 12, '#3a3654') + circle(40 + i * 84, 214, 5, '#8f8ba8'))

/** A road with hairpins, from a summit at (0, 0); it widens as it comes nearer. */
function hairpins(count: number, colour: string, edge: string) {
  // Collected first and drawn later, because the road is stroked twice from the same pieces.
  const pieces: [way: string, width: number][] = []
  let [left, right, top] = [-8, 10, 0]
  for (let i = 0; i < count; i++) {
    // Radius of the bend and drop of the stretch before it. Both grow with i, from 2.6 and 3 at
    // the summit to 8.65 and 12.9 in the twelfth round, which makes the near part look larger.
    const [half, fall] = [2.6 + i * 0.55, 3 + i * 0.9]
    // Even rounds run to the right, odd ones back to the left.
    const [from, to] = i % 2 ? [right, left] : [left, right]
    // Half a circle downwards. The sweep flag has to follow the direction, so that the bend bulges
    // outwards: 1 when heading right, 0 when heading left.
    const turn = `a${n(half)} ${n(half)} 0 0 ${to > from ? 1 : 0} 0 ${n(half * 2)}`
    pieces.push([`M${n(from)} ${n(top)}L${n(to)} ${n(top + fall)}${turn}`, 3 + i * 0.62])
    // The next stretch begins at the height where the bend ended: 3 + 5.2 = 8.2 after the first
    // round. Twelve rounds come to about 230, five to 61.
    top += fall + half * 2
    // Changed only after the piece is stored. The next stretch thus starts a little outside the
    // last bend's end, 4.2 after the first, and the thick strokes cover that joint.
    left -= 4.6 + i * 0.5
    right += 4.2 + i * 0.4
  }
  const all = (tone: string, more: number) => pieces.map(([way, width]) => line(way, tone, width + more)).join('')
  // The edge is 1.6 wider and 1.6 lower, so it shows 2.4 below the road and nothing above, like a
  // shaded bank. Its pieces all come before the road's, or an edge would cut across a neighbouring
  // stretch.
  return at(0, 1.6, all(edge, 1.6)) + all(colour, 0)
}

/** Eighteen bends, and two people who can only be seen from near. */
const cushion = () =>
  drawn([
    path('M-44 -36Q0 -30 44 -38Q38 0 45 36Q0 30 -44 38Q-38 0 -44 -36Z', fade('#fff6e4', '#f3d9c0')),
    stitches('M-36 -29Q0 -24 36 -30Q31 0 37 29Q0 24 -36 30Q-31 0 -36 -29Z', '#d8607a', 2),
    at(0, -23, hairpins(5, '#eba63c', '#b0702c'), 0.72),
    blossom(-22, -14, 8, C.pink) + circle(26, -17, 4, C.red) + circle(29, 4, 3, '#5f7fc8'),
    circle(-44, -36, 5, C.red) + circle(44, -38, 5, C.red) + circle(45, 36, 5, C.red) + circle(-44, 38, 5, C.red),
  ])

/**
 * Two outlines in one path: the door, and in it the window, which the evenodd rule leaves open.
 * Through it one sees the driver and the inside of the cab, a rectangle that eighteenBends makes 4
 * to 8 larger than the opening on each side, so no landscape peeps in.
 */
const DOOR = 'M240 330V78Q244 44 276 42H420V330ZM256 202H382V84Q380 70 366 70H272Q258 70 256 84Z'
/** The door of his cab, seen from outside; he looks out of its window. */
const cab = () =>
  drawn([
    path(DOOR, fade('#f0705a', '#c9433c'), { fillRule: 'evenodd' }),
    path('M240 78Q244 44 276 42H420V54H280Q256 56 252 82Z', '#ff9a80') + path('M248 202H390V212H248Z', '#ffb09a'),
    rect(362, 226, 26, 9, '#fff3dc', 4) + rect(240, 250, 180, 9, '#fff3dc'),
    path('M288 330Q292 278 340 276Q386 278 390 330Z', '#5a4660'),
  ])

// ---- scenes ------------------------------------------------------------------------------------

/** His peaches, his jar, his boat: without one of them the sweetness would not get far. */
export const sweetFreight = () =>
  wide(
    mountainAir('evening', 186, 70, 'freight') +
      sun(70, 140, 22, '#fff3b8') +
      rect(0, 188, 272, 120, fade('#ffd9a8', '#4fb0c0')) +
      at(0, 192, ripples(272, 110, 'freight', 0.8, '#fff6d8')),
  ) +
  sail() +
  together(
    [
      actor('jiang', { spot: [206, 256], scale: 0.98, nod: 2, gaze: 0, look: { expression: 'laugh' } }),
      actor('meng', { spot: [106, 326], scale: 1.12, far: [176, 196], lean: 5, nod: 5, look: { expression: 'laugh' } }),
      actor('liu', {
        spot: [308, 326],
        scale: 1.12,
        mirrored: true,
        far: [246, 232],
        lean: 4,
        nod: 4,
        look: { expression: 'laugh' },
      }),
    ],
    at(206, 282, wineJar()) + at(186, 182, peach(), 0.9),
  ) +
  hull() +
  at(24, 262, peach(), 0.72) +
  at(52, 262, peach(), 0.72) +
  at(38, 244, peach(), 0.72) +
  light('#ffd9a0')

/** She knitted them for the platform; he still wears them. */
export const warmHands = () =>
  wide(mountainAir('night', 206, 70, 'platform')) +
  circle(334, 48, 17, '#fff6d0') +
  train() +
  rect(0, 226, WIDTH, HEIGHT - 226, fade('#f4eef4', '#b3a6c4')) +
  line('M-10 226H410', '#fffdf8', 5) +
  drawn(line('M206 232V70', '#4a4a6a', 8) + path('M180 74Q206 52 232 74Z', '#4a4a6a')) +
  glow(206, 100, 120, '#ffd277', 0.9) +
  at(206, 84, lantern(2.4)) +
  together(
    [
      actor('grandma', {
        spot: [106, 320],
        far: [162, 238],
        lean: 3,
        nod: 2,
        look: { expression: 'laugh', over: 'shawl', overColor: '#e5717f' },
      }),
      actor('luo', {
        spot: [304, 320],
        mirrored: true,
        far: [250, 238],
        lean: 5,
        nod: 6,
        look: { expression: 'smile' },
      }),
    ],
    at(206, 224, gloves(), 1.3),
  ) +
  snow(44, 'platform') +
  light('#ffd9a0', '#2f2a66')

/**
 * The summit is at (150, 47), and the road is hung just below it at (150, 52). The shaded flank in
 * eighteenBends repeats the right-hand curve number for number, so summit, shadow and road have to
 * be moved together.
 */
const MOUNTAIN = 'M-60 300C10 240 84 52 150 47C214 52 260 190 420 236V310H-60Z'
/** A cushion for eighteen bends. Who made it? He does not say. */
export const eighteenBends = () =>
  wide(country('day', ['#cfe79a', '#bbdc82', '#a8d070'], 'bends', 186)) +
  path(MOUNTAIN, fade('#bfe0b0', '#a5cf70')) +
  path('M150 47C214 52 260 190 420 236V310H250C250 190 190 110 150 47Z', dim('#a5cf70', 0.2), { opacity: 0.35 }) +
  at(150, 52, hairpins(12, '#fbeac4', '#a9b067')) +
  drawn(
    foliage(
      [
        [4, 20, 46, 34],
        [50, 4, 38, 18],
      ],
      BLOSSOMS,
      'bends',
      9,
      0.8,
    ),
  ) +
  rect(250, 64, 136, 146, fade('#8a7a9c', '#c9a0a8')) +
  together(
    [
      actor('ma', {
        spot: [320, 283],
        scale: 1,
        mirrored: true,
        far: [264, 228],
        lean: 2,
        look: { expression: 'smile' },
      }),
      actor('he', { spot: [108, 322], far: [166, 236], lean: 4, nod: 2, look: { expression: 'smile' } }),
    ],
    cab() + at(212, 238, cushion(), 1, -4),
  ) +
  petals([C.pink, '#fffaf0'], 14, 4) +
  light()
