/** The land with all that stands and walks on it. */
import { tileAt, toGround, toPixel } from '../../map/geometry.ts'
import { Assets, Engine, Node, Scene, TileMap, TileMapAsset } from '../engine/index.ts'
import { Culling } from './Culling.ts'
import { Land } from './Land.ts'
import { loadTables } from './loadTables.ts'
import { MapCamera } from './MapCamera.ts'
import { planBuildings } from './planBuildings.ts'
import { planWalkers } from './planWalkers.ts'
import { type Arrival, Settler } from './Settler.ts'
import type { Walker } from './Walker.ts'

/**
 * Builds the map's scene once its asset is loaded, then fills it in settle and moves its walkers
 * on the engine's update event. settle works on a single Land: scenery is sorted first, then
 * planBuildings marks its plots on it, and only then planWalkers asks it for walkable tiles.
 * Settler turns the plans into placed nodes, whose loading is started afterwards, nearest to the
 * view first. destroy ends the subscription before the node goes.
 */
const BACK_TO_FRONT = ['water', 'earth', 'bank', 'ground', 'basestatic', 'lockGroup', 'object']
const LAST_START_AREA = 4

export class Village {
  readonly node = Scene.addChild(new Node('map'), 1)
  readonly map = this.node.addComponent(TileMap)
  readonly camera = this.node.addComponent(MapCamera)
  private readonly culling = this.node.addComponent(Culling)
  private readonly walkers: Walker[] = []

  static async load() {
    return new Village(await Assets.load('tilemap/map', TileMapAsset))
  }

  private constructor(asset: TileMapAsset) {
    this.map.asset = asset
    // The position in the list becomes the zIndex: water gets 0, object gets 6. The layers are
    // looked up as children of this node, so the asset has to be set first.
    for (const [order, name] of BACK_TO_FRONT.entries()) this.node.getChildByName(name)!.zIndex = order
    this.camera.lookAt(toPixel(55.5, 65.5), 0.75)
    Engine.events.on('update', this.moveWalkers, this)
  }

  /** With more buildings than those of the first day, all land is reclaimed. */
  async settle(crowd: { buildings: number; walkers: number }) {
    // With 0 buildings only areas up to 4 pass. A count of 1 already passes every area, although
    // planBuildings then adds nothing to its given plots.
    const land = new Land(this.map, area => crowd.buildings > 0 || area <= LAST_START_AREA)
    this.placeScenery(land)
    const tables = await loadTables()
    const settler = new Settler(this.map, this.culling)
    const buildings = planBuildings(tables, land, crowd.buildings).map(plot => settler.building(plot))
    const boats = Object.values(tables.InitMapObjects).map(row => settler.onWater(row))
    const walkers = planWalkers(tables, land, crowd.walkers).map(who => settler.walker(who, land))
    // Walkers join the update loop before they are loaded; advance returns early as long as the
    // skeleton has no asset.
    this.walkers.push(...walkers.map(({ walker }) => walker))

    const arrivals = [...buildings, ...boats, ...walkers]
    const inView = arrivals.filter(({ node }) => this.isNearView(node))
    // arrive catches a failed load, so one missing picture can't reject the whole batch or hold
    // back the second one.
    await Promise.all([...inView.map(arrive), this.map.allLoaded])
    await Promise.all(arrivals.filter(arrival => !inView.includes(arrival)).map(arrive))
  }

  destroy() {
    Engine.events.off('update', this.moveWalkers, this)
    this.node.destroy()
  }

  private moveWalkers(seconds: number) {
    for (const walker of this.walkers) walker.advance(seconds)
  }

  private placeScenery(land: Land) {
    const [flat, covers, standing] = ['basestatic', 'lockGroup', 'static'].map(name => this.map.getGroup(name)!)
    for (const { node } of flat.objects) this.culling.addStill(node, flat.node)
    for (const { node, x, y } of covers.objects) {
      if (land.isLocked(tileAt(x, y))) this.culling.addStill(node, covers.node)
      else node.active = false
    }
    for (const { node, x, y } of standing.objects) {
      const ground = toGround(x, y)
      // The sum of the ground coordinates is also what Walker uses as zIndex, so scenery and
      // walkers sort by one measure.
      this.map.getLayer('object')!.node.addChild(node, ground.x + ground.y)
      node.setPosition(x, y)
      this.culling.addStill(node)
    }
    // Only after the loop has moved the objects to the object layer may their old group go.
    standing.node.destroy()
  }

  private isNearView({ x, y }: Node) {
    const { view } = this.map
    // For a view with y 1000 and height 600, nodes between y 600 and 1600 count, both ends
    // excluded.
    return x > view.x - 300 && x < view.x + view.width + 300 && y > view.y - 400 && y < view.y + view.height
  }
}

/** One that fails to load leaves its place empty. */
const arrive = (arrival: Arrival) => arrival.load().catch(console.error)
