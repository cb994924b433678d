/** The valley, from the foot of the hills over street and fields down to the river. y = 0 is the middle of the screen. */
import { at, curve, dim, each, ellipse, line, lit, n, type Pt, path, repeat, rng } from '../../kit/index.ts'
import { bank } from '../../nature/bank.ts'
import { reeds } from '../../nature/index.ts'
import { blades, bunches, patches } from '../../nature/meadow.ts'
import { C } from '../../palette.ts'
import { BROOK } from '../../screens/land.ts'
import { stoneBridge } from '../../stage/valley.ts'
import { outlined } from '../pictures.ts'
import { along, BEYOND, between, downTo, heightAt, PAGE, ridge } from './pageLines.ts'

const CREST = [-222, -234, -226, -218, -230, -220]
const STREET = [-114, -119, -112, -117, -122, -115]
/** Nearer, between meadow and river: wide screens show it. */
const LANE = [250, 254, 247, 252, 256, 249]
const BANK = [322, 330, 318, 326, 336, 324, 316, 328]

interface Crop {
  ground: string
  /** Of seedlings or ears. */
  plants: string
}
const YOUNG: Crop = { ground: '#b5dc7c', plants: '#8fc25c' }
const GREEN: Crop = { ground: '#a5d27a', plants: '#7fb653' }
const FLOODED: Crop = { ground: '#c4e9e6', plants: '#86c07a' }
const RIPE: Crop = { ground: '#f3dc78', plants: '#dcae44' }
type Field = [from: number, crop: Crop]

/** Terraces from the street down to the meadow at the river: the upper edge of each, and its fields from left to right. */
const TERRACES: { heights: number[]; fields: Field[] }[] = [
  {
    heights: [-78, -70, -82, -72, -84],
    fields: [
      [0, YOUNG],
      [420, FLOODED],
      [860, GREEN],
      [1250, YOUNG],
    ],
  },
  {
    heights: [-32, -16, -40, -24, -28, -44],
    fields: [
      [0, FLOODED],
      [330, GREEN],
      [760, RIPE],
      [1120, FLOODED],
    ],
  },
  {
    heights: [24, 2, 28, 10, 32],
    fields: [
      [0, RIPE],
      [540, YOUNG],
      [900, FLOODED],
      [1230, RIPE],
    ],
  },
  {
    heights: [76, 92, 62, 84, 60, 74],
    fields: [
      [0, GREEN],
      [250, YOUNG],
      [640, RIPE],
      [1060, GREEN],
    ],
  },
]
const MEADOW = [138, 118, 146, 126, 116, 142, 130]

/** Rows along the upper edge of a field. */
function rows(heights: number[], [from, { plants }]: Field, to: number, depth: number) {
  const random = rng(`${plants}${from}`)
  const start = from ? from + 20 : -6
  const row = (i: number) =>
    repeat((to - start) / 13 - (to < PAGE ? 2 : 0), k => {
      const x = start + k * 13 + (i % 2) * 6 + random.range(-2, 2)
      return `M${n(x)} ${n(heightAt(heights, x) + 15 + i * 11)}l${n(random.range(-1.5, 1.5))} ${-5 - depth}`
    })
  return line(repeat(3, row), plants, 2.4 + depth * 0.4)
}

/** Each with a lit lip under its shaded edge, as on the hills far away; low dams part its fields. */
function terrace(heights: number[], fields: Field[], depth: number) {
  const below = 90
  const drawing = fields.map((field, i) => {
    const [start, { ground }] = field
    const from = i ? start : -BEYOND
    const to = fields[i + 1]?.[0] ?? PAGE + BEYOND
    const edge = along(heights, from, to)
    const outline = `${curve(edge, false)}L${n(to - 26)} ${n(edge.at(-1)![1] + below)}H${n(from - 26)}Z`
    const top = Math.min(...heights)
    const dam = i ? line(`M${n(from)} ${n(edge[0][1])}l-26 ${below}`, dim(ground, 0.2), 5) : ''
    return path(outline, between(lit(ground, 0.24), ground, top, top + 70)) + dam + rows(heights, field, to, depth)
  })
  return drawing.join('') + edgeOf(heights)
}
const edgeOf = (heights: number[]) =>
  line(ridge(heights), '#8fb56a', 4) + at(0, 3.6, line(ridge(heights), '#e4f4b4', 2.6))

/** It comes from the hills, and runs under the street into the fields. */
const brook = () =>
  line('M742 -226C700 -216 676 -206 706 -194C744 -180 770 -172 742 -158', '#b7e3e2', 7) +
  path(
    'M738 -166C770 -154 660 -148 668 -122C672 -104 676 -80 668 -50H728C724 -80 704 -112 720 -128C744 -148 780 -156 746 -166Z',
    BROOK,
  )

/** What grows on open land, from this height down. */
function growthOf([top, height]: Pt, colour: string, size: number) {
  const flowers = [C.white, C.gold, C.pink].map(petals =>
    bunches(PAGE - 40, height - 20, petals, `land${petals}`, 7, size * 0.9),
  )
  return at(
    0,
    top,
    patches(PAGE - 120, height, colour, 'land', size * 0.7) +
      blades(PAGE, height, colour, 'land', 170, size) +
      flowers.join(''),
  )
}

/** Earth under hanging grass, and reeds before it. */
const shore = () =>
  bank({
    from: -15,
    to: PAGE + 15,
    rim: x => heightAt(BANK, x) - 14,
    height: () => 18,
    colour: C.earthDim,
    seed: 'shore',
  }) +
  each('40 1.5, 322 1.8, 352 1.3, 840 1.7, 1010 1.3, 1036 1.8, 1330 1.5', (x, size) =>
    at(x, heightAt(BANK, x) + 18, reeds(x), size),
  )

/** Trodden earth with ruts and pebbles. */
function way(heights: number[], width: number, seed: string) {
  const random = rng(seed)
  const pebbles = repeat(34, () => {
    const x = random.range(10, PAGE - 10)
    return ellipse(x, heightAt(heights, x) + random.range(-13, 15), random.range(2.4, 5), 2.2, C.roadDim)
  })
  const rut = (down: number) => at(0, down, line(ridge(heights), '#e2c692', 3))
  return line(ridge(heights), C.roadDim, width) + line(ridge(heights), C.road, width - 7) + rut(-7) + rut(9) + pebbles
}

export const lane = () => way(LANE, 50, 'lane')

function meadow() {
  const outline = `${ridge(MEADOW)}L${curve(along(BANK).reverse(), false).slice(1)}Z`
  const green = between(lit(C.grass, 0.3), C.grassDim, 116, 300)
  return at(0, -6, path(outline, green)) + edgeOf(MEADOW) + growthOf([158, 150], C.grass, 1.2)
}

export const valley = () =>
  [
    at(0, 16, line(ridge(BANK), C.waterLit, 12)),
    path(downTo(312, CREST), between('#e9f0c6', '#aad470', -232, -90)),
    growthOf([-196, 70], '#c3de88', 0.7),
    brook(),
    way(STREET, 48, 'street'),
    at(697, -104, outlined(stoneBridge(), 1.6), 0.62),
    ...TERRACES.map(({ heights, fields }, i) => terrace(heights, fields, i)),
    meadow(),
    shore(),
  ].join('')
