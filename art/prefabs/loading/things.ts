/** What stands in the landscape: the village's own drawings, each once, with its foot as (0, 0). */
import { animal } from '../../animals/animal.ts'
import { chicken, dog, duckling } from '../../animals/index.ts'
import { ox } from '../../animals/ox.ts'
import type { Picture } from '../../baking/Picture.ts'
import { whole } from '../../buildings/art.ts'
import { drawBuilding } from '../../buildings/index.ts'
import { flip, sized } from '../../kit/index.ts'
import { bush, tree } from '../../nature/trees.ts'
import { C } from '../../palette.ts'
import { person } from '../../people/figure.ts'
import type { Look } from '../../people/look.ts'
import { CAST } from '../../people/stills.ts'
import { rowingBoat } from '../../props/boat.ts'
import { lily } from '../../props/index.ts'
import { truck } from '../../vehicles/index.ts'
import { outlined } from '../pictures.ts'

const house = (slug: string, level = 1) => whole(drawBuilding(slug, level), 0.3)
/** Trees stand at the river, where they are larger than in the village. */
const NEAR = 1.5
const standing = (look: Look) => sized(0.46, person(look))

const HOUSES = {
  manor: () => house('mainhouse', 4),
  cottage: () => house('tilehouse', 3),
  hut: () => house('hut', 2),
  mill: () => house('grainshop', 3),
  tofu: () => house('tofushop', 3),
  sweets: () => house('sugarshop', 4),
  teahouse: () => house('teabooth'),
  pagoda: () => sized(0.5, house('五谷塔')),
}
const THINGS = {
  haystack: () => house('稻草垛'),
  well: () => house('老水井'),
  lanterns: () => house('红灯笼架'),
  sunflowers: () => house('向日葵'),
  oak: () => sized(NEAR, tree('round', 2, C.red, 1)),
  peach: () => sized(NEAR, tree('blossom', 3, C.red, 1)),
  willow: () => sized(NEAR, tree('willow', 1)),
  bush: () => bush(2, C.leaf, C.pink),
  girl: () => standing(CAST.girl),
  boy: () => flip(standing(CAST.boy)),
  grandpa: () => standing(CAST.grandpa),
  grandma: () => flip(standing(CAST.grandma)),
  farmer: () => standing(CAST.farmer),
  truck: () => sized(0.62, truck('py', '#e5604f')),
  ox: () => sized(0.46, animal(ox, 'front', 'idle')),
  dog: () => sized(1.15, dog()),
  hen: () => sized(1.15, chicken()),
  duckling: () => sized(1.3, duckling()),
  boat: () => outlined(rowingBoat(1.4), 2),
  lily: () => lily(1.5),
}

export type Thing = keyof typeof HOUSES | keyof typeof THINGS

/** Nobody zooms here, and every byte is waited for. */
const SCALE = 1.1
/** Of houses: only wide screens show some from near. */
const HOUSE_SCALE = 0.85

export const thingPictures = () =>
  Object.fromEntries(
    Object.entries({ ...HOUSES, ...THINGS }).map(([name, draw]): [string, Picture] => [
      name,
      { svg: draw(), field: [-380, -520, 760, 580], scale: name in HOUSES ? HOUSE_SCALE : SCALE, trim: true },
    ]),
  )
