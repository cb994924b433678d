/** Which windows join the automatic queue when the player or the main house has reached a new level. */
import { WinType } from '../../../core/Define.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { DecorationCtrl } from '../../decoration/DecorationCtrl.ts'
import { RankCtrl } from '../../Rank/RankCtrl.ts'
import { SignInCtrl } from '../../SignIn/SignInCtrl.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'

/**
 * Fills the queue of windows that open by themselves, from the function table and from features
 * that decide on their own. For the player, the former level is compared with the one already
 * stored in `mainData`, so the record must be updated first. For the main house only the present
 * level is known, and a row has to name exactly that level.
 */
export function queueForPlayerLevel(previous: number) {
  // From 4 to 6, the levels 5 and 6 are just reached, but not 4 or 7. A level of 0 never counts.
  const isJustReached = (level: number) => level > 0 && previous < level && level <= mainData.playerInfo.level.value
  // One that waits already will show this level too.
  if (!mainData.hasAutoOpenWin(WinType.LevelTipsWin)) mainData.addAutoOpenWin(WinType.LevelTipsWin, previous)
  askFeatures()
  for (const { id, lv_pop, win_id } of mainData.getFuncConf()) {
    if (isJustReached(lv_pop) && mainCtrl.checkFuncMatchCondition(id)) mainData.addAutoOpenWin(win_id)
  }
  // Without a row for the tasks the limit becomes 0, and nothing is queued.
  if (isJustReached(mainData.getFuncConf(FuncEnum.Task)?.lv_limit ?? 0))
    mainData.addAutoOpenWin(WinType.TaskMainPassWin)
}

export function queueForHouseLevel() {
  const level = buildData.getBuildMainHouseLv()
  askFeatures()
  for (const { id, house_pop, win_id } of mainData.getFuncConf()) {
    // With no former level to compare, this may run again at the same level, so a window already
    // waiting is not added twice.
    const isDue = house_pop > 0 && house_pop === level && !mainData.hasAutoOpenWin(win_id)
    if (isDue && mainCtrl.checkFuncMatchCondition(id)) mainData.addAutoOpenWin(win_id)
  }
}

function askFeatures() {
  SignInCtrl.checkRedPoint()
  DecorationCtrl.showDecorationWin()
  DecorationCtrl.showWonderWin()
  RankCtrl.showRankWin()
}
