/** The registration of the windows and widgets that every feature uses. */
import { WinStack } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

const load = () => import('./messageWindows.ts')

export const initCommon = feature({
  views: { package: 'Common', binder: () => import('../../ui/Common/CommonBinder.ts') },
  windows: {
    CommonUseTipsWin: { stack: WinStack.Notify, load },
    NotifyWin: { stack: WinStack.Notify, load },
    SysNotifyWin: { stack: WinStack.MsgTip, load },
    TipsMsg: { stack: WinStack.MsgTip, full: true, load },
    ReconnectMask: { stack: WinStack.Mask, full: true, load },
  },
})
