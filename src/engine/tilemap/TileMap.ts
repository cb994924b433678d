/** Shows an isometric map. Its node counts in map pixels from the lower left; layers and groups are its children. */
import { Assets } from '../assets/Assets.ts'
import { AtlasAsset } from '../assets/AtlasAsset.ts'
import { Screen } from '../device/Screen.ts'
import { Engine } from '../Engine.ts'
import type { Rect } from '../geometry.ts'
import { Component } from '../scene/Component.ts'
import { Node } from '../scene/Node.ts'
import { ObjectGroup } from './ObjectGroup.ts'
import { TileLayer } from './TileLayer.ts'
import type { TileMapAsset } from './TileMapAsset.ts'
import { Tileset } from './Tileset.ts'

export class TileMap extends Component {
  /** Settle when the ground can be drawn, and when every picture is there. What fails to load is logged. */
  groundLoaded: Promise<unknown> = Promise.resolve()
  allLoaded: Promise<unknown> = Promise.resolve()
  private readonly layers = new Map<string, TileLayer>()
  private readonly groupNodes = new Map<string, Node>()
  private readonly groups = new Map<string, ObjectGroup>()
  private readonly atlases: AtlasAsset[] = []
  private tileset?: Tileset
  private lastView: Rect = { x: 0, y: 0, width: 0, height: 0 }
  #asset?: TileMapAsset

  /** Set once. Layers, groups and sizes are there at once; the pictures follow. */
  get asset() {
    return this.#asset!
  }
  set asset(asset) {
    if (this.#asset) throw new Error('A tile map keeps its asset: make a new node for another')
    const { data } = asset
    this.#asset = asset.addRef()
    this.tileset = new Tileset(data.tileset)
    this.node.setAnchor(0, 0)
    this.node.setSize(data.size * data.tileWidth, data.size * data.tileHeight)
    // As a group of its own it is moved by one matrix, whatever stands on it.
    this.node.display.isRenderGroup = true
    for (const [name, layer] of Object.entries(data.layers)) {
      this.layers.set(name, new TileLayer(this.addPart(name, 0), data, layer))
    }
    for (const name of Object.keys(data.groups)) this.groupNodes.set(name, this.addPart(name, 0.5))
    this.groundLoaded = this.tileset.loadSmallest().catch(console.error)
    this.allLoaded = this.groundLoaded.then(() => this.loadOtherPictures())
  }

  /** None once its node is destroyed. */
  getLayer(name: string) {
    const layer = this.layers.get(name)
    return layer?.node.isValid ? layer : undefined
  }

  /** Its thousands of nodes are made when it is first asked for or has pictures: the ground does not wait for them. */
  getGroup(name: string) {
    const node = this.groupNodes.get(name)
    if (!node?.isValid) return undefined
    const group = this.groups.get(name) ?? new ObjectGroup(node, this.asset.data.groups[name], this.asset.frames)
    this.groups.set(name, group)
    return group
  }

  /** What the screen shows, in map pixels. It is the same object until that changes. */
  get view(): Readonly<Rect> {
    const { x, y } = this.node.toLocal({ x: 0, y: 0 })
    const far = this.node.toLocal({ x: Screen.width, y: Screen.height })
    const [width, height] = [far.x - x, far.y - y]
    const last = this.lastView
    if (x !== last.x || y !== last.y || width !== last.width || height !== last.height) {
      this.lastView = { x, y, width, height }
    }
    return this.lastView
  }

  override onEnable() {
    Engine.events.on('beforeDraw', this.refreshLayers, this)
  }

  override onDisable() {
    Engine.events.off('beforeDraw', this.refreshLayers, this)
  }

  override onDestroy() {
    this.tileset?.destroy()
    this.#asset?.decRef()
    for (const atlas of this.atlases) atlas.decRef()
  }

  /** Each is batched apart: people who change places in one leave the others' batches as they are. */
  private addPart(name: string, anchor: number) {
    const { width, height } = this.node
    const part = new Node(name)
    part.setSize(width, height)
    part.setAnchor(anchor, anchor)
    part.setPosition(anchor * width, anchor * height)
    part.display.isRenderGroup = true
    return this.node.addChild(part)
  }

  private async loadOtherPictures() {
    if (!this.isValid) return
    const loads = [...this.asset.data.atlases.map(path => this.loadAtlas(path)), this.tileset?.loadOthers()]
    await Promise.all(loads.map(load => load?.catch(console.error)))
  }

  private async loadAtlas(path: string) {
    const atlas = (await Assets.load(path, AtlasAsset)).addRef()
    if (!this.isValid) return atlas.decRef()
    this.atlases.push(atlas)
    for (const name of this.groupNodes.keys())
      (this.groups.get(name) ?? this.getGroup(name))?.showPictures(atlas.frames)
  }

  private refreshLayers() {
    const { view } = this
    const texture = this.tileset?.textureFor((Screen.width / view.width) * Screen.scale * Screen.pixelRatio)
    for (const layer of this.layers.values()) layer.refresh(view, texture)
  }
}
