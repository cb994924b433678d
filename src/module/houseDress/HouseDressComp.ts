/** The room as a scene: it is dragged sideways, and a tap on a piece or an empty place begins to furnish it. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UINode } from '../../core/UINode.ts'
import { Camera, Component, type Point, Screen, type Touch, Tweens, tween } from '../../engine/index.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { HouseDressData } from './HouseDressData.ts'
import {
  HOUSE_DRESS_UNLOCK_PREFAB,
  HOUSE_DRESS_UNLOCK_VIEW_PREFAB,
  HouseDressType,
  HouseDressZIndex,
} from './HouseDressDefine.ts'
import { furnish, type HouseDressFurnitureComp, placesOf } from './HouseDressFurnitureComp.ts'
import { HouseDressUnlockBtnComp } from './HouseDressUnlockBtnComp.ts'
import { HouseDressUnlockViewComp } from './HouseDressUnlockViewComp.ts'

const FIXED_ORDER: Partial<Record<HouseDressType, HouseDressZIndex>> = {
  [HouseDressType.Floor]: HouseDressZIndex.Floor,
  [HouseDressType.Wall]: HouseDressZIndex.Wall,
  [HouseDressType.Bed]: HouseDressZIndex.Bed,
  [HouseDressType.Desk]: HouseDressZIndex.Desk,
}
/** High on the walls: above their buttons an offer would leave the screen. */
const OFFERED_BELOW = [HouseDressType.Clock, HouseDressType.Calendar, HouseDressType.Decoration]
/** From a button to the middle of its offer. */
const OFFER_DISTANCE = 90
/** There stand the arrows, and the buttons of the room's main screen. */
const SCREEN_MARGIN = 110

/** The layout window covers so much at the foot of the screen. */
const CHOICE_HEIGHT = 410
const LIFT_SECONDS = 0.2

const TAP_RADIUS = 10
/** A finger that has rested longer flings nothing. */
const FLING_MS = 80
const FLING_FRAMES = 50

export class HouseDressComp extends Component {
  /** Set by the controller at once. */
  buy!: (id: number) => void
  private places!: ReturnType<typeof placesOf>
  private resting!: Map<HouseDressType, Point>
  private readonly unlockBtns = new Map<HouseDressType, UINode>()
  private unlockView?: { type: HouseDressType; node: UINode }

  private canSelect = false
  private isDragging = false
  private lastMove = { x: 0, at: 0 }

  override onLoad() {
    this.places = placesOf(this.node)
    this.resting = new Map([...this.places].map(([type, { node }]) => [type, { x: node.x, y: node.y }]))
    for (const [type, { node }] of this.places) node.zIndex = FIXED_ORDER[type] ?? HouseDressZIndex.Limit
    this.node.on('touchStart', this.onTouchStart, this)
    this.node.on('touchMove', this.onTouchMove, this)
    this.node.on('touchEnd', this.onTouchEnd, this)
    this.node.on('touchCancel', this.onTouchCancel, this)
  }

  override start() {
    UIManager.closeAllWinBut()
    UIManager.openWin(WinType.HouseDressMain)
    Screen.events.on('resize', this.onResize, this)
    drawVillage(false)
    this.updateView()
    if (HouseDressData.other) return
    const { HouseDressChangeFurniture, HouseDressChangeOneFurniture, HouseDressShowUnlockView } = EventType
    const { HouseDressUpdataData, HouseDressLayoutClose, HouseDressShowLayoutEffect } = EventType
    EventManager.regEvent(HouseDressChangeFurniture, ids => this.updateFurnitureView(ids), this)
    EventManager.regEvent(HouseDressChangeOneFurniture, id => this.updateOneFurnitureView(id), this)
    EventManager.regEvent(HouseDressShowUnlockView, type => this.showUnlock(type), this)
    EventManager.regEvent(HouseDressUpdataData, this.updateView, this)
    EventManager.regEvent(HouseDressLayoutClose, ({ type }) => this.endChoosing(type), this)
    EventManager.regEvent(HouseDressShowLayoutEffect, ({ id }) => this.placeOf(id)?.showLayoutEffect(), this)
  }

  override onDestroy() {
    TimerManager.unscheduleForTarget(this)
    EventManager.unregAllEvent(this)
    Screen.events.off('resize', this.onResize, this)
    drawVillage(true)
  }

  // ---- furniture ---------------------------------------------------------------------------------

