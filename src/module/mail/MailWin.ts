/** The mailbox: all letters, and one button for all of them. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { MailState } from '../../../rules/mail.ts'
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { singleTap } from '../../core/singleTap.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_MailWin } from '../../ui/Mail/UI_MailWin.ts'
import { MailCtrl } from './MailCtrl.ts'
import { MailData } from './MailData.ts'

/**
 * Lists the living letters and offers one action for all of them. doRefresh takes a snapshot from
 * MailData into letters, and the rows, taps and buttons all work on that snapshot until the next
 * refresh. The buttons send requests through MailCtrl; its UpdateMailView event, sent once a reply
 * has changed the store, brings the window back to doRefresh.
 */
export class MailWin extends BaseWindow<WinType.MailWin, UI_MailWin> {
  private letters: Proto.Mail.mailData[] = []

  protected override doInitRes() {
    this.initRes(UI_MailWin.URL)
  }

  protected override doInit() {
    const view = UI_MailWin.create()
    this.contentPane = view
    this.addBlackBg()
    view.m_btnClose.onTap = () => this.hide()
    view.m_btnRead.onTap = singleTap(this, () => this.readAll())
    view.m_btnGet.onTap = singleTap(this, () => this.drawAll())
    view.m_btnRedDel.onTap = singleTap(this, () => this.deleteAll())
    view.m_listMail.renderItem = (index, row) => row.setData(this.letters[index], view.m_desc)
    // The row's place in the list is its place in letters, so the two must keep the same order.
    view.m_listMail.onItemTap = row => this.open(this.letters[view.m_listMail.indexOf(row)])
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateMailView, this.doRefresh, this)
    this.doRefresh()
  }

  protected override doRefresh() {
    const { m_ctrlState, m_ctrlBtn, m_listMail } = this.contentPane
    // Replaced before the count is set below, because renderItem reads its letter from here.
    this.letters = MailData.getMailDatas()
    m_ctrlState.selectedPage = this.letters.length > 0 ? 'mail' : 'noMail'
    // The enum's numbers serve as page indices: get is 1 and selects page 1. Renumbering one side
    // alone would show the wrong button.
    m_ctrlBtn.selectedIndex = MailData.getMailBtnState(this.letters)
    m_listMail.numItems = this.letters.length
  }

  private open(letter: Proto.Mail.mailData) {
    // The letter opens at once, without waiting for the reply, which later marks the same stored
    // object as read.
    MailCtrl.requestMailRead([letter.mid])
    UIManager.openWin(WinType.MailContentWin, { data: letter })
  }

  private readAll() {
    // Letters already read are left out, and with none unread no request goes out.
    const unread = midsOf(this.letters.filter(letter => letter.mailState === MailState.UnRead))
    if (unread.length > 0) MailCtrl.requestMailRead(unread)
  }

  private drawAll() {
    const open = midsOf(this.letters.filter(MailData.hasOpenRewards))
    if (open.length > 0) MailCtrl.requestMailDraw(open)
  }

  /** A letter that arrives during the question is not meant. */
  private deleteAll() {
    // The mids are fixed before the question opens; a refresh meanwhile replaces letters but not
    // this list.
    const mids = midsOf(this.letters)
    const sure = () => mids.length > 0 && MailCtrl.requestMailDel(mids)
    UIManager.openWin(WinType.NotifyWin, { content: CommonText.Mail.del, sure, cancle: () => {} })
  }
}

/**
 * Stands below the class as a const, which works because the methods call it only after the module
 * has been evaluated.
 */
const midsOf = (letters: Proto.Mail.mailData[]) => letters.map(letter => letter.mid)
