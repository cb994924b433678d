/** Sky, sun and water, and the strips of land between them. y = 0 is the middle of the screen. */
import type { Picture } from '../../baking/Picture.ts'
import { circle, down, el, g, grad, line, mix, type Pt, radial, rect } from '../../kit/index.ts'
import { cloud } from '../../nature/distance.ts'
import { C } from '../../palette.ts'
import { drawn, plain } from '../pictures.ts'
import { hills, MIST, ranges } from './distance.ts'
import { PAGE } from './pageLines.ts'
import { lane, valley } from './valley.ts'

/** A strip reaches over its neighbours and fades out there, or a hairline would show between them. */
const OVERLAP = 12

const ZENITH = mix(C.sky, C.waterDim, 0.2)

/** What has an `opacity` or is cut off must touch the page: the renderer fails on such layers far outside a mask. */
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

const across = (svg: string, [top, bottom]: Pt, scale: number): Picture => ({
  svg,
  field: [-OVERLAP, top, PAGE + 2 * OVERLAP, bottom - top],
  scale,
})
const strip = (svg: string, heights: Pt, scale = 1) => across(fadingOut(svg), heights, scale)

const gradient = (paint: string): Picture => ({
  svg: rect(0, 0, 80, 256, paint),
  field: [0, 0, 80, 256],
  scale: 1,
  cuts: [39, 2, 39, 2],
})

function sun() {
  const light = radial([
    [0, '#fffdf0', 1],
    [0.13, '#fffae0', 0.95],
    [0.3, '#fff5cf', 0.55],
    [0.6, '#fff5cf', 0.2],
    [1, '#fff5cf', 0],
  ])
  return circle(0, 0, 400, light)
}

const ripple = () => line('M-34 0q11 -7 22 0t22 0t22 0M-6 14q9 -6 18 0t18 0', C.waterLit, 3.4, { opacity: 0.75 })

export const backdropPictures = (): Record<string, Picture> => ({
  zenith: plain(ZENITH),
  sky: gradient(down(ZENITH, '#bfe6ee', MIST, 0.6)),
  mist: gradient(
    grad([
      [0, MIST, 0],
      [1, MIST, 0.6],
    ]),
  ),
  river: gradient(down('#a3dfdc', C.water, C.waterDim, 0.4)),
  depths: plain(C.waterDim),
  sun: { ...drawn(sun(), 400), scale: 0.35 },
  cloud: { ...drawn(cloud(0, 0), 160), scale: 1.25 },
  ripple: drawn(ripple()),
  mountains: strip(ranges(), [-530, -220], 0.6),
  hills: strip(hills(), [-404, -200], 0.85),
  ground: strip(valley(), [-244, 364], 0.85),
  // It does not fade out: the next page's ground lies over its end.
  lane: across(lane(), [220, 284], 0.85),
})
