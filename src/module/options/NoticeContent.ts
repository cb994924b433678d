/** The blocks of the notice, without and with links that can be tapped. Each is as high as its text. */
import { BaseComp } from '../../core/BaseComp.ts'
import { CommonText } from '../../core/CommonText.ts'
import { Log } from '../../core/Log.ts'
import { Platform } from '../../engine/index.ts'
import { UI_NoticeContent } from '../../ui/Options/UI_NoticeContent.ts'
import { UI_NoticeLinkContent } from '../../ui/Options/UI_NoticeLinkContent.ts'
import { toast } from '../common/toast.ts'

export class NoticeContent extends UI_NoticeContent {
  set contentStr(text: string) {
    this.m_txtContent.text = text
  }
}

export class NoticeLinkContent extends BaseComp(UI_NoticeLinkContent) {
  set contentStr(text: string) {
    this.m_txtContent.text = text
  }

  protected override doInit() {
    this.m_txtContent.onLink = address => {
      Log.log('click link')
      if (!Platform.openAddress(address)) toast(CommonText.Option.linkRefused)
    }
  }
}
