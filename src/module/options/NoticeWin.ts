/** The announcement of whoever runs the server. Closing it marks its text as read. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import { EventType, type WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import type { WindowSource } from '../../gui/index.ts'
import { UI_NoticeWin } from '../../ui/Options/UI_NoticeWin.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'
import { NoticeContent, NoticeLinkContent } from './NoticeContent.ts'
import { splitNotice } from './splitNotice.ts'

/** A window that waits shows nothing and takes all touches, so after this long the player is told why. */
const PATIENCE_MS = 700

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
      row.contentStr = blocks[index].txt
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

/** What the window waits for beside its package: the text. */
class NoticeSource implements WindowSource {
  constructor(private readonly win: BaseWindow) {}

  get loaded() {
    return loginData.getNoticeContent() !== ''
  }

  load(done: () => void) {
    const slow = setTimeout(() => this.tell(CommonText.Option.noticeLoading), PATIENCE_MS)
    loginData.reqNoticeContent(
      () => {
        clearTimeout(slow)
        done()
      },
      () => {
        clearTimeout(slow)
        this.tell(CommonText.Option.noticeFail)
        // Hidden, it would be kept, and wait for ever at its next opening.
        this.win.destroy()
      },
    )
  }

  private tell(msg: string) {
    if (this.win.isShowing) toast(msg)
  }
}
