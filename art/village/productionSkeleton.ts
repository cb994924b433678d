/** A building with a bone for each good that it may show. A turned one takes the same pictures, mirrored on fields. */
import type { Keys } from '../../src/engine/formats/Keys.ts'
import { liesOnField } from '../buildings/goods-signs.ts'
import { type Rigged, rounded } from '../skeletons/Rigged.ts'
import { BUILDING_ENLARGE, buildingSkeleton } from './buildingSkeleton.ts'
import { middleOfGoods } from './goodsSprite.ts'
import type { Model } from './listModels.ts'
import type { Production } from './productionAssets.ts'

/** The sign of finished goods calls for a tap. */
const BOB = { pixels: 6, seconds: 2 }

/** It has no events: one good is mounted at a time, and an event for any other would be logged as a mistake. */
export function productionSkeleton({ anim, state, mounts, tip }: Production, model: Model): Rigged {
  const { data, sprites } = buildingSkeleton(model.draw())
  const { normal } = data.animations
  const side = model.suffix ? -1 : 1
  const onField = liesOnField(model.slug)
  const [fromX, fromY] = onField ? [0, 0] : [side * tip[0], tip[1]]
  const [x, y] = middleOfGoods(model)
  // They hang on no other bone, since their own place and scale are what the game copies.
  const place = { x: (fromX + x) * BUILDING_ENLARGE, y: (fromY + y) * BUILDING_ENLARGE, scaleX: onField ? side : 1 }
  const seconds = model.draw().parts.length > 0 ? normal.seconds : BOB.seconds
  const bobs = onField || state === 'working' ? [] : mounts.map(name => [name, { y: bobbing(seconds) }])
  return {
    sprites,
    data: {
      ...data,
      bones: [...data.bones, ...mounts.map(name => ({ name, ...place }))],
      animations: { [anim]: { ...normal, seconds, bones: { ...normal.bones, ...Object.fromEntries(bobs) } } },
    },
  }
}

function bobbing(seconds: number): Keys {
  const turns = 2 * Math.round(seconds / BOB.seconds)
  const reach = BOB.pixels * BUILDING_ENLARGE
  return Array.from({ length: turns + 1 }, (_, i) => [rounded((seconds * i) / turns, 3), i % 2 ? -reach : 0, 'smooth'])
}
