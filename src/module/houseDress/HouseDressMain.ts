/** What floats over a room: in the own one all that can be done there, in a visited one its owner's name. */
import { ChatType } from '../../../rules/chat.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { once, singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_HouseDressMain } from '../../ui/HouseDress/UI_HouseDressMain.ts'
import { ChatCtrl } from '../chat/ChatCtrl.ts'
import { toast } from '../common/toast.ts'
import { friendData } from '../friend/friendData.ts'
import { LoveData } from '../love/LoveData.ts'
import { mainData } from '../main/mainData.ts'
import { HouseDressCtrl } from './HouseDressCtrl.ts'
import { HouseDressData } from './HouseDressData.ts'

export class HouseDressMain extends BaseWindow<WinType.HouseDressMain, UI_HouseDressMain> {
  protected override doInitRes() {
    this.initRes(UI_HouseDressMain.URL)
  }

  protected override doInit() {
    const view = UI_HouseDressMain.create()
    this.contentPane = view
    const { m_btnStore, m_btnDressPlan, m_btnVisit, m_btnLover } = view.m_btns
    view.m_title.m_btnBack.onTap = () => HouseDressCtrl.destroyHouse()
    m_btnStore.onTap = () => this.leaveTo(WinType.HouseDressStoreWin)
    m_btnDressPlan.onTap = () => {
      if (isIncomplete()) toast(CommonText.Tips.usePlan)
      else this.leaveTo(WinType.HouseDressPlanWin)
    }
    const openVisitors = singleTap('visitors', () => UIManager.openWin(WinType.HouseDressVisitWin))
    m_btnVisit.onTap = event => {
      openVisitors(event)
      // Somebody may have come in since the player did. On a dead line the window opens all the same, and again.
      HouseDressCtrl.reload()
    }
    m_btnLover.onTap = () => UIManager.openWin(WinType.LoveWin)
    view.m_statusComp.m_btnDetail.onTap = () => UIManager.openWin(WinType.HouseDressAddtionDetailsWin)
    view.m_statusComp.m_btnRule.onTap = () => UIManager.openWin(WinType.HouseDressRuleDescWin)
    view.m_title.m_btnShare.onTap = () => this.offerToShare(true)
    view.m_loaderTouch.onTap = () => this.offerToShare(false)
    view.m_btnFriend.onTap = () => {
      UIManager.openWin(WinType.ShareSelectFriendWin, { chat: ChatType.ShareHome })
      this.offerToShare(false)
    }
    view.m_btnWorld.onTap = singleTap(this, () => {
      ChatCtrl.sendHomeShare()
      this.offerToShare(false)
    })
    view.m_btnSave.onTap = singleTap(this, () => this.save())
  }

  protected override doShown() {
    EventManager.regEvent(EventType.HouseDressUpdataData, this.doRefresh, this)
    EventManager.regEvent(EventType.HouseDressChangeFurniture, this.showSaveButton, this)
    EventManager.regEvent(EventType.HouseDressUpdateArrow, this.showArrows, this)
    for (const event of [EventType.LoveAgree, EventType.LoveDivorce]) EventManager.regEvent(event, this.showTitle, this)
    this.offerToShare(false)
    this.doRefresh()
    HouseDressCtrl.getHouseNodeComp()?.moveHouse(0)
  }

  protected override doRefresh() {
    const { m_title, m_btns, m_statusComp } = this.contentPane
    const { other, cozy } = HouseDressData
    m_btns.visible = m_statusComp.visible = m_title.m_btnShare.visible = !other
    this.showTitle()
    m_statusComp.m_txtCozy.text = String(cozy)
    m_statusComp.m_txtDecoration.text = String(HouseDressData.getCozyValueIncome())
    this.showSaveButton()
  }

  /** A couple's room bears both names. */
  private showTitle() {
    const { m_ctrlState, m_txtName, m_txtMyName, m_txtLoverName } = this.contentPane.m_title
    const { other, otherName } = HouseDressData
    const ownName = mainData.playerInfo.nickName.value
    m_ctrlState.selectedPage = !other && LoveData.hasLover ? 'love' : 'normal'
    m_txtName.text = other ? otherName : ownName
    m_txtMyName.text = ownName
    m_txtLoverName.text = friendData.getFriendDataByID(LoveData.loverId)?.nickName ?? ''
  }

  private offerToShare(offers: boolean) {
    this.contentPane.m_ctrlShare.selectedPage = offers ? 'show' : 'hide'
  }

  private showSaveButton() {
    this.contentPane.m_btnSave.visible = !HouseDressData.other && !HouseDressData.tempUseEqualsUse()
  }

  private showArrows({ left, right }: { left: boolean; right: boolean }) {
    this.contentPane.m_loaderLeft.visible = left
    this.contentPane.m_loaderRight.visible = right
  }

  /** These windows open the main screen again when they close. */
  private leaveTo(win: WinType.HouseDressStoreWin | WinType.HouseDressPlanWin) {
    this.hide(true)
    UIManager.openWin(win)
  }

  private save() {
    const send = () => HouseDressCtrl.requestDectUse(HouseDressData.getTempUseList())
    if (isIncomplete()) return send()
    const { title, save: content, direSave: sureStr, savePlan: cancelStr } = CommonText.Tips
    const sure = () => once('save room', send)
    const cancle = () => once('save room', send) && this.leaveTo(WinType.HouseDressPlanWin)
    UIManager.openWin(WinType.NotifyWin, { title, content, sureStr, cancelStr, sure, cancle })
  }
}

/** Some kind of furniture can still be bought for the first time. */
const isIncomplete = () => HouseDressData.getCanUnlockTypeNow().length > 0
