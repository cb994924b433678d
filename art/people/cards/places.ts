/** Where those are at home who work outdoors: the picture behind the portrait. */
import { animal } from '../../animals/animal.ts'
import { goose } from '../../animals/birds.ts'
import { ox } from '../../animals/ox.ts'
import {
  at,
  circle,
  dim,
  ellipse,
  fade,
  flip,
  line,
  lit,
  numbers,
  path,
  rect,
  repeat,
  within,
} from '../../kit/index.ts'
import { cloud } from '../../nature/distance.ts'
import { BLOSSOMS, field, foliage, tree } from '../../nature/index.ts'
import { meadow, ripples } from '../../nature/meadow.ts'
import { C } from '../../palette.ts'
import { banner, crate, haystack, jar, kiln, lantern, logs, sack } from '../../props/index.ts'
import { truck } from '../../vehicles/index.ts'
import { far, glow, kite, sun } from './backdrop.ts'
import { ROOMS } from './rooms.ts'
import { butterfly, country, drawn, flowerRows, grainRows, halo, mountainAir, sunbeams } from './scenery.ts'
import { brickKiln, cottage, waterMill } from './smallBuildings.ts'

const RICE = ['#cfe08a', '#bcd876', '#a9cf66', '#98c65c', '#8abd54']
const RIPE = ['#e6d97a', '#e9cf62', '#efc552', '#e2c450', '#d6bd4c']

/** Grass with flowers from y down to the lower edge. */
const grass = (y: number, colour: string, seed: string, flowers?: string[]) => {
  const ground = `M0 ${y + 6}Q70 ${y - 8} 150 ${y + 2}T272 ${y}V308H0Z`
  return (
    path(ground, fade(lit(colour, 0.2), colour)) +
    within(ground, at(0, y, meadow(272, 308 - y, colour, seed, { size: 0.6, flowers })))
  )
}

/** Things in rows, each further row smaller. */
const rows = (places: string, thing: (i: number) => string) =>
  numbers(places)
    .map(([x, y, size], i) => at(x, y, thing(i), size))
    .join('')

const boat = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    drawn([
      path('M-6 -6V-74Q30 -60 34 -14Z', fade('#fffaf0', '#f3dcb8')),
      path('M-10 -10Q-32 -30 -10 -66Z', '#f7d9a8'),
      path('M-44 -6H46Q38 14 24 14H-26Q-40 12 -44 -6Z', fade(C.wood, C.woodDim)),
      line('M-8 -4V-78', C.woodDim, 4) + path('M-8 -78l18 5l-18 6Z', C.red),
    ]),
    size,
  )

/** A market stall under its awning. */
const stall = (x: number, y: number, size: number, colour: string) => {
  const stripe = (i: number) =>
    path(`M${-40 + i * 16} -62L${-46 + i * 18.4} -40q9 9 18.4 0L${-24 + i * 16} -62Z`, i % 2 ? C.paper : colour)
  return at(
    x,
    y,
    drawn([
      line('M-38 0V-46M38 0V-46', C.woodDim, 4),
      rect(-42, -20, 84, 20, fade(C.woodLit, C.wood), 2),
      repeat(5, i => circle(-28 + i * 14, -23, 6, [C.red, C.gold, '#f59b3c', C.leaf, C.pink][i])),
      repeat(5, stripe),
    ]),
    size,
  )
}

const frameOfHouse = () =>
  drawn([
    line('M28 262V104M244 262V104', C.wood, 14) + line('M24 262V104M240 262V104', lit(C.wood, 0.4), 3),
    line('M6 104H266M16 134H256', C.wood, 12) + line('M6 100H266M16 130H256', lit(C.wood, 0.4), 3),
    path('M2 94L136 30L270 94', 'none', { stroke: C.woodDim, strokeWidth: 11, strokeLinejoin: 'round' }),
    line('M136 36V100M70 64V100M202 64V100', C.woodDim, 8),
    [28, 244].map(x => path(`M${x - 22} 112H${x + 22}L${x + 12} 124H${x - 12}Z`, C.terra)).join(''),
  ])

