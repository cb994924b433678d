/**
 * Teaches each feature when it is first needed, once the tutorial in `guide/` is over: it chooses the next stage whenever
 * something has changed, and keeps what the player has finished.
 */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CSProtos, SCProtos } from '../../../proto/generated/ProtoDefine.ts'
import { ask } from '../../core/ask.ts'
import type { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinStack, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Log } from '../../core/Log.ts'
import { ReportsManager } from '../../core/ReportsManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { isDialogLayer } from '../../core/windows/ShowOrder.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import { gmData } from '../gm/gmData.ts'
import { GuideData } from '../guide/GuideData.ts'
import { mainData } from '../main/mainData.ts'
import { type ActionContext, GuideActionEx } from './GuideActionEx.ts'
import { GuideAdviseData } from './GuideAdviseData.ts'
import { GuideConditionCommon } from './GuideConditionCommon.ts'
import { GuideConditionExtend } from './GuideConditionExtend.ts'

const CALM_SECONDS = 0.2
/** Their replies change nothing that a guide waits for. */
const UNHEARD: number[] = [SCProtos.SystemTime, SCProtos.GameGuideList, SCProtos.GameGuideFinish]

class GuideAdviseController {
  /** Finished stages of which the server may not have heard: they would begin again at the next login. */
  private readonly unreported = new Set<number>()

  init() {
    this.unreported.clear()
    TimerManager.unscheduleForTarget(this)
    EventManager.regEvent(EventType.AccessGame, () => this.queryData(), this)
    EventManager.regEvent(EventType.NetworkReceive, id => UNHEARD.includes(id) || this.checkGuide(), this)
    for (const event of [EventType.OpenWin, EventType.CloseWin] as const) {
      EventManager.regEvent(event, this.onWinChange, this)
    }
    const { EnterMain, BuildStateChange, EnterManorFinish, GuideTargetShown } = EventType
    for (const event of [EnterMain, BuildStateChange, EnterManorFinish, GuideTargetShown] as const) {
      EventManager.regEvent(event, () => this.checkGuide(), this)
    }
    EventManager.regEvent(EventType.WinVisibleChange, () => this.checkGuide(), this)
  }

  /** What was finished while the line was down is known here alone. */
  reload() {
    if (!GuideAdviseData.isInitGuide) this.queryData()
    for (const id of [...this.unreported]) this.report(id)
  }

  queryData(done?: () => void) {
    const accepted = ({ guideList }: Proto.Game.G2C_GameGetGuideList) => {
      GuideAdviseData.initGuideData(guideList)
      done?.()
    }
    ask(CSProtos.GameGuideList, {}, { accepted })
  }

  /** Something has changed: once it is calm, the next stage is looked for. */
  checkGuide() {
    const { activeGuide, isInitGuide } = GuideAdviseData
    if (activeGuide || !isInitGuide || (ChatCtrl.isDebug() && !gmData.guideEnable)) return
    TimerManager.unscheduleForTarget(this, this.doCheckGuide)
    TimerManager.scheduleOnce(this.doCheckGuide, this, CALM_SECONDS)
  }

  doCheckGuide() {
    if (!GuideData.guideFinish || this.letsOthersGoFirst()) return
    const id = this.nextGuide()
    if (id) this.startGuide(id)
    else if (GuideAdviseData.debugCheck) this.testCondition(GuideAdviseData.debugCheck)
  }

  checkCondition(id: number) {
    return this.failures(id).next().done === true
  }

  /** The stage is over for good, however it ended. */
  finishGuide(id: number) {
    Log.log('finish guide:', id)
    GuideAdviseData.finishGuide(id)
    this.release()
    this.report(id)
    ReportsManager.reportGuideStep(id)
  }

  /** Something else came between: the stage starts anew when its conditions hold again. */
  putOff() {
    GuideAdviseData.activeGuide = 0
    this.release()
  }

  /** Answers whether all steps that prepare the stage have succeeded. */
  runActionEx(id: number, context: ActionContext) {
    for (const step of GuideAdviseData.getGuideExCfg(id)?.action_ex ?? []) {
      if (succeeds(step, context)) continue
      Log.log('actionEx fail:', step)
      return false
    }
    return true
  }

