/** Stamps of people who meet at a table. */
import { animal } from '../../animals/animal.ts'
import { ox } from '../../animals/ox.ts'
import { at, bricks, circle, ellipse, fade, line, lit, path, rect, repeat } from '../../kit/index.ts'
import { text } from '../../kit/text.ts'
import { tree } from '../../nature/index.ts'
import { C } from '../../palette.ts'
import { chili, jar, lantern } from '../../props/index.ts'
import { glow, lattice, shelf, steam } from '../cards/backdrop.ts'
import { drawn, mountainAir } from '../cards/scenery.ts'
import { cottage } from '../cards/smallBuildings.ts'
import { blossom, bowl, inside, light, snow, table, WIDTH, wide } from './ground.ts'
import { actor, together } from './meeting.ts'

/** The land outside, behind a lattice, over a sill. */
const view = (x: number, y: number, w: number, h: number) =>
  drawn([
    rect(x, y, w, h, fade('#9fd6ee', '#f3f7d8')),
    at(x, y + h, path(`M0 0V-24Q${w / 4} -46 ${w / 2} -28Q${w * 0.76} -50 ${w} -26V0Z`, '#a8cf82')),
    lattice(x, y, w, h, 'none'),
    rect(x - 10, y + h + 2, w + 20, 9, C.wood, 3),
  ])

// ---- things ------------------------------------------------------------------------------------

const JAR = 'M-24 -50H24L22 -42C42 -34 42 -8 26 0H-26C-42 -8 -42 -34 -22 -42Z'
/** Sauce below, a flower above. */
const floweringJar = () =>
  drawn([
    line('M0 -50Q-4 -78 -2 -98M0 -50Q14 -70 22 -80M0 -50Q-14 -66 -24 -72', C.leafDim, 4),
    path('M-2 -70Q-26 -80 -34 -62Q-18 -56 -2 -70ZM2 -62Q22 -74 36 -58Q18 -50 2 -62Z', C.leaf),
    blossom(-2, -104, 15, C.red) + blossom(25, -84, 10, C.pink) + blossom(-27, -78, 10, '#fff4e4'),
    path(JAR, fade('#a9785c', '#6b4438')) + ellipse(0, -50, 25, 6, '#4f3230'),
    path('M0 -38L15 -22L0 -6L-15 -22Z', C.red),
    text('酱', 0, -16, 16, '#ffe6a8', { face: 'heavy', anchor: 'middle' }),
    line('M-28 -32Q-34 -20 -27 -8', '#d9a98a', 3, { opacity: 0.7 }),
  ])

/** A pan for a hundred and one. */
const wok = () =>
  drawn([
    path('M-108 0Q-96 62 0 66Q96 62 108 0Z', fade('#6f6880', '#3f3a52')),
    ellipse(0, 0, 108, 21, '#9a94ac') + ellipse(0, 1, 98, 17, fade('#f7c46a', '#e58a3c')),
    repeat(13, i => {
      // Pieces float on a flattened spiral. The angle grows by 2.4 radians, about 137 degrees, so
      // neighbours in the count land far apart, while both radii grow with i and push later pieces
      // outwards. i = 0 lies at (16, 0); at i = 12 the radii are 83.2 and 12.6, which gives about
      // (-72, -6). That centre still lies inside the sauce, an ellipse of 98 by 17, but a larger
      // count or a steeper growth has to be checked against that rim. The five colours return
      // after 12 radians, a little less than two full turns, so like colours do not line up in a
      // ray.
      const [x, y] = [Math.cos(i * 2.4) * (16 + i * 5.6), Math.sin(i * 2.4) * (3 + i * 0.8)]
      return ellipse(x, y, 8, 4.6, [C.leaf, C.red, '#fff3dc', '#f59b3c', C.leafLit][i % 5])
    }),
  ])
/** The ladle's handle: one needs both hands for it. */
const stirring = () => drawn(line('M0 0L-40 56', C.woodDim, 9) + line('M-1 -1L-41 55', lit(C.wood, 0.4), 3))

/** The first that was printed. */
const wrapper = () =>
  drawn([
    path('M-58 -34L-44 -29H44L58 -35L54 -10L60 8L55 34L43 29H-43L-57 35L-53 10L-60 -8Z', fade('#ffe9ee', '#ffc2d2')),
    rect(-40, -24, 80, 48, '#fffaf0', 7, { stroke: '#f2708e', strokeWidth: 2.4 }),
    text('你今天', 0, -3, 19, '#c9405f', { face: 'title', anchor: 'middle' }),
    text('很好看', 0, 17, 19, '#c9405f', { face: 'title', anchor: 'middle' }),
  ])
/**
 * A wrapped sweet, drawn around its own middle and only then put at (x, y), so that "turn" swings
 * it about that middle; the 1 before the turn is the scale and has to be there to reach the last
 * argument. The two paper ears come first, because the body must cover their inner ends: those
 * stand at x = -12 and 12, 4 up and 4 down, where the ellipse of 15 by 11 is still 6.6 high on
 * either side. One colour gives the ears, the body and its gradient, so a caller picks a single
 * tone. goodWords adds its sweets after the people, so they lie in front.
 */
