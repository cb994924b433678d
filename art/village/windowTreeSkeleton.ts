/** The fruit tree of its window, shown there at 0.14: it stands on its trunk and sheds coins again and again. */
import { fruitTree } from '../buildings/fruit-trees.ts'
import { boundsOf, type Rigged } from '../skeletons/Rigged.ts'
import { measure } from '../sprites/measure.ts'
import { FRUIT_TREES, fruitTreeSkeleton } from './fruitTreeSkeleton.ts'

/** About 240 design pixels wide. */
const ENLARGE = 10
const SCALE = 2.5
const SECONDS = 1.8

export function windowTreeSkeleton(): Rigged {
  const tree = fruitTree('full')
  const { data, sprites } = fruitTreeSkeleton(tree, FRUIT_TREES.fruittree, SCALE)
  const { click, flop } = data.animations
  const [, trunk, ...others] = data.bones
  const lower = -(trunk.y ?? 0)
  const [x, y, width, height] = measure(tree.still)
  return {
    sprites,
    data: {
      bounds: boundsOf([x, y + lower, width, height], ENLARGE),
      bones: [{ name: 'root', y: lower * ENLARGE, scaleX: ENLARGE, scaleY: ENLARGE }, trunk, ...others],
      slots: data.slots,
      animations: { click: { seconds: SECONDS, bones: { ...click.bones, ...flop.bones }, slots: flop.slots } },
    },
  }
}
