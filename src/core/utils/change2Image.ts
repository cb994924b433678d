/** Shows a picture in the middle of a view or on a node, as large as fits into it. */
import type { Node } from '../../engine/index.ts'
import { arrangeNow, View } from '../../gui/index.ts'
import { Log } from '../Log.ts'
import { SpriteNode } from '../SpriteNode.ts'

type Size = { width: number; height: number }

/** The next call with the same `childName` replaces the picture. With `sizeRef` it fits into that instead. */
export function change2Image(target: View | Node, path: string, childName = 'imageNode', sizeRef?: Size) {
  const fit = (image: SpriteNode, ok: boolean) => {
    if (!ok) return Log.d(`no reset size:${path}`)
    const room = sizeRef ?? target
    if (room instanceof View) arrangeNow()
    image.scale = Math.min(room.width / image.width, room.height / image.height)
  }
  const parent = target instanceof View ? target.node : target
  let image = parent.children.find(
    (child): child is SpriteNode => child instanceof SpriteNode && child.isValid && child.name === childName,
  )
  image ??= parent.addChild(Object.assign(new SpriteNode(''), { name: childName }), 1)
  image.resetRes(path, fit)
  return image
}