const sweet = (x: number, y: number, colour: string, turn: number) =>
  at(
    x,
    y,
    drawn([
      path('M-12 -4L-26 -13V13L-12 4ZM12 -4L26 -13V13L12 4Z', lit(colour, 0.35)),
      ellipse(0, 0, 15, 11, fade(lit(colour, 0.25), colour)),
      line('M-6 -8Q-1 0 -6 8M4 -9Q9 0 4 9', '#fffaf0', 2.6, { opacity: 0.8 }),
    ]),
    1,
    turn,
  )
/**
 * Measured upwards from y = 0, the bottom of the jar, so that it can be stood on a board. The
 * seven sweets are set in rows of three: i = 4 gives column 1, row 1, that is (0, -14), and i = 6
 * begins a third row alone at (-8, -22). They are 9.6 wide at steps of 8, so they overlap like a
 * heap, and odd ones have the full colour. The lid comes last and hides the mouth at -31.
 * goodWords hands this function straight to map, which also passes an index and the array; a
 * second parameter added here would receive that index.
 */
const sweetJar = (colour: string) =>
  path('M-14 0V-26Q-14 -31 -9 -31H9Q14 -31 14 -26V0Z', '#f4fbf8', { opacity: 0.85 }) +
  repeat(7, i => circle(-8 + (i % 3) * 8, -6 - Math.floor(i / 3) * 8, 4.8, i % 2 ? colour : lit(colour, 0.3))) +
  rect(-12, -38, 24, 8, C.wood, 3)

/** A cucumber that flowers in the middle of winter. */
const seedling = () =>
  glow(0, -60, 70, '#fff2a8', 0.75) +
  drawn([
    line('M0 -30Q-8 -60 4 -86M-2 -50Q-18 -56 -26 -66M0 -58Q16 -60 24 -72', C.leafDim, 4.4),
    path('M-24 -62Q-52 -70 -50 -46Q-34 -40 -24 -62ZM22 -68Q50 -80 52 -54Q36 -44 22 -68Z', fade(C.leafLit, C.leaf)),
    path('M2 -46Q24 -52 30 -36Q14 -28 2 -46Z', C.leaf),
    blossom(4, -92, 17, '#ffd23f'),
    path('M-29 -32H29L22 4Q0 9 -22 4Z', fade('#ee9468', '#b9583f')) + rect(-33, -38, 66, 11, '#f4a880', 4),
  ])

/**
 * One closed outline that starts and ends at the root, (0, 0), and grows upwards to y = -32, so a
 * copy is placed by its root alone. It is about 38 wide and greenhouse() repeats it at steps of
 * 37, which lets the leaves of neighbours just meet; a wider sprout or a smaller step would tangle
 * them. With the roots at y = 246 the tips reach 214, above the bed that begins at 228, and stand
 * out against the bricks. For that they have to be painted after wall and bed, as they are there,
 * the last things in the greenhouse.
 */
const SPROUT = 'M0 0Q-20 -6 -18 -22Q-6 -18 -2 -8Q-6 -26 2 -32Q10 -24 5 -8Q10 -20 20 -20Q20 -6 0 0Z'
/** Under snow, with beds behind a low wall. */
const greenhouse = () =>
  rect(0, 0, WIDTH, 208, '#d6fff0', 0, { opacity: 0.16 }) +
  drawn(line('M-10 70Q200 -50 410 70M-10 128H410M60 34V200M146 6V200M256 6V200M342 34V200', '#7fae9c', 6)) +
  path('M-10 58Q200 -62 410 58V40Q200 -84 -10 40Z', '#fffdfa') +
  drawn(at(-10, 196, bricks(420, 34, '#d08464', 'greenhouse', { size: [60, 17], joint: 2 }))) +
  rect(0, 228, WIDTH, 80, fade('#a9764f', '#7d5240')) +
  drawn(repeat(12, i => at(i * 37 - 4, 246, path(SPROUT, fade(C.leafLit, C.leaf)))))

// ---- scenes ------------------------------------------------------------------------------------

/** There were not enough pots, so the flower grows in the sauce. He is cross for three days. */
export const flowerInTheSauce = () =>
  inside('#f4c58a', '#c08a5c', 210) +
  view(140, 30, 92, 84) +
  drawn(shelf(286, 92, 106, [jar(1, '#6f7f72'), jar(1.1, '#a9603f'), jar(0.9, '#8a6a58')])) +
  at(26, 30, chili(1.8)) +
  at(60, 26, chili(1.5, C.gold)) +
  at(96, 30, chili(1.4)) +
  at(262, 26, lantern(1.7)) +
  glow(40, 220, 110, '#ffa347', 0.6) +
  together(
    [
      actor('mi', {
        spot: [84, 318],
        scale: 1.08,
        near: [66, 214],
        tool: 'ladle',
        tilt: -14,
        far: [128, 246],
        lean: 3,
        nod: 4,
        look: { expression: 'laugh' },
      }),
      actor('tao', { spot: [188, 306], scale: 1.06, far: [232, 236], lean: 4, look: { expression: 'cross' } }),
      actor('miao', {
        spot: [332, 326],
        scale: 1.14,
        mirrored: true,
        far: [286, 196],
        lean: 4,
        nod: 4,
        look: { expression: 'laugh' },
      }),
    ],
    table(262) + at(258, 276, floweringJar()),
  ) +
  bowl(146, 276) +
  bowl(60, 280, '#d9604f') +
  bowl(352, 282, C.leaf) +
  light('#ffe6b0')

