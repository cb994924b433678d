/** The registration of the photo mode. */
import { WinStack, type WinType } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `exit` is called once, when the window goes. */
    [WinType.CaptureWin]: { nickName: string; exit: () => void }
  }
}

export const initCapture = feature({
  views: { package: 'Capture', binder: () => import('../../ui/Capture/CaptureBinder.ts') },
  windows: { CaptureWin: { stack: WinStack.Win, full: true, load: () => import('./captureWin.ts') } },
})
