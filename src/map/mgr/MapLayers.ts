/** The map's node, its layers, and the quad tree of what lies in them. All are there from `createMap` to `destroyMap`. */
import { SceneOrder } from '../../core/Define.ts'
import { Node, type ObjectGroup, Scene, type TileLayer, TileMap, type TileMapAsset } from '../../engine/index.ts'
import { MapLayerOrder } from '../mapDefine.ts'
import { CullingTree } from './CullingTree.ts'

/**
 * Builds the map's node tree from its asset and holds the references through which the other
 * managers reach each layer. `create` stacks the asset's parts, puts the map into the scene and
 * lets `take` fill the fields. `forget` destroys the tree and runs `take` with nothing, which
 * empties the same fields. Between the two calls every field may be undefined, so users must allow
 * for that.
 */
const OF_THE_ASSET = ['water', 'earth', 'bank', 'ground', 'basestatic', 'lockGroup', 'object'] as const

export class MapLayers {
  readonly QuadTree = new CullingTree()
  _waterLayer?: TileLayer
  _earthLayer?: TileLayer
  _bankLayer?: TileLayer
  _groundLayer?: TileLayer
  _objectLayer?: TileLayer
  _basestaticGroup?: ObjectGroup
  _lockGroup?: ObjectGroup
  _cloudLayer?: Node
  _uiLayer?: Node
  _layoutLayer?: Node
  private map?: TileMap

  get TiledMap() {
    return this.map
  }

  /** Its position and scale are the camera. */
  get mapNode() {
    return this.map?.node
  }

  /**
   * Leaves out layers the asset lacks, so an index into the result does not identify a layer.
   */
  get tileLayers() {
    const all = [this._waterLayer, this._earthLayer, this._bankLayer, this._groundLayer, this._objectLayer]
    return all.filter(layer => !!layer)
  }

  /**
   * Call `forget` before making another map: the fields are simply overwritten, and the former
   * node would stay in the scene.
   */
  create(asset: TileMapAsset) {
    const map = new Node('map').addComponent(TileMap)
    map.asset = asset
    for (const name of OF_THE_ASSET) {
      const part = map.node.getChildByName(name)
      if (part) part.zIndex = MapLayerOrder[name]
    }
    Scene.addChild(map.node, SceneOrder.Map)
    this.take(map)
    return map
  }

  /**
   * The node is destroyed first, since `take` drops the last reference to it here. The tree is
   * emptied rather than replaced, so whoever holds it keeps the right one.
   */
  forget() {
    this.map?.node.destroy()
    this.QuadTree.clear()
    this.take(undefined)
  }

  /**
   * Looks up the asset's layers but creates the cloud, widget and layout layers anew, so it must
   * run once per map.
   */
  private take(map: TileMap | undefined) {
    this.map = map
    this._waterLayer = map?.getLayer('water')
    this._earthLayer = map?.getLayer('earth')
    this._bankLayer = map?.getLayer('bank')
    this._groundLayer = map?.getLayer('ground')
    this._objectLayer = map?.getLayer('object')
    this._basestaticGroup = map?.getGroup('basestatic')
    this._lockGroup = map?.getGroup('lockGroup')
    this._cloudLayer = map && addLayer(map.node, 'cloudLayer', MapLayerOrder.cloud)
    this._uiLayer = map && addLayer(map.node, 'uiLayer', MapLayerOrder.ui)
    this._layoutLayer = map && addLayer(map.node, 'layoutLayer', MapLayerOrder.layout)
  }
}

/** Each is batched apart: a bubble that appears leaves the batches of the others as they are. */
function addLayer(map: Node, name: string, order: MapLayerOrder) {
  const layer = new Node(name)
  layer.setAnchor(0, 0)
  layer.setSize(map.width, map.height)
  layer.display.isRenderGroup = true
  return map.addChild(layer, order)
}
