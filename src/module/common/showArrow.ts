/** Shows the animated arrow that points at something in a window. It is made when it is first wanted. */
import { SpineNode } from '../../core/SpineNode.ts'
import type { View } from '../../gui/index.ts'
import { SPINE_ARROW_PATH } from '../main/mainDefine.ts'

export function showArrow(holder: View, isShown: boolean, turned: { rotation?: number; scale?: number } = {}) {
  holder.visible = isShown
  if (!isShown || holder.node.getChildByName('Arrow')) return
  const arrow = new SpineNode(SPINE_ARROW_PATH, loaded => loaded.play('animation', true))
  holder.node.addChild(Object.assign(arrow, { name: 'Arrow', ...turned }), 1)
}
