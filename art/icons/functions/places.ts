/** Where one goes, and what drives there. Doors, wheels and roofs are larger than on the map, to be seen small. */
import { at, circle, dim, flip, line, lit, open, path, rect, repeat } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { clock, star } from '../bodies/marks.ts'
import { sign } from '../bodies/paper.ts'
import { leaf } from '../bodies/plants.ts'
import { ball, crease, flat, polished, round, solid } from '../bodies/shade.ts'
import { box, patch, seam, spot } from '../bodies/solids.ts'
import { teapot } from '../bodies/vessels.ts'
import type { Icons } from '../icon.ts'

const CLAY = '#d9704a'
/**
 * Shared by the tyres of train and truck and by the engine's funnel and boiler front.
 */
const IRON = '#5d5873'

/** Seen over its front corner: the side with the door, a gable, and a roof that is half of it all. */
const cottage = () =>
  solid(box([10, 10, 62], [14, 14, 38], C.brick), 2) +
  solid([
    patch('0 52 0, 64 52 0, 64 52 56, 0 52 56', flat(C.plaster)),
    patch('64 52 0, 64 0 0, 64 0 56, 64 26 84, 64 52 56', dim(C.plaster, 0.24)),
    patch('20 52 0, 44 52 0, 44 52 38, 20 52 38', C.door),
    patch('64 39 20, 64 13 20, 64 13 46, 64 39 46', '#ffd873'),
  ]) +
  solid([
    patch('-8 26 90, 74 26 90, 74 60 53, -8 60 53', flat(C.terra)),
    repeat(4, i => seam(`${i * 17 + 8} 29 86, ${i * 17 + 8} 58 56`, dim(C.terra, 0.4), 4)),
    patch('74 60 53, 74 26 90, 74 -8 53, 74 -8 45, 74 26 81, 74 60 45', lit(C.terra, 0.4)),
  ])

/** A house on its plot, ready to be moved. */
const layout = () =>
  solid(patch('-26 -26 0, 90 -26 0, 90 78 0, -26 78 0', flat(C.leaf)), 7) +
  line(open([spot(-17, -17), spot(81, -17), spot(81, 69), spot(-17, 69), spot(-17, -17)]), C.white, 6.5, {
    strokeDasharray: '12 11',
  }) +
  cottage()

/**
 * Three discs, painted from the largest down, or the tyre would cover the rest. A radius of 20
 * gives a rim of 13.2 and a hub of 5.2, so 6.8 of tyre stay visible.
 */
const wheel = (x: number, y: number, radius: number, rim: string, hub: string) =>
  circle(x, y, radius, IRON) + circle(x, y, radius * 0.66, flat(rim)) + circle(x, y, radius * 0.26, hub)

/**
 * Funnel and dome come before the boiler, which hides their feet: the dome goes down to y = -16,
 * the boiler starts at -24. The small front wheel sits lower than the others, so that all three
 * end at nearly the same ground, 57 and 58. The rod joins the centres of the two large wheels and
 * has to follow them.
 */
const engine = () =>
  solid([
    path('M20 -24L16 -56H42L38 -24Z', round(IRON)) + rect(11, -64, 36, 13, flat(C.red), 5),
    path('M-12 -16Q-12 -36 0 -36T12 -16Z', flat(C.gold)),
    rect(-24, -24, 76, 46, polished(C.jade), 12) + rect(36, -27, 22, 52, round(IRON), 8),
    line('M-2 -22V20M18 -22V20', C.gold, 6),
    rect(-58, -50, 44, 74, flat(C.jade), 5) + rect(-49, -38, 26, 25, '#fff0c0', 4),
    rect(-66, -60, 60, 16, flat(C.red), 7),
  ]) +
  solid([
    path('M40 20H58L72 50H40Z', flat(C.gold)) + rect(-60, 16, 112, 14, flat(C.red), 5),
    wheel(-38, 38, 20, C.red, C.gold) + wheel(4, 38, 20, C.red, C.gold) + wheel(38, 44, 13, C.red, C.gold),
    line('M-38 38H4', '#dfe6ea', 6),
  ])

