/** Places where trucks drive to, each a small scene on a round patch of ground, and the land still to be won. */
import { at, circle, clip, dim, ellipse, fade, flip, g, line, lit, path, rect, repeat } from '../kit/index.ts'
import { C } from '../palette.ts'
import { each } from './arrange.ts'
import { leaf } from './bodies/plants.ts'
import { crease, flat, round } from './bodies/shade.ts'
import { inScene } from './emoji.ts'
import type { Icons } from './icon.ts'

/** Sky above, ground below, everything cut to a circle with a wooden rim. */
const scene = (content: string[], ground: string = C.grass, sky: string = C.sky) =>
  g([
    circle(0, 3, 60, C.woodDim),
    circle(0, 0, 60, flat(C.woodLit)),
    g([rect(-60, -60, 120, 120, fade(sky, lit(sky, 0.9))), rect(-60, 14, 120, 60, ground), ...content], {
      clipPath: clip('M-52 0A52 52 0 1 1 52 0A52 52 0 1 1 -52 0Z'),
    }),
  ])
const hill = (x: number, y: number, width: number, height: number, colour: string) =>
  path(`M${x - width} ${y}Q${x - width * 0.4} ${y - height} ${x} ${y - height}T${x + width} ${y}Z`, flat(colour))

/** A small house: wall, door, tiled roof. */
const cottage = (x: number, y: number, size: number, roof: string) =>
  at(
    x,
    y,
    rect(-18, -20, 36, 22, flat(C.plaster), 2) +
      rect(-5, -12, 10, 14, C.door, 2) +
      path('M0 -37L28 -14H-28Z', flat(roof), { stroke: roof, strokeWidth: 5, strokeLinejoin: 'round' }) +
      crease('M-10 -26L-15 -15M0 -34V-15M10 -26L15 -15', roof, 2),
    size,
  )
const river = (y: number) =>
  path(`M-60 ${y}Q-30 ${y - 8} 0 ${y}T60 ${y}V64H-60Z`, flat(C.water)) +
  line(`M-34 ${y + 14}q8 -5 16 0M6 ${y + 20}q8 -5 16 0M-12 ${y + 30}q8 -5 16 0`, C.waterLit, 4)

const ferry = () =>
  scene([
    inScene('deciduous-tree', -30, -12, 64),
    river(16),
    path('M-18 24H44L36 42H-8Z', flat(C.wood)) +
      path('M-2 24Q-2 4 14 4T30 24Z', flat(C.straw)) +
      line('M40 44L52 4', C.woodDim, 4),
  ])

const bridgeTown = () =>
  scene([
    cottage(-30, 6, 0.92, C.slate) + cottage(30, 4, 0.96, C.terra),
    river(24),
    path('M-56 28Q0 -22 56 28V40H38Q0 -2 -38 40H-56Z', flat(C.stone)) +
      crease('M-30 14L-24 24M0 2V14M30 14L24 24', C.stone, 3),
  ])

const blossomMarket = () =>
  scene(
    [
      cottage(24, 24, 1, C.jade),
      line('M-26 40Q-24 10 -20 -6M-22 8L-38 -6', C.woodDim, 8),
      each('-22 -26 22, -42 -10 17, -4 -12 17', (x, y, r) => circle(x, y, r, flat(C.pink))) +
        inScene('cherry-blossom', -24, -20, 34) +
        inScene('cherry-blossom', -3, -10, 20),
      rect(2, 30, 44, 8, C.woodLit, 3) +
        circle(12, 27, 5, C.terra) +
        circle(24, 27, 5, C.leaf) +
        circle(36, 27, 5, C.gold),
    ],
    C.grass,
    '#f7cdd3',
  )

const mountainVillage = () =>
  scene([
    hill(-18, 34, 50, 76, '#7fa7b4') + path('M-30 -28L-18 -42L-6 -28Q-12 -22 -18 -28Q-24 -22 -30 -28Z', C.white),
    hill(32, 34, 44, 56, C.pine),
    cottage(-6, 36, 0.9, C.plum) + inScene('evergreen-tree', 36, 18, 44) + inScene('evergreen-tree', -40, 26, 38),
  ])

