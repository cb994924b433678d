/** The registration of the couples. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { LoveCtrl } from './LoveCtrl.ts'
import { LoveData } from './LoveData.ts'

/**
 * Hands feature() the binder of the Love package, its windows with the stack each belongs to, and
 * its two services. Binder and windows sit behind import() functions, so loading this module does
 * not load them by itself; LoveData and LoveCtrl are imported directly and come along with it.
 */
export const initLove = feature({
  views: {
    package: 'Love',
    binder: () => import('../../ui/Love/LoveBinder.ts'),
  },
  windows: {
    LoveWin: { stack: WinStack.Win, load: () => import('./LoveWin.ts') },
    LoveInviteWin: { stack: WinStack.Win2, load: () => import('./LoveInviteWin.ts') },
    LoveInviteTipsWin: { stack: WinStack.Win3, load: () => import('./LoveInviteTipsWin.ts') },
    LoveInviteReceiveWin: { stack: WinStack.Win2, load: () => import('./LoveInviteReceiveWin.ts') },
    LoveInviteResultWin: { stack: WinStack.Win2, load: () => import('./LoveInviteResultWin.ts') },
    LoveDivorceWin: { stack: WinStack.Win2, load: () => import('./LoveDivorceWin.ts') },
    LoveDivorceTipsWin: { stack: WinStack.Win3, load: () => import('./LoveDivorceTipsWin.ts') },
    LoveSettingWin: { stack: WinStack.Win3, load: () => import('./LoveSettingWin.ts') },
  },
  services: [LoveData, LoveCtrl],
})
