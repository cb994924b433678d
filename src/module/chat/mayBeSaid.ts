/** Tells the player if the server would refuse what was typed. */
import { isTypedLine } from '../../../rules/chat.ts'
import { CommonText } from '../../core/CommonText.ts'
import { toast } from '../common/toast.ts'
import { ChatData } from './ChatData.ts'

export function mayBeSaid(text: string) {
  const isFine = isTypedLine(text, ChatData.getMaxInputLimit())
  if (!isFine) toast(text.trim() ? CommonText.Chat.refused : CommonText.Chat.notMsg)
  return isFine
}
