/** The main screen over the village. Its parts keep their buttons true; which event reaches which part stands here. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager, type PayloadOf } from '../../core/EventManager.ts'
import { SoundManager } from '../../core/SoundManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { FlyingWinType } from '../../core/windows/Flight.ts'
import type { View } from '../../gui/index.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { UI_MainView } from '../../ui/Main/UI_MainView.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import { GuideCtrl } from '../guide/GuideCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { mainCtrl } from './mainCtrl.ts'
import { mainData } from './mainData.ts'
import { FuncEnum } from './mainDefine.ts'
import { ActivityGroup } from './view/ActivityGroup.ts'
import { AutoWindows } from './view/AutoWindows.ts'
import { FunctionButtons, opens } from './view/FunctionButtons.ts'
import { GainFlights } from './view/GainFlights.ts'
import { HomePointer } from './view/HomePointer.ts'
import { OfferGroup } from './view/OfferGroup.ts'
import { PlayTimeButton } from './view/PlayTimeButton.ts'
import { StationButtons } from './view/StationButtons.ts'
import { StorehouseWarning } from './view/StorehouseWarning.ts'
import { TaskBar } from './view/TaskBar.ts'
import { ToolGroup } from './view/ToolGroup.ts'

/**
 * Assembles the main screen from parts that each look after some of its buttons, and leads game
 * events to them. doInit builds the view and the parts and announces EnterMain; doShown relies on
 * that, then subscribes, refreshes and starts the automatic windows and the guide. The parts are
 * brought up to date in two ways, all at once by doRefresh or singly by an event, so a new kind of
 * change usually needs a place in both. The payload types declared here let follow check its
 * handlers.
 */
declare module '../../core/EventManager.ts' {
  interface EventPayloads {
    /** Whether the season is open. */
    [EventType.UpdateRankIcon]: boolean
    /** The sender's role. */
    [EventType.AddFriendMsg]: number
  }
}

export class MainView extends BaseWindow<WinType.MainWin, UI_MainView> {
  private functions!: FunctionButtons
  private activities!: ActivityGroup
  private offers!: OfferGroup
  private storehouse!: StorehouseWarning
  private playTime!: PlayTimeButton
  private tools!: ToolGroup
  private taskBar!: TaskBar
  private stations!: StationButtons
  private home!: HomePointer
  private gains!: GainFlights

  protected override doInitRes() {
    this.initRes(UI_MainView.URL)
  }

  protected override doInit() {
    SoundManager.play('Main', 'bgm')
    const screen = UI_MainView.create()
    const { m_lt, m_rt, m_lb, m_cb } = screen
    this.contentPane = screen
    this.functions = new FunctionButtons(screen)
    this.activities = new ActivityGroup(m_lt)
    this.offers = new OfferGroup(m_rt)
    this.storehouse = new StorehouseWarning(m_rt.m_store, this)
    this.playTime = new PlayTimeButton(m_rt.m_realName, this)
    this.tools = new ToolGroup(m_lb, this)
    this.taskBar = new TaskBar(m_lb)
    this.stations = new StationButtons(screen)
    this.home = new HomePointer(screen, this)
    // Needs the map of buttons held by FunctionButtons, so that part has to be created before this
    // one.
    this.gains = new GainFlights(this.functions._funcID2Gobj, m_cb.m_bag_shake)
    this.bindPlank()
    this.bindFreeButtons()
    // Gives the window manager the way to find a window's button; flyButtonOf asks anew each time,
    // because folding changes the answer.
    UIManager.flyButtonOf = type => this.flyButtonOf(type)
    // Sent once the parts exist. Among the listeners is MailCtrl, which fetches the letters on it.
    EventManager.sendEvent(EventType.EnterMain)
  }

  protected override doShown() {
    // The overlay listens for flights and arrows only once it is shown, so it is asked for before
    // anything here can cause one. If it is already up, it is left alone.
    if (!UIManager.isWinShowing(WinType.MainEffectView)) UIManager.openWin(WinType.MainEffectView)
    this.followVillage()
    this.followOffers()
    this.followGains()
    // Comes after the subscriptions, so that a change raised by the refresh itself still finds its
    // handler, and before the automatic windows and the guide, which then meet a screen that is up
    // to date.
    this.doRefresh()
    AutoWindows.onAutoOpenWin()
    GuideCtrl.startGuide()
  }

