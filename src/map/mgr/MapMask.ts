/** The veil over the whole view: the mask's picture, which lies still on the scenery, and the sunlight over it. */
import { CanvasSource, Texture } from 'pixi.js'
import { ResManager } from '../../core/ResManager.ts'
import { Component, Node, PictureAsset, type Rect, Sprite, type TileMap } from '../../engine/index.ts'
import { MapLayerOrder, type Size } from '../mapDefine.ts'

const MAP_MASK_PATH = 'texture/else/mapmask'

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

/**
 * The part of a picture that lies under the view when the whole picture is laid over the scenery, from the picture's
 * upper left corner. A window that would pass an edge is moved back to end there.
 */
export function maskWindow(view: Rect, scenery: Rect, picture: Size): Rect {
  const width = Math.min(view.width / scenery.width, 1) * picture.width
  const height = Math.min(view.height / scenery.height, 1) * picture.height
  const x = ((view.x - scenery.x) / scenery.width) * picture.width
  const y = (1 - (view.y + view.height - scenery.y) / scenery.height) * picture.height
  return { x: within(x, picture.width - width), y: within(y, picture.height - height), width, height }
}

const within = (value: number, highest: number) => Math.max(Math.min(value, highest), 0)

const SIDE = 128
const STOPS = [
  [0, '#fff3a63d'],
  [0.4, '#fff3a600'],
  [0.7, '#5a4aa000'],
  [1, '#5a4aa02e'],
] as const

/** Afternoon light over its node's rectangle: yellow from the upper left, violet in the lower right. */
class Sunlight extends Component {
  private texture?: Texture

  override onLoad() {
    this.texture = new Texture({ source: new CanvasSource({ resource: paintLight() }) })
    const sprite = this.node.addComponent(Sprite)
    sprite.sizeMode = 'custom'
    sprite.picture = { texture: this.texture, width: SIDE, height: SIDE, anchor: [0, 1] }
  }

  override onDestroy() {
    this.texture?.destroy(true)
  }
}

function paintLight() {
  const canvas = Object.assign(document.createElement('canvas'), { width: SIDE, height: SIDE })
  const context = canvas.getContext('2d')!
  const light = context.createLinearGradient(0, 0, SIDE, SIDE)
  for (const [place, color] of STOPS) light.addColorStop(place, color)
  context.fillStyle = light
  context.fillRect(0, 0, SIDE, SIDE)
  return canvas
}
