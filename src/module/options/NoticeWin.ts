/** The announcement of whoever runs the server. Closing it marks its text as read. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { UI_NoticeWin } from '../../ui/Options/UI_NoticeWin.ts'
import { loginData } from '../login/loginData.ts'
import { NoticeContent } from './NoticeContent.ts'
import { NoticeLinkContent } from './NoticeLinkContent.ts'
import { NoticeSource } from './NoticeSource.ts'
import { splitNotice } from './splitNotice.ts'

export class NoticeWin extends BaseWindow<WinType.Notice, UI_NoticeWin> {
  protected override doInitRes() {
    this.initRes(UI_NoticeWin.URL, { widgets: false })
    this.addSource(new NoticeSource(this))
  }

  protected override doInit() {
    this.contentPane = UI_NoticeWin.create()
    this.addBlackBg()
    const { m_listContent: list, m_empty, m_btnClose } = this.contentPane
    const text = loginData.getNoticeContent()
    const blocks = splitNotice(text)
    list.kindOf = index => (blocks[index].link ? NoticeLinkContent.URL : NoticeContent.URL)
    list.renderItem = (index, row) => {
      ;(row as NoticeContent | NoticeLinkContent).contentStr = blocks[index].txt
    }
    list.onScroll = () => this.updateMoreMark()
    list.on('resized', this.updateMoreMark, this)
    list.numItems = blocks.length
    m_empty.visible = text.trim() === ''
    m_btnClose.onTap = () => this.hide()
  }

  protected override doShown() {
    this.contentPane.m_listContent.scrollTo(0)
    this.updateMoreMark()
  }

  protected override doHide() {
    const text = loginData.getNoticeContent()
    if (LocalData.user.lastNoticeContent === text) return
    LocalData.user.lastNoticeContent = text
    LocalData.saveUser()
    EventManager.sendEvent(EventType.NoticeChange)
  }

  private updateMoreMark() {
    this.contentPane.m_more.visible = !this.contentPane.m_listContent.atEnd
  }
}