  protected override doRefresh() {
    this.activities._checkActiveRP()
    // Sets the visibility of whole containers; the calls that follow deal with what is inside
    // them.
    this.applyMainUISwitch()
    this.tools.showLowerLeft()
    this.tools.showViewMode()
    this.tools._resetConstrutingVisible()
    this.tools.updateTimeLimitTask()
    this.activities.showLeftTop()
    this.offers.showRightTop()
    this.offers.checkGiftBag()
    this.storehouse._changeStoreVisible()
    this.playTime.onRealNameVerify()
    this.stations.updateStationIcons()
    this.showUnlocked()
  }

  /** Windows that bring one building close take the buttons away meanwhile. */
  private applyMainUISwitch() {
    const { m_role_info, m_lt, m_rt, m_cb, m_lb, m_rb_group, m_show_all_ui } = this.contentPane
    for (const part of [m_role_info, m_lt, m_rt, m_cb, m_lb, m_rb_group]) part.visible = mainCtrl.isShowMainUI
    // The button that brings the interface back is visible exactly when the other parts are not,
    // or there would be no way to return by tapping.
    m_show_all_ui.visible = !mainCtrl.isShowMainUI
  }

  /**
   * What a level, a building or a purchase can open. The refresh and three event handlers share
   * it, so a new unlock belongs here and not in one of them. The arrow home comes last, after the
   * buttons around it have been settled.
   */
  private showUnlocked() {
    this.functions._unlockFuncBtns()
    this.taskBar._taskChange()
    this.offers.showOffers()
    this.home.placeNavigation()
  }

  private followVillage() {
    const { tools, taskBar, stations, storehouse, home } = this
    this.follow(EventType.UpdateLevel, previousLevel => {
      // Buttons first, tips second: when the level window opens, the screen behind it already
      // shows what the new level brings. The payload is the level before the rise, not the new
      // one.
      this.showUnlocked()
      stations.updateStationIcons()
      AutoWindows.onShowLevelTips(previousLevel)
    })
    this.follow(EventType.ShowMainHouseLvTips, buildingNo => {
      this.showUnlocked()
      AutoWindows.onShowMainHouseLvTips(buildingNo)
    })
    this.follow(EventType.UIStackEmpty, () => {
      // No window is left open, so the next automatic one may have its turn.
      AutoWindows.onAutoOpenWin()
      // Goods that were collected in a building's window came while the warning could not show.
      storehouse._changeStoreVisible()
    })
    // Stock matters to two parts: the warning at the storehouse and the icons of the stations.
    this.follow(EventType.updateStorehouseData, () => {
      storehouse._changeStoreVisible()
      stations.updateStationIcons()
    })
    this.follow(EventType.updateStorehouseCapcity, storehouse._changeStoreVisible)
    this.follow(EventType.UpdateStoreHouseState, storehouse._changeStoreVisible)
    this.follow(EventType.UpdateTmpBankTime, storehouse._changeStoreVisible)
    this.follow(EventType.UpdateMainTruckIcon, () => stations.updateTruckIconState())
    this.follow(EventType.UpdateMainTrainIcon, () => stations.updateTrainIconState())
    this.follow(EventType.TaskUpdate, () => taskBar._taskChange())
    this.follow(EventType.TaskTimeLimitUpdate, () => tools.updateTimeLimitTask())
    this.follow(EventType.ConstructingNumChange, () => tools._resetConstrutingVisible())
    // The arrow home depends on where the map stands, so every move of the map places it again.
    this.follow(EventType.MapPositionChange, () => home.placeNavigation())
    this.follow(EventType.AddFriendMsg, chimeForMessage)
  }

  private followOffers() {
    const { activities, offers } = this
    // Hiding and showing the interface passes through here; the gift bag is checked after the
    // containers have been switched.
    this.follow(EventType.MainUISwitch, () => {
      this.applyMainUISwitch()
      offers.checkGiftBag()
    })
    this.follow(EventType.UpDateGiftBag, () => offers.checkGiftBag())
    this.follow(EventType.ShowExchangeReward, () => offers.onExchange())
    this.follow(EventType.BuildCreate, () => offers.onBuildCreate())
    // A purchase can touch several groups at once: showUnlocked renews the offers, and the two
    // calls after it cover the purchase limit and the decoration, which it does not call itself.
    this.follow(EventType.RechargeResult, () => {
      this.showUnlocked()
      activities.updatePurchaseLimitIcon()
      offers.checkDecorationIcon()
    })
    // Three events with one reaction, since each may change which activities stand at the upper
    // left.
    for (const change of [EventType.UpdateMainViewLtShow, EventType.ActivityOpen, EventType.ActivityClose])
      this.follow(change, () => activities._updateLTBtnVisible())
    this.follow(EventType.UpdateRankIcon, isOpen => activities.updateRankIcon(isOpen))
    this.follow(EventType.RedPoint, type => activities.onRedPoint(type))
    this.follow(EventType.RealNameVerify, () => this.playTime.onRealNameVerify())
    this.follow(EventType.OpenGM, () => {
      this.contentPane.m_testGroup.visible = true
    })
  }