/** The farm truck, laden. */
const truck = () => {
  // One entry for each fruit: the index also gives the place, 14 further right each time, with odd
  // ones 8 higher. Fruit 1 sits at (-40, -22).
  const load = [C.red, C.leaf, C.gold, C.red, C.leaf]
  // Back to front: the side board hides the lower part of the load, and the cab covers the last
  // fruit, which reaches x = 16 while the cab begins at 4. The wheels come last, over the chassis.
  return (
    solid([
      load.map((colour, i) => circle(i * 14 - 54, i % 2 ? -22 : -14, 14, ball(colour))).join(''),
      rect(-68, -12, 74, 38, flat(C.woodLit), 5) + line('M-64 6H2M-44 -8V22M-18 -8V22', C.wood, 4),
    ]) +
    solid([
      path('M4 28V-32Q4 -42 14 -42H32Q40 -42 44 -34L54 -10L66 -5Q72 -2 72 6V28Z', flat('#4fa6cf')),
      path('M14 -31H30Q34 -31 36 -27L43 -8H14Z', '#e2f7f7'),
      rect(-68, 22, 144, 11, dim(C.slate, 0.4), 5) + circle(67, 9, 6.5, C.gold),
    ]) +
    solid(wheel(-38, 36, 19, C.paper, C.goldDim) + wheel(44, 36, 19, C.paper, C.goldDim))
  )
}

/** A roof with turned-up ends; `width` from tip to tip. */
const eave = (y: number, width: number, height: number, colour: string) => {
  // The upper edge from ridge to tip, without its starting point, which the path below supplies.
  // For y = 22, width = 124, height = 28 the tip is (62, 16).
  const outer = `Q${width * 0.22} ${y - height * 0.5} ${width / 2} ${y - 6}`
  // With those numbers it starts at (0, -6) and returns to (0, 28). It closes along x = 0, where
  // the mirrored half joins it.
  const half = path(`M0 ${y - height}${outer}Q${width * 0.46} ${y + 5} 0 ${y + 6}Z`, flat(colour))
  // The sign mirrors the rib: side 1 gives (24.8, 18) to (9.92, 2.4), side -1 the same with
  // negative x.
  const ribs = [-1, 1].map(side => `M${side * width * 0.2} ${y - 4}L${side * width * 0.08} ${y - height * 0.7}`)
  // The ribs are joined without a separator, since a comma before the next M would break the path.
  // They go on top of both halves.
  return half + flip(half) + crease(ribs.join(''), colour, 3)
}

/**
 * From the ground up: an eave covers the top of its wall, and the next wall stands before that
 * eave's ridge. When a storey moves, its wall, posts and eave have to move together.
 */
const pagoda = () =>
  solid([
    rect(-46, 44, 92, 15, flat(C.stone), 5),
    rect(-32, 18, 64, 30, flat(C.plaster)) + path('M-11 48V32Q0 20 11 32V48Z', C.red),
    line('M-28 20V46M28 20V46', C.red, 7),
    eave(22, 124, 28, C.jade),
    rect(-24, -14, 48, 18, flat(C.plaster)) + line('M-19 -12V2M0 -12V2M19 -12V2', C.red, 6),
    eave(-10, 100, 26, C.jade),
    rect(-15, -38, 30, 13, flat(C.plaster)) + line('M-10 -36V-28M10 -36V-28', C.red, 5),
    eave(-34, 74, 28, C.jade),
    circle(0, -63, 7, C.gold),
  ])

/** The pedlars' stall: a clay pot as large as a cart wheel under the booth's green roof. */
const teaBooth = () =>
  solid(line('M-52 -34V46M52 -34V46', C.wood, 9)) +
  solid(teapot(CLAY)) +
  solid(rect(-62, 38, 124, 20, flat(C.woodLit), 7)) +
  solid(eave(-38, 144, 30, C.jade))

/** Striped cloth over counter and door. */
const shop = () => {
  // Below, a stripe is 24 wide, above 20, and the steps are the same, so neighbours touch. Stripe
  // 0 spans -60 to -36 below, stripe 4 ends at 60. Even ones are red, so an odd count gives red at
  // both ends.
  const stripe = (i: number) =>
    path(
      `M${i * 24 - 60} -18L${i * 20 - 50} -54H${i * 20 - 30}L${i * 24 - 36} -18V-8q-12 14 -24 0Z`,
      i % 2 ? C.white : C.red,
    )
  // The awning comes last and hides the top of the wall. Its scallops hang to y = -1, clear of
  // window and door, which start at 8. The goods follow the sill and rest on it.
  return (
    solid([
      rect(-50, -30, 100, 86, flat(C.plaster), 5),
      rect(-41, 8, 48, 30, flat('#a9dfe8'), 4) + line('M-41 40H7', C.wood, 7),
      circle(-29, 29, 8, C.terra) + circle(-13, 29, 8, C.leaf),
      rect(15, 8, 28, 48, flat(C.door), 4) + circle(22, 33, 3.6, C.gold),
    ]) + solid(repeat(5, stripe))
  )
}

