/** Fills the bar of a loading view, and drives its little car to the same place. */
import { type Node, ProgressBar } from '../../engine/index.ts'

export function showProgress(node: Node, share: number) {
  const bar = node.getComponent(ProgressBar)!
  bar.progress = share
  node.getChildByName('car')!.x = node.width * (bar.progress - node.anchorX)
}
