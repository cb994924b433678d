/** Brings buildings, people, vehicles and widgets onto the map: each kind into its layer, and into the quad tree. */
import type { Node, Point } from '../../engine/index.ts'
import type { Size } from '../mapDefine.ts'
import type { MapGrids } from './MapGrids.ts'
import type { MapLand } from './MapLand.ts'
import type { MapLayers } from './MapLayers.ts'

export interface MapNode extends Node {
  /** Where its item stands in the quad tree. */
  old_pos?: Point
  /** Its place along the two axes of the map, for the depth sort. */
  tilepixelpos?: Point | null
}

/** A vehicle, a cloud or a bird. */
export interface NodeOwner {
  readonly node?: MapNode | null
}

/** A person or an animal. */
export interface MapMover extends NodeOwner {
  readonly tileX: number
  readonly tileY: number
  tilepixelpos?: Point | null
}

/** Answers taps. */
export interface MapPerson extends MapMover {
  hitTest(point: Point): boolean
  onHit(): void
}

/** Its tile is the front one. */
export interface MapBuilding extends MapMover {
  readonly tileSize: Size
  readonly baseNode?: Node | null
}

/** Its node is its sign or its progress bar. */
export interface MapArea extends NodeOwner {
  readonly areaID: number
  readonly tileX: number
  readonly tileY: number
}

type MaybeNode = MapNode | null | undefined

/** Adding does nothing for a node that has a parent, removing nothing for one that has none. */
export class MapNodes {
  /** Who is on the map, in the order of arrival: for taps and for the depth sort. */
  readonly people = new Set<MapPerson>()
  readonly animals = new Set<MapMover>()
  readonly trucks = new Set<NodeOwner>()
  readonly trains = new Set<NodeOwner>()
  private readonly _areaUIMap = new Map<number, MapNode | undefined>()
  private readonly followers = new WeakMap<Node, () => void>()

  constructor(
    private readonly layers: MapLayers,
    private readonly grids: MapGrids,
    private readonly land: MapLand,
  ) {}

  /** An area whose widget has been removed keeps an empty entry. */
  get AreaUIMap(): ReadonlyMap<number, MapNode | undefined> {
    return this._areaUIMap
  }

  forget() {
    for (const kept of [this.people, this.animals, this.trucks, this.trains, this._areaUIMap]) kept.clear()
  }

  addBuildNode(building: MapBuilding) {
    const { node } = building
    if (!this.attach(node, this.layers._objectLayer?.node)) return
    this.standBuilding(building, node, { object: building, type: 'build' })
    building.tilepixelpos = this.grids.calTilePixelPos(node)
  }

  removeBuildNode(building: MapBuilding) {
    if (this.detach(building.node, building)) this.land.setFootprint(tileOf(building), building.tileSize, false)
  }

  addBaseNode(building: MapBuilding) {
    const node = building.baseNode
    if (this.attach(node, this.layers._groundLayer?.node))
      this.standBuilding(building, node, { object: node, type: 'base' })
  }

  removeBaseNode(building: MapBuilding) {
    if (this.detach(building.baseNode)) this.land.setFootprint(tileOf(building), building.tileSize, false)
  }

  addPeopleNode(person: MapPerson) {
    this.people.add(person)
    this.addMover(person, 'people')
  }

  removePeopleNode(person: MapPerson) {
    this.people.delete(person)
    this.detach(person.node, person)
  }

  addAnimalNode(animal: MapMover) {
    this.animals.add(animal)
    this.addMover(animal, 'animal')
  }

  removeAnimalNode(animal: MapMover) {
    this.animals.delete(animal)
    this.detach(animal.node, animal)
  }

  /** The caller gives it its position. */
  addUINode(node: MaybeNode, inObjectLayer = false) {
    if (!this.attach(node, inObjectLayer ? this.layers._objectLayer?.node : this.layers._uiLayer)) return
    this.follow(node, () => {
      this.trackPoint(node, { object: node, type: 'ui' })
      if (inObjectLayer) node.tilepixelpos = this.grids.calTilePixelPos(node)
    })
  }

