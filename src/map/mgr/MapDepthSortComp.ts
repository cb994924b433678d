/** On the map's node: before every drawing it hides what is out of view, and orders the rest from back to front. */
import { Component } from '../../engine/index.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import type { MapManager } from '../mapMgr.ts'
import { DepthOrder } from './DepthOrder.ts'
import type { MapNode } from './MapNodes.ts'

export class MapDepthSortComp extends Component {
  /** Set by the map at once. */
  map!: Pick<MapManager, 'layers' | 'land' | 'nodes' | 'foreground'>
  private readonly order = new DepthOrder()
  private shownScenery: MapNode[] = []
  private sceneryVersion = -1

  override lateUpdate(seconds: number) {
    const { layers } = this.map
    if (layers.TiledMap?.node !== this.node) return
    layers.QuadTree.cull(layers.TiledMap.view, this.node.scale)
    const signs = this.signsOnLand()
    this.sortByDepth(signs)
    const buildings = buildCtrl.getAllBuildObjects()
    this.map.foreground.update(seconds, { buildings, scenery: this.sceneryInView(), signs })
  }

  /** The order in which they are added is part of the result. */
  private sortByDepth(signs: readonly MapNode[]) {
    const { order } = this
    const { people, animals, trucks, trains } = this.map.nodes
    for (const building of buildCtrl.getAllBuildObjects()) order.addBuilding(building)
    for (const mover of [...people, ...animals]) order.add(mover.node, mover.tilepixelpos)
    for (const node of this.sceneryInView()) this.addNode(node)
    for (const { node } of [...trucks, ...trains]) this.addNode(node)
    for (const sign of signs) this.addNode(sign)
    order.apply()
  }

  private addNode(node: MapNode | null | undefined) {
    this.order.add(node, node?.tilepixelpos)
  }

  /** Countdowns of the work float over everything, and have no place among the rest. */
  private signsOnLand() {
    return [...this.map.nodes.AreaUIMap.values()].flatMap(sign => (sign?.tilepixelpos ? sign : []))
  }

  private sceneryInView() {
    const { layers, land } = this.map
    const { sceneryVersion } = layers.QuadTree
    if (sceneryVersion !== this.sceneryVersion) this.shownScenery = land.StaticNodes.filter(node => node.active)
    this.sceneryVersion = sceneryVersion
    return this.shownScenery
  }
}