export const PLACES: Record<string, () => string> = {
  ...ROOMS,
  // First light over ripe rice; the ox is already up.
  tian: () =>
    country('morning', RIPE, 'tian', 196) +
    sun(44, 70, 20, '#fffbe0') +
    cloud(216, 52, 0.3, { low: '#ffe9c4' }) +
    at(226, 212, drawn(cottage(false)), 0.3) +
    grainRows(232, 'tian') +
    at(40, 246, haystack(1.1)) +
    at(228, 268, flip(animal(ox, 'front', 'idle')), 0.5),
  // The brook that turns the mill begins in the hills.
  hu: () =>
    country('day', RIPE, 'hu') +
    cloud(60, 40, 0.34) +
    grass(234, C.grass, 'hu') +
    path('M204 226Q236 236 214 250Q176 268 230 308H120Q150 262 178 246Q202 234 196 226Z', C.water) +
    at(74, 256, waterMill(), 0.72) +
    at(246, 262, sack(1.5)) +
    at(222, 282, sack(1.3)),
  niu: () =>
    country('day', RICE, 'niu', 200) +
    sun(40, 44, 16) +
    cloud(206, 42, 0.32) +
    grass(232, C.grassLit, 'niu', [C.white, C.pink]) +
    at(234, 244, tree('willow', 3), 1.05) +
    at(206, 226, animal(ox, 'front', 'idle'), 0.24) +
    at(58, 262, flip(animal(ox, 'front', 'idle')), 0.62),
  // His street on market day.
  qian: () =>
    country('morning', ['#f0d890', '#ead080'], 'qian') +
    sun(60, 54, 16, '#fffbe0') +
    path('M70 308Q122 250 126 212H148Q160 250 214 308Z', '#f6dfae') +
    stall(92, 222, 0.44, C.sky) +
    stall(186, 224, 0.5, C.leaf) +
    stall(36, 250, 0.9, C.red) +
    stall(238, 256, 1, C.gold) +
    line('M-6 22Q136 66 278 14', C.woodDim, 2) +
    rows('30 36 1.2, 92 50 0.9, 190 46 1, 246 32 1.4', () => lantern(1)) +
    at(20, 252, banner('货', C.red, 1.2)),
  // Her garden runs down to the village, a colour a row.
  miao: () =>
    country('day', RICE, 'miao', 190) +
    cloud(214, 40, 0.32) +
    at(214, 206, drawn(cottage(false)), 0.34) +
    flowerRows(206, ['#f6a5b8', '#ffd86a', '#f47f6a', '#c99af0', '#ff9fb4'], 'miao') +
    at(20, 262, tree('blossom', 4), 1.5) +
    foliage(
      [
        [14, 18, 44, 26],
        [64, 6, 34, 18],
      ],
      BLOSSOMS,
      'miao',
      8,
      0.8,
    ) +
    butterfly(228, 112, 0.8, '#ffb04a', 18) +
    butterfly(246, 148, 0.5, '#8fb8f0', -20),
  // All summer long his jars stand in the sun.
  tao: () =>
    country('day', RICE, 'tao', 190) +
    sun(44, 44, 16) +
    at(224, 206, drawn(cottage(false, C.slate)), 0.4) +
    path('M0 216Q136 204 272 214V308H0Z', fade('#efdcae', '#d6b981')) +
    rows(
      `30 222 0.8, 62 219 0.7, 92 218 0.66, 178 218 0.66, 208 220 0.7, 240 224 0.8,
      22 248 1.3, 66 242 1.1, 206 242 1.1, 250 250 1.4, 32 296 2.2, 240 300 2.3`,
      i => jar(1, i % 2 ? '#8a6a58' : '#6f7f72'),
    ),
  meng: () =>
    country('morning', RICE, 'meng', 196) +
    sun(48, 46, 16, '#fffbe0') +
    grass(222, C.grassLit, 'meng') +
    rows('78 226 0.6, 114 222 0.45, 164 222 0.45, 198 226 0.6, 32 252 1.25, 242 256 1.35', i =>
      tree('fruit', i + 3, '#ff9f86'),
    ) +
    at(232, 300, crate(1.6, '#ff9f86')),
  // From the hill one sees how far a kite can go.
  song: () =>
    mountainAir('day', 252, 120, 'song') +
    cloud(60, 150, 0.42) +
    cloud(226, 196, 0.36) +
    kite(44, 62, 1.1, C.red) +
    kite(228, 46, 0.9, C.gold) +
    kite(236, 150, 0.6, '#9a86dc') +
    kite(92, 30, 0.4, C.leaf) +
    kite(176, 24, 0.32, C.pink),
  // Round the next bend lies the village.
  ma: () =>
    country('day', RICE, 'ma', 190) +
    cloud(50, 42, 0.34) +
    at(222, 206, drawn(cottage(false)), 0.26) +
    at(246, 210, drawn(cottage(false, C.slate)), 0.2) +
    grass(226, C.grass, 'ma') +
    path('M250 208Q262 216 232 222Q150 236 180 252Q220 274 120 308H-20V290Q110 270 112 250Q114 232 214 216Z', C.road) +
    line('M226 218Q146 236 152 250Q158 272 60 300', '#fff6e1', 2.4, { strokeDasharray: '8 7' }) +
    at(58, 268, truck('py', '#e5604f'), 0.95) +
    at(250, 262, tree('tall', 5), 0.8),
  jiang: () =>
    mountainAir('evening', 178, 60, 'jiang') +
    sun(196, 122, 24, '#fff6c4') +
    rect(0, 180, 272, 128, fade('#f4c59a', '#4fa3b0')) +
    path('M170 180H224L250 308H120Z', '#ffe9b0', { opacity: 0.35 }) +
    within('M0 184H272V308H0Z', at(0, 184, ripples(272, 124, 'jiang', 0.8, '#fff1d0'))) +
    boat(240, 190, 0.4) +
    boat(120, 184, 0.24) +
    boat(46, 214, 0.9),
  // No nail holds it, and it has stood for three days.
  lu: () =>
    country('day', RIPE, 'lu', 196) +
    cloud(214, 40, 0.3) +
    at(206, 214, drawn(cottage(false)), 0.3) +
    path('M0 236Q136 226 272 234V308H0Z', fade('#f0dcae', '#d9bd84')) +
    frameOfHouse() +
    at(226, 294, logs(1.5)),
  shi: () =>
    mountainAir('dusk', 214, 64, 'shi') +
    path('M0 232Q136 222 272 230V308H0Z', fade('#b87f58', '#8a5a48')) +
    glow(52, 206, 96, '#ffb347', 0.9) +
    at(52, 262, kiln(1.9)) +
    at(226, 276, brickKiln(), 0.62) +
    repeat(12, i =>
      circle(30 + ((i * 37) % 76), 150 - ((i * 53) % 130), 1.4 + (i % 3) * 0.5, '#ffd98a', { opacity: 0.8 }),
    ),
  // neighbours
  xiaoman: () =>
    country('day', RICE, 'xiaoman', 196) +
    sun(222, 44, 16) +
    cloud(70, 44, 0.3) +
    grass(224, C.grassLit, 'xiaoman', [C.white, C.gold, C.pink]) +
    at(40, 246, tree('round', 3), 1.2) +
    at(236, 292, field(1, 1, 'tomato', 3), 1.2) +
    butterfly(236, 120, 0.8, '#8fb8f0', -14) +
    butterfly(214, 90, 0.5, '#ffb04a', 20),
  afu: () =>
    country('day', RICE, 'afu', 190) +
    cloud(60, 44, 0.34) +
    ellipse(136, 252, 190, 44, dim(C.water, 0.12)) +
    ellipse(136, 255, 186, 42, fade(C.waterLit, C.water)) +
    within('M0 214H272V292H0Z', at(0, 214, ripples(272, 78, 'afu', 0.8))) +
    grass(284, C.grass, 'afu') +
    at(206, 232, animal(goose, 'front', 'idle'), 0.34) +
    at(40, 264, animal(goose, 'front', 'walk', 0.1), 0.72) +
    at(240, 278, flip(animal(goose, 'front', 'idle')), 0.78) +
    at(74, 298, animal(goose, 'front', 'walk', 0.5), 0.5),
}

/** Those who see no sun. */
const IN_LAMPLIGHT = ['shi', 'suan', 'liu', 'mo']

/** A little soft, and paler behind the head. */
export const place = (slug: string) =>
  far((PLACES[slug] ?? PLACES.xiaoman)(), 0.5) + halo() + (IN_LAMPLIGHT.includes(slug) ? '' : sunbeams())
