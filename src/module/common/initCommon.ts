/** The registration of the windows and widgets that every feature uses. */
import { WinStack, WinType } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'
import { NetManger } from '../../core/NetManger.ts'
import { UIManager } from '../../core/UIManager.ts'
import { toast } from './toast.ts'

const load = () => import('./messageWindows.ts')

/** What the player sees while the connection is bad. */
const connectionNews = {
  init() {
    NetManger.badLine = {
      lost: () => UIManager.openWin(WinType.ReconnectMask),
      over: () => UIManager.closeWinAlone(WinType.ReconnectMask),
      noReply: toast,
    }
  },
}

export const initCommon = feature({
  views: {
    package: 'Common',
    binder: () => import('../../ui/Common/CommonBinder.ts'),
    widgets: () => import('./cells.ts'),
  },
  windows: {
    CommonUseTipsWin: { stack: WinStack.Notify, load },
    NotifyWin: { stack: WinStack.Notify, load },
    SysNotifyWin: { stack: WinStack.MsgTip, load },
    TipsMsg: { stack: WinStack.MsgTip, full: true, load },
    LackTipsWin: { stack: WinStack.Tip, load: () => import('./LackTipsWin.ts') },
    ShortTipsWin: { stack: WinStack.Tip, load: () => import('./ShortTipsWin.ts') },
    ItemDesc: { stack: WinStack.Tip, load: () => import('./ItemDescWin.ts') },
    ItemSell: { stack: WinStack.Tip, load: () => import('./ItemSellWin.ts') },
    ReconnectMask: { stack: WinStack.Mask, full: true, load },
    RewardTips: { stack: WinStack.Tip, load: () => import('./RewardTips.ts') },
    ADDoubleWin: { stack: WinStack.Win5, load: () => import('./ADDoubleWin.ts') },
    LackPeopleWin: { stack: WinStack.Tip, load: () => import('./LackPeopleWin.ts') },
    QQGroup: { stack: WinStack.Win, load: () => import('./QQGroupWin.ts') },
  },
  services: [connectionNews],
})
