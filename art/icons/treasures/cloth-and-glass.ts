/** Finds of cloth, glass and porcelain. */
import { at, circle, each, ellipse, flip, line, lit, path, rect, repeat, within } from '../../kit/index.ts'
import { stitches } from '../../kit/materials.ts'
import { C } from '../../palette.ts'
import { printed } from '../bodies/cloth.ts'
import { sign } from '../bodies/paper.ts'
import { flower, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, round, solid } from '../bodies/shade.ts'
import type { Icons } from '../icon.ts'
import { carved } from './wear.ts'

/**
 * Shared by the ink bottle, the spectacles and the seed jar.
 */
const GLASS = '#d3eeee'
/**
 * The ground of the shards in the wind chime, and the second colour of the flowers painted on
 * them.
 */
const PORCELAIN = '#f4f6f2'
const BLUE = '#3f6fae'

/** There is a piece of blue sea in the large one. */
const marbles = () => {
  // Each marble is drawn with radius 40 and then scaled by radius / 40: 46 gives 1.15 and 22 gives
  // 0.55. What lies inside is therefore drawn for 40, whatever the final size. The clip has radius
  // 37 and leaves a ring of 3 in the colour of the glass. The 2 for solid stands outside the
  // scaling and is the same for large and small marbles.
  const glass = (x: number, y: number, radius: number, colour: string, inside: string) =>
    solid(
      at(
        x,
        y,
        circle(0, 0, 40, ball(colour)) +
          within('M-37 0A37 37 0 1 1 37 0A37 37 0 1 1 -37 0Z', inside) +
          gloss('M-25 -12Q-20 -26 -6 -29', 6, 0.95) +
          circle(22, 20, 4, C.white, { opacity: 0.6 }),
        radius / 40,
      ),
      2,
    )
  // Both layers of water are drawn from x -40 to about 40, wider than the clip of 37, so they meet
  // the glass without a gap. The darker one starts lower and covers part of the lighter one; foam
  // and sail come on top.
  const sea = [
    path('M-40 4q10 -12 20 -3t20 -4t20 0t20 -2V40H-40Z', '#3f93c8') +
      path('M-40 16q12 -10 22 -2t20 -4t20 1t18 -2V40H-40Z', '#2a6aa8'),
    line('M-34 2q8 -9 15 -2M4 -2q8 -7 15 0M-16 14q8 -7 15 0', C.white, 3.4),
    path('M2 -6L4 -24L16 -8Z', C.white),
  ]
  // Stays within the clip of radius 37, so the small marbles show clear glass around the whole
  // ribbon.
  const twist = (colour: string) => path('M-26 18Q-10 -34 28 -18Q14 -2 12 10Q-4 30 -26 18Z', colour)
  return (
    glass(10, -10, 46, '#a5dcee', sea.join('')) +
    glass(-38, 32, 22, '#ffe3a0', twist(C.terra)) +
    glass(32, 44, 17, '#c5eab0', twist(C.leafDim))
  )
}

/** Small enough for the palm of a hand. */
const tigerShoes = () => {
  // Built once and used twice. The order inside matters: the sole, then the upper, the opening,
  // the ears and last the face, which all lie on the upper. A change to the face reaches both
  // shoes.
  const shoe = solid(
    [
      path('M-52 16Q0 42 52 14V26Q0 48 -52 28Z', flat('#fff1d6')),
      path('M-52 14C-54 -16 -34 -24 -14 -18H24Q50 -18 52 12Q0 36 -52 14Z', ball('#f6b73f')),
      path('M-10 -18Q8 -4 28 -17Q44 -14 46 2Q14 10 -12 -2Z', C.redDim) + line('M-10 -17Q8 -2 30 -16', C.red, 4),
      circle(-40, -20, 10, flat(C.red)) +
        circle(-8, -22, 10, flat(C.red)) +
        circle(-40, -20, 4, C.gold) +
        circle(-8, -22, 4, C.gold),
      circle(-38, -1, 8, C.white) +
        circle(-15, -1, 8, C.white) +
        circle(-37, 0, 4.4, C.ink) +
        circle(-14, 0, 4.4, C.ink),
      sign('王', -26, -15, 15) + ellipse(-26, 8, 5, 3.6, C.red) + line('M-35 14q9 7 18 0', C.redDim, 3.4),
      crease('M16 18l4 -9M28 15l4 -9M40 11l3 -8', '#f6b73f', 4),
    ],
    3,
  )
  // The lower shoe is drawn later and slightly larger, 1.04 against 0.94, so it overlaps the other
  // and looks nearer.
  return at(12, -24, shoe, 0.94) + at(-8, 24, shoe, 1.04)
}

