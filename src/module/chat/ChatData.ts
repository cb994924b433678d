/** The chat's model. So far it holds no lines, and only clears what the device remembers of a conversation. */
import { RedPointType } from '../../core/Define.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'

class ChatModel {
  removeFriendChatData(roleId: number) {
    if (LocalData.delRedPoint(RedPointType.Chat, roleId)) LocalData.saveUser()
    RedPointManager.update(RedPointType.Chat, false, roleId)
  }
}

export const ChatData = new ChatModel()
