/** A tree of nodes to make any number of times, with the pictures and skeletons that it shows. */
import { Asset } from '../assets/Asset.ts'
import { Assets } from '../assets/Assets.ts'
import { AtlasAsset } from '../assets/AtlasAsset.ts'
import type { NodeData, PrefabData } from '../formats/PrefabData.ts'
import { Component } from '../scene/Component.ts'
import type { Node } from '../scene/Node.ts'
import { SkeletonAsset } from '../skeleton/SkeletonAsset.ts'
import { buildNode, type Supplies } from './buildNode.ts'

export class PrefabAsset extends Asset {
  private readonly supplies: Supplies

  static async load(path: string) {
    Assets.entry(path, 'prefab')
    const data = await Assets.fetchJson<PrefabData>(`${path}.json`)
    const skeletonPaths = everyNode(data.root).flatMap(({ skeleton }) => skeleton?.path ?? [])
    const held: Asset[] = []
    try {
      for (const atlas of await Assets.loadAll(data.atlases, AtlasAsset)) held.push(atlas.addRef())
      return new PrefabAsset(path, data, [...held, ...(await Assets.loadAll(skeletonPaths, SkeletonAsset))])
    } finally {
      for (const atlas of held) atlas.decRef()
    }
  }

  /** Another one of a node of an instance, as the prefab has it: for rows that are made from a template. */
  static copy(template: Node) {
    const origin = origins.get(template)
    if (!origin) throw new Error(`Node "${template.name}" does not come from a prefab`)
    return origin.prefab.build(origin.data)
  }

  constructor(
    path: string,
    readonly data: PrefabData,
    parts: Asset[],
  ) {
    const frames = new Map(parts.flatMap(part => (part instanceof AtlasAsset ? [...part.frames] : [])))
    // Before `super`: a prefab that cannot be shown must leave no references behind.
    for (const { sprite, particles } of everyNode(data.root)) {
      const picture = (sprite ?? particles)?.picture
      if (picture && !frames.has(picture)) throw new Error(`no atlas has the picture "${picture}"`)
    }
    super(path, parts)
    const skeletons = new Map(parts.filter(part => part instanceof SkeletonAsset).map(part => [part.path, part]))
    this.supplies = { frames, skeletons, onBuilt: (node, data) => origins.set(node, { prefab: this, data }) }
  }

  /** The instance holds the prefab until it is destroyed. */
  instantiate() {
    return this.build(this.data.root)
  }

  private build(data: NodeData) {
    const node = buildNode(data, this.supplies)
    node.addComponent(Holder).held = this.addRef()
    return node
  }
}

const origins = new WeakMap<Node, { prefab: PrefabAsset; data: NodeData }>()

const everyNode = (data: NodeData): NodeData[] => [data, ...(data.children ?? []).flatMap(everyNode)]

class Holder extends Component {
  held?: Asset

  override onDestroy() {
    this.held?.decRef()
  }
}
