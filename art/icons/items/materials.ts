/** Building materials, boxes, timetables and blueprints. */
import { at, circle, dim, ellipse, g, line, lit, path, rect, repeat, turned, within } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { sparkles } from '../bodies/marks.ts'
import { roll, sheet, sign, writing } from '../bodies/paper.ts'
import { crease, flat, gloss, round } from '../bodies/shade.ts'
import { box, seam } from '../bodies/solids.ts'
import { PLACES } from '../functions/places.ts'
import type { Icons } from '../icon.ts'

/**
 * Base colour for the horn's bell, the nails and the blade of the trowel. Each of them takes its
 * lighter and darker parts from it through lit and dim, so a change here shifts all three icons
 * together.
 */
const TIN = '#a9bccb'

/** The horn from the pole in the village square. */
const horn = () =>
  turned(-14, [
    line('M-14 22L-24 52M-26 52H-6', C.woodDim, 9),
    rect(-54, -16, 26, 32, round(C.slate), 9),
    path('M-34 -15L22 -48V48L-34 15Z', round(TIN)),
    ellipse(24, 0, 20, 51, dim(TIN, 0.2)) +
      ellipse(26, 0, 17, 45, flat(lit(TIN, 0.3))) +
      ellipse(30, 0, 9, 23, dim(TIN, 0.45)),
    line('M-8 -29V29', C.red, 8),
    gloss('M-26 -9L10 -30', 5, 0.7),
  ])

/**
 * Later strings cover earlier ones, so the shelf is put together from back to front: the posts at
 * y -22, then each board with the goods that stand on it, from the bottom up, and last the posts
 * at y 15, which pass in front of the boxes.
 */
const shelf = () => {
  // z is the underside of the board and the board is 7 thick, so goods must start at z + 7: the
  // board at -40 carries boxes at -33, and the one at -6 carries boxes at 1.
  const board = (z: number) => box([-40, -20, z], [80, 40, 7], C.woodLit)
  // A post runs from z -44 to 48, a little beyond the lowest board at -40 and the top of the
  // highest one at 37.
  const post = (x: number, y: number) => box([x, y, -44], [7, 7, 92], C.woodDim)
  return g([
    post(-42, -22) + post(35, -22) + board(-40),
    box([-32, -12, -33], [26, 24, 20], '#d9a25c') + box([4, -12, -33], [26, 24, 16], C.leaf),
    board(-6) + box([-34, -12, 1], [20, 24, 22], C.red) + box([-6, -12, 1], [32, 24, 14], '#f3d08c'),
    board(30) + post(-42, 15) + post(35, 15),
  ])
}

/**
 * The unrolled part is painted first so that the roll lies on it. Roll and straps share the offset
 * 0, -6 and have to be moved together.
 */
const mat = () => {
  const straps = line('M-20 -19V19M22 -19V19', C.red, 7)
  return g([
    path('M-52 34L8 58L58 30L-2 8Z', flat('#62b09a')) +
      crease('M-40 35L14 56M-26 28L28 49M-12 21L42 42', '#62b09a', 2.4),
    at(0, -6, roll(98, 22, '#62b09a', '#c9ecd8')) + at(0, -6, straps, 1, -28),
  ])
}

/** Corrugated sheets for a roof. */
const roofing = () => {
  // Draws one sheet around its own origin and then moves it as a whole, so both sheets keep the
  // same waves.
  const piece = (x: number, y: number, colour: string) => {
    // Each wave starts 15 further right and 7 higher than the one before. Its upper curve also
    // ends 15 right and 7 up, so wave 0 goes from -44, 10 to -29, 3, exactly where wave 1 begins.
    // Change the step and the curve together, or gaps open between the waves. Odd waves are
    // lighter.
    const waves = repeat(
      6,
      i =>
        path(`M${-44 + i * 15} ${10 - i * 7}q7 -13 15 -7l16 38q-8 -5 -15 7Z`, i % 2 ? lit(colour, 0.2) : colour) +
        line(`M${-39 + i * 15} ${5 - i * 7}l15 38`, lit(colour, 0.65), 3),
    )
    return at(x, y, waves)
  }
  // The darker sheet lies 22 lower and is painted first, so the bright one overlaps its upper
  // part. The two dark dots come last because they sit on the upper sheet.
  return (
    piece(-2, 12, dim('#6f9fc0', 0.12)) +
    piece(-2, -10, '#7fb2d2') +
    circle(-26, 4, 3.4, C.ink) +
    circle(36, -24, 3.4, C.ink)
  )
}

/**
 * Drawn upright around its own origin and only then turned, so the head stays square to the shaft.
 * The two ellipses of the head are 4 apart, and the strip of the darker one that still shows gives
 * the head its thickness.
 */
const nail = (x: number, y: number, turn: number) =>
  at(
    x,
    y,
    path('M-6 -36H6V34L0 50L-6 34Z', round(TIN)) +
      ellipse(0, -36, 18, 7.5, dim(TIN, 0.25)) +
      ellipse(0, -40, 18, 7.5, flat(lit(TIN, 0.35))) +
      gloss('M-2 -26V22', 3, 0.8),
    1,
    turn,
  )
