/** For the cover over a village that is being built: calls back when the ground and all that is in view have loaded. */
import { ResNode } from '../core/ResNode.ts'
import { TimerManager } from '../core/TimerManager.ts'
import type { Node } from '../engine/index.ts'
import { mapMgr } from './mapMgr.ts'

/** On a slow line the player rather watches the rest arrive. Counted in frame time, so a device's stalls don't use it up. */
const PATIENCE_SECONDS = 5

const isLoading = (node: Node): boolean =>
  node.activeInHierarchy && ((node instanceof ResNode && node.isLoading) || node.children.some(isLoading))

/** A logout ends the wait without a call. */
export function whenVillageIsDrawn(callback: () => void) {
  const map = mapMgr.layers.TiledMap
  if (!map) return callback()
  const wait = { hasLand: false, seconds: 0 }
  void map.allLoaded.then(() => Object.assign(wait, { hasLand: true }))
  TimerManager.scheduleForverByFrame(seconds => {
    wait.seconds += seconds
    if (wait.seconds < PATIENCE_SECONDS && (!wait.hasLand || isLoading(map.node))) return
    TimerManager.unscheduleForTarget(wait)
    callback()
  }, wait)
}
