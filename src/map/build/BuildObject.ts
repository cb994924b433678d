/** One building on the map: it follows its records from state to state, draws itself, and answers taps. */
import { footprintSize } from '../../../rules/building.ts'
import type { BuildingDescRow, BuildingRow } from '../../../tables/generated/Tables.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { SpriteNode } from '../../core/SpriteNode.ts'
import { StateMachine } from '../../core/StateMachine.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Utils } from '../../core/Utils.ts'
import { Camera, Node, type Point } from '../../engine/index.ts'
import { BuildingCtrl } from '../../module/building/BuildingCtrl.ts'
import { fruitTreeData } from '../../module/fruittree/fruitTreeData.ts'
import { TrainData } from '../../module/train/TrainData.ts'
import { TruckData } from '../../module/truck/TruckData.ts'
import { MapMode, MapViewMode } from '../mapDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import type { BuildRecords } from './BuildRecords.ts'
import { BuildWidgets } from './BuildWidgets.ts'
import { buildData } from './buildData.ts'
import {
  BUILD_BASE_PATH,
  BUILD_NO_TRAIN,
  BUILD_NO_TRUCK,
  BUILD_SCAFFOLD_PATH,
  BuildDirection,
  BuildState,
  BuildType,
  ProductQueueType,
} from './buildDefine.ts'
import { createModel, createPlate, isSameLook, type Look, lookOf } from './buildModels.ts'
import { FinishEffect } from './FinishEffect.ts'
import { openBuilding } from './openBuilding.ts'
import { workState } from './workState.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The building's id. */
    [EventType.BuildStateChange]: number
  }
}

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.BuildInfoWin]: { buildID: number }
  }
}

const WIDGETS: { [State in BuildState]?: UIType } = {
  [BuildState.building]: UIType.BuildProgressUI,
  [BuildState.buildFinish]: UIType.BuildFinishUI,
  [BuildState.repairReady]: UIType.BuildRepairReadyUI,
  [BuildState.repairing]: UIType.UpProgressUI,
  [BuildState.upgrading]: UIType.UpProgressUI,
  [BuildState.repairFinish]: UIType.UpgradeFinishUI,
  [BuildState.upgradeFinish]: UIType.UpgradeFinishUI,
  [BuildState.produceWaiting]: UIType.ProduceWaitingUI,
  [BuildState.producing]: UIType.ProduceWaitUI,
  [BuildState.produceFinish]: UIType.ProduceWaitUI,
}

const UNDER_WORK = [BuildState.building, BuildState.upgrading, BuildState.repairing]
/** A new building needs none: it is a building site. */
const IN_SCAFFOLD = [BuildState.upgrading, BuildState.upgradeFinish, BuildState.repairing, BuildState.repairFinish]

type Records = Pick<BuildRecords, 'getBuildData' | 'getBuildQueue' | 'getProductQueue' | 'getFinishProduct'>

export class BuildObject {
  /** The front tile. */
  tileX = 0
  tileY = 0
  /** As it stands: a turned building has width and length swapped. */
  tileSize = { width: 1, height: 1 }
  dir = BuildDirection.normal
  /** The model, or for a moment the finish effect that holds it. */
  node = new Node()
  /** The plate of the base view; a visited building has none. */
  baseNode?: Node
  readonly widgets = new BuildWidgets(this)
  private readonly states = new StateMachine<BuildState>()
  private lastRow?: BuildingRow
  private look?: Look
  private scaffold?: Node
  private isGlowing = false

  /** The record must name a known row: `makeBuildObject` sees to that. */
  constructor(
    readonly buildId: number,
    private readonly records: Records = buildData,
  ) {
    this.states.init(BuildState.normal, (previous, state) => this.onStateChange(previous, state))
    this.updateState()
    this.registEvent()
    TimerManager.scheduleForverByFrame(this.updateBuild, this)
  }

  registEvent() {
    EventManager.regEvent(EventType.UpdateProductQueue, this.updateState, this)
    EventManager.regEvent(EventType.UpdateFinishProduct, this.updateState, this)
    EventManager.regEvent(EventType.MapViewModeChange, this.updateViewMode, this)
    EventManager.regEvent(EventType.FruitTreeRewardChange, () => this.widgets.updateFruitUINode(), this)
    EventManager.regEvent(EventType.MoneyChange, this.updateFruitTreeState, this)
    EventManager.regEvent(EventType.MainHouseUpdate, this.updateFruitTreeState, this)
    EventManager.regEvent(EventType.NoticeChange, () => this.widgets.updateNoticeUINode(), this)
  }

  destroy() {
    TimerManager.unscheduleForTarget(this)
    EventManager.unregAllEvent(this)
    this.takeOffMap()
    this.node.destroy()
    this.baseNode?.destroy()
    this.widgets.destroy()
  }

