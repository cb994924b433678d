/**
 * Leads a new player through the tutorial, after which `guideAdvise/` teaches each feature: it looks at the village in every
 * frame, and shows the step that follows from it.
 */
import { TUTORIAL_DONE } from '../../../rules/ids.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { getCanvas } from '../../core/getCanvas.ts'
import { NetManger } from '../../core/NetManger.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { isDialogLayer } from '../../core/windows/ShowOrder.ts'
import { Screen } from '../../engine/index.ts'
import { MapMode } from '../../map/mapDefine.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { BuildingType } from '../building/BuildingDefine.ts'
import { buildmakeData } from '../buildmake/buildmakeData.ts'
import { toast } from '../common/toast.ts'
import { mainCtrl } from '../main/mainCtrl.ts'
import { mainData } from '../main/mainData.ts'
import { buildingOf, findTarget } from './findTarget.ts'
import { GuideData } from './GuideData.ts'
import { STEP } from './GuideDefine.ts'
import { stepOf, type TutorialState } from './tutorialStep.ts'

const IN_CATALOGUE: number[] = [STEP.chooseField, STEP.chooseFieldAgain]
const WHILE_PLACING: number[] = [STEP.placeField, STEP.placeFieldAgain]
/** These follow from an open window, which is gone at the next login. */
const NOT_SAVED: number[] = [...IN_CATALOGUE, ...WHILE_PLACING, STEP.sow, STEP.sowAgain]
/** Windows in which steps take place. Any other one is the player's own business first. */
const STAGES = [WinType.Buildmake, WinType.BuildingWin, WinType.StorylineStoryDisplayWin]
/** On the map, where a field's window would hide the site and its bubble. */
const AT_SITES: number[] = [STEP.finishFirst, STEP.finishSecond]
const IN_SECOND_FIELD: number[] = [STEP.ripen, STEP.collect]
/** A line to be read, or something to wait for. */
const SAID_WITHOUT_TARGET: number[] = [STEP.countCoins, STEP.finishFirst, STEP.finishSecond, STEP.ripen]
const SHAKES_TO_LEARN = 5
/** Frames in which nothing changes, before the next step is shown. */
const CALM_FRAMES = 8
/** Whoever shakes the tree goes on for a moment when it is done, and then in the rhythm of his taps. */
const BUSY_MS = 1500
const RHYTHM_MS = 1000
const LEVEL_OF_THE_EXPERIENCED = 3
const FIELD_SITE = 20130000
/** Four sowings of rice. */
const PRICE_OF_SEED = 12

class TutorialController {
  private calmFrames = 0
  /** The map has brought the step's building into view. */
  private isAimed = false
  private busyUntil = 0

  init() {
    TimerManager.unscheduleForTarget(this)
    Screen.events.off('resize', this.aimAgain, this)
  }

  /** Once after a login, when the main screen stands. */
  startGuide() {
    if (GuideData.guideFinish || GuideData.guiding) return
    GuideData.guiding = true
    if (hasOutgrown()) this.reach(TUTORIAL_DONE)
    TimerManager.scheduleForverByFrame(this.follow, this)
    Screen.events.on('resize', this.aimAgain, this)
  }

  /** Goes on from a step that leaves no trace in the village. */
  nextStep() {
    const { guideId, guideFinish } = GuideData
    if (!guideFinish && guideId < STEP.openCatalogue) this.reach(GuideData.getGuideConf(guideId)?.nextid ?? guideId)
  }

  onTreeTap() {
    if (GuideData.guideFinish || GuideData.guideId !== STEP.shakeTree) return
    if (++GuideData.clickCount >= SHAKES_TO_LEARN) this.nextStep()
  }

  /** Answers a tap beside the target, but not a finger that is still busy with the last step. */
  remind() {
    const now = performance.now()
    if (now < this.busyUntil) this.busyUntil = Math.max(this.busyUntil, now + RHYTHM_MS)
    else toast(CommonText.Tips.guiding)
  }

  skip() {
    GuideData.isSkipped = true
    this.end()
  }

  private follow() {
    const step = stepOf({ reached: GuideData.reached, view: viewNow(), fields: GuideData.fields })
    if (step !== GuideData.guideId) this.reach(step)
    // After a reconnection the server may know less than before.
    this.save()
    if (GuideData.guideFinish) this.end()
    else if (isInterrupted()) clearGuideLayer()
    else this.show(step)
  }

  private reach(step: number) {
    GuideData.guideId = step
    this.calmFrames = 0
    this.isAimed = false
    this.busyUntil = performance.now() + BUSY_MS
    if (!NOT_SAVED.includes(step)) GuideData.reached = Math.max(GuideData.reached, step)
  }

