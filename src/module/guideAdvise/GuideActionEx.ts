/** The steps that prepare a stage of the guide: they find its target, bring it into view, and limit its time. */
import type { GuideActionExRow } from '../../../tables/generated/Tables.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { areaData } from '../../map/area/areaData.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { AccelerateData } from '../accelerate/AccelerateData.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { HouseDressCtrl } from '../houseDress/HouseDressCtrl.ts'
import { PedlarData } from '../pedlar/PedlarData.ts'
import { taskData } from '../task/taskData.ts'
import { TaskType } from '../task/taskDefine.ts'
import { GuideActionExType as Type } from './GuideAdviseDefine.ts'

export interface ActionContext {
  /** The way to the target. Steps fill its places, such as "{uid}". */
  target: string
  /** What takes time, such as a move of the map: each calls back when it is over. */
  action: ((goOn: () => void) => void)[]
  /** When the stage ends by itself, by the server's clock. */
  timeout?: number
}

/** Answers whether it could do its part. */
type Step = (context: ActionContext, params: readonly number[], row: GuideActionExRow) => boolean

export const GuideActionEx: Record<Type, Step> = {
  [Type.pedlarTimeout](context) {
    context.timeout = PedlarData.getExpireTime(PedlarData.showingId)
    return true
  },
  [Type.accelerateWinTimeout](context) {
    context.timeout = AccelerateData.accelerateEndTime
    return true
  },
  [Type.productWinTimeout](context) {
    const buildId = BuildingData.showingBuildingUID
    context.timeout = buildData.getInProductionData(buildId)?.endTime ?? context.timeout
    return !!buildData.getProductQueue(buildId)
  },
  [Type.buildTimeout](context) {
    context.timeout = buildData.getBuildQueue(numberIn(context, 'build') ?? 0)?.endTime ?? context.timeout
    return true
  },

  [Type.searchBuildUID]: (context, [kind]) => fill(context, 'build', buildData.getBuildIDsByBuildingNo(kind)[0]),
  [Type.searchBuildUIDOnCondition](context, [kind, state, min, max]) {
    const isDue = (seconds: number) => (min === -1 || seconds >= min) && (max === -1 || seconds <= max)
    const found = buildData
      .getBuildIDsByBuildingNo(kind)
      .filter(id => buildCtrl.getBuildObject(id)?.BuildState === state)
      .flatMap(id => buildData.getBuildQueue(id) ?? [])
      .sort((a, b) => a.endTime - b.endTime)
      .find(work => isDue(work.endTime - TimeManager.serverTime))
    return fill(context, 'build', found?.buildId)
  },
  [Type.searchTaskIdxInTaskView](context, [taskNo], { params_string: [place = 'uid'] }) {
    const isDaily = taskData.getTaskCfg(taskNo)?.task === TaskType.daily
    const row = (isDaily ? taskData.taskShowingDailyIds : taskData.taskShowingMainIds).indexOf(taskNo)
    return fill(context, 'ui', row < 0 ? undefined : row, place)
  },
  [Type.searchAreaUID]: (context, [area]) => fill(context, 'area', area),
  [Type.searchAreaUIDOnCondition]: (context, [isFree]) =>
    fill(context, 'area', (isFree ? areaData.getFreeAreaIdList() : areaData.getLockAreaIdList())[0]),
  [Type.searchFunitureByUID]: (context, [piece]) => fill(context, 'house', piece),

  [Type.moveBuildInView](context) {
    const building = buildCtrl.getBuildObject(numberIn(context, 'build') ?? 0)
    if (!building) return false
    context.action.push(goOn => {
      mapMgr.camera.scaleMap(1)
      mapMgr.slides.slipMapTo(building, goOn)
    })
    return true
  },
  [Type.moveAreaInView](context) {
    const area = numberIn(context, 'area')
    if (area === undefined) return false
    context.action.push(goOn => mapMgr.slides.slipMapTo(area, goOn))
    return true
  },
  [Type.moveFurnitureInView](context) {
    const piece = numberIn(context, 'house')
    if (piece === undefined) return false
    context.action.push(goOn => {
      // It would not call back for a piece that is not there.
      if (HouseDressCtrl.searchHouseUIObj(String(piece))) HouseDressCtrl.moveTo(piece)
      goOn()
    })
    return true
  },
}

function fill(context: ActionContext, prefix: string, value: number | undefined, place = 'uid') {
  if (value === undefined || !context.target.startsWith(`${prefix}:`)) return false
  context.target = context.target.replaceAll(`{${place}}`, String(value))
  return true
}

/** "build:12" and "build:12:ui" name building 12. */
function numberIn({ target }: ActionContext, prefix: string) {
  const [first, id] = target.split(':')
  return first === prefix && /^\d+$/.test(id ?? '') ? Number(id) : undefined
}