  // Its records and its place.

  _getBuildData() {
    return this.records.getBuildData(this.buildId)
  }

  _getProductQueue() {
    return this.records.getProductQueue(this.buildId)
  }

  _getFinishProduct() {
    return this.records.getFinishProduct(this.buildId)
  }

  _getBuildQueue() {
    return this.records.getBuildQueue(this.buildId)
  }

  /** Of its level. After a reconnection the record can be gone a moment before the object. */
  get row() {
    this.lastRow = buildData.getBuildingConf(this._getBuildData()?.buildNo ?? 0) ?? this.lastRow
    return this.lastRow as BuildingRow
  }

  get kind() {
    return buildData.getBuildingDescConf(this.row.building) as BuildingDescRow
  }

  get isTurned() {
    return this.dir === BuildDirection.flip
  }

  /** The bottom corner of the front tile, in map pixels. */
  get anchorPoint() {
    return mapMgr.grids.convertTileToPixelPos(this.tileX, this.tileY)
  }

  /** From the anchor point to the middle of the footprint. */
  get toMiddle() {
    const { width, height } = this.tileSize
    const tile = mapMgr.grids.TilePixelSize
    return { x: ((height - width) * tile.width) / 4, y: ((width + height) * tile.height) / 4 }
  }

  /** Only while it is off the map: the map frees the tiles that the object names. */
  updateLayout() {
    const build = this._getBuildData()
    if (!build) return
    this.tileX = build.posX
    this.tileY = build.posY
    this.dir = build.direction
    this.tileSize = footprintSize(this.kind, build.direction)
  }

  // From state to state.

  get BuildState() {
    return this.states.curState
  }
  set BuildState(state) {
    this.states.curState = state
  }

  /** With a list, only if this building is in it. */
  updateState(changedIds?: readonly number[]) {
    if (this.BuildState === BuildState.layouting || (changedIds && !changedIds.includes(this.buildId))) return
    if (!this._getBuildData()) return
    const state = this.stateByRecords()
    // The next job may make something else.
    if (state === BuildState.producing && state === this.BuildState) this.changeBuildNode()
    this.BuildState = state
  }

  /** In every frame: only the end of work comes by time alone. */
  updateBuild() {
    if (!UNDER_WORK.includes(this.BuildState)) return
    this.BuildState = workState(this.row, this._getBuildQueue()) ?? this.BuildState
  }

  updateFruitTreeState() {
    if (fruitTreeData.isYoungFruitTree(this.row.id)) this.updateState()
  }

  onStateChange(previous: BuildState | undefined, state: BuildState) {
    const widget = WIDGETS[state]
    this.widgets.changeUINode(widget && uiCtrl.createUI(widget, this.buildId))
    if (state === BuildState.normal) this.comeToRest(previous)
    else if (state === BuildState.layouting) this.takeOffMap()
    else if (showsGoods(state) || showsGoods(previous)) this.changeBuildNode()
    // Not `state`: a building that is put down has gone on to its true state by now.
    this.showScaffold(IN_SCAFFOLD.includes(this.BuildState))
    EventManager.sendEvent(EventType.BuildStateChange, this.buildId)
  }

  /** Work goes before production, a running job before its goods. */
  private stateByRecords() {
    const { row } = this
    const work = this._getBuildQueue()
    if (work) return workState(row, work) ?? this.BuildState
    const head = this._getProductQueue()?.[0]
    if (head && head.status !== ProductQueueType.lineup) return BuildState.producing
    if (this._getFinishProduct()?.length) return BuildState.produceFinish
    if (head) return BuildState.produceWaiting
    const canGrowUp = fruitTreeData.isYoungFruitTree(row.id) && BuildingCtrl.checkBuildUpCondition(this.buildId, true)
    return canGrowUp ? BuildState.repairReady : BuildState.normal
  }

  private comeToRest(previous?: BuildState) {
    this.takeOffMap()
    this.updateLayout()
    this.updateBaseModel()
    this.updateBuildModel()
    this.updateViewMode()
    this.widgets.updateRedPointNode()
    this.widgets.updateFruitUINode()
    this.widgets.updateNoticeUINode()
    this.updateOutFlowEffect()
    if (previous === BuildState.buildFinish || previous === BuildState.upgradeFinish) this.addFinishEffect()
    if (previous === BuildState.layouting) this.updateState()
  }

  // How it is drawn.

  /** Also while the finish effect holds it. */
  get model() {
    return heldBy(this.node)
  }

  /** What is seen of it: its model, or its plate in the base view. */
  get picture() {
    return this.baseNode?.activeInHierarchy ? heldBy(this.baseNode) : this.model
  }

