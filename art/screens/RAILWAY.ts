/** The trains' pictures: the land with its tracks and towns, engines and wagons, and the marks of their routes. */
import type { Field } from '../baking/Picture.ts'
import { sprite } from '../house/sprite.ts'
import { at, circle, dim, fade, line, lit, path, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { loco, TRAIN_COLOURS } from '../vehicles/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { PLATFORM } from './platform.ts'
import { BESIDE, HEIGHT, railwayLand, WIDTH } from './railwayLand.ts'

const IRON = '#57506c'

/** The sides reach under the middle, or a fine line would show between them. */
const UNDER = 4
/** Soft land: fewer pixels than a sign needs, and fewest where only larger screens look. */
const piece = (area: Field, scale: number): Drawing => {
  const [x, y, width, height] = area
  return { svg: () => at(-x, -y, railwayLand(area)), size: [width, height], scale }
}
/** A screen that is wide enough to show it is never so high that more than this looks out over the platform. */
const side = (x: number) => piece([x, 260, BESIDE + UNDER, 700], 0.6)

const engine = (colour: string): Drawing => ({ svg: () => at(92, 99, loco('px', colour), 0.46), size: [124, 100] })

const wheels = [26, 78].map(x => circle(x, 88, 11, IRON) + circle(x, 88, 4.5, C.gold)).join('')
/** A wagon from its side: `inside` is what is seen above its boards. */
const wagon = (colour: string, inside: string): Drawing => ({
  svg: () =>
    sprite(
      rect(6, 14, 92, 62, fade(lit(colour, 0.15), colour), 8) +
        rect(13, 20, 78, 50, inside, 6) +
        rect(0, 74, 104, 8, IRON, 3) +
        wheels,
    ),
  size: [104, 104],
  bleed: [3, 3, 3, 3],
})

const route = (colour: string): Drawing => ({
  svg: rect(0, 0, 32, 16, C.white, 8) + rect(2.5, 2.5, 27, 11, colour, 5.5),
  size: [32, 16],
  cuts: [12, 0, 12, 0],
})
const stop = (colour: string): Drawing => ({
  svg: circle(15, 15, 15, C.ink) + circle(15, 15, 12.5, C.white) + circle(15, 15, 8, colour),
  size: [30, 30],
})
/** A flag on a pole that stands on the station. */
const goal = (colour: string): Drawing => ({
  svg: sprite(
    line('M12 62V6', C.woodDim, 6) +
      path('M14 6H56L46 20L56 34H14Z', fade(lit(colour, 0.2), colour)) +
      circle(12, 62, 7, C.white),
  ),
  size: [60, 70],
  bleed: [3, 3, 3, 3],
})

/** By an order's quality; the first is for a train that is still to be bought. */
const QUALITIES = ['#cdbfae', '#e4dccd', '#a5d566', '#86c1ee', '#bc9ce6', '#f9b957']
const card = (colour: string): Drawing => ({
  svg:
    rect(0, 0, 190, 64, dim(colour, 0.35), 20) +
    rect(2.5, 2.5, 185, 56, '#fff6e1', 17.5) +
    path('M20 2.5H134V58.5H20Q2.5 58.5 2.5 41V20Q2.5 2.5 20 2.5Z', fade(lit(colour, 0.35), colour)),
  size: [190, 64],
  cuts: [142, 24, 24, 26],
})

const coloured = (name: string, draw: (colour: string) => Drawing): Drawings =>
  Object.fromEntries(TRAIN_COLOURS.map((colour, i) => [`${name}-${i + 1}`, draw(colour)]))

export const RAILWAY: Drawings = {
  'railway-land': piece([0, 0, WIDTH, HEIGHT], 1.2),
  'railway-left': side(-BESIDE),
  'railway-right': side(WIDTH - UNDER),
  ...PLATFORM,
  ...coloured('engine', engine),
  ...coloured('route', route),
  ...coloured('stop', stop),
  ...coloured('goal', goal),
  'stop-0': stop('#cdbfae'),
  'wagon-empty': wagon(C.wood, '#f6e0b8'),
  'wagon-full': wagon('#6fae48', '#dcefb4'),
  'wagon-prize': wagon('#e29a2d', '#fff1c0'),
  ...Object.fromEntries(QUALITIES.map((colour, i) => [`train-card-${i}`, card(colour)])),
}
