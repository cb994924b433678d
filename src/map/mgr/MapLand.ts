/** The land itself: its scenery, the covers of locked areas, and the markers of free tiles. */
import { Log } from '../../core/Log.ts'
import { SpineNode } from '../../core/SpineNode.ts'
import {
  Component,
  type MapObject,
  type Node,
  type Point,
  type Rect,
  type TileMap,
  Tweens,
  tween,
} from '../../engine/index.ts'
import { areaData } from '../area/areaData.ts'
import type { Size } from '../mapDefine.ts'
import type { CullingTree } from './CullingTree.ts'
import type { MapGrids } from './MapGrids.ts'
import type { MapLayers } from './MapLayers.ts'
import type { MapNode } from './MapNodes.ts'

/** The tile of the `ground` layer that marks free land. */
const BUILD_POINT_GID = 497

export class MapLand {
  private _staticNodes: MapNode[] = []
  private readonly _lockNodeMap = new Map<number, Node[]>()
  private readonly covers = new Map<Node, Cover>()
  private showsMarkers = false

  constructor(
    private readonly layers: MapLayers,
    private readonly grids: MapGrids,
  ) {}

  /** The scenery that stands, and is sorted with buildings and people. */
  get StaticNodes(): readonly MapNode[] {
    return this._staticNodes
  }

  get LockNodeMap(): ReadonlyMap<number, readonly Node[]> {
    return this._lockNodeMap
  }

  create(map: TileMap) {
    const standing = map.getGroup('static')
    for (const object of standing?.objects ?? []) this.addStanding(object)
    standing?.node.destroy()
    for (const object of this.layers._basestaticGroup?.objects ?? []) this.trackScenery(object)
    for (const object of this.layers._lockGroup?.objects ?? []) this.addCover(object)
    this.placeDecorations()
  }

  forget() {
    this._staticNodes = []
    this._lockNodeMap.clear()
    this.covers.clear()
    this.showsMarkers = false
  }

  lockArea(areaID: number) {
    for (const node of this._lockNodeMap.get(areaID) ?? []) this.covers.get(node)?.lay()
    this.grids.closeArea(areaID)
  }

  /** The tiles are free at once, also while the covers are still lifting `gently`. */
  freeArea(areaID: number, gently = false) {
    for (const node of this._lockNodeMap.get(areaID) ?? []) this.covers.get(node)?.lift(gently)
    this.grids.openArea(areaID)
  }

  /** For a building that comes or goes. */
  setFootprint(front: Point, size: Size, isBuiltOn: boolean) {
    this.grids.setFootprint(front, size, isBuiltOn)
    this.refreshBuildPoint()
  }

  /** Marks every buildable tile while buildings are laid out, and none otherwise. */
  refreshBuildPoint(shows = this.showsMarkers) {
    if (!shows && !this.showsMarkers) return
    this.showsMarkers = shows
    const { width, height } = this.grids.MapTileSize
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        this.layers._groundLayer?.setTile(x, y, shows && this.grids.isTileFree(x, y) ? BUILD_POINT_GID : 0)
      }
    }
  }

  private addStanding(object: MapObject) {
    const node: MapNode = object.node
    this.layers._objectLayer?.node.addChild(node)
    node.setPosition(object.x, object.y)
    node.tilepixelpos = this.grids.calTilePixelPos(object)
    if (object.image.startsWith('willow')) node.addComponent(Sway)
    this._staticNodes.push(node)
    this.trackScenery(object)
  }

  private trackScenery(object: MapObject) {
    this.layers.QuadTree.insert({ ...boxOf(object), userdata: { object: object.node, type: 'static' } })
  }

  private addCover(object: MapObject) {
    const tile = this.grids.convertPixelToTilePos(object.x, object.y)
    const areaID = tile ? this.grids.getAreaId(tile) : 0
    this._lockNodeMap.set(areaID, [...(this._lockNodeMap.get(areaID) ?? []), object.node])
    this.covers.set(object.node, new Cover(object.node, boxOf(object), this.layers.QuadTree))
    this.trackScenery(object)
  }

  /** Boats and ripples, from the table `InitMapObjects`. */
  private placeDecorations() {
    const { _waterLayer, _earthLayer, _bankLayer } = this.layers
    for (const row of Object.values(areaData.getInitMapObjectsConf() ?? {})) {
      const layer = [_waterLayer, _earthLayer, _bankLayer][row.level]?.node
      if (!layer) {
        Log.e('没有这一层', row.level)
        continue
      }
      const node = new SpineNode(`${row.spine_model}/spine`, loaded => loaded.play(row.anima_name, true))
      node.setScale(row.scale)
      node.rotation = row.rotation
      node.setPosition(row.pixelX, layer.height - row.pixelY)
      layer.addChild(node)
    }
  }
}

function boxOf({ x, y, width, height, node }: MapObject): Rect {
  return { x: x - node.anchorX * width, y: y - node.anchorY * height, width, height }
}

const LIFT = { seconds: 0.9, pixels: 46, latestStart: 0.45 }

/** One picture over locked land. It is shown while its area is locked and it is in view. */
class Cover {
  private readonly restingY: number

  /** `box` is in map pixels. */
  constructor(
    readonly node: Node,
    private readonly box: Rect,
    private readonly tree: CullingTree,
  ) {
    this.restingY = node.y
  }

  lay() {
    this.settle(true)
    this.tree.insert({ ...this.box, userdata: { object: this.node, type: 'static' } })
  }

  /** Gently, each of an area's covers rises and fades at a moment of its own, like mist. */
  lift(gently: boolean) {
    this.tree.forget(this.node)
    if (!gently || !this.node.activeInHierarchy) return this.settle(false)
    Tweens.stopAll(this.node)
    tween(this.node)
      .wait(Math.random() * LIFT.latestStart)
      .to(LIFT.seconds, { y: this.restingY + LIFT.pixels, opacity: 0 })
      .call(() => this.settle(false))
      .start()
  }

  private settle(isShown: boolean) {
    Tweens.stopAll(this.node)
    this.node.y = this.restingY
    this.node.opacity = isShown ? 255 : 0
    this.node.active = isShown
  }
}

const ROUND_SECONDS = 4.5
const RADIANS = 0.035
/** Map pixels a second: a gust passes along a bank, so neighbours are not in step. */
const GUST_SPEED = 160

/** Bends a tree to and fro above its foot. Out of view its node is inactive, and it costs nothing. */
class Sway extends Component {
  private seconds = 0

  override update(seconds: number) {
    this.seconds += seconds
    const moment = (this.seconds - this.node.x / GUST_SPEED) / ROUND_SECONDS
    this.node.display.skew.x = RADIANS * Math.sin(2 * Math.PI * moment)
  }
}
