/** What a villager is good at: a medal whose colour tells the family, and a mark that tells how it helps. */
import { at, circle, dim, fade, g, line, lit, path, repeat, turned } from '../kit/index.ts'
import { C } from '../palette.ts'
import { clock, heart, money } from './bodies/marks.ts'
import { sign } from './bodies/paper.ts'
import { ear, leaf } from './bodies/plants.ts'
import { flat, gloss, polished, solid } from './bodies/shade.ts'
import { basket } from './bodies/vessels.ts'
import { GOODS } from './goods/index.ts'
import type { Icons } from './icon.ts'
import { MATERIALS } from './items/materials.ts'
import { MONEY } from './items/money.ts'

type Mark = 'more' | 'less' | 'plus' | 'none'

/**
 * Points upwards around the origin, so a turn of 180 makes it point down without moving it.
 */
const ARROW = 'M0 -15L15 1H7V14H-7V1H-15Z'
/**
 * The same outline is painted twice. The lower copy has a dark stroke 8 wide that sticks out as a
 * border; the upper one has only a thin light edge.
 */
const arrow = (colour: string, turn = 0) =>
  turned(
    turn,
    path(ARROW, dim(colour, 0.5), { stroke: dim(colour, 0.5), strokeWidth: 8, strokeLinejoin: 'round' }) +
      path(ARROW, flat(colour), { stroke: lit(colour, 0.4), strokeWidth: 2, strokeLinejoin: 'round' }),
  )
/**
 * These strings are built while the module loads, so ARROW and arrow have to be defined above
 * them. The Record type demands an entry for each Mark, which is why none has an empty one.
 */
const MARKS: Record<Mark, string> = {
  more: arrow(C.leaf),
  less: arrow(C.gold, 180),
  plus: circle(0, 0, 18, dim(C.leaf, 0.5)) + circle(0, 0, 15, flat(C.leaf)) + line('M-8 0H8M0 -8V8', C.white, 6),
  none: '',
}

/**
 * The emblem goes through solid, the mark does not. The mark is placed at 35, 34 after everything
 * else, so it covers the lower right part of the emblem and of the rim. Emblems have to keep what
 * matters away from that corner.
 */
const medal = (colour: string, emblem: string, mark: Mark) =>
  g([
    circle(0, 3, 59, dim(colour, 0.5)),
    circle(0, 0, 59, polished(colour)),
    circle(0, 0, 49, fade(dim(colour, 0.12), lit(colour, 0.25))),
    gloss('M-45 -28Q-33 -45 -13 -51', 5, 0.7),
    solid(emblem, 3),
    at(35, 34, MARKS[mark]),
  ])
/**
 * Borrows the drawing of another list and scales it. The slug is a plain string here, so a wrong
 * one is not caught by its type and fails only when the medal is drawn.
 */
const from = (list: Icons, slug: string, size: number) => at(-3, -2, list[slug][1](), size)

const harvest = () =>
  at(
    -3,
    0,
    basket(
      leaf(-18, 0, 46, -130) + leaf(18, 0, 46, -50) + ear(-10, 2, -104, C.gold, 5, 13) + ear(12, 2, -76, C.gold, 5, 13),
    ),
    0.58,
  )
/**
 * One heart, 19 above the centre, is turned to 45, 135, 225 and 315 degrees. The stem is painted
 * first, so the leaves cover its upper end.
 */
const clover = () =>
  line('M0 0Q4 24 16 36', C.leafDim, 7) + repeat(4, i => turned(i * 90 + 45, heart(0, -19, 34, C.leaf)))
/** What the driver calls out when something happens. */
const shout = () =>
  path('M-18 -30H18Q36 -30 36 -12V4Q36 22 18 22H2L-16 38L-14 22H-18Q-36 22 -36 4V-12Q-36 -30 -18 -30Z', flat(C.white)) +
  sign('!', 0, -5, 46, C.red)
/**
 * Turned around its own origin. The shift by -3, -2, which from gives to borrowed drawings, is
 * added where the tag is used.
 */
const priceTag = () =>
  turned(
    38,
    path('M-24 -14L-8 -34H8L24 -14V34Q24 38 20 38H-20Q-24 38 -24 34Z', flat(C.paper)) +
      circle(0, -20, 5, C.red) +
      money(0, 12, 16),
  )

/**
 * Skills of one family repeat the same colour by hand, such as '#9ccb5a' for output, extra and
 * find, so a new tone has to be changed in each of them. The medals are built inside arrow
 * functions, so the other lists are read only when an icon is drawn.
 */
export const SKILLS: Icons = {
  'skill-output': ['产量', () => medal('#9ccb5a', harvest(), 'more')],
  'skill-extra': ['额外产物', () => medal('#9ccb5a', from(GOODS, 'apples', 0.62), 'plus')],
  'skill-find': ['额外洋钉', () => medal('#9ccb5a', from(MATERIALS, 'nails', 0.62), 'plus')],
  'skill-time': ['时间', () => medal('#7fb6d9', clock(-3, -3, 33), 'less')],
  'skill-energy': ['体力', () => medal('#f09a7a', from(MONEY, 'steamedbun', 0.64), 'none')],
  'skill-coin': ['硬币收益', () => medal('#f3a94e', from(MONEY, 'coin', 0.6), 'more')],
  'skill-luck': ['立刻完成', () => medal('#7fb6d9', clover(), 'none')],
  'skill-saving': ['原料消耗', () => medal('#c79a6b', from(GOODS, 'soybean', 0.64), 'less')],
  'skill-event': ['路上事件', () => medal('#c08fc6', shout(), 'none')],
  'skill-rise': ['提价幅度', () => medal('#f3a94e', at(-3, -2, priceTag()), 'more')],
  'skill-store': ['仓库容量', () => medal('#c79a6b', from(MATERIALS, 'smallcrate', 0.6), 'plus')],
}
