/** For answers that come late, and would sweep away what the player has opened meanwhile. */
import { WinStack } from '../../core/Define.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { MapModes } from '../../map/mgr/MapModes.ts'
import { friendManorData } from './friendManorData.ts'

/** Gives a function that tells whether the player is still there: in the same village, using it alike, at the same window. */
export function notePlace(map: Pick<MapModes, 'MapMode'>) {
  const asked = placeNow(map)
  return () => placeNow(map).every((part, i) => part === asked[i])
}

const placeNow = ({ MapMode }: Pick<MapModes, 'MapMode'>) => [
  MapMode,
  friendManorData.getRoleID(),
  // Guide, toasts, effects and what lets touches through come and go by themselves.
  UIManager.getWinList().findLast(win => win.winStack < WinStack.Guide && win.touchable && !win.isAnimating),
]
