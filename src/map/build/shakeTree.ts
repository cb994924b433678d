/** What a tap on a fruit tree looks like: it shakes, leaves and coins fall, and the gain jumps out of its crown. */

import { Log } from '../../core/Log.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UINode } from '../../core/UINode.ts'
import { Utils } from '../../core/Utils.ts'
import { Label, type Node, NodePool, Tweens, tween } from '../../engine/index.ts'
import { fruitTreeData } from '../../module/fruittree/fruitTreeData.ts'
import { mainData } from '../../module/main/mainData.ts'
import { GOLD_ITEM_ID } from '../../module/main/mainDefine.ts'
import { showPicture } from '../ui/showPicture.ts'
import type { BuildObject } from './BuildObject.ts'
import { BUILD_SPINE_SCALE, FruitClickAnimName, FruitFlopAnimName } from './buildDefine.ts'
import { assetNameOf } from './buildModels.ts'

/**
 * Plays the click animation and adds two passing nodes to the model of the tree: a falling spine
 * and the gain. Both are taken from `pools`, or built when none is idle, and start in a callback
 * once they are ready. When their animation ends they are given back, and the pool keeps or
 * destroys them. These names mark the trees whose gain starts lower.
 */
const LOW_TREES = ['shizi', 'qingzao', 'fruittree_small']
/**
 * Counts for a single pool, and there is one for each flop model besides the one for gains.
 */
const MOST_IDLE = 10

export function shakeTree({ model, row, isTurned }: BuildObject) {
  // The click animation plays once, so its end has to start the `normal` loop again.
  if (model instanceof SpineNode) model.play(FruitClickAnimName, false, () => model.play('normal', true))
  dropFruit(model, assetNameOf({ name: row.spine_model, isTurned }))
  const gain = model.addChild(pools.getTreeEffectNodeFromPool(showGain), 2)
  // Undoes the scale of the model: at a scale of 0.5 the gain gets 2 and shows at its own size.
  gain.setScale(1 / BUILD_SPINE_SCALE)
  gain.setPosition(0, LOW_TREES.includes(row.spine_model) ? 800 : 930)
}

function dropFruit(tree: Node, name: string) {
  const fall = (flop: SpineNode) => flop.play(FruitFlopAnimName, false, () => pools.recycleFlopSpine(name, flop))
  tree.addChild(pools.getFlopSpineFromPool(name, fall), 1)
}

function showGain(gain: UINode) {
  // The row is chosen by how many fruit trees there are; without a row the gain reads +0.
  const coins = fruitTreeData.getGoldTreeConf(fruitTreeData.getFruitTreeBuildIDs().length)?.manual ?? 0
  gain.find('ui/num')!.getComponent(Label)!.text = `+${coins}`
  showPicture(gain.find('ui/icon')!, mainData.getItemSmallIcon(GOLD_ITEM_ID))
  // A reused node may still carry a tween from its former use.
  Tweens.stopAll(gain)
  tween(gain)
    .jump(1, 32, { x: Utils.randomFromTo(-100, 100, true), y: gain.y + 128 })
    .call(() => pools.recycleTreeEffectNode(gain))
    .start()
}

/** The nodes of former taps, for fast fingers. They outlive a logout. */
class FruitTreePools {
  /**
   * Keyed by asset name, so a turned tree has a pool apart from the unturned one.
   */
  private readonly flops = new Map<string, NodePool<SpineNode>>()
  private readonly gains = new NodePool<UINode>()

  /** `onReady` never runs inside the call, and not at all when loading fails. */
  getFlopSpineFromPool(model: string, onReady?: (node: SpineNode) => void) {
    const pool = this.flops.get(model) ?? new NodePool()
    this.flops.set(model, pool)
    const onLoaded = (node: SpineNode, ok: boolean) => (ok ? onReady?.(node) : Log.e('果树动画加载失败', model))
    return takeFrom(pool, onReady) ?? new SpineNode(`spine/build/${model}/spine`, onLoaded)
  }

  /**
   * Needs the name that the node was fetched with, or it would later turn up under the wrong tree.
   * For a name without a pool the node is destroyed.
   */
  recycleFlopSpine(model: string, node: SpineNode) {
    giveBack(this.flops.get(model), node)
  }

  getTreeEffectNodeFromPool(onReady?: (node: UINode) => void) {
    const onLoaded = (node: UINode, ok: boolean) => ok && onReady?.(node)
    return takeFrom(this.gains, onReady) ?? new UINode('prefab/buildeffect/fruitTreeEffect', onLoaded)
  }

  recycleTreeEffectNode(node: UINode) {
    giveBack(this.gains, node)
  }
}

const pools = new FruitTreePools()

function takeFrom<Kind extends Node>(pool: NodePool<Kind>, onReady?: (node: Kind) => void) {
  const node = pool.get()
  // A pooled node is already loaded, but the callback still waits for a frame. `showGain` reads
  // `gain.y`, which `shakeTree` sets after the getter returns: from 930 the jump aims at 1058.
  if (node) TimerManager.scheduleOnceByFrame(() => onReady?.(node), node)
  return node
}

function giveBack<Kind extends Node>(pool: NodePool<Kind> | undefined, node: Kind) {
  // With 9 idle nodes this one becomes the tenth; with 10 it is destroyed.
  if (pool && pool.size < MOST_IDLE) pool.put(node)
  else node.destroy()
}
