/** The trains' pictures: the land with its tracks and towns, engines and wagons, and the marks of their routes. */
import { inDepth, land, things, trees } from '../buildings/destinations.ts'
import { sprite } from '../house/sprite.ts'
import { at, circle, dim, fade, g, line, lit, open, path, points, rect } from '../kit/index.ts'
import { C } from '../palette.ts'
import { loco } from '../vehicles/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import { crops, DELIVERY_MAP, meadow, mountain } from './deliveryMap.ts'

/** Of trains 1 to 4: their engines, routes and flags. */
const COLOURS = ['#e5503f', '#2f86c4', '#2f9a86', '#9a63bd']
const IRON = '#57506c'

const [WIDTH, HEIGHT] = [750, 1200]
/** The screen puts its stations on the middle part of the land. */
const TOP = 300
/** From the village's own station on, as `TrainWin` places them. */
const STATIONS = points(
  '84 530, 196 478, 318 420, 196 330, 366 300, 332 548, 500 562, 470 440, 600 372, 684 470, 566 236, 424 176, 258 190',
)
/** Track k leads into station k + 1. */
const BEFORE = [0, 1, 2, 2, 1, 5, 2, 7, 8, 8, 10, 11]

const tracks = at(
  0,
  TOP,
  g(
    [
      ['#c9a878', 30, {}],
      [C.woodDim, 25, { strokeDasharray: '5 8', strokeLinecap: 'butt' }],
      ['#8f8aa0', 15, {}],
      ['#d3b585', 9, {}],
      [C.woodDim, 9, { strokeDasharray: '5 8', strokeLinecap: 'butt' }],
    ].map(([colour, width, look]) =>
      g(
        BEFORE.map((from, track) =>
          line(
            open([STATIONS[from], STATIONS[track + 1]]),
            colour as string,
            width as number,
            look as Record<string, string>,
          ),
        ),
      ),
    ),
  ),
)

const BROOK = 'M90 676C190 706 300 650 400 672S560 744 650 720S720 700 780 724'
const water =
  line(BROOK, C.waterDim, 40) +
  land('lake', 4, [66, 668], 84, 36) +
  line(BROOK, C.water, 31) +
  line(BROOK, C.waterLit, 3, { strokeDasharray: '14 22' })

/** Each town has a trade of its own. */
const towns = things(
  [
    'station 84 826 150',
    'hut.3 186 880 84',
    'tofushop.2 344 814 86',
    'grainshop.2 186 604 92',
    'woodshop.2 350 576 90',
    'dairy.2 318 938 92',
    'bakery.2 578 888 92',
    'brickyard.2 454 832 88',
    'yarnshop.2 670 658 92',
    'brewery.2 690 862 92',
    'canteen.2 634 534 92',
    'printshop.2 424 452 92',
    'storeyhouse.4 238 466 96',
  ].join(', '),
)

const railwayLand: Drawing = {
  svg: () =>
    g([meadow(WIDTH), water, tracks]) +
    inDepth([
      ...towns,
      mountain(570, 330, 1.05),
      mountain(660, 344, 0.7, '#a2b6ae'),
      mountain(90, 300, 0.8, '#a2b6ae'),
      ...crops('rice 500 1010 0.5, corn 640 1060 0.5, rice 240 1060 0.5, carrot 90 1130 0.5'),
      ...trees(`pine 40 420 0.8, pine 88 436 0.7, pine 120 400 0.7, pine 30 470 0.7, round 712 440 0.8, blossom 700 560 0.7,
        pine 330 330 0.8, pine 374 350 0.7, round 500 390 0.8, autumn 536 420 0.7, round 60 560 0.8, blossom 300 380 0.8,
        bush 470 620 0.7, round 490 640 0.7, bamboo 100 540 0.6, blossom 60 930 0.8, fruit 400 950 0.7, bush 440 960 0.7,
        pine 700 960 0.8, pine 660 985 0.7, round 150 990 0.8, bush 250 980 0.8, autumn 560 960 0.7, round 40 1050 0.9,
        blossom 380 1090 0.8, pine 300 1160 0.9, round 700 1150 0.9, fruit 500 1170 0.9, round 470 150 0.9, pine 60 140 0.9,
        blossom 240 170 0.9, round 420 240 0.8, pine 720 180 0.9, bush 240 250 0.8, autumn 180 200 0.8, pine 560 90 0.9`),
    ]),
  size: [WIDTH, HEIGHT],
}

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
  Object.fromEntries(COLOURS.map((colour, i) => [`${name}-${i + 1}`, draw(colour)]))

export const RAILWAY: Drawings = {
  'railway-land': railwayLand,
  'railway-wild': DELIVERY_MAP.wild,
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
