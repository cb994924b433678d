/** Puts buildings, boats and walkers on the map. Each gets its place at once, and is loaded when the caller says so. */
import { MAP_H, toPixel } from '../../map/geometry.ts'
import type { InitMapObjectsRow } from '../../tables/generated/Tables.ts'
import { Assets, Node, PictureAsset, Skeleton, SkeletonAsset, Sprite, type TileMap } from '../engine/index.ts'
import type { Culling } from './Culling.ts'
import type { Land } from './Land.ts'
import type { Plot } from './planBuildings.ts'
import type { Inhabitant } from './planWalkers.ts'
import { Walker } from './Walker.ts'

const BUILDING_SCALE = 2 / 9
const LEVELS = ['water', 'earth', 'bank']

export interface Arrival {
  node: Node
  load(): Promise<void>
}

export class Settler {
  constructor(
    private readonly map: TileMap,
    private readonly culling: Culling,
  ) {}

  /** Sorting by the middle of the footprint is right as long as its sides differ by one tile at most. */
  building({ model, crop, front: [x, y], width, length }: Plot): Arrival {
    const node = this.addNode('object', model)
    const corner = toPixel(x + 1, y + 1)
    node.zIndex = x + y + 2 - (width + length) / 2
    node.setPosition(corner.x, corner.y)
    node.setScale(BUILDING_SCALE)
    const load = async () => {
      const skeleton = await this.loop(node, `spine/build/${model}`, crop ? model : 'normal')
      if (!crop) return
      const sprite = skeleton.mount(`tex-${crop}`)!.addComponent(Sprite)
      sprite.picture = await Assets.load(`spine/build/${model}/tex-${crop}`, PictureAsset)
    }
    return { node, load }
  }

  onWater(row: InitMapObjectsRow): Arrival {
    const node = this.addNode(LEVELS[row.level], row.spine_model)
    node.setPosition(row.pixelX, MAP_H - row.pixelY)
    node.setScale(row.scale)
    node.rotation = row.rotation
    return { node, load: async () => void (await this.loop(node, row.spine_model, row.anima_name)) }
  }

  walker(who: Inhabitant, land: Land): Arrival & { walker: Walker } {
    const node = this.addNode('object', who.skeleton)
    const skeleton = node.addComponent(Skeleton)
    const load = async () => {
      skeleton.asset = await Assets.load(who.skeleton, SkeletonAsset)
      this.culling.addMoving(node)
    }
    return { node, load, walker: new Walker(skeleton, who, land) }
  }

  /** Each starts at another moment: chimneys don't smoke in step. */
  private async loop(node: Node, folder: string, animation: string) {
    const skeleton = node.addComponent(Skeleton)
    skeleton.asset = await Assets.load(`${folder}/spine`, SkeletonAsset)
    skeleton.play(animation, { loop: true })
    skeleton.seek(Math.random() * skeleton.duration(animation))
    this.culling.addStill(node)
    return skeleton
  }

  private addNode(layer: string, name: string) {
    return this.map.getLayer(layer)!.node.addChild(new Node(name))
  }
}
