/** What grows: grain and beans, the animals' gifts, the orchard and the wood. */
import { at, circle, dim, each, ellipse, g, line, lit, path, repeat, turned } from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { apple, fish, peach, peanut } from '../bodies/food.ts'
import { sign } from '../bodies/paper.ts'
import { ear, leaf } from '../bodies/plants.ts'
import { ball, crease, flat, gloss, round } from '../bodies/shade.ts'
import { basket, bottle, crock, openSack } from '../bodies/vessels.ts'
import type { Icons } from '../icon.ts'

const GRAIN = '#f6bf3c'
const STRAW = '#d9a441'

/** A stalk that bends over under its grains, to the left (-1) or right (1). */
function droopingEar(side: number, reach: number, top: number, drop: number) {
  // Start, control point and end of one quadratic curve. With side 1, reach 62, top -66 and drop
  // 74 they are 0,30 then 15.5,-66 then 62,8: up, over and down. A side of -1 mirrors the x
  // values.
  const [from, over, to] = [
    [0, 30],
    [side * reach * 0.25, top],
    [side * reach, top + drop],
  ]
  // Evaluates that curve at t for one axis, 0 for x and 1 for y. The stalk is drawn from the same
  // three points, so the grains stay on it whatever the reach. For the example above, t 0.5 gives
  // 23.25,-23.5.
  const place = (t: number, i: 0 | 1) => (1 - t) ** 2 * from[i] + 2 * t * (1 - t) * over[i] + t * t * to[i]
  const grains = repeat(7, i => {
    // Seven steps run from 0.46 to 1, so the lower stalk stays bare and the last pair sits at the
    // tip. More grains need a smaller step, or they run off the end of the stalk.
    const t = 0.46 + i * 0.09
    // The stalk's direction is measured by looking 0.02 further along. At the tip this reads t
    // 1.02, which is harmless because the formula simply continues the curve. The result is turned
    // from radians into degrees for turned.
    const turn = (Math.atan2(place(t + 0.02, 1) - place(t, 1), place(t + 0.02, 0) - place(t, 0)) * 180) / Math.PI
    // The ellipse is centred at x 7, not 0, so turning swings it out from the stalk while its
    // inner end, at x -2, still touches.
    const grain = (tilt: number) =>
      turned(turn + tilt, ellipse(7, 0, 9, 5.4, ball(GRAIN), { stroke: dim(GRAIN, 0.4), strokeWidth: 1.4 }))
    return at(place(t, 0), place(t, 1), grain(-58) + grain(58))
  })
  // Inside the template each point array becomes text such as 0,30, which SVG accepts as a
  // coordinate pair.
  return line(`M${from}Q${over} ${to}`, '#9bb54a', 3.6) + grains
}

/** Heavy ears that hang to both sides of a tied sheaf. */
const rice = () =>
  g([
    leaf(-2, 36, 88, -98, C.leaf) +
      leaf(2, 36, 84, -76, C.leafLit) +
      leaf(6, 40, 62, -30, C.leafDim) +
      leaf(-6, 40, 62, -150, C.leafDim),
    droopingEar(-1, 62, -66, 74) + droopingEar(1, 62, -66, 74) + droopingEar(1, 20, -96, 46),
    path('M-12 20H12L22 54Q0 60 -22 54Z', round(C.leaf)),
    crease('M-6 26L-10 52M0 26V54M6 26L10 52', C.leaf),
    line('M-12 24Q0 30 12 24', C.red, 8),
  ])

/** Straight ears with long awns, tied in the middle. */
function wheat() {
  // A stalk is drawn lying along the x axis and then turned about its foot at 0,34. As y grows
  // downwards, -90 stands straight up.
  const stalk = (angle: number, length: number) => {
    const awns = repeat(5, i => line(`M${length - 34 + i * 8} 0l22 ${(i % 2 ? 1 : -1) * 13}`, '#e0a63c', 2.2))
    return at(
      0,
      34,
      line(`M0 0H${length - 40}`, STRAW, 4.5) + awns + at(length - 50, 0, ear(0, 0, 0, '#eda63a', 5, 9)),
      1,
      angle,
    )
  }
  // The angles mirror each other around -90, by 32 and by 16 degrees, and the lengths grow towards
  // the middle. The longest stalk comes last and lies in front; the binding follows, over all the
  // stems.
  const sheaf = [
    stalk(-122, 88) + stalk(-58, 88) + stalk(-106, 98) + stalk(-74, 98) + stalk(-90, 104),
    path('M-7 22H7L18 56Q0 62 -18 56Z', round(STRAW)),
    line('M-9 24Q0 29 9 24', C.slate, 8),
  ]
  return sheaf.join('')
}

