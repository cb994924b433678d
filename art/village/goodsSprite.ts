/** The picture of a good on its field or on a sign, with the point that it hangs by exactly in its middle. */
import { centred } from '../baking/Picture.ts'
import { goodsShown, liesOnField, type State } from '../buildings/goods-signs.ts'
import { at, type Pt } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { measure } from '../sprites/measure.ts'
import { ON_MAP, type Sprite } from '../sprites/Sprite.ts'
import { BUILDING_ENLARGE } from './buildingSkeleton.ts'
import type { Model } from './listModels.ts'

/** About the middle of the goods: from the anchor of their field, or from the tip of their sign. */
export const middleOfGoods = ({ slug, w, l }: Model): Pt =>
  liesOnField(slug) ? frame(w, l)(w / 2, l / 2, 15) : [0, -40]

export function goodsSprite(model: Model, item: number, state: State): Sprite {
  const [x, y] = middleOfGoods(model)
  const svg = at(-x, -y, goodsShown(model.slug, item, state))
  const [left, top, width, height] = measure(svg, 6)
  const evenly = (from: number, length: number) => 4 * Math.ceil(Math.max(-from, from + length) / 2)
  return { svg, field: centred(evenly(left, width), evenly(top, height)), scale: ON_MAP, enlarge: BUILDING_ENLARGE }
}
