/** The registration of the friends. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { friendCtrl } from './friendCtrl.ts'
import { friendData } from './friendData.ts'

/**
 * Hands `feature` the views, windows and services of the friends as one description. Views and
 * windows are given as functions around `import()`, so their modules load when such a function is
 * called and not when this one is read. The two services are imported directly and passed as
 * finished objects.
 */
export const initFriend = feature({
  views: {
    package: 'Friend',
    // A window's key here has to match the name that other code opens it by.
    binder: () => import('../../ui/Friend/FriendBinder.ts'),
    extensions: [
      () => import('./friendRows.ts'),
      () => import('./FriendSelectItem.ts'),
      () => import('./FriendChooseItem.ts'),
      () => import('./lendingItems.ts'),
    ],
  },
  windows: {
    FriendWin: { stack: WinStack.Win, load: () => import('./FriendWin.ts') },
    FriendSelectItemWin: { stack: WinStack.Tip, load: () => import('./FriendSelectItemWin.ts') },
    LendCardWin: { stack: WinStack.WinFull, full: true, load: () => import('./LendCardWin.ts') },
    FriendChooseWin: { stack: WinStack.Win2, load: () => import('./FriendChooseWin.ts') },
    ShareSelectFriendWin: { stack: WinStack.Win2, load: () => import('./ShareSelectFriendWin.ts') },
    BorrowCardListWin: { stack: WinStack.Win2, load: () => import('./BorrowCardListWin.ts') },
    LendCardRecordListWin: { stack: WinStack.Win2, load: () => import('./LendCardRecordListWin.ts') },
  },
  services: [friendCtrl, friendData],
})
