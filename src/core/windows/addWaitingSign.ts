/** Puts a turning windmill into a window that is still loading, so that the tap which opened it has an answer. */
import { create, Packages, type View } from '../../gui/index.ts'

/** Nothing is fetched for it: before the common pictures have come, the loading view is the sign. */
export function addWaitingSign(win: View) {
  if (!Packages.get('Common')?.atlas) return undefined
  const sign = win.addArranged(create('ui://Common/WaitingSign'))
  sign.transitions.get('turn')?.play({ times: -1 })
  return sign
}
