/** What becomes of a captured picture. A page has no files and no album; an app around it may offer the album. */
import {
  Component,
  frameOfTexture,
  Node,
  type Pixels,
  Scene,
  Screen,
  Sprite,
  textureFromPixels,
  tween,
} from '../../engine/index.ts'
import { Native } from '../../native/Native.ts'
import { BridgeMgr } from '../BridgeMgr.ts'
import { SceneOrder } from '../Define.ts'

/** Shows the picture over everything and shrinks it into a corner, until a finger is lifted from it. It has no path. */
export function saveCapture(info: Pixels, callback?: (ok: boolean, path?: string) => void) {
  const node = Scene.addChild(new Node('capture'), SceneOrder.Effect + 1)
  node.addComponent(Snapshot).show(info)
  callback?.(true, '')
}

/** An app that has no album never calls back: the answer is false at once. */
export function saveImgToGallery(path: string, callback?: (ok: boolean) => void) {
  if (!Native.isApp) return callback?.(false)
  if (!BridgeMgr.hasHandler('utils.save.img.gallery')) return false
  const answer = BridgeMgr.callHandlerJson<{ ret?: boolean }>('utils.save.img.gallery', path)
  callback?.(!!answer?.ret)
}

class Snapshot extends Component {
  private readonly sprite = this.node.addComponent(Sprite)
  private free?: () => void

  show(pixels: Pixels) {
    const { node } = this
    const { width, height } = Screen
    const texture = textureFromPixels(pixels)
    this.free = () => texture.destroy(true)
    this.sprite.picture = frameOfTexture(texture)

    node.setPosition(width / 2, height / 2)
    tween(node)
      .to(1, { scale: 0.3, x: width - width / 6, y: height / 4 })
      .start()
    node.on('touchMove', ({ delta }) => node.setPosition(node.x + delta.x, node.y + delta.y))
    node.on('touchEnd', () => node.destroy())
  }

  override onDestroy() {
    this.free?.()
  }
}
