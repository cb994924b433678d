/** Makes the node through which a view shows nodes of the engine: they live while it is shown, and end with it. */
import { Container } from 'pixi.js'
import { NodeHost } from '../../engine/index.ts'
import type { View } from './View.ts'

export function hostNodes(view: View, side: 'front' | 'behind') {
  const holder = new Container({ eventMode: 'none' })
  view.addChildAt(holder, side === 'front' ? view.children.length : 0)
  const host = new NodeHost(holder)

  const follow = () => {
    holder.position.set(view.width / 2, view.height / 2)
    host.setSize(view.width, view.height)
    host.active = view.shown
  }
  if (view.destroyed) holder.destroy()
  else follow()
  view.on('resized', follow).on('shown', follow).on('hidden', follow)
  return host
}
