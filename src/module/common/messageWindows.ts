/** These are fetched together, with the toasts at the start: news of a lost connection must not need the network. */
export { CommonUseTipsWin } from './CommonUseTipsWin.ts'
export { NotifyWin, NotifyWin as SysNotifyWin } from './NotifyWin.ts'
export { ReconnectMask } from './ReconnectMask.ts'
export { TipsMsg } from './TipsMsg.ts'
