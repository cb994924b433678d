/** The old tree in grandfather's yard, which remembers everybody: ribbons hang on it, and a lantern. */
import {
  at,
  blot,
  curve,
  ellipse,
  fade,
  g,
  gradAt,
  line,
  lit,
  n,
  type Pt,
  path,
  points,
  repeat,
  rng,
  within,
} from '../kit/index.ts'
import { type Clump, foliage, GREENS } from '../nature/index.ts'
import { blossom } from './blossom.ts'
import { type Hour, lamplight, lighted, outlined, SHADOW, shining } from './hours.ts'
import { largeLantern } from './largeLantern.ts'

const BARK = '#a8785a'
/**
 * Serves both as the painted shape and as the edge at which furrows, moss and knothole are cut
 * off.
 */
const TRUNK =
  'M-176 938C-136 916 -122 850 -116 760C-108 640 -126 500 -156 330L-70 300C-64 360 -42 416 -28 436C-12 396 24 326 70 262L98 282C60 340 32 410 20 500C8 600 4 730 16 810C24 866 46 906 84 934C50 938 26 920 8 926C-4 940 -26 946 -44 934C-60 922 -76 944 -96 940C-116 934 -140 946 -176 938Z'
/** Each with its width at both ends. */
const BOUGHS: [line: string, thick: number, thin: number][] = [
  ['44 350, 64 300, 104 244, 170 180, 250 136, 330 92, 392 70', 44, 7],
  ['196 166, 260 122, 340 58, 420 6, 470 -20', 22, 6],
  ['70 300, 52 230, 66 150, 110 70', 26, 10],
]
/**
 * Middle, then half width and half height. `massesOf` makes the leaves from these and `blossoms`
 * picks its places from them, so changing a clump moves both together.
 */
const CROWN: Clump[] = [
  [-240, -60, 110, 90],
  [-190, 250, 150, 100],
  [-60, 262, 110, 74],
  [-230, 90, 150, 130],
  [-90, 130, 150, 110],
  [48, 178, 104, 72],
  [60, 40, 150, 96],
  [-60, -40, 190, 120],
  [190, 70, 110, 66],
  [300, 2, 104, 58],
  [180, -70, 170, 90],
  [382, -70, 120, 64],
  [352, 74, 62, 34],
  [446, -8, 62, 40],
]

/**
 * Wood and ribbons come first, so leaves may hang over them; blossoms lie on the leaves. Glow and
 * lantern follow untinted and share the place 66, 392, which is written twice and has to be
 * changed in both.
 */
export function oldTree(hour: Hour) {
  const glow = hour === 'evening' ? shining(lamplight(66, 392, 130, 0.8)) : ''
  const ribbons = [ribbon(120, 222, 74), ribbon(148, 204, 58), ribbon(286, 116, 62)]
  return [
    lighted(hour, 'earth', [
      blot(-40, 932, 190, 30, SHADOW, 0.45),
      outlined([...BOUGHS.map(bough), trunk()], 2.8),
      outlined(ribbons, 1.8),
    ]),
    lighted(hour, 'leaves', outlined(foliage(massesOf(CROWN), GREENS, 'crown', 28))),
    lighted(hour, 'earth', blossoms()),
    glow,
    outlined([line('M66 300V360', '#6b4436', 2.4), largeLantern(66, 392, 0.66, hour)], 2),
  ].join('')
}

/** Four smaller masses for each large one, the upper ones behind. */
const massesOf = (clumps: Clump[]) =>
  clumps
    .flatMap(([x, y, rx, ry]): Clump[] => [
      [x + rx * 0.3, y - ry * 0.34, rx * 0.62, ry * 0.6],
      [x - rx * 0.42, y - ry * 0.1, rx * 0.62, ry * 0.62],
      [x + rx * 0.4, y + ry * 0.3, rx * 0.6, ry * 0.56],
      [x - rx * 0.12, y + ry * 0.42, rx * 0.62, ry * 0.56],
    ])
    .sort((a, b) => a[1] - b[1])

/**
 * The gradient is tied to the picture, not to each shape, so trunk and boughs have the same colour
 * where they overlap. From the middle of its span, at about x = 152, it stays at BARK.
 */
