/** The names, signs and bubbles over buildings. The bars are in `workBars.ts`, the tray in `ProduceWaitUI.ts`. */
import { GAIN } from '../../../rules/BuildType.ts'
import { EventType, type RedPointType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Animation, Label, type Node, tween } from '../../engine/index.ts'
import { fruitTreeCtrl } from '../../module/fruittree/fruitTreeCtrl.ts'
import { fruitTreeData } from '../../module/fruittree/fruitTreeData.ts'
import { mainData } from '../../module/main/mainData.ts'
import { SMALL_HUMAN_ICON_PATH } from '../../module/main/mainDefine.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { buildData } from '../build/buildData.ts'
import { RED_POINTS } from '../build/buildDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { BaseUI } from './BaseUI.ts'
import { showPicture } from './showPicture.ts'
import type { UIParams, UIType } from './uiDefine.ts'

const FRUIT_PATH = 'texture/fruit/'
/** The types of a tree's `bubble_icon`. */
const FILLING = 1
const FULL = 2

const RISE_SECONDS = 1.2

/** The one-character name of a kind of building, in the middle of its base plate. */
export class BuildBaseUI extends BaseUI<number> {
  private plate?: Node | null

  protected override _onLoad() {
    this.plate = this.node.parent
    this.plate?.on('scale', this.followPlate, this)
    this.followPlate()
  }

  protected override _start() {
    const row = buildData.getBuildingConf(this.params)
    const kind = row && buildData.getBuildingDescConf(row.building)
    if (!kind?.simp_name) return
    const tile = mapMgr.grids.TilePixelSize
    const { width, length } = kind
    this.child('bg/name').getComponent(Label)!.text = kind.simp_name
    this.child('bg').setPosition(((length - width) * tile.width) / 4, ((width + length) * tile.height) / 4)
  }

  protected override _onDestroy() {
    this.plate?.off('scale', this.followPlate, this)
  }

  /** Mirrored once more on a mirrored plate, so that it can be read. */
  private followPlate() {
    this.child('bg').scaleX = this.plate?.scaleX ?? 1
  }
}

/** The name that pops up over a tapped decoration, for one play of its animation. */
export class BuildInfoUI extends BaseUI<number> {
  private isOver = false

  protected override _start() {
    this.child('bg/name').getComponent(Label)!.text = buildData.rowOfBuilding(this.params)?.name ?? ''
    this.uiNode.getComponent(Animation)?.events.on('finished', this.leave, this)
  }

  protected override _onDestroy() {
    this.leave()
  }

  /** Only once: by the end of the frame the building may have its next pop-up. */
  private leave() {
    if (this.isOver) return
    this.isOver = true
    buildCtrl.getBuildObject(this.params)?.widgets.removeInfoNode()
  }
}

/** The bubble over the notice board while its notice is unread. */
export class BuildNoticeUI extends BaseUI<undefined> {
  protected override _onLoad() {
    this.uiNode.on('click', () => UIManager.openWin(WinType.Notice))
  }
}

/** The red point over the buildings that lead to friends, the album, mail and stories. A tap on it is a tap on them. */
export class BuildRedPointUI extends BaseUI<number> {
  private channel?: RedPointType

  protected override _onLoad() {
    this.channel = RED_POINTS[buildData.rowOfBuilding(this.params)?.building ?? 0]
    this.child('redbg').on('click', () => buildCtrl.getBuildObject(this.params)?.onHit())
    EventManager.regEvent(EventType.RedPoint, channel => channel === this.channel && this.refresh(), this)
    this.refresh()
  }

  private refresh() {
    this.child('redbg').active = this.channel !== undefined && RedPointManager.getRedPoint(this.channel) > 0
  }
}

/** The bubble over a fruit tree while coins wait on the trees. */
export class BuildEarningUI extends BaseUI<number> {
  protected override _onLoad() {
    this.uiNode.on('click', () => {
      mapMgr.overlays.hideArrowNode()
      UIManager.openWin(WinType.FruitTreeWin, { buildID: this.params })
    })
    EventManager.regEvent(EventType.FruitTreeRewardChange, this.showFruit, this)
    EventManager.regEvent(EventType.BuildUpgradeFinish, this.showFruit, this)
  }

  protected override _start() {
    this.showFruit()
  }

  private showFruit() {
    const trees = fruitTreeData.getFruitTreeBuildIDs().length
    const most = (trees > 0 && fruitTreeData.getGoldTreeConf(trees)?.automax) || Infinity
    const type = fruitTreeCtrl.getTotalRewardNum() >= most ? FULL : FILLING
    const icon = buildData.rowOfBuilding(this.params)?.bubble_icon.find(entry => entry.type === type)?.icon
    showPicture(this.child('icon'), icon && FRUIT_PATH + icon)
  }
}

/** The bubble over a building that can be repaired. A tap on it is a tap on the building. */
export class BuildRepairReadyUI extends BaseUI<number> {
  protected override _onLoad() {
    this.uiNode.on('click', () => buildCtrl.getBuildObject(this.params)?.onHit())
  }
}

/** The sign over a building whose next job waits for workers. */
export class ProduceWaitingUI extends BaseUI<number> {
  protected override _onLoad() {
    this.uiNode.on('click', () => {
      if (this.child('lack').active) UIManager.openWin(WinType.LackPeopleWin)
    })
  }
}

/** What a finished building has brought, rising over it: workers, or something that is unlocked. */
export class UpgradeNumEffect extends BaseUI<UIParams[UIType.UpgradeNumEffect]> {
  protected override _onLoad() {
    const { type, param1 } = this.params
    this.child('peopel').active = type === GAIN.workers
    this.child('unlock').active = type === GAIN.good
    if (type === GAIN.workers) {
      showPicture(this.child('peopel/icon'), SMALL_HUMAN_ICON_PATH)
      this.child('peopel/num').getComponent(Label)!.text = `+${param1}`
    }
    if (type === GAIN.good) showPicture(this.child('unlock/icon'), mainData.getItemSmallIcon(param1))
    tween(this.uiNode)
      .to(RISE_SECONDS, { x: 0, y: 100, opacity: 100 })
      .call(() => this.hide())
      .start()
  }
}
