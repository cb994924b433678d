/** A row of the friends' page: somebody to talk with, or a blocked player. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { CommonText } from '../../core/CommonText.ts'
import { RedPointType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { UI_ChatInfoItem } from '../../ui/Chat/UI_ChatInfoItem.ts'
import { friendData } from '../friend/friendData.ts'
import { mainData } from '../main/mainData.ts'
import { ChatFriendType } from './ChatDefine.ts'

export class ChatInfoItem extends UI_ChatInfoItem {
  setData(record: Proto.Friend.FriendData | undefined, type: ChatFriendType, touchCallback: (id: number) => void) {
    if (!record) return Log.log('class chat info item ,data is null')
    const { roleId, nickName, icon } = record
    const isOnline = friendData.isFriendOnline(roleId)
    this.m_ctrlType.selectedIndex = type
    this.m_txtName.text = nickName
    this.m_txtStatus.text = isOnline ? CommonText.Chat.online : CommonText.Chat.offline
    this.m_ctrlTxtColor.selectedPage = isOnline ? 'green' : 'red'
    this.m_loaderIcon.url = mainData.getHeadIcon(icon) ?? ''
    this.m_redPoint.initRedPoint(RedPointType.Chat, roleId)
    this.onTap = () => {
      if (type === ChatFriendType.Friend) touchCallback(roleId)
    }
    this.m_btnDelete.onTap = event => {
      event.stopPropagation()
      touchCallback(roleId)
    }
  }
}
