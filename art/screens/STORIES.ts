/** The pictures of the stories and of the cabinet of old things. */
import { whole } from '../buildings/art.ts'
import { drawBuilding } from '../buildings/index.ts'
import { at, blur, circle, ellipse, fade, g, grad, line, lit, path, rect, repeat, rng } from '../kit/index.ts'
import { bush, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { cloudlet } from '../people/cards/backdrop.ts'
import { lantern } from '../props/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'

const [WIDTH, HEIGHT] = [1000, 1624]
/** People stand on the meadow before it. */
const HORIZON = 960

const sunset = () =>
  rect(
    0,
    0,
    WIDTH,
    HEIGHT,
    grad([
      [0, '#7fc0dc'],
      [0.32, '#c9e3d9'],
      [0.5, '#ffe7b3'],
      [0.6, '#ffd08f'],
    ]),
  ) +
  circle(690, 800, 190, '#fff3c4', { opacity: 0.35 }) +
  circle(690, 800, 120, '#fff6d6', { opacity: 0.5 }) +
  circle(690, 800, 72, '#fffbe8') +
  cloudlet(250, 430, 2.6) +
  cloudlet(800, 560, 3) +
  cloudlet(470, 690, 1.7)

const hill = (y: number, shape: string, colour: string) =>
  path(`M0 ${y}${shape}V${HEIGHT}H0Z`, fade(lit(colour, 0.25), colour))

/** The village from its entrance, where the road comes home. */
const village = () =>
  hill(HORIZON - 110, 'q180 -130 400 -40t360 -50t240 60', '#a8cfae') +
  hill(HORIZON - 40, 'q240 -80 520 -10t480 -20', '#96c989') +
  at(300, HORIZON - 20, tree('pine', 2), 0.9) +
  at(800, HORIZON - 30, tree('round', 4), 0.9) +
  at(150, HORIZON + 4, whole(drawBuilding('hut', 3)), 0.5) +
  at(655, HORIZON + 2, whole(drawBuilding('storeyhouse', 2)), 0.46) +
  at(530, HORIZON + 30, whole(drawBuilding('grainshop', 3)), 0.56) +
  at(790, HORIZON + 62, whole(drawBuilding('tilehouse', 3)), 0.62) +
  at(330, HORIZON + 70, whole(drawBuilding('mainhouse', 3)), 0.62) +
  hill(HORIZON + 40, 'q250 -34 500 0t500 -6', C.grass) +
  path(
    `M430 ${HEIGHT}Q560 1300 520 1180T560 ${HORIZON + 42}H600Q600 1100 640 1180T820 ${HEIGHT}Z`,
    fade(lit(C.road, 0.2), C.road),
  ) +
  at(700, HORIZON + 150, whole(drawBuilding('向日葵')), 0.9) +
  at(350, HORIZON + 190, bush(2, C.leaf, C.pink), 1.6) +
  at(130, HORIZON + 120, tree('blossom', 4), 1.9) +
  at(905, HORIZON + 130, tree('willow', 3), 1.9)

function flowers() {
  const random = rng(7)
  const colours = [C.pink, C.paper, lit(C.gold, 0.3)]
  return repeat(46, () => {
    const x = random.range(0, 1) < 0.5 ? random.range(20, 420) : random.range(830, 980)
    return circle(x, random.range(HORIZON + 150, HEIGHT - 60), random.range(4, 8), random.pick(colours), {
      opacity: 0.9,
    })
  })
}

/** The lamp that says that somebody is at home. */
const lamp = () =>
  ellipse(0, 4, 34, 9, C.ink, { opacity: 0.2 }) +
  rect(-6, -330, 12, 334, fade(C.woodLit, C.woodDim, 0, 0, 1, 0), 4) +
  rect(-6, -330, 84, 11, C.wood, 4) +
  circle(66, -272, 92, '#ffd978', { opacity: 0.3 }) +
  at(66, -318, lantern(3.4))

const landscape = () => g([sunset(), village(), flowers(), at(250, HORIZON + 300, lamp())], { filter: blur(1.6) })

/** Soft, so that the people before it stand out. Its blurred edges lie outside. */
const backdrop: Drawing = {
  svg: () => at(-0.01 * WIDTH, -0.01 * HEIGHT, landscape(), 1.02),
  size: [WIDTH, HEIGHT],
  scale: 0.9,
}

/** The back wall of the cabinet with the board on which three things stand. */
const shelf: Drawing = {
  svg:
    rect(0, 0, 634, 250, '#8a5237') +
    rect(8, 0, 618, 196, fade('#c88a58', '#dba56f')) +
    line('M214 0V196M420 0V196', '#b5784a', 3, { opacity: 0.5 }) +
    rect(8, 0, 618, 14, '#6f3f2c', 0, { opacity: 0.28 }) +
    rect(0, 190, 634, 12, '#f0c48c') +
    rect(0, 202, 634, 44, fade('#fff0cf', '#f7dcab')) +
    rect(0, 246, 634, 4, '#6f3f2c'),
  size: [634, 250],
}

/** A round board with a cloth, on which one thing is shown. */
const stand: Drawing = {
  svg:
    circle(0, 0, 1, 'none') +
    path('M20 44a170 28 0 0 1 340 0v14a170 28 0 0 1 -340 0Z', C.woodDim) +
    path('M20 44a170 28 0 0 1 340 0a170 28 0 0 1 -340 0Z', fade(lit(C.wood, 0.35), C.wood)) +
    path('M52 42a138 20 0 0 1 276 0a138 20 0 0 1 -276 0Z', '#e5604a') +
    path('M66 40a124 16 0 0 1 248 0a124 16 0 0 1 -248 0Z', '#f08a6a'),
  size: [380, 90],
}

const more = (d: string): Drawing => ({ svg: line(d, C.wood, 6), size: [24, 44] })

export const STORIES: Drawings = {
  backdrop,
  shelf,
  stand,
  'more-left': more('M17 8L7 22L17 36'),
  'more-right': more('M7 8L17 22L7 36'),
  'milestone-glow': {
    svg: circle(40, 40, 39, '#ffd34d', { opacity: 0.45 }) + circle(40, 40, 33, '#fff0a8'),
    size: [80, 80],
  },
  badge: { svg: circle(30, 30, 29, C.ink) + circle(30, 30, 26, fade('#fff6de', '#ffd978')), size: [60, 60] },
}