/** One cooks, one teaches, one counts; a hundred seats, and a hundred and one bowls. */
export const hundredAndOneBowls = () =>
  inside('#dfe6c8', '#c9976a', 190) +
  view(24, 26, 84, 78) +
  drawn([
    rect(292, 24, 92, 80, C.woodDim, 5) + rect(298, 30, 80, 68, '#4f8a72', 3),
    text('菜单', 338, 56, 21, '#f6f2dc', { face: 'title', anchor: 'middle' }),
    line('M310 68H352M310 78H364M310 88H344', '#f6f2dc', 2.6, { opacity: 0.8 }),
  ]) +
  at(200, 20, lantern(1.8)) +
  glow(200, 280, 170, '#ff9a3c', 0.75) +
  together(
    [
      actor('du', {
        spot: [200, 292],
        scale: 1.02,
        near: [192, 222],
        far: [214, 208],
        gaze: 0,
        look: { expression: 'laugh' },
      }),
      actor('fang', { spot: [76, 324], scale: 1.08, far: [120, 234], lean: 4, nod: 5, look: { expression: 'smile' } }),
      actor('suan', {
        spot: [324, 324],
        scale: 1.08,
        mirrored: true,
        far: [282, 234],
        lean: 4,
        nod: 5,
        look: { expression: 'laugh' },
      }),
    ],
    at(200, 250, wok()) + at(224, 194, stirring()) + bowl(126, 224) + bowl(276, 224),
  ) +
  steam(160, 232, 1.3) +
  steam(244, 230, 1.2) +
  light('#fff0c0')

/** He prints, she wraps. For a long time he had no good word, and she no paper. */
export const goodWords = () =>
  inside('#ffd9dc', '#d99a86', 200) +
  drawn([
    shelf(10, 74, 120, ['#ff8fa8', C.gold, '#8fd0c0'].map(sweetJar)),
    shelf(10, 142, 120, ['#b58cf0', C.leafLit, '#f59b3c'].map(sweetJar)),
    shelf(272, 74, 120, [C.gold, '#8fc6f0', '#ff8fa8'].map(sweetJar)),
    shelf(272, 142, 120, [C.red, '#8fd0c0', '#b58cf0'].map(sweetJar)),
  ]) +
  view(156, 38, 90, 112) +
  drawn(repeat(9, i => path(`M${i * 48 - 12} -4h48V18q-24 16 -48 0Z`, i % 2 ? '#fffaf0' : '#ef7f9a'))) +
  together(
    [
      actor('mo', {
        spot: [102, 322],
        far: [148, 226],
        near: [80, 232],
        tool: 'brush',
        tilt: 16,
        lean: 3,
        nod: 4,
        look: { expression: 'smile' },
      }),
      actor('tang', {
        spot: [310, 326],
        scale: 1.2,
        mirrored: true,
        far: [258, 226],
        lean: 3,
        nod: 2,
        look: { expression: 'laugh' },
      }),
    ],
    table(268, '#e8a07f') + at(203, 226, wrapper()),
  ) +
  sweet(42, 286, C.pink, 10) +
  sweet(150, 276, C.gold, -12) +
  sweet(196, 284, '#8fd0c0', 8) +
  sweet(244, 276, '#b99af0', 20) +
  sweet(352, 284, C.red, -20) +
  light('#fff0d0')

/** Snow on the glass, and inside the first flower; they look at it the whole evening. */
export const flowerInWinter = () =>
  wide(mountainAir('winter', 190, 70, 'winter') + path('M0 186Q140 176 272 188V308H0Z', '#f4f4fa')) +
  at(96, 178, tree('pine', 3), 0.7) +
  at(318, 182, drawn(cottage(false)), 0.36) +
  at(150, 190, animal(ox, 'front', 'idle'), 0.5) +
  snow(50, 'outside') +
  greenhouse() +
  glow(206, 220, 150, '#ffd98a', 0.7) +
  together(
    [
      actor('bai', {
        spot: [74, 322],
        scale: 1.1,
        far: [126, 252],
        lean: 6,
        nod: 4,
        look: { over: 'scarf', overColor: C.red, expression: 'smile' },
      }),
      actor('shi', {
        spot: [330, 318],
        scale: 1.1,
        mirrored: true,
        far: [274, 238],
        lean: 5,
        nod: 4,
        look: { top: 'sweater', topColor: '#f0793c', trim: '#fff2da' },
      }),
      actor('niu', {
        spot: [236, 332],
        scale: 1.16,
        mirrored: true,
        far: [188, 254],
        lean: 4,
        nod: 2,
        look: { hat: 'beanie', hatColor: C.red, ribbon: '#fff2da' },
      }),
    ],
    at(156, 274, seedling()),
  ) +
  light('#fff0c0')
