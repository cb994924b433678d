/** The veil over the whole view: the mask's picture, which lies still on the scenery, and the sunlight over it. */
import { ResManager } from '../../../core/ResManager.ts'
import { Node, PictureAsset, type Rect, Sprite, type TileMap } from '../../../engine/index.ts'
import { MAP_MASK_PATH, MapLayerOrder } from '../../mapDefine.ts'
import { maskWindow } from './maskWindow.ts'
import { Sunlight } from './Sunlight.ts'

export class MapMask {
  readonly node = new Node('mask')
  private readonly sprite = this.node.addComponent(Sprite)
  private readonly light = this.node.addChild(new Node('sunlight'))
  private fittedView?: Rect

  constructor(
    private readonly map: TileMap,
    private readonly scenery: Rect,
  ) {
    this.node.setAnchor(0, 0)
    this.light.setAnchor(0, 0)
    this.sprite.sizeMode = 'custom'
    map.node.addChild(this.node, MapLayerOrder.mask)
    ResManager.loadRes(MAP_MASK_PATH, PictureAsset, (_error, picture) => {
      if (!picture || !this.node.isValid) return
      this.sprite.picture = picture
      this.light.addComponent(Sunlight)
      this.fit()
    })
  }

  fit() {
    const { picture } = this.sprite
    const { view } = this.map
    if (!picture || view === this.fittedView) return
    this.fittedView = view
    this.node.setPosition(view.x, view.y)
    this.node.setSize(view.width, view.height)
    this.light.setSize(view.width, view.height)
    this.sprite.region = maskWindow(view, this.scenery, picture)
  }
}
