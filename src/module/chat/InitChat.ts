/** The registration of the chat. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { ChatCtrl } from './ChatCtrl.ts'
import { ChatData } from './ChatData.ts'

export const InitChat = feature({
  views: {
    package: 'Chat',
    binder: () => import('../../ui/Chat/ChatBinder.ts'),
    extensions: [
      () => import('./ChatWorld.ts'),
      () => import('./ChatFriend.ts'),
      () => import('./ChatInfoItem.ts'),
      () => import('./ChatLines.ts'),
      () => import('./loveLines.ts'),
    ],
  },
  windows: {
    ChatWin: { stack: WinStack.Win, load: () => import('./ChatWin.ts') },
    HeadMenu: { stack: WinStack.HeadMenu, load: () => import('./HeadMenu.ts') },
  },
  services: [ChatData, ChatCtrl],
})