const bay = () =>
  scene([
    path('M-60 -4H60V64H-60Z', flat(C.water)) + line('M-40 8q8 -5 16 0M14 2q8 -5 16 0M26 22q8 -5 16 0', C.waterLit, 4),
    path('M-60 28Q-20 18 0 36T44 60H-60Z', flat(C.road)),
    inScene('sailboat', 14, -10, 66) + cottage(-32, 38, 0.8, C.terra),
  ])

const crossroads = () =>
  scene([
    path('M-14 64L-6 14H6L14 64ZM-60 30L-2 20L60 34V46L0 30L-60 42Z', C.road),
    rect(-5, -36, 10, 72, round(C.wood), 3),
    path('M-4 -36H34L46 -26L34 -16H-4Z', flat(C.gold)) +
      path('M6 -12H-32L-44 -2L-32 8H6Z', flat(C.terra)) +
      line('M6 -26H28M-6 -2H-28', C.white, 4),
  ])

const dateGrove = () =>
  scene([
    inScene('deciduous-tree', -20, -6, 82) + inScene('deciduous-tree', 28, 4, 64),
    each('-34 -18, -18 -30, -6 -14, -24 -4, 20 -4, 34 4, 30 -14', (x, y) => circle(x, y, 5, C.red)),
    at(8, 40, inScene('basket', 0, 0, 38)),
  ])

const twinTowers = () => {
  const tower = (x: number, y: number, size: number) =>
    at(
      x,
      y,
      repeat(4, i => {
        const w = 30 - i * 5
        const top = -i * 17
        const half = path(`M0 ${top - 20}L${w * 0.6} ${top - 14}Q${w} ${top - 10} ${w} ${top - 8}H0Z`, flat(C.terra))
        return rect(-w * 0.55, top - 8, w * 1.1, 10, flat(C.plaster)) + half + flip(half)
      }) + line('M0 -74V-82', C.gold, 4),
      size,
    )
  return scene([hill(0, 30, 60, 26, C.leaf), tower(-22, 34, 1), tower(24, 38, 0.86)])
}

const teaMountain = () =>
  scene([
    hill(-22, 40, 48, 62, C.leaf) + hill(30, 44, 46, 48, C.pine),
    line('M-52 22Q-22 2 6 20M-58 34Q-22 14 18 34M2 24Q30 6 58 26M-4 40Q30 20 62 40', C.leafDim, 6, { opacity: 0.75 }),
    ellipse(-14, -34, 24, 7, C.white) + ellipse(20, -26, 20, 6, C.white),
    leaf(0, 46, 34, -140, C.leafLit) + leaf(0, 46, 34, -40, C.leafLit) + leaf(0, 46, 40, -90, C.leafLit),
  ])

/** A plot with its boundary stones: land that can be reclaimed. */
const wasteland = () =>
  g([
    path('M-60 10L0 -22L60 10L0 42Z', flat(C.grass)) +
      path('M-60 10L0 42V54L-60 22Z', C.earth) +
      path('M60 10L0 42V54L60 22Z', dim(C.earth, 0.22)),
    line('M-38 10L0 -10L38 10L0 30Z', C.white, 4, { strokeDasharray: '9 8' }),
    inScene('seedling', -8, -2, 50) +
      at(26, -8, line('M0 20V-34', C.woodDim, 6) + path('M2 -34L34 -24L2 -12Z', flat(C.red))),
  ])

export const PLACES: Icons = {
  ferry: ['渡口', ferry],
  bridgetown: ['石桥', bridgeTown],
  blossommarket: ['花集', blossomMarket],
  mountainvillage: ['山寨', mountainVillage],
  bay: ['水湾', bay],
  crossroads: ['路口', crossroads],
  dategrove: ['枣林', dateGrove],
  twintowers: ['双塔', twinTowers],
  teamountain: ['茶山', teaMountain],
  wasteland: ['荒地', wasteland],
}
