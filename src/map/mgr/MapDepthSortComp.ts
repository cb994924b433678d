/** On the map's node: before every drawing it hides what is out of view, and orders the rest from back to front. */
import { Component } from '../../engine/index.ts'
import { buildCtrl } from '../build/buildCtrl.ts'
import { mapCtrl } from '../mapCtrl.ts'
import { mapMgr } from '../mapMgr.ts'
import { peopleCtrl } from '../people/peopleCtrl.ts'
import { DepthOrder } from './DepthOrder.ts'
import type { MapNode } from './MapNodes.ts'

export class MapDepthSortComp extends Component {
  private readonly order = new DepthOrder()
  private shownScenery: MapNode[] = []
  private sceneryVersion = -1

  override lateUpdate() {
    const map = mapMgr.layers.TiledMap
    if (map?.node !== this.node) return
    mapMgr.layers.QuadTree.cull(map.view, this.node.scale)
    this.sortByDepth()
  }

  /** The order in which they are added is part of the result. */
  private sortByDepth() {
    const { order } = this
    for (const building of buildCtrl.getAllBuildObjects()) order.addBuilding(building)
    for (const person of peopleCtrl.getAllPeopleObjects()) order.add(person.node, person.tilepixelpos)
    for (const animal of peopleCtrl.getAllAnimalObjects()) order.add(animal.node, animal.tilepixelpos)
    for (const node of this.sceneryInView()) this.addNode(node)
    for (const truck of mapCtrl.getAllTruckObjects()) this.addNode(truck.node)
    for (const train of mapCtrl.getAllTrainObjects()) this.addNode(train.node)
    for (const sign of mapMgr.nodes.AreaUIMap.values()) if (sign?.tilepixelpos) this.addNode(sign)
    order.apply()
  }

  private addNode(node: MapNode | null | undefined) {
    this.order.add(node, node?.tilepixelpos)
  }

  private sceneryInView() {
    const { sceneryVersion } = mapMgr.layers.QuadTree
    if (sceneryVersion !== this.sceneryVersion) this.shownScenery = mapMgr.land.StaticNodes.filter(node => node.active)
    this.sceneryVersion = sceneryVersion
    return this.shownScenery
  }
}
