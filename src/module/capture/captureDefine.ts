/** What the screenshot window is opened with. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** `exit` is called when the window closes. */
    [WinType.CaptureWin]: { nickName: string; exit: () => void }
  }
}