const bean = (x: number, y: number, turn = 0) =>
  at(x, y, ellipse(0, 0, 10, 8, ball('#f7c64a')) + ellipse(3, 2, 2.6, 1.5, '#a8703a'), 1, turn)

function cotton() {
  const boll = (x: number, y: number, size: number) =>
    at(
      x,
      y,
      path('M-26 10L-10 28L0 16L10 28L26 10L0 36Z', '#a8703a') +
        circle(-14, 0, 16, ball('#fffaf0')) +
        circle(14, 0, 16, ball('#fffaf0')) +
        circle(0, -13, 17, ball('#fffaf0')) +
        circle(0, 8, 15, ball('#fff6e8')) +
        crease('M-2 -2Q-8 4 -14 4M2 -2Q8 4 14 4', '#e3cfb4'),
      size,
    )
  return g([
    line('M4 56Q-2 20 -18 8M2 40Q18 20 26 16', '#9a6a4b', 6),
    leaf(4, 50, 36, -10, C.leaf) + leaf(-2, 44, 34, -165, C.leafDim),
    boll(27, 8, 0.86) + boll(-18, -18, 1.18),
  ])
}

const eggs = () =>
  basket(
    each('-24 -16 -12, 24 -16 12, 0 -22 0', (x, y, turn) =>
      at(
        x,
        y,
        path('M0 -24C14 -24 21 -4 21 6C21 18 12 24 0 24S-21 18 -21 6C-21 -4 -14 -24 0 -24Z', ball('#f3b883')),
        1,
        turn,
      ),
    ),
  )

/** A full pot, running over. */
const honey = () =>
  crock(
    '#b8703f',
    line('M10 -40L26 -62', C.woodLit, 8) +
      path('M-32 -42H32V-30Q28 -8 20 -12T8 -18Q2 12 -8 6T-14 -16Q-30 -4 -32 -30Z', flat(C.gold)) +
      gloss('M-22 -34H4', 5) +
      sign('蜜', 0, 28, 28, '#fff0c0'),
  )

/** A shorn fleece, tied for the market. */
function fleece() {
  // The swirl is measured in shares of r, so it grows with its curl: r 20 starts it 8 to the left
  // with an arc radius of 7.2. Its line width stays fixed.
  const curl = (x: number, y: number, r: number) =>
    circle(x, y, r, ball('#fbecd2')) +
    line(`M${x - r * 0.4} ${y}a${r * 0.36} ${r * 0.36} 0 1 1 ${r * 0.5} ${r * 0.3}`, '#d8b98e', 3.2)
  return g([
    each('-38 8 20, 36 8 20, -24 -14 22, 22 -16 22, 0 -24 22, -22 26 21, 20 27 21, 0 8 28', curl),
    line('M-6 -44Q10 0 -4 46', C.red, 8),
    path('M0 -2Q-14 -22 -24 -14T0 2Q14 -22 24 -14T0 2L12 20L2 14L-8 22Z', flat(C.red)) + circle(0, -1, 6, C.redDim),
  ])
}

const milk = () =>
  bottle(
    '#fffaf0',
    C.slate,
    path('M-30 14Q-16 4 -4 16T18 22T30 12V34Q14 42 0 34T-30 38Z', '#7a5a58') + ellipse(-12, 2, 7, 5, '#7a5a58'),
  )

const fishes = () => at(-4, -20, fish(0, 0, 96), 1, 12) + at(6, 20, fish(0, 0, 100, C.slate), 1, 12)

/** Round timber: bark at the side, rings at the sawn end. */
const log = (x: number, y: number) =>
  at(
    x,
    y,
    path('M0 -17L-58 -35A17 17 0 0 0 -58 -1L0 17Z', flat('#a5683f'), { transform: 'rotate(6)' }) +
      crease('M-50 -20L-14 -9M-46 -8L-22 -1', '#a5683f') +
      circle(2, 0, 18, '#8c5535') +
      circle(2, 0, 15, ball('#f0c68b')) +
      line('M-4 0a6 6 0 1 1 6 6M-8 3a11 11 0 0 0 12 8', '#c98f55', 2.2),
  )