  updateView() {
    // An open offer stays until its place is taken.
    if (!HouseDressData.getCanUnlockTypeNow().includes(this.unlockView?.type ?? 0)) this.closeUnlockView()
    this.updateFurnitureView(HouseDressData.getTempUseList())
    if (!HouseDressData.other) this.updateAllUnlockBtn()
  }

  updateFurnitureView(ids: readonly number[] = HouseDressData.getUseList()) {
    furnish(this.places, ids)
    this.sortFurniture()
  }

  updateOneFurnitureView(id: number) {
    if (!this.placeOf(id)) return Log.w('找不到该主屋id配置， id：', id)
    this.placeOf(id)?.updateFurnitureView(id)
    this.sortFurniture()
  }

  /** The node of the piece, if it stands in the room. */
  getPiece(id: number) {
    const place = this.placeOf(id)
    return place?.uid === id ? place.node : undefined
  }

  private placeOf(id: number): HouseDressFurnitureComp | undefined {
    return this.places.get(HouseDressData.getDecorationCfgs(id)?.type ?? 0)
  }

  /** What stands on or beside another piece follows it. Then the highest is drawn first. */
  private sortFurniture() {
    const sorted = [...this.places].filter(([type]) => !FIXED_ORDER[type])
    for (const [type, { node }] of sorted) {
      const { x, y } = this.resting.get(type)!
      const shift = shiftOf(type)
      node.setPosition(x + shift.x, y + shift.y)
    }
    sorted.sort(([, a], [, b]) => b.node.y - a.node.y)
    for (const [n, [, { node }]] of sorted.entries()) node.zIndex = HouseDressZIndex.Limit + n
  }

  // ---- empty places ------------------------------------------------------------------------------

  getUnlockBtn(type: HouseDressType) {
    return this.unlockBtns.get(type)
  }

  getUnlockView(type: HouseDressType) {
    return this.unlockView?.type === type ? this.unlockView.node : undefined
  }

  showUnlock(type: HouseDressType) {
    this.closeUnlockView()
    const button = this.unlockBtns.get(type)
    if (!button) return
    const node = new UINode(HOUSE_DRESS_UNLOCK_VIEW_PREFAB, ok => ok && this.placeOffer(type, node, button))
    this.unlockView = { type, node }
    this.node.addChild(node, HouseDressZIndex.UnlockView)
  }

  private updateAllUnlockBtn() {
    for (const button of this.unlockBtns.values()) button.destroy()
    this.unlockBtns.clear()
    for (const type of HouseDressData.getCanUnlockTypeNow()) {
      const mark = this.places.get(type)?.node.getChildByName('btn')
      if (!mark) continue
      const button = new UINode(HOUSE_DRESS_UNLOCK_PREFAB, ok => {
        if (!ok) return Log.e('create unlockBtn is Error!')
        button.ui?.addComponent(HouseDressUnlockBtnComp).updateView(type)
        EventManager.sendEvent(EventType.GuideTargetShown)
      })
      const { x, y } = this.node.toLocal(mark.toWorld({ x: 0, y: 0 }))
      button.setPosition(x, y)
      this.node.addChild(button, HouseDressZIndex.UnlockBtn)
      this.unlockBtns.set(type, button)
    }
  }

  private placeOffer(type: HouseDressType, node: UINode, button: UINode) {
    const view = node.ui!.addComponent(HouseDressUnlockViewComp)
    view.updateView(type, this.buy)
    const buttonHeight = button.ui?.getChildByName('unlockBtn')?.height ?? 0
    node.setPosition(button.x, button.y + buttonHeight + OFFER_DISTANCE)
    const { y, height } = node.getWorldBounds()
    const isBelow = OFFERED_BELOW.includes(type) || y + height > Screen.height
    if (isBelow) node.setPosition(button.x, button.y - OFFER_DISTANCE)
    view.setTopArrowVisible(isBelow)
    const { x, width } = node.getWorldBounds()
    if (x < SCREEN_MARGIN) this.moveHouse(SCREEN_MARGIN - x)
    const beyond = x + width - Screen.width + SCREEN_MARGIN
    if (beyond > 0) this.moveHouse(-beyond)
    EventManager.sendEvent(EventType.GuideTargetShown)
  }

  private closeUnlockView() {
    this.unlockView?.node.destroy()
    this.unlockView = undefined
  }

