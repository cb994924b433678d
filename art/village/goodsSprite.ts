/** The picture of a good on its field or on a sign, with the point that it hangs by exactly in its middle. */
import { centred } from '../baking/Picture.ts'
import { goodsShown, liesOnField, movingGoods, type State } from '../buildings/goods-signs.ts'
import { drawPart, type PlacedPart } from '../house/index.ts'
import { at, type Pt } from '../kit/index.ts'
import { frame } from '../kit/iso.ts'
import { measure } from '../sprites/measure.ts'
import { ON_MAP, type Sprite } from '../sprites/Sprite.ts'
import { BUILDING_ENLARGE } from './buildingSkeleton.ts'
import type { Model } from './listModels.ts'

/** About the middle of the goods: from the anchor of their field, or from where their sign points. */
export const middleOfGoods = ({ slug, w, l }: Model): Pt =>
  liesOnField(slug) ? frame(w, l)(w / 2, l / 2, 15) : [0, -38]

/** "tex-<item>" is the good itself, "tex-<item>-1" and so on are what moves on it. */
export function readMount(mount: string) {
  const [, item, part = 0] = mount.split('-').map(Number)
  return { item, part }
}

export function movingOf({ slug }: Model, mount: string, state: State): PlacedPart | undefined {
  const { item, part } = readMount(mount)
  return part ? movingGoods(slug, item, state)[part - 1] : undefined
}

export function goodsSprite(model: Model, mount: string, state: State): Sprite {
  const [x, y] = middleOfGoods(model)
  const moving = movingOf(model, mount, state)
  const svg = moving
    ? drawPart({ ...moving, x: 0, y: 0 })
    : at(-x, -y, goodsShown(model.slug, readMount(mount).item, state))
  const [left, top, width, height] = measure(svg, 6)
  const evenly = (from: number, length: number) => 4 * Math.ceil(Math.max(-from, from + length) / 2)
  return { svg, field: centred(evenly(left, width), evenly(top, height)), scale: ON_MAP, enlarge: BUILDING_ENLARGE }
}
