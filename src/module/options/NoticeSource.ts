/** What the notice window waits for beside its package: the text. */
import type { BaseWindow } from '../../core/BaseWindow.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WindowSource } from '../../gui/index.ts'
import { toast } from '../common/toast.ts'
import { loginData } from '../login/loginData.ts'

/** A window that waits shows nothing and takes all touches, so after this long the player is told why. */
const PATIENCE_MS = 700

export class NoticeSource implements WindowSource {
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
