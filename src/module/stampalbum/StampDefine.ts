/** The parameters of the album's windows. */
import type { WinType } from '../../core/Define.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    /** Both take a set. */
    [WinType.FetterWin]: number
    [WinType.FetterInfoWin]: number
    /** A row of `Card`. */
    [WinType.StampInfoWin]: number
  }
}
