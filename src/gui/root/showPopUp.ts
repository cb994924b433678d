/** Shows a view beside another one and over all windows, until a tap elsewhere. Returns what closes it. */
import { View } from '../view/View.ts'
import { placeBeside } from './placeBeside.ts'
import { Root } from './Root.ts'

export function showPopUp(view: View, target: View) {
  const cover = new View()
  const close = () => {
    target.off('hidden', close)
    view.removeFromParent()
    cover.destroy()
  }
  cover.zIndex = Number.MAX_SAFE_INTEGER
  cover.onTap = event => event.target === cover && close()
  cover.followSize()
  cover.addChild(view)
  target.on('hidden', close)

  Root.instance.open(cover)
  placeBeside(view, target)
  return close
}
