/** Rare buildings and wonders as their shops show them: on the day when the whole village comes to look. */
import type { Picture } from '../baking/Picture.ts'
import { whole } from '../buildings/art.ts'
import { DECORATIONS } from '../decorations/index.ts'
import { at, blot, contour, flip, g, type Pt, path, points, soft } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { C } from '../palette.ts'
import { person } from '../people/figure.ts'
import type { Look } from '../people/look.ts'
import { poseAt } from '../people/motion.ts'
import { cheer } from '../people/motions/stand.ts'
import { personBySlug } from '../people/portraits.ts'
import { flowers } from '../props/index.ts'
import type { Drawing } from './Drawing.ts'
import { house, nearTree, SEASONS, type Season } from './land.ts'
import { scene } from './scene.ts'

// ---- the building ------------------------------------------------------------------------------

const PLOT = frame(4, 4)
const [BUILDING, VISITOR] = [0.7, 0.4]

/** Where on the plot, in tiles; who; whether he looks to the left or turns his back; and how high he stands. */
type Visitor = [x: number, y: number, slug: string, way?: 'left' | 'away', z?: number]

const VISITORS: Record<string, Visitor[]> = {
  大戏台: [
    [1.7, 1.85, 'he', 'left', 30],
    [0.55, 3.1, 'grandma', 'away'],
    [1.95, 3.45, 'niu', 'away'],
    [3.1, 3.75, 'tang', 'left'],
  ],
  旋转木马: [
    [1.3, 3.7, 'tang'],
    [2.6, 3.75, 'niu', 'away'],
    [3.75, 2.3, 'grandpa', 'left'],
  ],
  摩天轮: [
    [1.3, 3.6, 'fang', 'away'],
    [3.1, 3.75, 'miao'],
    [3.75, 1.7, 'niu', 'left'],
  ],
  五谷塔: [
    [1.8, 3.7, 'tian'],
    [2.4, 3.7, 'bai', 'left'],
    [3.75, 2.2, 'mi', 'left'],
  ],
  万家灯楼: [
    [1.6, 3.85, 'he', 'away'],
    [2.15, 3.85, 'niu', 'away'],
    [3.85, 1.5, 'grandpa', 'left'],
  ],
  百工阁: [
    [2.25, 3.55, 'shi', 'left'],
    [1.1, 3.7, 'zhang'],
    [3.8, 2.0, 'lu', 'left'],
  ],
}

function visitor([x, y, slug, way, z]: Visitor) {
  const { look } = personBySlug(slug)
  const body = way === 'away' ? person(look, 'back') : person({ ...look, expression: 'laugh' })
  return at(...PLOT(x, y, z), way === 'left' ? flip(body) : body, VISITOR)
}

/** All are equally near, and the front corners of their plots lie at the same place. */
export function rareBuilding(name: string): Pick<Picture, 'svg' | 'field'> {
  const building = g(whole(DECORATIONS[name]()), { filter: contour(2.6, C.ink, 0.85) })
  const svg = at(0, 0, building + (VISITORS[name] ?? []).map(visitor).join(''), BUILDING)
  return { svg, field: [-210, -384, 420, 394] }
}

// ---- the place ---------------------------------------------------------------------------------

/** Where the front corner of the plot lies. */
const CORNER: Pt = [301, 462]

/** A morning so soft that nothing far away asks to be looked at. */
const CALM: Season = {
  ...SEASONS.spring,
  sky: ['#a9dcf0', '#fdf3dc'],
  mountains: ['#d3e8e8', '#c3e0d2'],
  fields: ['#c6dfa0', '#e9e6a8', '#c9e2a2', '#dcefe4', '#cbe3a0'],
  flowers: [],
}

/** Its light ground lets the building stand out, and many feet have worn the grass around it. */
const clearing = () =>
  blot(CORNER[0], 340, 330, 130, '#fdf8d0', 0.8) +
  at(...CORNER, path(soft(points('-236 -108, 0 -226, 240 -106, 12 20'), 40), '#ead9a4', { opacity: 0.75 })) +
  at(...CORNER, path(soft(points('-190 -98, 20 -190, 226 -94, 20 12'), 12), C.shadow, { opacity: 0.16 }))

const GUEST = 0.42
const waving = (look: Look) => person(look, 'front', poseAt(cheer, 0.1), { face: 'joy', tool: 'none' })

/** They come from both sides. */
const guests = () => {
  const [aunt, child, girl, grandpa] = ['gugu', 'xiaoman', 'huahua', 'laoli'].map(slug => personBySlug(slug).look)
  return (
    at(52, 452, person(aunt, 'back'), GUEST) +
    at(104, 464, person(child, 'back'), GUEST) +
    at(552, 448, flip(person(grandpa)), GUEST) +
    at(498, 464, flip(waving(girl)), GUEST)
  )
}

export const fairground: Drawing = {
  ...scene({
    size: [602, 480],
    season: CALM,
    // Beyond the edge.
    hill: 2,
    horizon: 0.34,
    far: () =>
      house('tilehouse', 3, 556, 186, 0.2) + house('hut', 2, 520, 180, 0.17) + house('yardhouse', 2, 468, 184, 0.17),
    things: () =>
      clearing() +
      nearTree(SEASONS.spring, 10, 336, 1.1) +
      nearTree(SEASONS.summer, 596, 330, 1.0, 5) +
      at(20, 398, flowers(1.5, C.pink, 2)) +
      at(584, 392, flowers(1.5, C.gold, 4)) +
      guests(),
  }),
  scale: 1.4,
}
