/** Flowers, trees, water and stones. */
import {
  aslant,
  at,
  circle,
  dim,
  each,
  ellipse,
  fade,
  foot,
  g,
  line,
  lit,
  type Pt,
  path,
  points,
  repeat,
  rng,
  sized,
} from '../kit/index.ts'
import { type Bough, wood } from '../nature/boughs.ts'
import { type Clump, crown, leaves, yardTree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { beam, drum, hoops, pole, pond, stone, tuft } from '../props/index.ts'
import { type Decorations, piece } from './piece.ts'

/** One flower on its stalk; (0, 0) is where it leaves the ground. */
type Flower = (size: number) => string
/**
 * The leaves have a fixed size and reach 15 up, so a much shorter stalk would push the bloom into
 * them. Draw the stalk first: the blooms are set to overlap its upper end.
 */
const stalk = (height: number) =>
  line(`M0 0V${-height}`, C.leafDim, 2.4) +
  path(`M0 -4C-8 -6 -10 -12 -9 -15C-4 -14 0 -10 0 -4C1 -10 5 -13 9 -13C9 -9 6 -5 0 -4Z`, C.leaf)

/**
 * Petals turn about (0, 0), so callers move the finished ring. With 12 petals the step is 30
 * degrees; at reach 7 each runs from about 2.7 to 11.3 out. The count should be even, or two
 * petals of the same shade meet where the ring closes.
 */
const petals = (count: number, reach: number, width: number, colour: string) =>
  repeat(count, i =>
    ellipse(0, -reach, width, reach * 0.62, i % 2 ? colour : lit(colour, 0.2), {
      transform: `rotate(${(i * 360) / count})`,
    }),
  )

/**
 * Takes the colour now and the size later: the bed picks a size for each plant. The inner ring is
 * lighter and lies over the outer one.
 */
const chrysanthemum =
  (colour: string): Flower =>
  size =>
    sized(
      size,
      stalk(20) +
        at(0, -23, petals(12, 7, 2.4, colour) + petals(8, 4, 2, lit(colour, 0.35)) + circle(0, 0, 2.6, C.goldDim)),
    )
/**
 * Has no colour to choose, so it is itself a Flower and goes into a bed without being called.
 */
const sunflower: Flower = size =>
  sized(
    size,
    stalk(46) + at(0, -50, petals(12, 12, 4, C.gold) + circle(0, 0, 8, '#8f5a3c') + circle(-1.5, -1.5, 5, '#a86c46')),
  )
/**
 * The step of 1.047 is a sixth of a turn in radians, so six balls close the ring. The darker disc
 * beneath shows between them as shade.
 */
const peony =
  (colour: string): Flower =>
  size =>
    sized(
      size,
      stalk(18) +
        at(
          0,
          -22,
          circle(0, 0, 11, dim(colour, 0.15)) +
            repeat(6, i =>
              circle(Math.cos(i * 1.047) * 6.5, Math.sin(i * 1.047) * 5.5, 5.6, i % 2 ? colour : lit(colour, 0.2)),
            ) +
            circle(-1, -1, 5, lit(colour, 0.45)) +
            circle(0, 0, 2, C.gold),
        ),
    )
/**
 * The cup ends at y -18 while the stalk reaches -20, so the two overlap by 2.
 */
const tulip =
  (colour: string): Flower =>
  size =>
    sized(
      size,
      stalk(20) +
        path('M-8 -32C-9 -24 -6 -18 0 -18C6 -18 9 -24 8 -32L4 -27L0 -34L-4 -27Z', fade(lit(colour, 0.35), colour)),
    )

/** A round bed edged with stones; its flowers are drawn from back to front. */
function flowerBed(flowers: Flower[], count = 11, size = 1) {
  // Seeded from the bed's own numbers, so a bed comes out the same each time it is drawn. Twelve
  // plants of three kinds give seed 15.
  const random = rng(count + flowers.length)
  // A sunflower spiral: 2.4 radians is close to the golden angle, and the square root spreads the
  // plants evenly over the area. The 0.4 keeps the first off the centre and the last inside the
  // edge: with 11 plants, reach runs from 0.19 to 0.97. Sorting by y lets nearer flowers cover
  // those behind.
  const places = Array.from({ length: count }, (_, i): Pt => {
    const angle = i * 2.4
    const reach = Math.sqrt((i + 0.4) / count)
    return [Math.cos(angle) * reach * 27, Math.sin(angle) * reach * 11]
  }).sort((a, b) => a[1] - b[1])
  // Fourteen steps of 0.449 make one full turn, so a new count needs a new step. An even count
  // keeps the two greys alternating all the way round.
  const rim = repeat(14, i =>
    ellipse(Math.cos(i * 0.449) * 35, Math.sin(i * 0.449) * 15.5, 6.4, 4.6, i % 2 ? C.stone : '#ddd6cb'),
  )
  // Kinds are dealt out after the sort, so they alternate from back to front and not along the
  // spiral. The list must hold at least one flower; with none, the index is NaN and the call
  // fails.
  return (
    foot(36, 16) +
    ellipse(0, 0, 34, 15, C.leafDim) +
    rim +
    ellipse(0, -2, 29, 12, dim(C.leaf, 0.15)) +
    places.map(([x, y], i) => at(x, y, flowers[i % flowers.length](size * random.range(0.9, 1.1)))).join('')
  )
}

/**
 * The outer petals come first and the upright one last, on top. Colours go by position in the
 * list, so the order of the angles decides which are dark.
 */
const lotus = (scale: number) =>
  sized(
    scale,
    [-38, 38, -19, 19, 0]
      .map((angle, i) =>
        path('M0 0C-6 -6 -6 -16 0 -22C6 -16 6 -6 0 0Z', i === 4 ? '#ffe4e2' : i < 2 ? '#f08f98' : C.pink, {
          transform: `rotate(${angle})`,
        }),
      )
      .join(''),
  )
/**
 * The stems end at -50 and -40 and the flowers begin 2 lower, so no gap shows. The leaves are
 * drawn before the stems, which rise in front of them.
 */
const lotusJar =
  foot(27, 11) +
  drum(18, 28, '#6f93a8', 27, C.water) +
  hoops(22, [15], '#8fb5c8', 3) +
  ellipse(0, -28, 27, 12, 'none', { stroke: '#8fb5c8', strokeWidth: 4.4 }) +
  each(
    '-13 -30 11, 12 -26 12, 4 -34 8',
    (x, y, r) => ellipse(x, y, r, r * 0.45, C.leaf) + line(`M${x} ${y}L${x + r * 0.7} ${y - 1}`, C.leafDim, 1.4),
  ) +
  line('M-4 -30V-50M13 -28V-40', C.leafDim, 3) +
  at(-4, -48, lotus(1.05)) +
  at(13, -38, lotus(0.7))

/**
 * Both side boughs leave the trunk near y -50 and end within the side clumps of OLD_CROWN. Move a
 * clump and its bough may show bare.
 */
const OLD_WOOD: Bough[] = [
  [0, 4, 4, -34, 0, -70, 30],
  [-4, -52, -24, -62, -50, -86, 14],
  [4, -50, 26, -60, 52, -84, 13],
]
const OLD_CROWN: Clump[] = [
  [46, -84, 42, 32],
  [-46, -82, 44, 33],
  [24, -112, 42, 32],
  [-12, -126, 46, 34],
  [-2, -96, 48, 32],
]
/** A tree that a whole village sits under, with a ring of stone round its foot. */
const oldTree = () =>
  foot(54, 24) + drum(46, 12, '#d8cdbd', 46, C.earthLit) + at(0, -12, wood(OLD_WOOD) + crown(OLD_CROWN, '#79b455', 3))

/**
 * Hangs from (x, y), with the stem reaching 6 above. Three, two and one berries make the point,
 * the lower ones overlapping the upper.
 */
const grapes = (x: number, y: number) =>
  at(
    x,
    y,
    line('M0 -6V0', C.leafDim, 2) +
      each('-4 2, 4 2, 0 1, -2.4 7, 2.6 7, 0 12', (a, b) => circle(a, b, 3.8, fade('#b99ae0', '#7a55b0'))),
  )

/** Vines on a wooden frame, with room for a chair in the shade. */
function pergola() {
  const post = (x: number, y: number) => pole(x, y, 68, 6)
  // Beams rise half a pixel for each pixel to the left, and each next one is 17 further right and
  // 8.5 lower.
  const top = (x: number) => beam([x - 74, x / 2 - 68 - 4], [x, x / 2 - 31 - 4], 5)
  const vines =
    leaves(0, -74, 66, 24, C.leaf, 4) +
    leaves(-40, -66, 34, 18, '#8ac455', 5) +
    leaves(38, -66, 36, 18, dim(C.leaf, 0.06), 6)
  // The back post comes first and the front one after the vines, so the leaves hang between them.
  // The grapes go last, in front of it all.
  return (
    foot(60, 24) +
    post(0, -36) +
    post(-66, -2) +
    post(66, -2) +
    repeat(5, i => top(i * 17)) +
    vines +
    post(0, 30) +
    each('-46 -50, -24 -46, 2 -44, 26 -46, 48 -52, -10 -54, 14 -56', (x, y) => grapes(x, y))
  )
}

/** Ducks on the water, reeds at its edge. */
const duck = (colour: string) =>
  ellipse(2, 3, 15, 5, C.waterDim, { opacity: 0.5 }) +
  path('M-14 -2C-14 8 12 8 15 -4C12 -6 6 -6 4 -8C4 -18 -6 -18 -7 -10C-8 -6 -14 -8 -14 -2Z', colour) +
  path('M-6 -13L-14 -11L-6 -9Z', '#f5983a') +
  circle(-2, -13, 1.5, C.ink) +
  path('M0 -4C5 -6 10 -4 11 -1C7 2 2 1 0 -4Z', dim(colour, 0.15))
/**
 * The tip of the stalk and its brown head use the same sums, so change both. For i = 0 the tip is
 * (-10, -34) and the head 2 above it; later reeds are taller and lean further right.
 */
const reeds = [-8, -2, 4, 10]
  .map(
    (x, i) =>
      line(`M${x} 0Q${x} -18 ${x + i - 2} ${-34 - i * 3}`, C.leafDim, 2.6) +
      ellipse(x + i - 2, -36 - i * 3, 2.8, 6.4, '#a86c46'),
  )
  .join('')
/**
 * A pond's size and its y belong together: 1.85 goes with 68 here, and 1.7 with 66 in the rockery.
 * The small duck is scaled about its own (0, 0), so its place is not affected.
 */
const duckPond =
  at(0, 68, pond(1.85, 1.85, 4)) +
  at(-52, -4, reeds) +
  at(-14, -6, duck(C.white)) +
  at(26, 14, duck('#ffe08a')) +
  at(52, 4, sized(0.7, duck('#ffe08a'))) +
  at(66, 10, tuft(1.2)) +
  at(-10, 48, stone(0.7))

const ROCK = '#b9b3bd'
/**
 * (x, y) is the middle of the foot, w half the width and h the height. The peak lies left of the
 * middle: boulder(-4, 2, 34, 104) has it at about (-14, -102). The foot bulges a little below y by
 * a fixed amount, whatever the size.
 */
const boulder = (x: number, y: number, w: number, h: number) =>
  path(
    `M${x - w} ${y}C${x - w * 1.1} ${y - h * 0.5} ${x - w * 0.6} ${y - h * 0.7} ${x - w * 0.3} ${y - h}C${x + w * 0.1} ${y - h * 1.12} ${x + w * 0.4} ${y - h * 0.9} ${x + w * 0.6} ${y - h * 0.6}C${x + w * 1.1} ${y - h * 0.4} ${x + w} ${y} ${x + w * 0.8} ${y + 5}Q${x} ${y + 12} ${x - w} ${y}Z`,
    aslant(lit(ROCK, 0.5), ROCK, dim(ROCK, 0.35)),
  ) +
  line(
    `M${x - w * 0.3} ${y - h * 0.8}L${x - w * 0.5} ${y - h * 0.35}M${x + w * 0.2} ${y - h * 0.7}L${x + w * 0.3} ${y - h * 0.3}`,
    dim(ROCK, 0.4),
    2.4,
    { opacity: 0.6 },
  )

/** A mountain for a village that has none, with a waterfall. */
const rockery =
  at(0, 66, pond(1.7, 1.7, 1)) +
  boulder(-34, 4, 30, 58) +
  boulder(30, 0, 30, 78) +
  boulder(-4, 2, 34, 104) +
  path('M2 -86C8 -60 0 -40 8 8L22 6C16 -30 22 -60 14 -88Z', C.waterLit) +
  path('M6 -84C12 -56 6 -40 13 6', 'none', { stroke: '#ffffff', strokeWidth: 3, opacity: 0.8 }) +
  boulder(-22, 22, 20, 28) +
  boulder(40, 20, 18, 24) +
  at(-46, -44, yardTree('pine', 2, 0.42)) +
  at(34, -72, tuft(1.2, C.leaf)) +
  ellipse(14, 14, 18, 6, '#fffdf5', { opacity: 0.7 })

/**
 * Goes from back to front, so nearer clumps cover the feet of those behind.
 */
const bambooGrove =
  at(0, -34, yardTree('bamboo', 3, 1)) +
  at(-46, -4, yardTree('bamboo', 5, 1.05)) +
  at(44, -4, yardTree('bamboo', 8, 1)) +
  at(0, 24, yardTree('bamboo', 11, 0.95)) +
  at(-20, 36, stone(0.8)) +
  at(26, 40, tuft(1))

/**
 * The remainders vary the two tails, a pattern that repeats after six ribbons. Every fourth is
 * gold, starting with the first, so three of the twelve are.
 */
const ribbon = (x: number, y: number, i: number) =>
  path(
    `M${x - 3} ${y}L${x + 3} ${y + 1}L${x + 2 + (i % 3)} ${y + 20}L${x - 1} ${y + 16}L${x - 4 + (i % 2)} ${y + 21}Z`,
    i % 4 ? C.red : C.gold,
  )
/**
 * Measured on the finished tree, whose crown oldTree lifts by 12 to stand on its ring of stone:
 * the clump at y -82 ends up at -94. The ribbons hang about 20 below these points.
 */
const WISHES: Pt[] = points(
  '-58 -70, -40 -92, -22 -66, -6 -104, 10 -74, 28 -98, 42 -70, 60 -80, -32 -56, 22 -54, -10 -84, 50 -56',
)
/**
 * Shares its tree with 老槐树, so a change to the wood or crown shows in both, and the ribbons may
 * then need new places.
 */
const wishingTree = g(oldTree()) + WISHES.map(([x, y], i) => ribbon(x, y, i)).join('')

/**
 * Sunflowers get a bed of only six because they stand more than twice as tall as the others.
 */
export const GARDEN: Decorations = {
  老槐树: () => piece(oldTree(), 2, 2),
  葡萄架: () => piece(pergola(), 2, 2),
  荷花缸: () => piece(lotusJar),
  菊花坛: () => piece(flowerBed([chrysanthemum('#ffc94d'), chrysanthemum('#f59c3c'), chrysanthemum('#fff0c8')], 12)),
  向日葵: () => piece(flowerBed([sunflower], 6, 0.95)),
  牡丹坛: () => piece(flowerBed([peony('#f0718f'), peony('#e5507a'), peony('#ffd0da')], 9, 1.15)),
  郁金香: () => piece(flowerBed([tulip(C.red), tulip(C.gold), tulip('#c987d8')], 13)),
  小池塘: () => piece(duckPond, 2, 2),
  假山: () => piece(rockery, 2, 2),
  竹林: () => piece(bambooGrove, 2, 2),
  许愿树: () => piece(wishingTree, 2, 2),
}
