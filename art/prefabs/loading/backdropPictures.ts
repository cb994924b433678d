/** Sky, mountains, meadow and river. y = 0 is the middle of the screen. */
import type { Picture } from '../../baking/Picture.ts'
import {
  at,
  circle,
  curve,
  down,
  el,
  ellipse,
  fade,
  g,
  grad,
  gradAt,
  line,
  lit,
  mix,
  type Pt,
  path,
  radial,
  rect,
  repeat,
  rng,
} from '../../kit/index.ts'
import { C } from '../../palette.ts'
import { tuft } from '../../props/plants.ts'
import { drawn, plain } from '../pictures.ts'

/** Width of a page; every strip repeats after it. */
export const PAGE = 1400
/** A strip reaches over its neighbours and fades out there, or a hairline would show between them. */
const OVERLAP = 12

const ZENITH = mix(C.sky, C.waterDim, 0.2)
const HAZE = mix(C.paper, C.gold, 0.12)

const repeating = (drawing: string) => repeat(3, i => at((i - 1) * PAGE, 0, drawing))

/** The drawing must not use `opacity`: the renderer fails on such layers far outside a mask. */
function fadingOut(drawing: string) {
  const width = PAGE + 2 * OVERLAP
  const edge = (OVERLAP - 2) / width
  const paint = grad(
    [
      [0, '#fff', 0],
      [edge, '#fff'],
      [1 - edge, '#fff'],
      [1, '#fff', 0],
    ],
    0,
    0,
    1,
    0,
  )
  return el('mask', { id: 'ends' }, rect(-OVERLAP, -600, width, 1200, paint)) + g(drawing, { mask: 'url(#ends)' })
}

const strip = (svg: string, [top, bottom]: Pt, scale = 1): Picture => ({
  svg: fadingOut(svg),
  field: [-OVERLAP, top, PAGE + 2 * OVERLAP, bottom - top],
  scale,
})

/** A line through these heights, evenly spread over a page, and on through both of its neighbours. */
function ridge(heights: number[]) {
  const step = PAGE / heights.length
  const thrice = [...heights, ...heights, ...heights, heights[0]]
  return curve(
    thrice.map((y, i): Pt => [i * step - PAGE, y]),
    false,
  )
}

const downTo = (bottom: number, heights: number[]) => `${ridge(heights)}V${bottom}H${-PAGE}Z`

const misty = (colour: string, top: number, bottom: number) =>
  gradAt(
    [
      [0, colour],
      [1, mix(colour, HAZE, 0.75)],
    ],
    [0, top],
    [0, bottom],
  )

function mountains() {
  const far = [-370, -455, -400, -350, -420, -500, -430, -365, -410, -350, -440, -470, -385, -345]
  const near = [-330, -300, -385, -410, -320, -290, -350, -310, -400, -345, -295]
  return (
    path(downTo(-180, far), misty(mix(C.slate, C.sky, 0.6), -500, -300)) +
    path(downTo(-180, near), misty(mix(C.jade, C.slate, 0.3), -420, -230))
  )
}

function hills() {
  const heights = [-262, -300, -276, -246, -284, -312, -270, -244]
  const colour = mix(C.leaf, C.jade, 0.45)
  const random = rng(3)
  const grove = (index: number) =>
    repeat(4, i => {
      const [x, y] = [(index * PAGE) / heights.length + i * 19 - 28, heights[index] + random.range(2, 20)]
      const crown = fade(mix(C.pine, colour, random.range(0.2, 0.6)), colour)
      return circle(x, y - 6, random.range(11, 19), crown)
    })
  return path(downTo(-150, heights), misty(colour, -310, -110)) + repeating([1, 2, 4, 5, 7].map(grove).join(''))
}

const CREST = [-206, -226, -212, -196, -220, -204]
const ROAD = [112, 104, 114, 124, 116, 108, 118]
const BANK = [322, 330, 318, 326, 336, 324, 316, 328]

function meadow() {
  const random = rng(11)
  const scattered = (count: number, [top, bottom]: Pt, draw: () => string) =>
    repeat(count, () => at(random.range(0, PAGE), random.range(top, bottom), draw()))
  const patch = () => ellipse(0, 0, random.range(50, 110), random.range(12, 22), C.grassLit, { fillOpacity: 0.6 })
  const blossoms = () => repeat(3, i => circle(i * 9, (i % 2) * 6, 3, random.pick([C.white, C.gold, C.white])))
  const pebble = () => ellipse(0, 0, random.range(3, 6), 2.6, C.roadDim)
  const growth =
    scattered(26, [-160, 280], patch) +
    scattered(70, [-150, 300], () => tuft(0.9)) +
    scattered(26, [-60, 296], blossoms)
  const road = line(ridge(ROAD), C.roadDim, 68) + line(ridge(ROAD), C.road, 60)
  return repeating(growth) + road + repeating(scattered(40, [100, 128], pebble))
}

function ground() {
  const bank = (drop: number, colour: string, width: number) => at(0, drop, line(ridge(BANK), colour, width))
  const green = gradAt(
    [
      [0, lit(C.grassLit, 0.35)],
      [0.4, C.grass],
      [1, C.grassDim],
    ],
    [0, -220],
    [0, 330],
  )
  const shore = bank(14, C.waterLit, 14) + bank(4, C.earthDim, 20) + bank(-12, C.grassDim, 34)
  return shore + path(downTo(312, CREST), green) + meadow()
}

const gradient = (paint: string): Picture => ({
  svg: rect(0, 0, 80, 256, paint),
  field: [0, 0, 80, 256],
  scale: 1,
  cuts: [39, 2, 39, 2],
})

function sun() {
  const halo = radial([
    [0.25, C.paper, 0.9],
    [1, C.paper, 0],
  ])
  return circle(0, 0, 170, halo) + circle(0, 0, 54, fade(lit(C.gold, 0.9), lit(C.gold, 0.3)))
}

function cloud() {
  const paint = gradAt(
    [
      [0.4, C.white],
      [1, mix(C.white, C.sky, 0.3)],
    ],
    [0, -70],
    [0, 22],
  )
  const puffs = circle(-52, -14, 32, paint) + circle(-4, -32, 46, paint) + circle(50, -12, 32, paint)
  return rect(-112, -16, 220, 38, paint, 19) + puffs
}

const ripple = () => line('M-34 0q11 -7 22 0t22 0t22 0M-6 14q9 -6 18 0t18 0', C.waterLit, 3.4, { opacity: 0.75 })

export const backdropPictures = (): Record<string, Picture> => ({
  zenith: plain(ZENITH),
  sky: gradient(down(ZENITH, lit(C.sky, 0.75), HAZE, 0.55)),
  river: gradient(fade(lit(C.water, 0.15), C.waterDim)),
  depths: plain(C.waterDim),
  sun: { ...drawn(sun(), 180), scale: 0.75 },
  cloud: { ...drawn(cloud()), scale: 1.25 },
  ripple: drawn(ripple()),
  mountains: strip(mountains(), [-510, -190], 0.75),
  hills: strip(hills(), [-345, -160]),
  ground: strip(ground(), [-236, 364]),
})
