/** What the production tab does for the step tutorial: it shows it where to point, and tells it what has happened. */
import { WinType } from '../../../core/Define.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { arrangeNow, centreOf, type View } from '../../../gui/index.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { ProductQueueType } from '../../../map/build/buildDefine.ts'
import { GuideCtrl } from '../../guide/GuideCtrl.ts'
import { GuideData } from '../../guide/GuideData.ts'
import type { BuildingProduceComp } from '../BuildingProduceComp.ts'

/**
 * Connects the production tab with the step tutorial. `onOpen` and `point` choose by step what to
 * point at, and the functions below measure the panel's views and open the guide window with those
 * positions. `onBoxChange` works the other way: it compares the count of finished goods with what
 * the current step waits for, and moves the tutorial on.
 */
const STEP = { speedUp: 10031, sow: 10032, sowAgain: 10034, ripen: 10035, collect: 10041 }

export const produceGuide = {
  onOpen(panel: BuildingProduceComp) {
    if (GuideData.guideId === STEP.sow) this.point(panel, STEP.sow)
  },

  onBoxChange({ buildId }: BuildingProduceComp) {
    if (GuideData.guideFinish) return
    // Step `ripen` waits for 2 finished goods and `collect` for an empty box. Other steps give
    // undefined, which equals no count, so they never advance here.
    const awaited = { [STEP.ripen]: 2, [STEP.collect]: 0 }[GuideData.guideId]
    if (awaited === (buildData.getFinishProduct(buildId)?.length ?? 0)) GuideCtrl.nextStep()
  },

  point(panel: BuildingProduceComp, given?: number) {
    const step = given || GuideData.guideId
    // Brings the layout up to date, since the positions are read from it.
    arrangeNow()
    // The queue is measured inside the callback, so its positions are those of that later moment.
    if (step === STEP.sow || step === STEP.sowAgain) TimerManager.scheduleOnceByFrame(() => pointAtQueue(panel), panel)
    else if (step === STEP.collect && panel.buildId === GuideData.getFarmlandOnlyId(2)) pointAtBox(panel)
    else if (step === STEP.speedUp) pointAtHead(panel)
  },
}

/**
 * Views that are not there are skipped, so the list may be shorter than the arguments.
 */
const centres = (...views: (View | undefined)[]) => views.flatMap(view => (view ? [centreOf(view)] : []))

function pointAtQueue({ m_produce_list: shelf, m_queue_list: queue }: BuildingProduceComp) {
  const { x, y, width, height } = queue.rectIn()
  // The last point is the middle of the queue's top edge: with x 100 and width 300 it lies at 250.
  const posList = [...centres(shelf.itemAt(0), queue.itemAt(0)), { x: x + width / 2, y }]
  UIManager.openWin(WinType.GuideTalk, { posList, width, height: 2.5 * height })
}

function pointAtBox({ m_finish_list: box }: BuildingProduceComp) {
  const posList = centres(box.itemAt(0), box.itemAt(1), box)
  UIManager.openWin(WinType.GuideTalk, { posList, width: box.width, height: box.height })
}

function pointAtHead(panel: BuildingProduceComp) {
  const head = panel.m_queue_list.itemAt(0)?.m_produceImg
  // `QueueTaps` opens the speed-up window for place 0 only in this state, so it is set whether or
  // not the cell exists.
  panel.curState = ProductQueueType.producing
  if (head) UIManager.openWin(WinType.GuideTalk, { posList: centres(head), width: head.width, height: head.height })
}
