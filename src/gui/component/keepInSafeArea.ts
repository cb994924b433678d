/** Keeps an element of a full screen away from notch, round corners and home bar. */
import { Screen } from '../../engine/index.ts'
import type { View } from '../view/View.ts'

export function keepInSafeArea(area: View, screen: View) {
  const follow = () => {
    const { left, top, right, bottom } = Screen.unsafeEdges
    area.changeRules({ inset: [left, top, right, bottom] })
  }
  screen.on('shown', () => {
    follow()
    Screen.events.on('resize', follow)
  })
  screen.on('hidden', () => Screen.events.off('resize', follow))
}