/** At its bottom there is still a little blue. */
const inkBottle = () => {
  // Serves as the glass and as the clip for the ink. The ink is a plain rectangle as wide as the
  // bottle, and without the clip its lower corners would stick out past the rounded ones.
  const bottle = 'M-24 -20L-46 0V44Q-46 56 -34 56H34Q46 56 46 44V0L24 -20Z'
  // The pen is painted first, so the bottle covers its lower end and it seems to lean behind. The
  // label, the cap and the glass follow in one group.
  return (
    solid([line('M30 18L66 -58', C.redDim, 9) + path('M24 34L26 14L36 18Z', C.goldDim)], 2) +
    solid([
      path(bottle, flat(GLASS)) + within(bottle, rect(-46, 34, 92, 22, '#3f66b8') + ellipse(0, 34, 44, 5, '#6f92d6')),
      crease('M-30 -6L-34 2', GLASS) + gloss('M-37 6V40', 6, 0.95),
      rect(-28, -2, 56, 32, C.paper, 4) + rect(-28, -2, 56, 6, '#3f66b8', 3) + sign('墨水', 0, 16, 21, '#2f4a86'),
      rect(-26, -50, 52, 32, round(C.ink), 7) + crease('M-16 -45V-24M-6 -45V-24M4 -45V-24M14 -45V-24', C.ink, 2.4),
    ])
  )
}

/** Made of shards of china. */
const windChime = () => {
  const shards = [
    'M-10 -12L8 -15L13 4L2 15L-11 8Z',
    'M-12 -9L4 -15L12 -2L8 13L-9 11Z',
    'M-8 -14L11 -10L10 9L-3 15L-13 2Z',
  ]
  // i chooses two things at once: the outline by i % 3 and the pattern by i % 2. The chime asks
  // for 0 to 4, and no two of these look alike: 0 and 3 share an outline, but 0 has a flower and 3
  // a wave.
  const shard = (i: number) =>
    solid(
      [
        path(shards[i % 3], flat(PORCELAIN)),
        i % 2 ? line('M-7 2q5 -8 9 0t7 -2', BLUE, 3) : flower(0, 0, 8, BLUE, PORCELAIN),
      ],
      2,
    )
  // Hangs shard i at the height drop and shard i + 1 at 34 below it. The thread is painted first
  // and ends at drop + 32, hidden behind the lower shard. The turns run against each other from
  // string to string: -30 and 20 for the first, 21 and -19 for the last.
  const string = (x: number, drop: number, i: number) =>
    line(`M${x} -34V${drop + 32}`, C.woodDim, 2) +
    at(x, drop, shard(i), 1, i * 17 - 30) +
    at(x + 1, drop + 34, shard(i + 1), 0.9, 20 - i * 13)
  // The red cord comes first, since its ends at y -38 have to vanish behind the wooden beam. The
  // knob is painted last, over the peak of the cord.
  return (
    line('M-46 -38L0 -64L46 -38', C.red, 4) +
    string(-46, -10, 0) +
    string(-16, 0, 1) +
    string(16, -8, 2) +
    string(46, 2, 3) +
    solid(carved('M-60 -44Q0 -52 60 -44V-34Q0 -42 -60 -34Z', C.woodLit, 'chime'), 3) +
    solid(circle(0, -62, 5, C.gold), 1)
  )
}

/** One leg is tied on with thread. */
const spectacles = () => {
  const horn = '#8a5a44'
  // The frame is a full disc of radius 31 with the glass, radius 22, laid over it, which leaves a
  // ring 9 wide. x moves the highlights along with the lens.
  const lens = (x: number) =>
    circle(x, 14, 31, horn) +
    circle(x, 14, 22, flat(GLASS)) +
    gloss(`M${x - 13} 11L${x - 3} -1M${x - 5} 17L${x + 5} 5`, 4, 0.9)
  // The side pieces come first and lie behind the frame. The bridge is drawn before the lenses, so
  // their rings cover its two ends. The red thread follows last, around the left hinge.
  return (
    solid(line('M-56 2C-62 -34 -50 -52 -30 -50M56 2C62 -34 50 -52 30 -50', horn, 8), 3) +
    solid([line('M-6 8Q0 -2 6 8', horn, 8), lens(-32), lens(32)], 3) +
    solid(line('M-62 -5L-50 1M-63 -11L-51 -5M-63 -17L-51 -11M-57 2l-9 9M-57 2l-2 12', C.red, 3.4), 1)
  )
}