/** A barn with its door open and sacks inside. */
const storehouse = () => {
  // Symmetrical around x, with the foot at x ± 15 and the neck at x ± 7. The neck at y = 22 is
  // where the red ties go.
  const sack = (x: number, colour: string) =>
    path(
      `M${x - 15} 54Q${x - 20} 28 ${x - 7} 22L${x - 9} 14H${x + 9}L${x + 7} 22Q${x + 20} 28 ${x + 15} 54Z`,
      flat(colour),
    )
  // The ties are drawn separately and must follow the sacks: for x = 14 the neck runs from 7 to
  // 21, as the second tie does. The left sack is painted later and overlaps the right one by 3 at
  // the foot.
  return (
    solid([
      rect(-50, -20, 100, 76, flat(C.brick), 4) + rect(-34, -2, 68, 58, dim(C.woodDim, 0.4), 4),
      sack(14, '#f0d49a') + sack(-13, '#fbe6b8') + line('M-20 22H-6M7 22H21', C.red, 5),
    ]) +
    solid([
      path('M-66 -8L-38 -50Q0 -62 38 -50L66 -8Z', flat(C.slate)),
      crease('M-34 -46L-46 -12M34 -46L46 -12', C.slate, 4),
      circle(0, -30, 18, C.gold) + sign('仓', 0, -30, 24, '#8a4a20'),
    ])
  )
}

/** Eight gondolas. */
const bigWheel = () => {
  // Four colours for eight gondolas, so opposite ones match.
  const colours = [C.red, C.gold, C.jade, C.slate]
  // Eighths of a turn, clockwise from the top.
  const gondola = (i: number) => {
    const angle = (i * Math.PI) / 4
    // The hub is at (0, -8), and y grows downwards, hence the minus before the cosine: i = 0 gives
    // (0, -56), i = 2 gives (48, -8).
    return circle(Math.sin(angle) * 48, -8 - Math.cos(angle) * 48, 12.5, flat(colours[i % 4]))
  }
  // Four full diameters, 45 degrees apart, make eight spokes. They are drawn around (0, 0) and
  // turned before moving to the hub, and end at 45 beneath the gondolas at 48. Gondolas and hub
  // come last to cover the ends and the crossing.
  return (
    solid(line('M0 -6L-32 58M0 -6L32 58', C.wood, 11) + rect(-46, 52, 92, 13, flat(C.wood), 5)) +
    solid(
      [
        circle(0, -8, 46, 'none', { stroke: C.goldDim, strokeWidth: 7 }),
        repeat(4, i => at(0, -8, line('M0 -45V45', C.woodLit, 5), 1, i * 45)),
      ],
      2,
    ) +
    solid(repeat(8, gondola) + circle(0, -8, 13, flat(C.red)), 3)
  )
}

/** A cupboard with old treasures. */
const cabinet = () =>
  solid([
    rect(-50, -52, 100, 112, flat(C.wood), 8) + rect(-56, -62, 112, 19, flat(C.woodLit), 7),
    rect(-39, -38, 34, 31, '#fff0c4', 4) + rect(5, -38, 34, 31, '#fff0c4', 4),
    rect(-39, 1, 34, 31, '#fff0c4', 4) + rect(5, 1, 34, 31, '#fff0c4', 4),
    clock(-22, -22, 12) + path('M12 -10Q8 -33 17 -33H27Q36 -33 32 -10Z', C.slate),
    rect(-33, 8, 22, 23, C.leafDim, 3) + star(22, 17, 14),
    rect(-39, 39, 78, 14, C.woodLit, 4) + circle(0, 46, 4.5, C.gold),
  ])

/** Land still to be won. */
const wasteland = () =>
  solid(
    path('M-62 8L0 -24L62 8L0 40Z', flat(C.earth), { stroke: C.earth, strokeWidth: 6, strokeLinejoin: 'round' }),
    4,
  ) +
  line('M-42 8L0 -13L42 8L0 29Z', C.white, 5.5, { strokeDasharray: '11 9' }) +
  solid([leaf(-10, 10, 30, -150, C.leaf), leaf(-10, 10, 32, -50, C.leafDim)], 3) +
  solid(line('M24 12V-46', C.wood, 7) + path('M26 -48L62 -35L26 -20Z', flat(C.red)), 3)

/**
 * The functions are listed, not called, so nothing is drawn on import. Changing cottage alters two
 * buttons, since layout draws it too. The index spreads this table last, so its slugs win over
 * equal ones elsewhere.
 */
export const PLACES: Icons = {
  house: ['回主屋', cottage],
  layout: ['布局', layout],
  shop: ['商店', shop],
  storehouse: ['仓库', storehouse],
  teabooth: ['货郎茶摊', teaBooth],
  train: ['火车', engine],
  truck: ['货运站', truck],
  rarebuilding: ['珍稀建筑', bigWheel],
  wonder: ['奇观建筑', pagoda],
  cabinet: ['收藏', cabinet],
  wasteland: ['荒地', wasteland],
}
