/** Lets the player hear that a friend has written, unless the chat is open. */
import { type EventType, WinType } from '../../../core/Define.ts'
import { SoundManager } from '../../../core/SoundManager.ts'
import { UIManager } from '../../../core/UIManager.ts'
import { loginData } from '../../login/loginData.ts'

declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    /** The sender's role. */
    [EventType.AddFriendMsg]: number
  }
}

export function chimeForMessage(senderId: number) {
  if (senderId !== loginData.roleId && !UIManager.isWinShowing(WinType.ChatWin)) SoundManager.play('All', 'chat')
}