/** Seven different cloths, sewn together. */
const patchBag = () => {
  // The outline that cuts the patches to shape. They are drawn with straight edges and reach
  // beyond it on the sides.
  const body = 'M-34 -22C-56 0 -60 50 -40 56Q0 64 40 56C60 50 56 0 34 -22Z'
  // Matched to the places below by index, so both lists need the same length; a patch without a
  // cloth would get no colour.
  const cloths = [C.red, '#f7d27a', C.slate, C.leaf, C.pink, C.plum, C.terra]
  // Neighbours share an edge or overlap a little, so no gap shows between them. At x 16 to 32, for
  // instance, the third patch reaches down to 12 while the sixth starts at 8 and covers it there.
  // The stitches repeat these edges as numbers of their own and have to follow when a patch is
  // moved.
  const places = [
    'M-64 -24H-18V10H-64Z',
    'M-18 -24H16V8H-18Z',
    'M16 -24H64V12H16Z',
    'M-64 10H-24V64H-64Z',
    'M-24 8H4V64H-24Z',
    'M4 8H32V64H4Z',
    'M32 12H64V64H32Z',
  ]
  const prints =
    flower(-40, -4, 9, '#fff1d6') +
    flower(-10, 36, 10, C.white) +
    each('26 -10, 36 -2, 24 2, 44 -12', (x, y) => circle(x, y, 3, '#fff1d6'))
  // The gathered neck is painted first, so the bag covers its lower edge. Inside the clip the
  // prints lie over the patches and the stitches over both; the red string closes the neck at the
  // end.
  return (
    solid(
      path('M-30 -24L-44 -54Q-20 -46 0 -52T44 -54L30 -24Z', flat(C.slate)) +
        crease('M-20 -48L-14 -26M0 -50V-26M20 -48L14 -26', C.slate, 3),
    ) +
    solid([
      within(body, [
        ...places.map((d, i) => path(d, flat(cloths[i]))),
        prints,
        stitches('M-64 10H-18M-18 -24V8M-24 8H32M16 -24V8M32 12H64M-24 8V64M4 8V64M32 12V64', C.white, 2.6),
      ]),
      crease('M-24 -14Q-30 -2 -28 8M24 -14Q30 -2 28 8', C.ink, 2, 0.25),
    ]) +
    solid([line('M-34 -23Q0 -14 34 -23', C.red, 8), line('M10 -18Q16 -2 8 10M12 -18Q28 -8 30 6', C.red, 4)], 2)
  )
}

/** The label says the year. */
const seedJar = () => {
  // Scatters the seeds by arithmetic, not by chance, so the picture is the same each time. Six
  // share a row, and rows are 10 apart. Seed 7 gets x = 161 % 66 - 33 = -4 and y = 18, with the
  // second colour. Those near the sides would reach past the glass; the clip where they are used
  // cuts them off.
  const seeds = repeat(26, i =>
    ellipse(((i * 23) % 66) - 33, 8 + Math.floor(i / 6) * 10, 5, 3.4, ['#f6d38a', '#c98a4c', '#e9b45c'][i % 3]),
  )
  const cloth =
    path('M-38 -34L-46 -14Q-32 -22 -20 -14T4 -14T28 -14T46 -14L38 -34Z', flat(C.red)) +
    rect(-35, -54, 70, 24, round(lit(C.red, 0.1)), 10)
  // The leaves are painted first and stand behind the lid. The label covers the seeds, the
  // highlight comes after it so that the glass seems to lie in front, and the cloth goes over the
  // top of the jar.
  return (
    solid([leaf(-2, -50, 26, -130, C.leafDim), leaf(-2, -50, 26, -48, C.leaf)], 2) +
    solid([
      rect(-42, -30, 84, 90, flat(GLASS), 18) +
        within('M-36 4H36V42Q36 54 24 54H-24Q-36 54 -36 42Z', rect(-36, 2, 72, 54, '#b5713c') + seeds),
      rect(-27, 6, 54, 38, C.paper, 4) + sign('春种', 0, 18, 20, C.leafDim) + sign('1978', 0, 35, 15, '#9a6a4a'),
      gloss('M-34 -12V36', 5, 0.95),
    ]) +
    solid(
      [
        cloth,
        each('-22 -44, -4 -40, 14 -46, 27 -38, -26 -24, 4 -23, 28 -24', (x, y) => circle(x, y, 3, '#fff1d6')),
        line('M-37 -33Q0 -27 37 -33', C.woodLit, 5),
      ],
      3,
    )
  )
}

