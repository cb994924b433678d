/** The lines that the game writes between two friends: a proposal, and what has become of it. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ChatType, chatTypeOf, readProposal } from '../../../rules/chat.ts'
import { BaseComp } from '../../core/BaseComp.ts'
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TextManager } from '../../core/TextManager.ts'
import { TimeManager } from '../../core/TimeManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { UI_ChatInvitationResultItem } from '../../ui/Chat/UI_ChatInvitationResultItem.ts'
import { UI_ChatLoverInvitationItem } from '../../ui/Chat/UI_ChatLoverInvitationItem.ts'
import { LoveData } from '../love/LoveData.ts'
import type { ItemType } from './ChatDefine.ts'
import { type ChatLine, showSender, timeOf } from './ChatLines.ts'

type Line = Proto.Chat.ChatData

export class ChatLoverInvitationItem extends BaseComp(UI_ChatLoverInvitationItem) implements ChatLine {
  private line?: Line

  protected override doInit() {
    this.m_textImg.onTap = () => {
      if (this.line && this.isValid) UIManager.openWin(WinType.LoveInviteReceiveWin, { id: this.line.roleId })
    }
  }

  protected override doShown() {
    EventManager.regEvent(EventType.UpdateChatState, this.judge, this)
    this.judge()
  }

  setData(line: Line, place: ItemType) {
    this.line = line
    showSender(this, line, place)
    this.m_txtContent.text = line.nickName
    this.judge()
  }

  /** An earlier proposal of the same friend is over. */
  private get isValid() {
    const { roleId = 0, text = '' } = this.line ?? {}
    return !LoveData.hasLover && LoveData.getInviteData(roleId)?.time === readProposal(text)
  }

  private judge() {
    const { isValid } = this
    this.m_isInvalid.selectedPage = isValid ? 'valid' : 'void'
    const endsAt = isValid ? readProposal(this.line!.text) : 0
    TimeManager.countdown(this.m_countDown, this, endsAt, 1, TextManager.getTimeStr, () => this.judge())
  }
}

export class ChatInvitationResultItem extends UI_ChatInvitationResultItem implements ChatLine {
  setData({ time, text }: Line) {
    this.m_txtTime.text = timeOf(time)
    const type = chatTypeOf(text)
    if (type === ChatType.Agree) this.m_result.selectedPage = 'agreed'
    else this.m_result.selectedPage = type === ChatType.Refuse ? 'refused' : 'relieved'
  }
}
