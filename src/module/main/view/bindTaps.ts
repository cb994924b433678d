/** What a tap on each button of the main screen does. */
import { WinType } from '../../../core/Define.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import type { View } from '../../../gui/index.ts'
import { BUILD_NO_MAINHOUSE } from '../../../map/build/buildDefine.ts'
import { mapMgr } from '../../../map/mapMgr.ts'
import { peopleCtrl } from '../../../map/people/peopleCtrl.ts'
import { openOrExcuse } from '../../common/openOrExcuse.ts'
import { GuideCtrl } from '../../guide/GuideCtrl.ts'
import { GuideData } from '../../guide/GuideData.ts'
import { jumptoCtrl } from '../../jumpto/jumptoCtrl.ts'
import { MallType } from '../../mall/mallDefine.ts'
import { mainCtrl } from '../mainCtrl.ts'
import { mainData } from '../mainData.ts'
import { FuncEnum, JumpType } from '../mainDefine.ts'
import { playTime } from './playTime.ts'
import { StationVisits } from './StationVisits.ts'
import type { TaskBar } from './TaskBar.ts'

/**
 * Gives the buttons their tap handlers, with one binder for each part of the screen, all run by
 * bindTaps over the same window. No two binders touch the same button, so their order is free.
 * Functions open by id through mainCtrl, other windows through openOrExcuse or UIManager, and the
 * folding buttons call back into the window. Conditions and fold states are read at the tap, not
 * at the binding.
 */
const opens = (id: FuncEnum) => () => mainCtrl.openFuncByID(id)

export function bindTaps(win: TaskBar) {
  for (const bind of [bindPlank, bindLowerLeft, bindLeftTop, bindRightTop, bindFreeButtons]) bind(win)
}

function bindPlank({ contentPane: { m_cb } }: TaskBar) {
  m_cb.m_package.onTap = opens(FuncEnum.Bag)
  m_cb.m_recruit.onTap = opens(FuncEnum.CardDraw)
  m_cb.m_rencai.onTap = opens(FuncEnum.Card)
  m_cb.m_warehouse.onTap = () => mapMgr.modes.enterChangeLayout()
  m_cb.m_build.onTap = () => {
    // During the tutorial a tap here also counts as its next step, which is taken before the
    // function opens.
    if (!GuideData.guideFinish) GuideCtrl.nextStep()
    mainCtrl.openFuncByID(FuncEnum.MakeBuild)
  }
}

function bindLowerLeft(win: TaskBar) {
  const { m_lb } = win.contentPane
  m_lb.m_task.onTap = opens(FuncEnum.Task)
  m_lb.m_chat.onTap = opens(FuncEnum.Chat)
  m_lb.m_construction.onTap = () => UIManager.openWin(WinType.ConstructingWin, {})
  m_lb.m_timeLimitTask.onTap = visitHelpTask
  // Turns over the state found at the tap, so it stays right when the group was folded or unfolded
  // from elsewhere.
  m_lb.m_switch.onTap = () => win.showLowerLeft(!win.IsShowLBUI)
  m_lb.m_layout.onTap = () => mapMgr.modes.enterChangeLayout()
  m_lb.m_capture.onTap = () => takePicture(win.contentPane)
  m_lb.m_base.onTap = () => {
    // The mode changes first, so that showViewMode works from the new one.
    mapMgr.modes.switchViewMode()
    win.showViewMode()
  }
  m_lb.m_task_bg.onTap = () => {
    SoundManager.play('All', 'btn', 'click')
    win.onBtnMainTask()
  }
}

function bindLeftTop(win: TaskBar) {
  const { m_lt } = win.contentPane
  m_lt.m_sign.onTap = opens(FuncEnum.SignIn)
  m_lt.m_accumulativeGift.onTap = opens(FuncEnum.AccumulativeGift)
  m_lt.m_pass.onTap = opens(FuncEnum.Pass)
  m_lt.m_rank.onTap = opens(FuncEnum.Rank)
  m_lt.m_purchaseLimits.onTap = opens(FuncEnum.PurchaseLimits)
  // Two buttons fold this group, one for each direction, where the lower left and right top use a
  // single switch.
  m_lt.m_active.onTap = () => win.showLeftTop(true)
  m_lt.m_active_hide.onTap = () => win.showLeftTop(false)
}

function bindRightTop(win: TaskBar) {
  const { m_rt } = win.contentPane
  m_rt.m_chengjiu.onTap = opens(FuncEnum.Achievement)
  m_rt.m_monthlyCard.onTap = opens(FuncEnum.MonthlyCard)
  m_rt.m_store.onTap = opens(FuncEnum.Storehouse)
  m_rt.m_cardGift1.onTap = opens(FuncEnum.CardGift1)
  m_rt.m_cardGift2.onTap = opens(FuncEnum.CardGift2)
  m_rt.m_cardGift3.onTap = opens(FuncEnum.CardGift3)
  m_rt.m_decoration.onTap = opens(FuncEnum.Decoration)
  m_rt.m_wonder.onTap = opens(FuncEnum.Wonder)
  m_rt.m_mall.onTap = () => openOrExcuse(WinType.MallWin, { selTabIndex: MallType.Money })
  m_rt.m_giftBag.onTap = () => openOrExcuse(WinType.GiftBagWin, { type: 'all' })
  m_rt.m_first.onTap = () => openOrExcuse(WinType.FirstChargeWin)
  // Until the tutorial is finished, this tap does nothing.
  m_rt.m_qq.onTap = () => GuideData.guideFinish && UIManager.openWin(WinType.QQGroup)
  m_rt.m_realName.onTap = () => playTime.explain()
  m_rt.m_switch.onTap = () => win.showRightTop(!win.IsShowRTUI)
}

function bindFreeButtons({ contentPane: screen }: TaskBar) {
  // One object for all three buttons, because it counts taps across them. If the trucks are tapped
  // while the map still slides to the train, the train's callback holds 1 while the count is 2,
  // and only the trucks open.
  const visits = new StationVisits(screen)
  screen.m_huoche.onTap = () => visits.toTrain()
  screen.m_huoyun.onTap = () => visits.toTrucks()
  screen.m_pedlart.onTap = () => visits.toTeaBooth()
  screen.m_navigation.onTap = () => jumptoCtrl.jumpToByType(JumpType.FocusBuild, BUILD_NO_MAINHOUSE)
  screen.m_show_all_ui.onTap = () => mainCtrl.changeMainUIShow(true)
  screen.m_talk.onTap = () => openOrExcuse(WinType.LoveWin)
  screen.m_zoomin.onTap = () => mapMgr.camera.zoomMap(true)
  screen.m_zoomout.onTap = () => mapMgr.camera.zoomMap(false)
  screen.m_gm.onTap = opens(FuncEnum.GM)
}

/** The slide ends in a close-up, which only the task's window takes back. */
function visitHelpTask() {
  peopleCtrl.move2TimeLimitPeople(() => UIManager.openWin(WinType.TaskTimeLimitWin))
}

/**
 * Takes the main screen out of the picture, and hands the window the function that brings it back
 * along with the player's name.
 */
function takePicture(screen: View) {
  // The window has to call this when it is done, as nothing else in takePicture shows the screen
  // again.
  const exit = () => {
    screen.visible = true
  }
  // Hidden only if the window is registered: otherwise nobody would call `exit`, and the player
  // would be left without the main screen.
  screen.visible = !UIManager.isWinRegistered(WinType.CaptureWin)
  openOrExcuse(WinType.CaptureWin, { nickName: mainData.playerInfo.nickName.value, exit })
}
