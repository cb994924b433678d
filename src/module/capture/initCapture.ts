/** The registration of the photo mode. It registers nothing yet. */
import type { WinType } from '../../core/Define.ts'
import { feature } from '../../core/feature.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `exit` is called when the window closes. */
    [WinType.CaptureWin]: { nickName: string; exit: () => void }
  }
}

export const initCapture = feature({})