  private followGains() {
    const { gains, stations } = this
    // The flight gets the change itself, while the station icons are worked out anew from the
    // present state.
    this.follow(EventType.UpdataBagItem, change => {
      gains._onBagItemChange(change)
      stations.updateStationIcons()
    })
    this.follow(EventType.PlayGetStorehouseEffect, goods => gains._onPlayGetStorehouseEffect(goods))
    this.follow(EventType.CloseLevelTips, entries => gains.onCloseLevelTips(entries))
    this.follow(EventType.ShowFuncArrow, target => gains.onEventShowFuncArrow(target))
  }

  /**
   * Registers with this window as the target and ties the payload's type to the event, so a
   * handler that expects something else does not compile.
   */
  private follow<Type extends EventType>(type: Type, react: (payload: PayloadOf<Type>) => void) {
    EventManager.regEvent(type, react, this)
  }

  private bindPlank() {
    const { m_package, m_recruit, m_rencai, m_warehouse, m_build } = this.contentPane.m_cb
    m_package.onTap = opens(FuncEnum.Bag)
    m_recruit.onTap = opens(FuncEnum.CardDraw)
    m_rencai.onTap = opens(FuncEnum.Card)
    // Switches the map into its layout mode, where the other four buttons go through opens with a
    // function's number.
    m_warehouse.onTap = () => mapMgr.modes.enterChangeLayout()
    m_build.onTap = opens(FuncEnum.MakeBuild)
  }

  private bindFreeButtons() {
    const { m_testGroup, m_gm, m_talk, m_zoomin, m_zoomout, m_show_all_ui, m_lb } = this.contentPane
    // Hidden at first unless chat is in debug mode; the OpenGM event can show the group later.
    m_testGroup.visible = ChatCtrl.isDebug()
    m_gm.onTap = opens(FuncEnum.GM)
    m_talk.onTap = () => UIManager.openWin(WinType.LoveWin)
    m_zoomin.onTap = () => mapMgr.camera.zoomMap(true)
    m_zoomout.onTap = () => mapMgr.camera.zoomMap(false)
    m_show_all_ui.onTap = () => mainCtrl.changeMainUIShow(true)
    m_lb.m_capture.onTap = () => takePicture(this.contentPane)
  }

  private flyButtonOf(type: FlyingWinType) {
    const { m_lt, m_rt } = this.contentPane
    const { IsShowLTUI } = this.activities
    // Typed as a full Record, so a window added to FlyingWinType does not compile until it has a
    // button here. Sign-in, pass and monthly card have two: with the group folded their own button
    // is out of sight, and the one that stands for the group takes its place. With IsShowLTUI
    // false, SignIn therefore gives m_active instead of m_sign.
    const buttons: Record<FlyingWinType, View> = {
      [WinType.SignIn]: IsShowLTUI ? m_lt.m_sign : m_lt.m_active,
      [WinType.PassWin]: IsShowLTUI ? m_lt.m_pass : m_lt.m_active,
      [WinType.RankWin]: m_lt.m_rank,
      [WinType.MonthlyCardWin]: this.offers.IsShowRTUI ? m_rt.m_monthlyCard : m_rt.m_switch,
      [WinType.GiftBagWin]: m_rt.m_giftBag,
      [WinType.FirstChargeWin]: m_rt.m_first,
      [WinType.CardGiftWin]: m_rt.m_cardGift1,
      [WinType.CardGiftWin2]: m_rt.m_cardGift2,
      [WinType.CardGiftWin3]: m_rt.m_cardGift3,
      [WinType.DecorationWin]: m_rt.m_decoration,
      [WinType.WonderWin]: m_rt.m_wonder,
    }
    return buttons[type]
  }
}

/** A friend has written. */
function chimeForMessage(senderId: number) {
  // Silent for the player's own messages, which come back by the same event, and while the chat
  // window is open, where the message can be seen.
  if (senderId !== loginData.roleId && !UIManager.isWinShowing(WinType.ChatWin)) SoundManager.play('All', 'chat')
}

function takePicture(screen: View) {
  // The capture window is given this as the way back; until it is called the main screen stays
  // hidden.
  const exit = () => {
    screen.visible = true
  }
  // Hidden before the window opens, so that the buttons are not in the picture.
  screen.visible = false
  UIManager.openWin(WinType.CaptureWin, { nickName: mainData.playerInfo.nickName.value, exit })
}
