/** A building with a bone for each good that it may show. A turned one takes the same pictures, mirrored on fields. */
import { liesOnField } from '../buildings/goods-signs.ts'
import { commonSeconds, partTracks } from '../skeletons/partTracks.ts'
import type { Rigged } from '../skeletons/Rigged.ts'
import { BUILDING_ENLARGE, buildingSkeleton } from './buildingSkeleton.ts'
import { middleOfGoods, movingOf } from './goodsSprite.ts'
import type { Model } from './listModels.ts'
import type { Production } from './productionAssets.ts'

/** It has no events: one good is mounted at a time, and an event for any other would be logged as a mistake. */
export function productionSkeleton({ anim, state, mounts, tip }: Production, model: Model): Rigged {
  const { data, sprites } = buildingSkeleton(model.draw())
  const { normal } = data.animations
  const side = model.suffix ? -1 : 1
  const onField = liesOnField(model.slug)
  const [fromX, fromY] = onField ? [0, 0] : [side * tip[0], tip[1]]
  const [x, y] = middleOfGoods(model)
  // They hang on no other bone, since their own place and scale are what the game copies.
  const bone = (name: string, x: number, y: number) => {
    return { name, x: x * BUILDING_ENLARGE, y: y * BUILDING_ENLARGE, scaleX: onField ? side : 1 }
  }
  const goods = mounts.map(name => ({ name, part: movingOf(model, name, state) }))
  const animals = goods.flatMap(({ part }) => part ?? [])
  const seconds = model.draw().parts.length === 0 && animals.length > 0 ? commonSeconds(animals) : normal.seconds
  const motions = goods.flatMap(({ name, part }) =>
    part ? [[name, partTracks(part, { seconds, ahead: 0 })?.bone]] : [],
  )
  return {
    sprites,
    data: {
      ...data,
      bones: [
        ...data.bones,
        ...goods.map(({ name, part }) => (part ? bone(name, side * part.x, part.y) : bone(name, fromX + x, fromY + y))),
      ],
      animations: { [anim]: { ...normal, seconds, bones: { ...normal.bones, ...Object.fromEntries(motions) } } },
    },
  }
}
