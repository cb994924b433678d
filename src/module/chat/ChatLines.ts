/** The lines of the chat: what somebody typed, shared cards and houses, and notices that look for friends. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { ChatType, readCardShare, readFriendNotice } from '../../../rules/chat.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { Log } from '../../core/Log.ts'
import { SensitveWord } from '../../core/SensitveWord.ts'
import { singleTap } from '../../core/singleTap.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { TouchHandler } from '../../gui/index.ts'
import { UI_ChatAddFriendItem } from '../../ui/Chat/UI_ChatAddFriendItem.ts'
import { UI_ChatAddFriendSelfItem } from '../../ui/Chat/UI_ChatAddFriendSelfItem.ts'
import { UI_ChatBubbleLeftItem } from '../../ui/Chat/UI_ChatBubbleLeftItem.ts'
import { UI_ChatBubbleRightItem } from '../../ui/Chat/UI_ChatBubbleRightItem.ts'
import { UI_ChatInvitationResultItem } from '../../ui/Chat/UI_ChatInvitationResultItem.ts'
import { UI_ChatLoverInvitationItem } from '../../ui/Chat/UI_ChatLoverInvitationItem.ts'
import { UI_ChatShareItem } from '../../ui/Chat/UI_ChatShareItem.ts'
import { UI_ChatShareSelfItem } from '../../ui/Chat/UI_ChatShareSelfItem.ts'
import { getCardConf } from '../card/cardTables.ts'
import { toast } from '../common/toast.ts'
import { friendCtrl } from '../friend/friendCtrl.ts'
import { friendData } from '../friend/friendData.ts'
import { HouseDressCtrl } from '../houseDress/HouseDressCtrl.ts'
import { loginData } from '../login/loginData.ts'
import { mainData } from '../main/mainData.ts'
import { ChatData } from './ChatData.ts'
import { ItemType } from './ChatDefine.ts'

type Line = Proto.Chat.ChatData
type ShareView = UI_ChatShareItem | UI_ChatShareSelfItem
type NoticeView = UI_ChatAddFriendItem | UI_ChatAddFriendSelfItem

export interface ChatLine {
  setData(line: Line, place: ItemType): void
}

/** Names the component that shows a line. A notice in a conversation is an ordinary line. */
export function componentFor({ roleId, text }: Line, place: ItemType) {
  const isOwn = roleId === loginData.roleId
  switch (ChatData.getChatType(text)) {
    case ChatType.ShareCard:
    case ChatType.ShareHome:
      return isOwn ? UI_ChatShareSelfItem.URL : UI_ChatShareItem.URL
    case ChatType.Invitation:
      return UI_ChatLoverInvitationItem.URL
    case ChatType.Agree:
    case ChatType.Refuse:
    case ChatType.Relieve:
      return UI_ChatInvitationResultItem.URL
    case ChatType.AddFriend:
      if (place === ItemType.World) return isOwn ? UI_ChatAddFriendSelfItem.URL : UI_ChatAddFriendItem.URL
  }
  return isOwn ? UI_ChatBubbleRightItem.URL : UI_ChatBubbleLeftItem.URL
}

export class ChatBubbleLeftItem extends UI_ChatBubbleLeftItem implements ChatLine {
  setData(line: Line, place: ItemType) {
    showSender(this, line, place)
    this.m_txtContent.text = SensitveWord.replaceSensitiveWord(line.text)
  }
}

export class ChatBubbleRightItem extends UI_ChatBubbleRightItem implements ChatLine {
  setData(line: Line, place: ItemType) {
    showSender(this, line, place)
    this.m_txtContent.text = SensitveWord.replaceSensitiveWord(line.text)
  }
}

export class ChatShareItem extends UI_ChatShareItem implements ChatLine {
  setData(line: Line, place: ItemType) {
    showSender(this, line, place)
    showShare(this, line)
  }
}

export class ChatShareSelfItem extends UI_ChatShareSelfItem implements ChatLine {
  setData(line: Line, place: ItemType) {
    showSender(this, line, place)
    showShare(this, line)
  }
}

export class ChatAddFriendItem extends UI_ChatAddFriendItem implements ChatLine {
  setData(line: Line, place: ItemType) {
    showSender(this, line, place)
    showNotice(this, line)
    this.m_textLoader.onTap = linkTap(this, () => {
      if (friendData.isFriend(line.roleId)) return toast(CommonText.Friend.isFriend)
      friendCtrl.reqInviteFriend(line.roleId)
      toast(CommonText.Friend.isReqAddFriend)
    })
  }
}

export class ChatAddFriendSelfItem extends UI_ChatAddFriendSelfItem implements ChatLine {
  setData(line: Line, place: ItemType) {
    showSender(this, line, place)
    showNotice(this, line)
  }
}

export const timeOf = (time: number) => (time > 0 ? TextManager.getFomatTimeStr(time) : '')

type SenderView = Pick<UI_ChatBubbleLeftItem, 'm_txtTime' | 'm_txtLv' | 'm_loaderIcon'> &
  Partial<Pick<UI_ChatBubbleLeftItem, 'm_txtName' | 'm_ctrlType'>>

export function showSender(view: SenderView, { nickName, time, level, icon }: Line, place: ItemType) {
  const picture = mainData.getHeadIcon(icon)
  if (!picture) Log.log('没有该头像配置:', icon)
  if (view.m_txtName) view.m_txtName.text = nickName
  view.m_txtTime.text = timeOf(time)
  if (view.m_ctrlType) view.m_ctrlType.selectedPage = place === ItemType.World ? 'worldItem' : 'PrivateItem'
  view.m_txtLv.text = level
  view.m_loaderIcon.url = picture ?? ''
}

const QUALITY_COLOURS: Record<number, string> = { 3: '#627fa1', 4: '#9a62a1', 5: '#ce8435' }

function showShare(view: ShareView, { roleId, nickName, text }: Line) {
  const card = readCardShare(text)
  if (!card) {
    view.m_txtContent.text = CommonText.Chat.shareHome.format(nickName)
    view.m_txtContent.onTap = linkTap(view, () => HouseDressCtrl.enterOtherPeopleHouse(roleId))
    return
  }
  const { quality = 0, name = '' } = getCardConf(card.cardId) ?? {}
  const colour = QUALITY_COLOURS[quality]
  view.m_txtContent.text = CommonText.Chat.shareCard.format(colour ? `[color=${colour}]` : '', name)
  view.m_txtContent.onTap = linkTap(view, () =>
    UIManager.openWin(WinType.CardInfoWin, { index: 0, cardList: [card], isStamp: true }),
  )
}

function showNotice(view: NoticeView, { nickName, text }: Line) {
  view.m_nickName.text = nickName
  view.m_txtContent.text = CommonText.Chat.addFriendTips.format(mainData.getStringCfg(readFriendNotice(text) ?? 0))
}

/** The rest of the line leads to its sender. */
function linkTap(view: object, action: () => void): TouchHandler {
  const follow = singleTap(view, action)
  return event => {
    event.stopPropagation()
    follow(event)
  }
}
