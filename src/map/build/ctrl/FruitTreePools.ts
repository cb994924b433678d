/** The part of `buildCtrl` that keeps the nodes of a fruit tree's tap, for fast fingers. They outlive a logout. */
import { Log } from '../../../core/Log.ts'
import { SpineNode } from '../../../core/SpineNode.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UINode } from '../../../core/UINode.ts'
import { type Node, NodePool } from '../../../engine/index.ts'

const MOST_IDLE = 10

export class FruitTreePools {
  private readonly flops = new Map<string, NodePool<SpineNode>>()
  private readonly gains = new NodePool<UINode>()

  /** `onReady` never runs inside the call, and not at all when loading fails. */
  getFlopSpineFromPool(model: string, onReady?: (node: SpineNode) => void) {
    const pool = this.flops.get(model) ?? new NodePool()
    this.flops.set(model, pool)
    const onLoaded = (node: SpineNode, ok: boolean) => (ok ? onReady?.(node) : Log.e('果树动画加载失败', model))
    return takeFrom(pool, onReady) ?? new SpineNode(`spine/build/${model}/spine`, onLoaded)
  }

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

function takeFrom<Kind extends Node>(pool: NodePool<Kind>, onReady?: (node: Kind) => void) {
  const node = pool.get()
  if (node) TimerManager.scheduleOnceByFrame(() => onReady?.(node), node)
  return node
}

function giveBack<Kind extends Node>(pool: NodePool<Kind> | undefined, node: Kind) {
  if (pool && pool.size < MOST_IDLE) pool.put(node)
  else node.destroy()
}
