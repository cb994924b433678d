/** The pictures of scenery and of locked land, by atlas and by the name that the map's objects know. */
import { OVERGROWN, OVERGROWN_SEEDS } from '../../map/plan/overgrown.ts'
import type { Field, Picture } from '../baking/Picture.ts'
import { sprite } from '../house/index.ts'
import { fence, type Tree, tree } from '../nature/index.ts'
import { C } from '../palette.ts'
import * as props from '../props/index.ts'
import { ON_MAP } from '../sprites/Sprite.ts'
import * as bridges from './scenery/bridges.ts'
import { terracedHill, woodHill } from './scenery/hills.ts'
import * as landmarks from './scenery/landmarks.ts'
import * as leftovers from './scenery/leftovers.ts'
import { oldHouse } from './scenery/oldHouses.ts'
import { mist, overgrown } from './scenery/overgrown.ts'
import { mirroredPavilion, pavilion } from './scenery/pavilion.ts'
import * as plants from './scenery/plants.ts'
import { ruinWall } from './scenery/ruins.ts'
import * as yard from './scenery/yard.ts'

type Drawings = Record<string, () => string>
/** The same drawing with several seeds: name1, name2 … */
const several = (name: string, count: number, draw: (seed: number) => string): Drawings =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [name + (i + 1), () => draw(i + 1)]))
/** One picture for each of these silhouettes (see `nature/forms.ts`). */
const trees = (kind: Tree, forms: number[], fruit?: string, name: string = kind) =>
  several(name, forms.length, i => tree(kind, i * 5 + 2, fruit, forms[i - 1]))

const TREES: Drawings = {
  ...trees('round', [1, 2, 3]),
  ...trees('tall', [0, 1]),
  ...trees('pine', [1, 2]),
  ...trees('blossom', [1, 2]),
  ...trees('willow', [1, 0]),
  ...several('bamboo', 3, plants.bamboo),
  ...trees('autumn', [1]),
  ...trees('fruit', [1, 2], C.red, 'apple'),
  ...trees('fruit', [4, 3], '#ffab3d', 'orange'),
  camphor: plants.camphor,
}
const PLANTS: Drawings = {
  ...several('reeds', 3, plants.reeds),
  ...several('boulder', 3, plants.boulder),
  ...several('stump', 2, plants.stump),
  ...several('lotus', 3, plants.lotus),
  mirroredWillow: plants.mirroredWillow,
  shrub1: () => plants.shrub(1, C.pink),
  shrub2: () => plants.shrub(2, C.white),
  shrub3: () => plants.shrub(3, C.gold),
  shrub4: () => plants.shrub(4, C.leafLit),
}
const WORKS: Drawings = {
  bridge: bridges.bridge,
  bridgeRailFar: () => bridges.bridgeRail('far'),
  bridgeRailNear: () => bridges.bridgeRail('near'),
  jetty: bridges.jetty,
  crossing: bridges.crossing,
  barrier: bridges.barrier,
  pavilion,
  mirroredPavilion,
  lampPost: yard.lampPost,
  stoneLantern: yard.stoneLantern,
  scarecrow: yard.scarecrow,
  gate: () => landmarks.gate('桃溪'),
  waterWheel: landmarks.waterWheel,
  shrine: landmarks.shrine,
  carvedRock: () => landmarks.carvedRock('福'),
  banner: () => sprite(props.banner('市', C.red, 1.15)),
  crates: yard.crates,
  flowerPots: yard.flowerPots,
  well: () => sprite(props.well(1.2)),
  haystack: () => sprite(props.haystack(1.5)),
  logs: () => sprite(props.logs(1.3)),
  laundry: () => sprite(props.laundry(1.1)),
  bambooFenceX: () => fence('x', 'bamboo'),
}
const HILLS: Drawings = {
  ...several('teaHill', 3, terracedHill),
  ...several('woodHill', 2, woodHill),
}
const LOCKED: Drawings = {
  oldHouse1: () => oldHouse(1, C.terra),
  oldHouse2: () => oldHouse(2, C.slate),
  oldHouse3: () => oldHouse(3, C.plum),
  ...several('thicket', 3, leftovers.thicket),
  ...several('ruinWallX', 2, i => ruinWall('x', i)),
  ...several('ruinWallY', 2, i => ruinWall('y', i)),
  ...several('oldFenceX', 3, i => leftovers.oldFence('x', i)),
  ...several('oldFenceY', 3, i => leftovers.oldFence('y', i)),
  oldCart: leftovers.oldCart,
  oldJars: leftovers.oldJars,
  oldWheel: leftovers.oldWheel,
  idol: leftovers.idol,
}
const PATCHES: Drawings = Object.assign(
  {},
  ...OVERGROWN.map(([w, l]) => several(`overgrown${w}x${l}-`, OVERGROWN_SEEDS, i => overgrown(w, l, i))),
)

/** The areas in which things are drawn before their empty border is cut off. */
const SMALL: Field = [-180, -290, 480, 360]
const WIDE: Field = [-480, -330, 960, 480]
const CENTRED: Field = [-480, -240, 960, 480]

type Pictures = Record<string, () => Picture>
const pictures = (drawings: Drawings, scale: number, field: Field): Pictures =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [name, () => ({ svg: draw(), field, scale, trim: true })]),
  )

/** Several atlases, so that they are baked side by side. Soft and distant things need fewer pixels. */
export const SCENERY_ATLASES: Record<string, Pictures> = {
  'atlas/map/scenery': pictures({ ...TREES, ...PLANTS, ...WORKS }, ON_MAP, SMALL),
  'atlas/map/leftovers': pictures(LOCKED, ON_MAP, SMALL),
  'atlas/map/overgrown': pictures(PATCHES, 0.85, WIDE),
  'atlas/map/distance': { ...pictures(HILLS, 1, WIDE), ...pictures(several('mist', 3, mist), 0.5, CENTRED) },
}