  /** What a workshop hangs out to tell what it makes. Of a field these are the plants themselves. */
  get signs() {
    return this.row.type === BuildType.Productive
      ? this.model.children.filter(({ name }) => name.startsWith('tex-'))
      : []
  }

  /** While it is off the map. */
  updateBuildModel() {
    if (this.node instanceof FinishEffect) this.node = this.node.release()
    const look = lookOf(this, this.isGlowing)
    if (isSameLook(look, this.look)) return
    const former = this.node
    const model = createModel(look, () => {
      former.destroy()
      if (look.form === 'picture') Utils.addOutGlowEffect(model)
    })
    // The former model stands in until the new one has loaded: otherwise the house would blink with every new job.
    former.active = true
    former.opacity = 255
    former.setPosition(0, 0)
    former.setScale(former.scaleY / model.scaleY)
    model.addChild(former)
    this.node = model
    this.look = look
  }

  /** While it is off the map. */
  updateBaseModel() {
    if (this.baseNode instanceof FinishEffect) this.baseNode = this.baseNode.release()
    const { width, length } = this.kind
    const path = `${BUILD_BASE_PATH}${width}_${length}`
    if (this.baseNode instanceof SpriteNode) this.baseNode.resetRes(path)
    this.baseNode ??= createPlate(path, this.row.id)
    this.baseNode.setAnchor(width / (width + length), 0)
    this.baseNode.setScale(this.isTurned ? -1 : 1, 1)
  }

  updateViewMode() {
    if (this.BuildState === BuildState.layouting) return
    this.takeOffMap()
    if (this.baseNode && this.kind.ignore_base && mapMgr.modes.MapViewMode === MapViewMode.base)
      mapMgr.nodes.addBaseNode(this)
    else mapMgr.nodes.addBuildNode(this)
  }

  changeBuildNode() {
    mapMgr.nodes.removeBuildNode(this)
    this.updateBuildModel()
    this.updateViewMode()
  }

  /** Station and truck yard glow when there is something to do in them. Only a still picture can. */
  updateOutFlowEffect() {
    const { building } = this.row
    const source = building === BUILD_NO_TRAIN ? TrainData : building === BUILD_NO_TRUCK ? TruckData : undefined
    const isGlowing = source?.isShowOutFlow() ?? false
    if (isGlowing === this.isGlowing) return
    this.isGlowing = isGlowing
    this.changeBuildNode()
  }

  addFinishEffect() {
    const slot = this.node.activeInHierarchy ? 'node' : 'baseNode'
    const shown = this[slot]
    if (!shown?.activeInHierarchy) return
    this.takeOffMap()
    shown.name = slot === 'node' ? 'build' : 'base'
    const effect: FinishEffect = new FinishEffect(this, shown, () => {
      this.takeOffMap()
      this[slot] = effect.release()
      this.updateViewMode()
    })
    this[slot] = effect
    this.updateViewMode()
  }

  protected takeOffMap() {
    mapMgr.nodes.removeBuildNode(this)
    mapMgr.nodes.removeBaseNode(this)
  }

  private showScaffold(isShown: boolean) {
    if (isShown && this.scaffold?.parent === this.model) return
    this.scaffold?.destroy()
    this.scaffold = undefined
    if (!isShown) return
    const path = `${BUILD_SCAFFOLD_PATH}${this.tileSize.width}_${this.tileSize.height}`
    this.scaffold = this.model.addChild(new SpriteNode(path, node => node.sprite?.takeAnchor()), 1)
    this.scaffold.setScale(1 / this.model.scaleY)
  }

  // What a tap does.

  /** Whether it paints this point of the screen. The light of a finish effect doesn't count: it falls on neighbours. */
  hitTest(point: Point) {
    if (mapMgr.modes.MapMode !== MapMode.normal && mapMgr.modes.MapMode !== MapMode.changeLayout) return false
    const { picture } = this
    return picture.activeInHierarchy && Camera.isPaintedAt(picture, point)
  }

  onHit() {
    if (mapMgr.modes.MapMode === MapMode.changeLayout) return this.pickUp()
    if (mapMgr.modes.MapMode === MapMode.normal) mapMgr.overlays.hideArrowNode()
    openBuilding(this)
  }

  private pickUp() {
    const { buildId, tileX, tileY, tileSize, dir } = this
    if (buildData.canMove(buildId))
      mapMgr.modes.changeLayoutBuild(buildId, this.row.id, { tileX, tileY, tileSize, dir })
    else Log.log('不可移动此建筑!')
  }
}

const showsGoods = (state?: BuildState) => state === BuildState.producing || state === BuildState.produceFinish

const heldBy = (node: Node) => (node instanceof FinishEffect ? node.held : node)
