/** One of the player's buildings on the map. It follows its records from state to state; `object/` has its parts. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { fruitTreeData } from '../../module/fruittree/fruitTreeData.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import { uiCtrl } from '../ui/uiCtrl.ts'
import { UIType } from '../ui/uiDefine.ts'
import { BuildState } from './buildDefine.ts'
import { stateOf } from './object/stateOf.ts'
import { TappedBuilding } from './object/TappedBuilding.ts'
import { tutorial } from './object/tutorial.ts'
import { workState } from './workState.ts'

declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** The building's id. */
    [EventType.BuildStateChange]: number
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

export class BuildObject extends TappedBuilding {
  /** Its record must name a known row: `makeBuildObject` sees to that. */
  constructor(buildId: number) {
    super(buildId)
    this.states.init(BuildState.normal, (previous, state) => this.onStateChange(previous, state))
    this.updateState()
    this.registEvent()
    TimerManager.scheduleForverByFrame(this.updateBuild, this)
  }

  registEvent() {
    EventManager.regEvent(EventType.UpdateProductQueue, this.updateState, this)
    EventManager.regEvent(EventType.UpdateFinishProduct, this.updateState, this)
    EventManager.regEvent(EventType.MapViewModeChange, this.updateViewMode, this)
    EventManager.regEvent(EventType.FruitTreeRewardChange, this.updateFruitUINode, this)
    EventManager.regEvent(EventType.MoneyChange, this.updateFruitTreeState, this)
    EventManager.regEvent(EventType.MainHouseUpdate, this.updateFruitTreeState, this)
    EventManager.regEvent(EventType.NoticeChange, this.updateNoticeUINode, this)
    EventManager.regEvent(EventType.ShowGuide, this.showGuide, this)
  }

  destroy() {
    TimerManager.unscheduleForTarget(this)
    EventManager.unregAllEvent(this)
    this.takeOffMap()
    this.node.destroy()
    this.baseNode?.destroy()
    this.dropWidgets()
  }

  /** With a list, only if this building is in it. */
  updateState(changedIds?: readonly number[]) {
    if (this.BuildState === BuildState.layouting || (changedIds && !changedIds.includes(this.buildId))) return
    if (!this._getBuildData()) return
    const state = stateOf(this)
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

  showGuide(step = GuideData.guideId) {
    tutorial.pointAt(this, step)
  }

  onStateChange(previous: BuildState | undefined, state: BuildState) {
    const widget = WIDGETS[state]
    this.changeUINode(widget && uiCtrl.createUI(widget, this.buildId))
    if (state === BuildState.normal) this.comeToRest(previous)
    else if (state === BuildState.layouting) this.takeOffMap()
    else if (showsGoods(state) || showsGoods(previous)) this.changeBuildNode()
    // Not `state`: a building that is put down has gone on to its true state by now.
    this.showScaffold(IN_SCAFFOLD.includes(this.BuildState))
    if (state === BuildState.buildFinish) tutorial.onBuilt(this.buildId)
    EventManager.sendEvent(EventType.BuildStateChange, this.buildId)
  }

  private comeToRest(previous?: BuildState) {
    this.takeOffMap()
    this.updateLayout()
    this.updateBaseModel()
    this.updateBuildModel()
    this.updateViewMode()
    this.updateRedPointNode()
    this.updateFruitUINode()
    this.updateNoticeUINode()
    this.updateOutFlowEffect()
    if (previous === BuildState.buildFinish || previous === BuildState.upgradeFinish) this.addFinishEffect()
    if (previous === BuildState.layouting) this.updateState()
  }
}

const showsGoods = (state?: BuildState) => state === BuildState.producing || state === BuildState.produceFinish