const bark = () =>
  gradAt(
    [
      [0, '#7f5648'],
      [0.12, '#b98a66'],
      [0.22, '#b08060'],
      [0.34, '#94674f'],
      [0.5, BARK],
    ],
    [-165, 0],
    [470, 0],
  )

function trunk() {
  const random = rng('bark')
  // One set of furrows is painted twice: dark, then light and moved by -4.5 and 3, which makes the
  // edges look raised.
  const furrows = repeat(46, () => {
    const [x, y, length] = [random.range(-120, 10), random.range(380, 890), random.range(26, 80)]
    return `M${n(x)} ${n(y)}q${n(random.range(-7, 7))} ${n(length / 2)} ${n(random.range(-3, 3))} ${n(length)}`
  })
  // Drawn wider and lower than the trunk on purpose of its outline: `within` trims it to the
  // roots.
  const moss = 'M-180 960V900Q-130 880 -100 906T-30 900T50 904T110 900V960Z'
  return (
    path(TRUNK, bark()) +
    within(TRUNK, [
      line(furrows, '#6b4440', 4, { opacity: 0.42 }),
      line(furrows, '#efc99c', 3, { opacity: 0.55, transform: 'translate(-4.5 3)' }),
      path(moss, '#8fc25c', { opacity: 0.55 }),
      knothole(-48, 640),
    ])
  )
}
const knothole = (x: number, y: number) =>
  ellipse(x, y, 15, 22, '#6b4440', { opacity: 0.7 }) + ellipse(x, y + 2, 9, 15, '#4b2f38', { opacity: 0.6 })

/** Grows thinner towards its end, and catches the light on top. */
function bough([text, thick, thin]: (typeof BOUGHS)[number]) {
  const middle = points(text)
  // Goes along the middle line and steps aside by half the width, at right angles to the bough;
  // the sign chooses the side.
  const side = (sign: number) =>
    middle.map(([x, y], i): Pt => {
      // The direction is taken from the neighbours on both sides. At the ends the point itself
      // stands in for the missing one, so a bough needs at least two different points, or the
      // length divided by below would be 0.
      const [before, after] = [middle[Math.max(0, i - 1)], middle[Math.min(middle.length - 1, i + 1)]]
      const [dx, dy] = [after[0] - before[0], after[1] - before[1]]
      // Half the width, already divided by the length of the direction. In the first bough, with
      // seven points from 44 to 7, the fourth is 44 - 37 * 3 / 6 = 25.5 wide, 12.75 to each side.
      const half = (sign * (thick + ((thin - thick) * i) / (middle.length - 1))) / 2 / Math.hypot(dx, dy)
      return [x - dy * half, y + dx * half]
    })
  // Down one side and back along the other. Reversing in place does no harm here, because `side`
  // builds a new array for each call.
  const outline = `${curve(side(1), false)}L${curve(side(-1).reverse(), false).slice(1)}Z`
  const light = middle.map(([x, y], i): Pt => [x - 2, y - thick * 0.22 * (1 - i / middle.length)])
  return path(outline, bark()) + line(curve(light, false), lit(BARK, 0.45), 3, { opacity: 0.55 })
}

function blossoms() {
  const random = rng('blossoms')
  const drawing = blossom(7.6, ['#ffe1e2', '#fff4f0'], '#f5a9a4')
  return repeat(40, () => {
    const [x, y, rx, ry] = random.pick(CROWN)
    // The square root spreads the blossoms evenly over the clump; without it they would crowd in
    // its middle. A draw of 0.25 gives 0.45 of the way out, and 0.9 is the limit, so they stay off
    // the edge.
    const [angle, reach] = [random.f() * 6.283, Math.sqrt(random.f()) * 0.9]
    const size = random.range(0.7, 1.15)
    return at(x + Math.cos(angle) * rx * reach, y + Math.sin(angle) * ry * reach, drawing, size)
  })
}

/**
 * Stretched in height alone: a length of 74 gives a scale of about 1.06, and the width stays as
 * drawn.
 */
const ribbon = (x: number, y: number, length: number) =>
  at(
    x,
    y,
    g(path('M-5 0C-12 28 4 50 -6 70L2 63L8 72C14 42 0 28 6 0Z', fade('#f2694f', '#cf3c38')), {
      transform: `scale(1 ${n(length / 70)})`,
    }),
  )