  // ---- the finger --------------------------------------------------------------------------------

  /** Scrolls, as far as the room reaches. */
  moveHouse(distance: number) {
    const end = Math.max(0, (this.node.width - Screen.width) / 2)
    this.node.x = Math.min(end, Math.max(-end, this.node.x + distance))
    const [left, right] = [this.node.x < end, this.node.x > -end]
    EventManager.sendEvent(EventType.HouseDressUpdateArrow, { left, right })
  }

  private onResize() {
    this.moveHouse(0)
  }

  private onTouchStart(touch: Touch) {
    TimerManager.unscheduleForTarget(this)
    this.isDragging = false
    this.canSelect = !this.unlockView && !isFurnishing() && !this.isOnButton(touch)
  }

  private onTouchMove({ point, startPoint, delta }: Touch) {
    if (!this.isDragging && Math.hypot(point.x - startPoint.x, point.y - startPoint.y) <= TAP_RADIUS) return
    this.isDragging = true
    this.canSelect = false
    this.lastMove = { x: delta.x, at: performance.now() }
    this.moveHouse(delta.x)
  }

  private onTouchEnd(touch: Touch) {
    if (this.isDragging) this.fling(touch)
    else if (this.isOnButton(touch)) return
    if (this.canSelect) this.select(touch.point)
    else this.closePanels()
  }

  private onTouchCancel(touch: Touch) {
    if (this.isDragging) this.fling(touch)
  }

  private fling({ all }: Touch) {
    this.isDragging = false
    const waited = performance.now() - this.lastMove.at || 1
    if (waited > FLING_MS || all.length > 1) return
    const first = (2 * this.lastMove.x) / waited
    let step = first
    const roll = () => {
      this.moveHouse(step)
      step -= first / FLING_FRAMES
    }
    TimerManager.scheduleByFrame(roll, this, FLING_FRAMES)
  }

  /** The front piece that is painted there. */
  private select(point: Point) {
    if (HouseDressData.other) return
    const frontFirst = [...this.places].sort(([, a], [, b]) => b.node.zIndex - a.node.zIndex)
    const hit = frontFirst.find(([, { uid, node }]) => uid > 0 && Camera.isPaintedAt(node, point))
    if (!hit) return
    const [type, place] = hit
    SoundManager.play('All', 'btn', 'click')
    UIManager.closeWinAlone(WinType.HouseDressMain)
    UIManager.openWin(WinType.HouseDressLayoutWin, { type })
    place.showSelectEffect()
    const isShell = type === HouseDressType.Wall || type === HouseDressType.Floor
    if (!isShell) this.lift(CHOICE_HEIGHT + Screen.unsafeEdges.bottom - place.node.getWorldBounds().y)
  }

  private endChoosing(type: number) {
    this.places.get(type)?.destroySelectEffect()
    this.lift(0)
  }

  /** So that the piece is seen above the window in which it is exchanged. */
  private lift(height: number) {
    Tweens.stopAll(this.node)
    tween(this.node)
      .to(LIFT_SECONDS, { y: Math.max(0, height) })
      .start()
  }

  private closePanels() {
    this.closeUnlockView()
    for (const win of [WinType.HouseDressLayoutWin, WinType.HouseDressPlanWin] as const) {
      if (UIManager.isWinShowing(win)) UIManager.closeWinAlone(win)
    }
  }

  private isOnButton({ target }: Touch) {
    return [...this.unlockBtns.values(), this.unlockView?.node].some(node => node && target.isWithin(node))
  }
}

/** By the piece that the shown one refers to, and by its own measures. */
function shiftOf(type: HouseDressType): Point {
  const shown = (of: number) => HouseDressData.getDecorationCfgs(HouseDressData.getTempUseByType(of) ?? -1)
  const piece = shown(type)
  const support = piece && piece.reference > 0 ? shown(piece.reference) : undefined
  if (!piece || !support) return { x: 0, y: 0 }
  return { x: piece.offsetX + support.offsetX, y: piece.offsetY + support.offsetY }
}

const isFurnishing = () =>
  UIManager.isWinShowing(WinType.HouseDressLayoutWin) || UIManager.isWinShowing(WinType.HouseDressPlanWin)

/** The room covers it whole. */
function drawVillage(isDrawn: boolean) {
  const { mapNode } = mapMgr.layers
  if (mapNode) mapNode.display.renderable = isDrawn
}