/**
 * The two leaning nails come first and the nearly upright one last, so it lies in front where they
 * cross.
 */
const nails = () => nail(-26, 4, -26) + nail(28, 4, 28) + nail(0, 2, 2)

/**
 * The handle is painted before the can, which hides its lower ends. The runs of paint start inside
 * the red ellipse, for instance at -30, -4, and have its colour, so no edge shows where they leave
 * the surface. The brush comes last, drawn upright and then turned by 28.
 */
const paint = () =>
  g([
    line('M-38 -12C-38 -62 38 -62 38 -12', '#8796a8', 5),
    path('M-42 -10V42A42 14 0 0 0 42 42V-10Z', round('#dfe5e4')) +
      path('M-42 8V34A42 14 0 0 0 42 34V8A42 14 0 0 1 -42 8Z', C.red),
    ellipse(0, -10, 42, 14, '#c3ced4') +
      ellipse(0, -9, 36, 11, C.red) +
      path('M-30 -4V14Q-25 24 -20 14V6Q-16 0 -12 6V22Q-6 32 0 22V2Z', C.red),
    at(
      26,
      -20,
      g([
        rect(-5, -42, 11, 38, round(C.woodLit), 5),
        rect(-12, -8, 25, 12, '#c3ced4', 3),
        path('M-12 4H13L10 24Q0 32 -9 24Z', flat('#f7d08c')),
      ]),
      1,
      28,
    ),
  ])

/** A paper sack of cement with a trowel. */
const cement = () =>
  g([
    path('M-40 -44Q0 -54 40 -44L45 48Q0 60 -45 48Z', round('#d9cdbb')) +
      path('M-40 -44Q0 -54 40 -44L41 -32Q0 -40 -41 -32Z', '#a89a90'),
    line('M-36 -38L36 -38', '#fff6e0', 2.6, { strokeDasharray: '6 5' }),
    rect(-30, -18, 60, 42, C.slate, 5) + sign('水泥', 0, 2, 27, '#fff6e0'),
    at(
      30,
      36,
      g([
        path('M0 -24L20 10H-20Z', flat(lit(TIN, 0.3))),
        line('M0 8V16', '#7f8ea3', 5),
        rect(-6, 14, 12, 24, round(C.wood), 5),
      ]),
      0.92,
      -130,
    ),
  ])

/**
 * The box and the seams share one space of three axes: the box fills -32 to 32 in x and y and -28
 * to 26 in z, and the points of a seam must lie on its faces to look attached. The bow is
 * different: it is drawn in flat picture coordinates.
 */
const smallCrate = () => {
  // One lath at height z: it follows the side y = 32 from x -32 to 32, then turns the corner and
  // runs along the side x = 32. z has to stay between -28 and 26, the bottom and top of the box.
  const lath = (z: number) => seam(`-32 32 ${z}, 32 32 ${z}, 32 -32 ${z}`, C.wood, 3, 0.8)
  return g([
    box([-32, -32, -28], [64, 64, 54], C.woodLit),
    lath(-10),
    lath(8),
    seam('-32 -2 26, 32 -2 26', C.wood, 3, 0.8),
    seam('0 32 -28, 0 32 26, 0 -32 26', C.red, 7, 1),
    at(0, -29, line('M0 0q-22 -16 -22 0T0 2q22 -16 22 0T0 0', C.red, 5.5)),
  ])
}
/**
 * Lid and body meet at y -6. The two gold lines cover that joint, and the lock, from -20 to 12, is
 * laid across it afterwards, so a change to the joint has to move all of them.
 */
const greatChest = () =>
  g([
    path('M-54 -6C-54 -40 -38 -48 -26 -48H26C38 -48 54 -40 54 -6Z', flat(C.door)) +
      path('M-54 -6H54V44Q54 50 48 50H-48Q-54 50 -54 44Z', round(C.door)),
    crease('M-52 22H52M-50 -26H50', C.door, 3),
    path('M-40 -46H-26V50H-40ZM26 -46H40V50H26Z', C.gold) +
      line('M-54 -6H54', C.goldDim, 9) +
      line('M-54 -8H54', lit(C.gold, 0.4), 3),
    rect(-15, -20, 30, 32, flat(C.gold), 7) + circle(0, -6, 5, C.ink) + path('M-3 -5H3L5 6H-5Z', C.ink),
    sparkles(44, -42, 42),
  ])

/**
 * The vehicle picks the emblem in the coloured head, and its type admits only the two keys used
 * here. The four dots stand at y 2, 15, 28 and 41. The writing gets the same start 2, the same
 * step 13 and four widths, so keep those numbers equal or dots and lines drift apart.
 */
const timetable = (vehicle: 'truck' | 'train', colour: string) =>
  turned(-6, [
    at(4, 5, sheet(84, 108, '', C.paperDim)),
    sheet(
      84,
      108,
      [
        rect(-42, -54, 84, 44, colour, 5),
        at(0, -33, PLACES[vehicle][1](), 0.32),
        repeat(4, i => circle(-29, 2 + i * 13, 4, i % 2 ? colour : C.red)),
        writing(-18, 2, [46, 34, 46, 28], 13),
      ].join(''),
    ),
  ])

