/** The picture and the skeleton of one look of a building. */
import { type Art, whole } from '../buildings/art.ts'
import { ON_MAP } from '../sprites/Sprite.ts'
import type { OnSheet } from '../sprites/sheetJobs.ts'
import { atlasOf, atlasOfWhole } from './atlasOf.ts'
import { buildingSkeleton } from './buildingSkeleton.ts'
import { FRUIT_TREES, fruitTreeSkeleton } from './fruitTreeSkeleton.ts'
import type { Model } from './listModels.ts'

/** The map shows the pictures of buildings at 1/1.5. */
const ENLARGE = 1.5

export function modelAssets(model: Model): OnSheet[] {
  const { file, suffix, draw } = model
  return [
    {
      atlas: atlasOfWhole(model),
      path: `texture/buildmodel/${file}${suffix}`,
      picture: () => ({ svg: withoutSmoke(draw()), scale: ON_MAP, enlarge: ENLARGE }),
    },
    {
      atlas: atlasOf(model),
      path: `spine/build/${file}${suffix}/spine`,
      skeleton: () => (file in FRUIT_TREES ? fruitTreeSkeleton(draw(), FRUIT_TREES[file]) : buildingSkeleton(draw())),
    },
  ]
}

/** So a house on which only smoke moves is the same picture in lists and in its skeleton. */
const withoutSmoke = (art: Art) => whole({ ...art, parts: art.parts.filter(({ motion }) => motion.kind !== 'rise') })
