/** Loads a picture into a prefab's empty sprite, which keeps its size. Of several paths the latest counts. */
import { ResManager } from '../../core/ResManager.ts'
import { type Node, PictureAsset, Sprite } from '../../engine/index.ts'

const wanted = new WeakMap<Node, string | undefined>()

export function showPicture(node: Node, path: string | undefined) {
  const sprite = node.getComponent(Sprite)
  if (!sprite || wanted.get(node) === path) return
  wanted.set(node, path)
  sprite.picture = undefined
  if (!path) return
  ResManager.loadRes(path, PictureAsset, (_error, picture) => {
    if (wanted.get(node) !== path) return
    if (picture) sprite.picture = picture
    else wanted.delete(node)
  })
}
