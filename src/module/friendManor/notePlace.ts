/** For answers that come late, and would sweep away what the player has opened meanwhile. */
import { WinStack } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { friendManorData } from './friendManorData.ts'

/** Gives a function that tells whether the player is still there: in the same village, using it alike, at the same window. */
export function notePlace() {
  const asked = placeNow()
  return () => placeNow().every((part, i) => part === asked[i])
}

const placeNow = () => [
  mapMgr.modes.MapMode,
  friendManorData.getRoleID(),
  // Guide, toasts and effects come and go by themselves.
  UIManager.getWinList().findLast(win => win.winStack < WinStack.Guide && !win.isAnimating),
]
