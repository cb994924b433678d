/** Where the map brings what a window shows through its frame: a point of the view, just below the window's mark. */
import { Screen } from '../engine/index.ts'
import { arrangeNow, type View } from '../gui/index.ts'

const BELOW_MARK = 20

export function viewPosBelow(mark: View) {
  arrangeNow()
  const { x, y } = mark.rectIn()
  return { x, y: Screen.height - y - BELOW_MARK }
}