  removeUINode(node: MaybeNode) {
    this.detach(node)
  }

  addAreaNode({ node, tileX, tileY, areaID }: MapArea, inObjectLayer = false) {
    if (node && !node.parent) moveTo(node, this.grids.convertTileToPixelPos(tileX, tileY))
    this.addUINode(node, inObjectLayer)
    this._areaUIMap.set(areaID, node ?? undefined)
  }

  /** Also destroys the widget. */
  removeAreaNode({ areaID }: Pick<MapArea, 'areaID'>) {
    const node = this._areaUIMap.get(areaID)
    if (!this.detach(node)) return
    node.destroy()
    this._areaUIMap.set(areaID, undefined)
  }

  /** Sorted by depth, but never culled. */
  addOtherNode(vehicle: NodeOwner, kind: 'trucks' | 'trains') {
    const { node } = vehicle
    this[kind].add(vehicle)
    if (!this.attach(node, this.layers._objectLayer?.node)) return
    this.follow(node, () => {
      node.tilepixelpos = this.grids.calTilePixelPos(node)
    })
  }

  removeOtherNode(vehicle: NodeOwner) {
    this.trucks.delete(vehicle)
    this.trains.delete(vehicle)
    this.detach(vehicle.node)
  }

  addCloudNode({ node }: NodeOwner) {
    this.attach(node, this.layers._cloudLayer)
  }

  removeCloudNode({ node }: NodeOwner) {
    this.detach(node)
  }

  private attach(node: MaybeNode, layer: Node | undefined): node is MapNode {
    if (!node?.isValid || node.parent || !layer) return false
    layer.addChild(node)
    return true
  }

  /** `tracked` is the object of its item, if that is not the node itself. */
  private detach(node: MaybeNode, tracked?: object): node is MapNode {
    if (!node?.parent) return false
    this.unfollow(node)
    this.layers.QuadTree.forget(tracked ?? node)
    node.removeFromParent()
    return true
  }

  private standBuilding(building: MapBuilding, node: Node, userdata: { object: object; type: string }) {
    const { width, height: length } = building.tileSize
    const tile = this.grids.TilePixelSize
    moveTo(node, this.grids.convertTileToPixelPos(building.tileX, building.tileY))
    this.layers.QuadTree.insert({
      x: node.x - (width * tile.width) / 2,
      y: node.y,
      width: ((width + length) * tile.width) / 2,
      height: ((width + length) * tile.height) / 2,
      userdata,
    })
    this.land.setFootprint(tileOf(building), building.tileSize, true)
  }

  private addMover(mover: MapMover, type: string) {
    const { node } = mover
    if (!this.attach(node, this.layers._objectLayer?.node)) return
    const userdata = { object: mover, type }
    moveTo(node, this.grids.convertTileCenterToPixelPos(mover.tileX, mover.tileY))
    this.follow(node, () => {
      this.trackPoint(node, userdata)
      mover.tilepixelpos = this.grids.calTilePixelPos(node)
    })
  }

  private trackPoint(node: MapNode, userdata: { object: object; type: string }) {
    const { x, y } = node
    node.old_pos = { x, y }
    this.layers.QuadTree.insertPoint(x, y, userdata)
  }

  /** Calls back now and after every move. */
  private follow(node: Node, onMove: () => void) {
    this.unfollow(node)
    this.followers.set(node, onMove)
    node.on('position', onMove)
    onMove()
  }

  private unfollow(node: Node) {
    const onMove = this.followers.get(node)
    if (onMove) node.off('position', onMove)
    this.followers.delete(node)
  }
}

const tileOf = ({ tileX, tileY }: MapMover): Point => ({ x: tileX, y: tileY })
const moveTo = (node: Node, { x, y }: Point) => node.setPosition(x, y)