  /** For the workbench: says why a stage does not come. */
  testCondition(id: number) {
    Log.log('start check guide:', id)
    const failures = [...this.failures(id)]
    for (const failure of failures) Log.log(failure, 'fail!!!')
    const target = GuideAdviseData.getGuideExCfg(id)?.target ?? ''
    if (failures.length === 0) this.runActionEx(id, { target, action: [] })
    Log.log('finish check guide:', id)
  }

  private report(id: number) {
    this.unreported.delete(id)
    ask(CSProtos.GameGuideFinish, { guide: id }, { lost: () => this.unreported.add(id) })
  }

  private onWinChange({ winStack }: BaseWindow) {
    // A room lies below the dialogues, and opens when the last reply is long past.
    if (isDialogLayer(winStack) || winStack === WinStack.Main_2) this.checkGuide()
    if (isDialogLayer(winStack)) this.makeWay()
  }

  /** A level-up or a find has opened over the target: the stage waits until the player has seen it. */
  private makeWay() {
    if (!GuideAdviseData.activeGuide) return
    const stage = GuideAdviseData.getGuideExCfg(GuideAdviseData.activeGuide)
    const isCovered = stage && !GuideConditionCommon.topWin(stage)
    if (isCovered && !UIManager.isWinShowing(WinType.StorylineStoryDisplayWin))
      UIManager.closeWinAlone(WinType.GuideExWin)
  }

  /** What opens by itself over the main screen comes before a guide, which would hold it back. */
  private letsOthersGoFirst() {
    const isDue = mainData.enableAutoOpenWin && mainData.hasAutoOpenWin()
    if (!isDue || !UIManager.isTopWin(WinType.MainWin) || !UIManager.isWinStackEmpty()) return false
    UIManager.checkWinStackEmpty()
    return true
  }

  /** The chain that has just gone on is asked first. Of each chain only the next stage counts. */
  private nextGuide() {
    const last = GuideAdviseData.getGuideExCfg(GuideAdviseData.lastActiveGuide)?.type
    const chains = [...(last ? [last] : []), ...GuideAdviseData.getGuideTypes()]
    const heads = chains.flatMap(type => GuideAdviseData.getGuideTypeData(type)?.[0] ?? [])
    return heads.find(id => this.checkCondition(id))
  }

  private startGuide(id: number) {
    Log.log('start guide:', id)
    GuideAdviseData.startGuide(id)
    mainData.enableAutoOpenWin = !!GuideAdviseData.getGuideExCfg(id)?.auto_win
    const start = () => EventManager.sendEvent(EventType.ActiveGuide)
    if (UIManager.isWinShowing(WinType.GuideExWin)) start()
    else UIManager.openWin(WinType.GuideExWin, undefined, start)
  }

  /** Windows that have waited for the guide may open now. */
  private release() {
    mainData.enableAutoOpenWin = true
    UIManager.checkWinStackEmpty()
    this.checkGuide()
  }

  /** The conditions that do not hold, one by one. Those of `condition_ex` are only asked if all others hold. */
  private *failures(id: number): Generator<string> {
    const stage = GuideAdviseData.getGuideExCfg(id)
    if (!stage) return yield 'row'
    let isFine = true
    for (const [name, test] of Object.entries(GuideConditionCommon)) {
      if (test(stage)) continue
      isFine = false
      yield name
    }
    if (isFine) for (const condition of stage.condition_ex) if (!holds(condition)) yield `condition:${condition}`
  }
}

function holds(id: number) {
  const row = GuideAdviseData.getGuideConditionExCfg(id)
  const test = row && GuideConditionExtend[row.type as keyof typeof GuideConditionExtend]
  return !!test?.(...row!.params_int)
}

function succeeds(id: number, context: ActionContext) {
  const row = GuideAdviseData.getGuideActionExCfg(id)
  const step = row && GuideActionEx[row.type as keyof typeof GuideActionEx]
  try {
    return !!step?.(context, row!.params_int, row!)
  } catch (error) {
    Log.e(error)
    return false
  }
}

export const GuideAdviseCtrl = new GuideAdviseController()