  private aimAgain() {
    this.isAimed = false
  }

  private save() {
    const { reached, saved } = GuideData
    if (reached <= saved || !NetManger.isConnected()) return
    GuideData.saved = reached
    mainCtrl.changeRoleData({ guideStep: reached })
  }

  private show(step: number) {
    goToStage(step)
    if (!this.isAimed && viewNow() === 'village' && !isCovered()) this.aim(step)
    if (UIManager.isWinShowing(WinType.StorylineStoryDisplayWin)) return clearGuideLayer()
    const story = GuideData.getGuideConf(step)?.story
    const isReady = !isCovered() && (story || findTarget(step) || SAID_WITHOUT_TARGET.includes(step))
    const talk = UIManager.getWin(WinType.GuideTalk)
    const isShown = talk?.isShowing && (talk.params as { step: number }).step === step
    this.calmFrames = isReady && NetManger.requests.isIdle ? this.calmFrames + 1 : 0
    if (isShown && isReady) return
    if (this.calmFrames < CALM_FRAMES) keepTouchesAway()
    else if (story) this.tell(story)
    else UIManager.openWin(WinType.GuideTalk, { step })
  }

  private aim(step: number) {
    const building = buildingOf(step)
    this.isAimed = true
    if (building) mapMgr.slides.slipMapTo(building)
  }

  private tell(story: number) {
    const callback = (isPlayed: boolean, isSkipped: boolean) => (isPlayed || isSkipped) && this.nextStep()
    clearGuideLayer()
    UIManager.openWin(WinType.StorylineStoryDisplayWin, { id: story, ignoreServer: true, callback })
  }

  private end() {
    this.init()
    clearGuideLayer()
    // Windows that open by themselves have waited for this.
    UIManager.checkWinStackEmpty()
  }
}

/** Whoever has skipped it and played on needs it no longer, and may lack what a step asks for. */
function hasOutgrown() {
  const { fields, reached } = GuideData
  if (mainData.playerInfo.level.value >= LEVEL_OF_THE_EXPERIENCED) return true
  if (reached >= STEP.ripen) return false
  if (fields.includes(undefined)) return buildmakeData.getMissingCosts(FIELD_SITE).length > 0
  return mainData.getCurGold() < PRICE_OF_SEED
}

function viewNow(): TutorialState['view'] {
  if (UIManager.isWinShowing(WinType.Buildmake)) return 'catalogue'
  if (mapMgr.modes.MapMode === MapMode.buildLayout) return 'placing'
  // While it loads, nobody knows yet which building it will show.
  if (!UIManager.isWinShowing(WinType.BuildingWin) || !UIManager.getWin(WinType.BuildingWin)?.contentPane)
    return 'village'
  const shown = BuildingData.showingBuildingUID
  return ([1, 2] as const).find(which => GuideData.getFarmlandOnlyId(which) === shown) ?? 0
}

/** The village is still loading behind a cover. */
const isCovered = () => getCanvas().children.length > 0

/** A notice or a reward has come up, and the player has to deal with it first. */
function isInterrupted() {
  return UIManager.getWinList().some(win => isDialogLayer(win.winStack) && !STAGES.includes(win.winType))
}

/** A double tap may have opened a window once more, and a reload has closed the one in which a step takes place. */
function goToStage(step: number) {
  const view = viewNow()
  if (view === 'catalogue' && !IN_CATALOGUE.includes(step)) UIManager.closeWin(WinType.Buildmake)
  if (view === 'placing' && !WHILE_PLACING.includes(step)) mapMgr.modes.MapMode = MapMode.normal
  if (typeof view === 'number' && AT_SITES.includes(step)) UIManager.closeWin(WinType.BuildingWin)
  const second = GuideData.fields[1]
  const hasCrop = !!second && second.jobs + second.goods > 0
  const isOpening = UIManager.isWinShowing(WinType.BuildingWin)
  if (view !== 'village' || isOpening || !IN_SECOND_FIELD.includes(step) || !hasCrop || isCovered()) return
  UIManager.openWin(WinType.BuildingWin, { buildId: GuideData.getFarmlandOnlyId(2)!, type: BuildingType.Produce })
}

function keepTouchesAway() {
  if (!UIManager.isWinShowing(WinType.GuideMask)) UIManager.openWin(WinType.GuideMask)
}

/** `closeWin` would also end whatever else has come to lie there. */
function clearGuideLayer() {
  for (let left = 2; left > 0; left--) {
    UIManager.closeWinAlone(WinType.GuideTalk)
    UIManager.closeWinAlone(WinType.GuideMask)
  }
}

export const GuideCtrl = new TutorialController()
