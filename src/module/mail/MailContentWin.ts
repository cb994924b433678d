/** An opened letter: its text, and what lies in it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { MailState } from '../../../rules/mail.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { Utils } from '../../core/Utils.ts'
import { Platform } from '../../engine/index.ts'
import type { UI_MailContentRewardItem } from '../../ui/Mail/UI_MailContentRewardItem.ts'
import { UI_MailContentWin } from '../../ui/Mail/UI_MailContentWin.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'
import { ITEM_ICON_PATH } from '../main/mainDefine.ts'
import { MailCtrl } from './MailCtrl.ts'
import { MailData } from './MailData.ts'

/**
 * Shows the one letter that comes in the window's params, and lets the player collect its rewards
 * or delete it. doInit builds the view and wires the handlers, which doShown needs before it can
 * fill in the letter. Both buttons ask hasLapsed first, then leave the request to MailCtrl and
 * close the window without waiting for the server's reply.
 */
declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.MailContentWin]: { data: Proto.Mail.mailData }
  }
}

export class MailContentWin extends BaseWindow<WinType.MailContentWin, UI_MailContentWin> {
  protected override doInitRes() {
    this.initRes(UI_MailContentWin.URL)
  }

  protected override doInit() {
    const view = UI_MailContentWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnGet.onTap = singleTap(this, () => this.draw())
    view.m_btnDel.onTap = singleTap(this, () => this.askToDelete())
    // Looks the letter up in params at each drawing, so the handler need not be set again for
    // another letter.
    view.m_listReward.renderItem = (index, cell) => this.showReward(cell, this.params.data.itemList[index])
    view.m_txtContent.m_txtContent.onLink = address => {
      if (!Platform.openAddress(address)) toast(CommonText.Option.linkRefused)
    }
  }

  protected override doShown() {
    const { m_ctrlState, m_ctrlGet, m_txtTitle, m_listContent, m_txtContent, m_listReward } = this.contentPane
    const { data } = this.params
    const left = MailData.secondsLeft(data)
    // The two controllers answer different questions. A collected letter still has its items, so
    // this one says 'get' while m_ctrlGet says 'del'.
    m_ctrlState.selectedPage = data.itemList.length > 0 ? 'get' : 'normal'
    m_ctrlGet.selectedPage = MailData.hasOpenRewards(data) ? 'get' : 'del'
    m_txtTitle.text = data.mailTitle
    m_listContent.visible = data.mailContext !== ''
    m_txtContent.m_txtContent.text = data.mailContext
    m_txtContent.m_txtTime.text = left > 0 ? TextManager.getTimeStr2(left, false) : ''
    m_listContent.scrollTo(0)
    m_listReward.numItems = data.itemList.length
  }

  private showReward(cell: UI_MailContentRewardItem, { itemNo, itemNum }: Proto.Common.Item) {
    const icon = mainData.getItemConf(itemNo)?.icon
    // Items of a collected letter stay in view, but marked.
    cell.m_ctrlState.selectedPage = this.params.data.mailState === MailState.Recv ? 'mark' : 'item'
    // An item without a configuration or an icon gets an empty url, not a path that ends in
    // "undefined".
    cell.m_loaderIcon.url = icon ? ITEM_ICON_PATH + icon : ''
    cell.m_txtCount.text = TextManager.formatNumber(itemNum, true, false)
    Utils.showItemInfo(cell, this.contentPane.m_desc, itemNo)
  }

  private draw() {
    const { data } = this.params
    if (this.hasLapsed()) return
    // With nothing left to collect no request goes out, yet the window closes all the same.
    if (MailData.hasOpenRewards(data)) MailCtrl.requestMailDraw([data.mid])
    this.hide(true)
  }

  private askToDelete() {
    // Taken before the question is put, so that the answer deletes this very letter whatever
    // params hold by then.
    const { mid } = this.params.data
    if (this.hasLapsed()) return
    const sure = () => {
      MailCtrl.requestMailDel([mid])
      this.hide(true)
    }
    UIManager.openWin(WinType.NotifyWin, { content: CommonText.Mail.del, sure, cancle: () => {} })
  }

  /**
   * Zero seconds left already counts as lapsed, in step with MailData.getMailDatas, which lists
   * only letters with more than zero.
   */
  private hasLapsed() {
    const hasLapsed = MailData.secondsLeft(this.params.data) <= 0
    if (hasLapsed) toast(CommonText.Mail.expire)
    return hasLapsed
  }
}