/**
 * The upper log is painted last; otherwise the right-hand log's bark, which reaches back to the
 * left, would cut across its sawn end.
 */
const timber = () => log(-22, 24) + log(24, 28) + log(0, -8)

function bamboo() {
  const pole = (x: number, top: number, colour: string) => {
    // Joints start 18 below the top and lie 25 apart. The pole with top -52 has room for four, the
    // last at 41. A fourth on the others would fall at 59 or 53, past the foot at 52.
    const joints = repeat(
      top < -50 ? 4 : 3,
      i =>
        line(`M${x - 10} ${top + 18 + i * 25}h20`, dim(colour, 0.3), 3.5) +
        line(`M${x - 9} ${top + 22 + i * 25}h18`, lit(colour, 0.5), 2),
    )
    return (
      path(`M${x - 10} ${top}V52h20V${top}Z`, round(colour)) +
      joints +
      ellipse(x, top, 10, 4.5, lit(colour, 0.6)) +
      ellipse(x, top, 6, 2.4, dim(colour, 0.3))
    )
  }
  return g([
    pole(-22, -34, '#7fbb3f') + pole(22, -40, '#6fae42') + pole(0, -52, '#95cf4e'),
    leaf(24, -26, 34, -30) +
      leaf(24, -22, 32, 14, C.leafDim) +
      leaf(-24, -16, 32, 200) +
      leaf(-24, -14, 30, 160, C.leafDim),
    line('M-33 26Q0 36 33 26', '#e3b566', 8),
  ])
}

const apples = () => at(22, -14, apple(0, 0, 66), 1, 10) + at(-16, 12, apple(0, 0, 78), 1, -8)
const peaches = () => at(24, -16, peach(0, 0, 64), 1, 12) + at(-16, 10, peach(0, 0, 80), 1, -6)

/** Fresh leaves drying on a flat bamboo tray. */
function tea() {
  const heap = repeat(26, i => {
    // A step of 137.5 degrees throws neighbouring leaves to different sides. Eight steps make
    // 1100, which is 20 past three full turns, so the leaves do not line up in rows.
    const turn = i * 137.5
    // The distance from the middle shrinks from 30 to 5 over the 26 leaves, turning the spiral
    // into a mound. The divisor must stay above the last index, or the distance reaches zero and
    // then turns negative.
    const reach = 30 * (1 - i / 30)
    const x = Math.cos((turn * Math.PI) / 180) * reach * 1.25
    // Halving the height while widening x by 1.25 flattens the spiral to suit the tray's oval. The
    // last term lifts later leaves, the final one by 22.5, so the heap rises towards its centre.
    const y = 6 + Math.sin((turn * Math.PI) / 180) * reach * 0.5 - i * 0.9
    return leaf(x, y, 25, turn, [C.leafDim, C.leaf, C.pine, C.leafLit][i % 4])
  })
  return g([
    ellipse(0, 26, 58, 29, '#b57b4c') + ellipse(0, 21, 58, 29, '#e8b26a') + ellipse(0, 21, 49, 23, '#c98f4e'),
    crease('M-40 13L20 41M-24 3L40 29M40 13L-20 41M24 3L-40 29', '#c98f4e', 2, 0.4),
    heap,
    leaf(0, -16, 28, -150, C.leaf) + leaf(0, -16, 28, -30, C.leaf) + leaf(0, -14, 32, -90, C.leafLit),
  ])
}

export const FIELD_GOODS: Icons = {
  rice: ['稻子', rice],
  wheat: ['麦子', wheat],
  soybean: [
    '黄豆',
    () =>
      openSack(
        '#f0b93e',
        each('-26 -12 20, -8 -22 60, 12 -22 10, 28 -12 50, 0 -8 0, -14 -4 30, 16 -5 70', (x, y, turn) =>
          bean(x, y, turn),
        ),
      ),
  ],
  peanuts: ['花生', () => at(16, -18, peanut, 0.8, -20) + at(-12, 12, peanut, 1, -34)],
  cotton: ['棉花', cotton],
  eggs: ['鸡蛋', eggs],
  milk: ['牛奶', milk],
  honey: ['蜂蜜', honey],
  fishes: ['鲜鱼', fishes],
  fleece: ['羊毛', fleece],
  timber: ['木料', timber],
  apples: ['苹果', apples],
  bamboo: ['竹子', bamboo],
  peaches: ['桃子', peaches],
  tea: ['茶叶', tea],
}