/** One of its long white sleeves is gone. */
const operaRobe = () => {
  const silk = '#d0435f'
  const body = 'M-22 -50H22L36 -40C34 -10 38 22 44 54Q0 66 -44 54C-38 22 -34 -10 -36 -40Z'
  // Only the left sleeve is drawn; flip makes the right one from it, so both stay equal.
  const sleeve = path('M-22 -49L-36 -42L-66 -8L-48 12L-30 -8Z', flat(silk)) + line('M-64 -6L-48 10', C.gold, 6)
  // Eight waves of 12 run from x -46 to 50, wider than the hem, which ends at 44 on either side.
  // Call it only inside a clip to the body.
  const waves = (y: number, colour: string) => line(`M-46 ${y}q6 -9 12 0t12 0t12 0t12 0t12 0t12 0t12 0t12 0`, colour, 5)
  // The long white sleeve is painted first, and only on the right, so the edge of the red one
  // covers the place where it begins. The body follows and hides the inner ends of both sleeves.
  return (
    solid(
      path('M64 -6L48 12C56 24 46 36 52 48C58 58 70 60 76 50C68 40 80 20 64 -6Z', flat(C.white)) +
        crease('M59 8C64 22 57 36 64 49', '#cfc3c8'),
      3,
    ) +
    solid(sleeve + flip(sleeve)) +
    solid([
      printed(body, silk, [
        [-18, 8, 13, '#ffd96a'],
        [20, 20, 14, '#fff1d6'],
      ]),
      within(body, waves(44, C.sky) + waves(52, C.gold)),
      path('M-24 -51L0 -8L24 -51L13 -53L0 -27L-13 -53Z', flat('#3f86ab')) + line('M-18 -48L0 -15L18 -48', C.gold, 2.4),
      crease('M0 -8V58', silk, 2.6) + each('2, 18, 34', y => circle(0, y, 4, C.gold)),
    ])
  )
}

/** Its chimney has a small nick. */
const oilLamp = () => {
  // The nick is the point -5, -61 in the upper edge, cut in between -13, -68 and 1, -66.
  const chimney = 'M-12 -8C-26 -24 -22 -40 -12 -50L-13 -68L-5 -61L1 -66L13 -66L12 -50C22 -40 26 -24 12 -8Z'
  // The handle lies at the back. The chimney ends at y -8 and the metal collar, from -10 to 7, is
  // painted after it and hides that edge, so the two must be moved together.
  return (
    solid(line('M26 26C54 18 52 50 28 44', C.pine, 8), 3) +
    solid(
      [
        path(chimney, '#fff3c4'),
        path('M0 -44Q13 -24 0 -12Q-13 -24 0 -44Z', C.terra) + path('M0 -32Q7 -20 0 -14Q-7 -20 0 -32Z', '#ffe07a'),
      ],
      3,
    ) +
    solid([
      path('M-32 32C-34 10 -18 6 0 6S34 10 32 32C30 46 14 48 12 54H-12C-14 48 -30 46 -32 32Z', ball(C.jade)) +
        rect(-26, 52, 52, 11, round(C.pine), 5),
      rect(-17, -10, 34, 17, round(C.goldDim), 4) +
        crease('M-9 -7V4M0 -7V4M9 -7V4', C.goldDim) +
        line('M17 -2H27', C.goldDim, 4) +
        circle(29, -2, 5, C.gold),
      flower(-2, 29, 13, '#fff1d6') + gloss('M-25 26Q-24 16 -15 13', 5, 0.7),
    ])
  )
}

/**
 * The functions are stored, not called, so loading the module draws none of these finds.
 */
export const CLOTH_AND_GLASS: Icons = {
  oillamp: ['煤油灯', oilLamp],
  marbles: ['玻璃弹珠', marbles],
  tigershoes: ['虎头鞋', tigerShoes],
  inkbottle: ['墨水瓶', inkBottle],
  windchime: ['风铃', windChime],
  spectacles: ['老花镜', spectacles],
  patchbag: ['布口袋', patchBag],
  seedjar: ['种子罐', seedJar],
  operarobe: ['戏服', operaRobe],
}