/**
 * Shared by the three plans, so that they look drawn by one hand on the blue paper.
 */
const CHALK = '#e9f5fb'
const INK = '#3f7db2'
/** Two posts and a curtain under a roof with turned up ends. */
const stagePlan = () =>
  path('M-38 -8Q-26 -12 -18 -27H18Q26 -12 38 -8Q32 -2 24 -4H-24Q-32 -2 -38 -8Z', CHALK) +
  path('M-25 -2V18M25 -2V18', 'none', { stroke: CHALK, strokeWidth: 5 }) +
  path('M-20 0H20V5Q10 12 0 5Q-10 12 -20 5Z', '#ffb3a0') +
  rect(-32, 18, 64, 8, CHALK, 2)
/** A striped tent roof; horses go up and down below. */
const carouselPlan = () => {
  // y moves only the horse. The pole keeps its ends at -4 and 20, where the floor begins, so
  // horses at 7, 10 and 6 seem to be caught at different moments.
  const horse = (x: number, y: number) =>
    line(`M${x} -4V20`, CHALK, 2.4) + at(x, y, path('M-9 0L-7 -8L-3 -8L-1 -2H8V10H4V5H-3V10H-7V3Z', '#ffd98a'))
  return (
    path('M0 -31L34 -8Q28 -1 22.7 -6Q17 1 11.3 -6Q6 1 0 -6Q-6 1 -11.3 -6Q-17 1 -22.7 -6Q-28 -1 -34 -8Z', CHALK) +
    line('M0 -28L-13 -8M0 -28L13 -8', INK, 2.4) +
    horse(-18, 7) +
    horse(1, 10) +
    horse(19, 6) +
    rect(-32, 20, 64, 7, CHALK, 2)
  )
}
/**
 * Each cabin is placed 21 above the origin, turned by a multiple of 45 degrees and then moved to
 * the hub at 0, -3. Since 21 is also the radius of the rim, the cabins sit on it at the ends of
 * the spokes: for i = 2 the cabin lands at 21, -3.
 */
const wheelPlan = () =>
  line('M0 -3L-15 27H15Z', CHALK, 4) +
  circle(0, -3, 21, 'none', { stroke: CHALK, strokeWidth: 3.4 }) +
  line('M-21 -3H21M0 -24V18M-15 -18L15 12M15 -18L-15 12', CHALK, 2) +
  repeat(8, i => at(0, -3, turned(i * 45, circle(0, -21, 5.4, i % 2 ? '#ffd98a' : '#ffb3a0'))))

/** Squared blue paper, rolled at both ends, with what can be built from it. */
function blueprint(plan: string) {
  // Used twice, as the filled shape and as the clip for the squares, so the grid cannot run over
  // the edge.
  const paper = 'M-50 -34H50V34H-50Z'
  // Six upright lines from x -50 to 50 in steps of 20, and four level ones at y -27, -9, 9 and 27.
  const squares = repeat(6, i => `M${-50 + i * 20} -34V34`) + repeat(4, i => `M-50 ${-27 + i * 18}H50`)
  // y is the upper edge of the rod. It is 15 high, hence the end cap centred at y + 7.5.
  const rod = (y: number) => rect(-56, y, 112, 15, round('#79b0dc'), 7) + ellipse(56, y + 7.5, 4, 7.5, '#d8ecf8')
  // The plan is not clipped and the rods are painted over it. The upper rod reaches down to -33
  // and the lower one starts at 34, so a plan has to fit between these two heights.
  return turned(-8, [
    path(paper, flat('#4f8fc4')),
    within(paper, line(squares, '#8fc0e4', 1.6, { opacity: 0.5 })),
    plan,
    rod(-48) + rod(34),
  ])
}

/**
 * Each slug leads to a shown name and a function that returns the drawing, so nothing is drawn
 * until an icon is asked for. The entries that need arguments are wrapped in arrow functions for
 * that reason. The skill medals look up nails and smallcrate here by slug, so renaming those
 * breaks them.
 */
export const MATERIALS: Icons = {
  horn: ['大喇叭', horn],
  shelf: ['货架', shelf],
  mat: ['防潮垫', mat],
  roofing: ['铁皮顶', roofing],
  nails: ['洋钉', nails],
  paint: ['油漆', paint],
  cement: ['水泥', cement],
  smallcrate: ['小木箱', smallCrate],
  greatchest: ['大木箱', greatChest],
  trucktimes: ['货车时刻表', () => timetable('truck', C.slate)],
  traintimes: ['火车时刻表', () => timetable('train', C.jade)],
  'plan-stage': ['大戏台图纸', () => blueprint(stagePlan())],
  'plan-carousel': ['旋转木马图纸', () => blueprint(carouselPlan())],
  'plan-bigwheel': ['摩天轮图纸', () => blueprint(wheelPlan())],
}
