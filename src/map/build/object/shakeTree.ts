/** What a tap on a fruit tree looks like: it shakes, leaves and coins fall, and the gain jumps out of its crown. */
import { SpineNode } from '../../../core/SpineNode.ts'
import type { UINode } from '../../../core/UINode.ts'
import { Utils } from '../../../core/Utils.ts'
import { Label, type Node, Tweens, tween } from '../../../engine/index.ts'
import { smallIconOf } from '../../../module/common/smallIconOf.ts'
import { fruitTreeData } from '../../../module/fruittree/fruitTreeData.ts'
import { GOLD_ITEM_ID } from '../../../module/main/mainDefine.ts'
import { showPicture } from '../../ui/showPicture.ts'
import { buildCtrl } from '../buildCtrl.ts'
import { BUILD_SPINE_SCALE, FruitClickAnimName, FruitFlopAnimName } from '../buildDefine.ts'
import type { DrawnBuilding } from './DrawnBuilding.ts'
import { assetNameOf } from './Look.ts'

/**
 * Starts three things at once on the model of the tree: its click animation, a falling spine and a
 * node with the gain. The last two come from pools in `buildCtrl`, start in the callback given to
 * the getter, and go back when their own animation ends. These names mark the trees whose gain
 * starts lower.
 */
const LOW_TREES = ['shizi', 'qingzao', 'fruittree_small']

export function shakeTree({ model, row, isTurned }: DrawnBuilding) {
  // A still picture can't shake, but fruit and gain appear on it all the same.
  if (model instanceof SpineNode) model.play(FruitClickAnimName, false, () => model.play('normal', true))
  dropFruit(model, assetNameOf({ name: row.spine_model, isTurned }))
  const gain = model.addChild(buildCtrl.getTreeEffectNodeFromPool(showGain), 2)
  // Undoes the scale of the model: at a scale of 0.5 the gain gets 2 and shows at its own size.
  gain.setScale(1 / BUILD_SPINE_SCALE)
  gain.setPosition(0, LOW_TREES.includes(row.spine_model) ? 800 : 930)
}

function dropFruit(tree: Node, name: string) {
  const fall = (flop: SpineNode) => flop.play(FruitFlopAnimName, false, () => buildCtrl.recycleFlopSpine(name, flop))
  tree.addChild(buildCtrl.getFlopSpineFromPool(name, fall), 1)
}

function showGain(gain: UINode) {
  const coins = fruitTreeData.getGoldTreeConf(fruitTreeData.getFruitTreeBuildIDs().length)?.manual ?? 0
  gain.find('ui/num')!.getComponent(Label)!.text = `+${coins}`
  showPicture(gain.find('ui/icon')!, smallIconOf(GOLD_ITEM_ID))
  // A node from the pool may still carry a tween of its former use.
  Tweens.stopAll(gain)
  tween(gain)
    .jump(1, 32, { x: Utils.randomFromTo(-100, 100, true), y: gain.y + 128 })
    .call(() => buildCtrl.recycleTreeEffectNode(gain))
    .start()
}
