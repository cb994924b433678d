/** A block of the notice without links. It is as high as its text. */
import { UI_NoticeContent } from '../../ui/Options/UI_NoticeContent.ts'

export class NoticeContent extends UI_NoticeContent {
  set contentStr(text: string) {
    this.m_txtContent.text = text
  }
}
