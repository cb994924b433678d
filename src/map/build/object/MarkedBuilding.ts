/** The part of a `BuildObject` that hangs widgets over it: one for its state, its name, and a red point. */
import type { Node, Point } from '../../../engine/index.ts'
import { fruitTreeCtrl } from '../../../module/fruittree/fruitTreeCtrl.ts'
import { loginData } from '../../../module/login/loginData.ts'
import { mapMgr } from '../../mapMgr.ts'
import { uiCtrl } from '../../ui/uiCtrl.ts'
import { UIType } from '../../ui/uiDefine.ts'
import {
  BUILD_NO_Frined,
  BUILD_NO_MAIL,
  BUILD_NO_NOTICE,
  BUILD_NO_StampAlbum,
  BUILD_NO_Story,
  BuildState,
  BuildType,
} from '../buildDefine.ts'
import { DrawnBuilding } from './DrawnBuilding.ts'

/**
 * Fills three slots, for state, info and red point, with nodes that it hangs on the map through
 * `mapMgr.nodes`. A slot holds null or a node that this object owns, and so has to take off the
 * map and destroy itself. The place is worked out at the moment of hanging, as anchor point plus
 * offset; after the building has moved, a widget must be hung again to stand right.
 */
const KINDS_WITH_RED_POINT = [BUILD_NO_Frined, BUILD_NO_StampAlbum, BUILD_NO_MAIL, BUILD_NO_Story]

export class MarkedBuilding extends DrawnBuilding {
  private stateWidget: Node | null = null
  private infoWidget: Node | null = null
  private redPoint: Node | null = null
  private uiOffset: Point = { x: 0, y: 0 }

  /** The widget of its state. */
  get uiNode() {
    return this.stateWidget
  }

  /**
   * Turning mirrors the building, so an x offset of 20 becomes -20, while y stays. A widget that
   * already hangs is not moved by this.
   */
  updateUIOffset() {
    const { ui_offX, ui_offY } = this.row
    this.uiOffset = { x: this.isTurned ? -ui_offX : ui_offX, y: ui_offY }
  }

  /**
   * Takes over the widget and destroys the former one, so it needs a new node, not the one that
   * hangs there. Null just empties the slot.
   */
  changeUINode(widget: Node | null = null) {
    drop(this.stateWidget)
    this.stateWidget = widget
    this.updateUIOffset()
    this.hang(widget, this.uiOffset)
  }

  /** One at a time: it calls `removeInfoNode` when it has played. */
  addInfoNode() {
    if (this.infoWidget) return
    this.infoWidget = uiCtrl.createUI(UIType.BuildInfoUI, this.buildId)
    this.hang(this.infoWidget, { x: 0, y: 0 })
  }

  removeInfoNode() {
    drop(this.infoWidget)
    this.infoWidget = null
  }

  updateRedPointNode() {
    if (!KINDS_WITH_RED_POINT.includes(this.row.building)) return
    // Made once and kept: later calls hang the same node at the present middle of the footprint.
    this.redPoint ??= uiCtrl.createUI(UIType.BuildRedPointUI, this.buildId)
    this.hang(this.redPoint, this.toMiddle)
  }

  /** Coins and notices must not replace the bar of a building under work. */
  updateFruitUINode() {
    if (this.row.type !== BuildType.FruitTree || this.BuildState !== BuildState.normal) return
    const hasCoins = fruitTreeCtrl.getTotalRewardNum() > 0
    this.changeUINode(hasCoins ? uiCtrl.createUI(UIType.BuildEarningUI, this.buildId) : null)
  }

  updateNoticeUINode() {
    if (this.row.building !== BUILD_NO_NOTICE || this.BuildState !== BuildState.normal) return
    const isUnread = loginData.isNoticeFetched && !!loginData.getNoticeContent() && loginData.isNewNoticeContent()
    this.changeUINode(isUnread ? uiCtrl.createUI(UIType.BuildNoticeUI) : null)
    // The widget was chosen before this request, so showing the answer takes another call.
    if (!loginData.isNoticeFetched) loginData.reqNoticeContent()
  }

  protected dropWidgets() {
    for (const widget of [this.stateWidget, this.infoWidget, this.redPoint]) drop(widget)
    // Without this, `??=` would hang a destroyed red point again, and `addInfoNode` would take its
    // widget for one still playing.
    this.stateWidget = this.infoWidget = this.redPoint = null
  }

  private hang(widget: Node | null, offset: Point) {
    if (!widget) return
    const { x, y } = this.anchorPoint
    widget.setPosition(x + offset.x, y + offset.y)
    mapMgr.nodes.addUINode(widget)
  }
}

function drop(widget: Node | null) {
  if (!widget) return
  mapMgr.nodes.removeUINode(widget)
  widget.destroy()
}
