/** The windows that open by themselves: the next one whenever no dialogue is open, and what a new level adds to them. */
import { WinType } from '../../../core/Define.ts'
import { TimerManager } from '../../../core/TimerManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { buildData } from '../../../map/build/buildData.ts'
import { DecorationCtrl } from '../../decoration/DecorationCtrl.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { mallCtrl } from '../../mall/mallCtrl.ts'
import { RankCtrl } from '../../Rank/RankCtrl.ts'
import { SignInCtrl } from '../../SignIn/SignInCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum } from '../mainDefine.ts'

/** The new house is seen on the map first. */
const HOUSE_ALONE_SECONDS = 1

/** Windows with nothing but offers for money. */
const PAID_OFFERS = [
  WinType.FirstChargeWin,
  WinType.CardGiftWin,
  WinType.CardGiftWin2,
  WinType.CardGiftWin3,
  WinType.GiftBagWin,
  WinType.PurchaseLimitsWin,
  WinType.MonthlyCardWin,
  WinType.DecorationWin,
]

export const AutoWindows = {
  /**
   * Where nothing can be bought, offers come only when they are asked for. All wait for the end of the tutorial.
   */
  onAutoOpenWin() {
    if (!GuideData.guideFinish) return
    for (let head = mainData.getAutoOpenWin(); head; head = mainData.getAutoOpenWin()) {
      if (PAID_OFFERS.includes(head.win) && !mallCtrl.canRecharge()) continue
      return UIManager.openWin(head.win, head.params)
    }
  },

  onShowLevelTips(previousLevel: number) {
    askFeatures()
    const isJustReached = (level: number) => previousLevel < level && level <= mainData.playerInfo.level.value
    for (const { id, lv_pop, win_id } of mainData.getFuncConf()) {
      if (lv_pop > 0 && isJustReached(lv_pop) && mainData.isFuncUnlock(id)) mainData.addAutoOpenWin(win_id)
    }
    const tasksOpenAt = mainData.getFuncConf(FuncEnum.Task)?.lv_limit ?? 0
    if (isJustReached(tasksOpenAt)) mainData.addAutoOpenWin(WinType.TaskMainPassWin)
  },

  onShowMainHouseLvTips(buildingNo: number) {
    askFeatures()
    const level = buildData.getBuildMainHouseLv()
    for (const { id, house_pop, win_id } of mainData.getFuncConf()) {
      const isDue = house_pop > 0 && house_pop === level && !mainData.hasAutoOpenWin(win_id)
      if (isDue && mainData.isFuncUnlock(id)) mainData.addAutoOpenWin(win_id)
    }
    UIManager.openWin(WinType.MainBuildingLvTipsWin, buildingNo, win => {
      win.visible = false
      // The timer is the window's own: it has to appear even if the main screen is hidden meanwhile.
      TimerManager.scheduleOnce(() => Object.assign(win, { visible: true }), win, HOUSE_ALONE_SECONDS)
    })
  },
}

/** Before the table: a window that they open once a day has then had its turn, and is not opened for its level too. */
function askFeatures() {
  SignInCtrl.checkRedPoint()
  DecorationCtrl.showWonderWin()
  RankCtrl.showRankWin()
  DecorationCtrl.showDecorationWin()
}
