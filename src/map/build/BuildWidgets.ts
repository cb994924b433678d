/** What floats over a building: the widget of its state, its name, and a red point. */
import { LocalData } from '../../core/LocalData.ts'
import type { Node, Point } from '../../engine/index.ts'
import { fruitTreeCtrl } from '../../module/fruittree/fruitTreeCtrl.ts'
import { loginData } from '../../module/login/loginData.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { BuildObject } from './BuildObject.ts'
import { BUILD_NO_NOTICE, BuildState, BuildType, RED_POINTS } from './buildDefine.ts'

type Building = Pick<BuildObject, 'buildId' | 'row' | 'BuildState' | 'isTurned' | 'anchorPoint' | 'toMiddle'>

export class BuildWidgets {
  /** The widget of its state. */
  uiNode: Node | null = null
  private infoWidget: Node | null = null
  private redPoint: Node | null = null

  constructor(private readonly building: Building) {}

  changeUINode(widget: Node | null = null) {
    drop(this.uiNode)
    this.uiNode = widget
    const { row, isTurned } = this.building
    this.hang(widget, { x: isTurned ? -row.ui_offX : row.ui_offX, y: row.ui_offY })
  }

  /** One at a time: it calls `removeInfoNode` when it has played. */
  addInfoNode() {
    if (this.infoWidget) return
    this.infoWidget = uiCtrl.createUI(UIType.BuildInfoUI, this.building.buildId)
    this.hang(this.infoWidget, { x: 0, y: 0 })
  }

  removeInfoNode() {
    drop(this.infoWidget)
    this.infoWidget = null
  }

  updateRedPointNode() {
    const { row, buildId, toMiddle } = this.building
    if (!RED_POINTS[row.building]) return
    this.redPoint ??= uiCtrl.createUI(UIType.BuildRedPointUI, buildId)
    this.hang(this.redPoint, toMiddle)
  }

  /** Coins and notices must not replace the bar of a building under work. */
  updateFruitUINode() {
    const { row, buildId, BuildState: state } = this.building
    if (row.type !== BuildType.FruitTree || state !== BuildState.normal) return
    const hasCoins = fruitTreeCtrl.getTotalRewardNum() > 0
    this.changeUINode(hasCoins ? uiCtrl.createUI(UIType.BuildEarningUI, buildId) : null)
  }

  updateNoticeUINode() {
    const { row, BuildState: state } = this.building
    if (row.building !== BUILD_NO_NOTICE || state !== BuildState.normal) return
    const isUnread = loginData.isNoticeFetched && !!loginData.getNoticeContent() && loginData.isNewNoticeContent()
    this.changeUINode(isUnread && LocalData.user.showNotice ? uiCtrl.createUI(UIType.BuildNoticeUI) : null)
    if (!loginData.isNoticeFetched) loginData.reqNoticeContent()
  }

  destroy() {
    for (const widget of [this.uiNode, this.infoWidget, this.redPoint]) drop(widget)
    this.uiNode = this.infoWidget = this.redPoint = null
  }

  private hang(widget: Node | null, offset: Point) {
    if (!widget) return
    const { x, y } = this.building.anchorPoint
    widget.setPosition(x + offset.x, y + offset.y)
    mapMgr.nodes.addUINode(widget)
  }
}

function drop(widget: Node | null) {
  if (!widget) return
  mapMgr.nodes.removeUINode(widget)
  widget.destroy()
}
