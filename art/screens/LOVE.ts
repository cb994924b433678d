/** The evening in which two people find each other: behind their heads in all windows of lovers. */
import { heart } from '../icons/bodies/marks.ts'
import { solid } from '../icons/bodies/shade.ts'
import { fitted } from '../icons/index.ts'
import { at, circle, dim, line, lit, path, radial, repeat, rng, turned, within } from '../kit/index.ts'
import { tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import { medallion } from '../people/bust.ts'
import { personBySlug } from '../people/index.ts'
import { lantern } from '../props/index.ts'
import type { Drawing, Drawings } from './Drawing.ts'
import type { Season } from './land.ts'
import { scene } from './scene.ts'

const PETAL = 'M0 -7Q7 -5 5 2Q3 7 0 8Q-3 7 -5 2Q-7 -5 0 -7Z'

/** Lanterns on a line from tree to tree, lower in the middle. */
function lanterns(width: number, count: number) {
  const sag = (t: number) => 26 + 4 * 34 * t * (1 - t)
  const hung = Array.from({ length: count }, (_, i) => {
    const t = (i + 1) / (count + 1)
    return at(width * t, sag(t) + 2, circle(0, 12, 26, light('#ffe7a0', 0.55)) + lantern(0.95))
  })
  return (
    line(`M0 ${sag(0)}Q${width / 2} ${sag(0.5) * 2 - sag(0)} ${width} ${sag(1)}`, dim(C.plum, 0.45), 2.4) +
    hung.join('')
  )
}

const light = (colour: string, opacity: number) =>
  radial([
    [0, colour, opacity],
    [1, colour, 0],
  ])

/** The sun goes down behind the cherry trees. */
const EVENING: Season = {
  sky: ['#b98ccc', '#ffe0bc'],
  sun: '#ffe9b8',
  mountains: ['#cfa2cc', '#c293ba'],
  fields: ['#d8b48c', '#f3d596', '#c6c08a', '#e8c9c4', '#d3c888'],
  grass: '#a9c878',
  trees: ['blossom', 'blossom', 'willow'],
  flowers: [C.white, C.pink],
  mist: '#ffe2cc',
  light: { tint: [1, 0.92, 0.94], haze: ['#f0c0c8', 0.2] },
}

function petals(width: number, height: number) {
  const random = rng('evening')
  return repeat(26, () => {
    const colour = random.range(0, 1) < 0.7 ? C.pink : C.white
    const [x, y] = [random.range(10, width - 10), random.range(height * 0.3, height - 12)]
    return at(x, y, path(PETAL, lit(colour, 0.2), { opacity: 0.9 }), random.range(0.7, 1.3), random.range(0, 360))
  })
}

const evening = (width: number, height: number): Drawing =>
  scene({
    size: [width, height],
    season: EVENING,
    hill: 0.7,
    horizon: 0.62,
    things: () =>
      circle(width / 2, height * 0.5, height * 0.6, light('#fff3c8', 0.9)) +
      at(26, height * 0.94, tree('blossom', 4), 1.6) +
      at(width - 24, height * 0.96, tree('blossom', 7), 1.5) +
      lanterns(width, width > 600 ? 5 : 4) +
      petals(width, height),
  })

/** Where the other one will be. */
const nobody: Drawing = {
  svg:
    circle(48, 48, 47, C.white, { opacity: 0.7 }) +
    circle(48, 48, 44, 'none', { stroke: C.red, strokeWidth: 4, strokeDasharray: '11 9', strokeLinecap: 'round' }) +
    heart(48, 49, 52, C.pink),
  size: [96, 96],
}

/** Torn from top to bottom; its halves lean apart. */
const brokenHeart = () => {
  const tear = 'L-9 -22L9 -6L-9 12L5 26L0 60'
  const half = (side: number) => within(`M${side * 90} -60H-2${tear}H${side * 90}Z`, heart(0, 0, 104))
  return [-1, 1].map(side => solid(at(0, 46, turned(side * 9, at(side * 2, -46, half(side)))))).join('')
}
const whole: Drawing = { svg: () => fitted(46, 42, 102, solid(heart(0, 0, 104))), size: [92, 84], bleed: [3, 3, 3, 3] }
const broken: Drawing = { svg: () => fitted(60, 60, 120, brokenHeart()), size: [120, 120], bleed: [3, 3, 3, 3] }

const villager = (slug: string, colour: string): Drawing => ({
  svg: () => at(30, 30, medallion(personBySlug(slug).look, colour), 0.47),
  size: [60, 60],
})

export const LOVE: Drawings = {
  evening: evening(634, 290),
  'evening-low': evening(528, 236),
  heart: whole,
  nobody,
  broken,
  'sex-man': villager('ma', C.sky),
  'sex-woman': villager('miao', C.pink),
  glow: { svg: circle(110, 110, 110, light('#ffd9a0', 1)), size: [220, 220], scale: 0.6 },
}
