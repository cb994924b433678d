/** The arrow that points at the production tab when jobs or goods stand in the way of an upgrade. */
import { SpineNode } from '../../../core/SpineNode.ts'
import type { UI_BuildingWin } from '../../../ui/Building/UI_BuildingWin.ts'
import { SPINE_ARROW_PATH } from '../../main/mainDefine.ts'

export function showArrow({ m_loaderArrow: holder }: UI_BuildingWin, isShown: boolean) {
  holder.visible = isShown
  if (!isShown || holder.node.getChildByName('Arrow')) return
  const arrow = new SpineNode(SPINE_ARROW_PATH, node => node.play('animation', true))
  arrow.name = 'Arrow'
  holder.node.addChild(arrow)
}
