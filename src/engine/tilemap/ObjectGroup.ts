/** Pictures placed on a tile map. Each is a child "img<id>" of the group's node, which stands on the map's middle. */
import type { PictureFrame } from '../assets/PictureFrame.ts'
import { boxOf } from '../drawing/boxOf.ts'
import { Sprite } from '../drawing/Sprite.ts'
import type { FrameData } from '../formats/AtlasData.ts'
import type { MapObjectData } from '../formats/TileMapData.ts'
import { Node } from '../scene/Node.ts'

/** x and y are map pixels. `node` stays the object's also when it is moved to another parent. */
export interface MapObject extends MapObjectData {
  width: number
  height: number
  node: Node
}

export class ObjectGroup {
  readonly objects: MapObject[]

  constructor(
    readonly node: Node,
    objects: MapObjectData[],
    frames: Record<string, FrameData>,
  ) {
    this.objects = objects.map(object => this.place(object, frames[object.image]))
  }

  /** For the map, when an atlas has come. */
  showPictures(pictures: Map<string, PictureFrame>) {
    for (const { image, node } of this.objects) {
      const picture = pictures.get(image)
      if (picture && node.isValid) node.addComponent(Sprite).picture = picture
    }
  }

  private place(object: MapObjectData, { rect, scale, anchor }: FrameData): MapObject {
    const { width, height, anchorX, anchorY } = boxOf({ width: rect[2] / scale, height: rect[3] / scale, anchor })
    const node = new Node(`img${object.id}`)
    node.setPosition(object.x - this.node.x, object.y - this.node.y)
    node.setSize(width, height)
    node.setAnchor(anchorX, anchorY)
    return { ...object, width, height, node: this.node.addChild(node) }
  }
}
