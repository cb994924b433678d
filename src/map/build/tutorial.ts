/** What buildings do for the step tutorial: they show it where to point, and tell it of their taps. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { type Node, Screen } from '../../engine/index.ts'
import { GuideCtrl } from '../../module/guide/GuideCtrl.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import { mapMgr } from '../mapMgr.ts'
import type { BuildObject } from './BuildObject.ts'
import { BUILD_SPINE_SCALE } from './buildDefine.ts'

const SHAKE_TREE_STEP = 10012
const TAP_FIELD_STEP = 10031
const SHAKES_TO_LEARN = 5

export const tutorial = {
  pointAt({ buildId, row, tileX, tileY, model }: BuildObject, step: number) {
    const height = model.height * BUILD_SPINE_SCALE
    if (step === TAP_FIELD_STEP && buildId === GuideData.getFarmlandOnlyId(1)) {
      mapMgr.camera.moveMapToTile(tileX, tileY)
      pointAbove(model, height)
    } else if (step === SHAKE_TREE_STEP && buildId === GuideData.getFruitTreeOnlyId()) {
      GuideCtrl.jumpToBuildingById(row.id)
      pointAbove(model, height / 2 + 50)
    }
  },

  onBuilt(buildId: number) {
    if (GuideData.guideFinish || buildId !== GuideData.getFarmlandOnlyId(2)) return
    EventManager.sendEvent(EventType.ShowGuide)
  },

  onFieldTap() {
    if (!GuideData.guideFinish) GuideCtrl.nextStep()
  },

  onTreeTap() {
    if (GuideData.guideFinish || GuideData.guideId !== SHAKE_TREE_STEP) return
    if (++GuideData.clickCount === SHAKES_TO_LEARN) GuideCtrl.nextStep()
  },
}

function pointAbove(model: Node, pixels: number) {
  const { x, y } = screenPointOf(model)
  UIManager.openWin(WinType.GuideTalk, { posList: [{ x, y: y - pixels }] })
}

/** Where a node stands as the guide counts: from the upper left corner of the screen. */
export function screenPointOf(node: Node) {
  const { x, y } = node.toWorld({ x: 0, y: 0 })
  return { x, y: Screen.height - y }
}
