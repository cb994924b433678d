/** Assets on nodes, ready to be looked at. */
import {
  Assets,
  AtlasAsset,
  Label,
  Node,
  PictureAsset,
  PictureSequence,
  PrefabAsset,
  Skeleton,
  SkeletonAsset,
  Sprite,
} from '../../src/engine/index.ts'

const LOADERS = {
  async picture(path: string): Promise<Exhibit> {
    const node = new Node()
    node.addComponent(Sprite).picture = await Assets.load(path, PictureAsset)
    return { node }
  },

  async atlas(path: string): Promise<Exhibit> {
    const node = new Node()
    const sequence = node.addComponent(PictureSequence)
    sequence.atlas = await Assets.load(path, AtlasAsset)
    return { node, animations: [{ name: 'frames', seconds: sequence.duration, play: () => sequence.seek(0) }] }
  },

  async skeleton(path: string): Promise<Exhibit> {
    const node = new Node()
    const skeleton = node.addComponent(Skeleton)
    skeleton.asset = await Assets.load(path, SkeletonAsset)
    const animations = skeleton.animations.map(name => ({
      name,
      seconds: skeleton.duration(name),
      play: (loop: boolean) => skeleton.play(name, { loop }),
    }))
    return { node, animations }
  },

  prefab: prefabExhibit,
}

const SAMPLE_TEXTS: Record<string, string> = { time: '12分30秒', num: '+12', talk: '今年的稻子真不错', name: '仓' }

export const isExhibit = (path: string) => Assets.catalog[path]?.kind in LOADERS

/** Puts an asset of any visible kind on a node. */
export const loadExhibit = (path: string) => LOADERS[Assets.catalog[path].kind as keyof typeof LOADERS](path)

/** A prefab on a phone's screen, with samples where the game would put its own pictures and texts. */
async function prefabExhibit(path: string): Promise<Exhibit> {
  const [samplePath] = Assets.list('texture/item/')
  const sample = (await Assets.load(samplePath, PictureAsset)).addRef()
  const prefab = (await Assets.load(path, PrefabAsset)).addRef()
  const node = new Node()
  if (prefab.data.root.align) node.setSize(750, 1334)

  function fill(part: Node) {
    const [sprite, label] = [part.getComponent(Sprite), part.getComponent(Label)]
    if (sprite && !sprite.picture && part.width < 200) sprite.picture = sample
    if (label) label.text ||= SAMPLE_TEXTS[part.name] ?? ''
    for (const child of part.children) fill(child)
  }
  function renew() {
    for (const child of node.children) child.destroy()
    fill(node.addChild(prefab.instantiate()))
  }

  renew()
  return { node, animations: [{ name: 'anew', seconds: 1.6, play: renew }] }
}

/** What an exhibit covers in the world: its own rectangle, or that of its children, or some room around a point. */
export function boxOfExhibit({ node }: Exhibit) {
  const box = node.width > 0 ? node.getOwnWorldBounds() : node.getWorldBounds()
  return box.width > 0 && box.height > 0 ? box : { x: box.x - 150, y: box.y - 150, width: 300, height: 300 }
}

export interface Exhibit {
  node: Node
  animations?: Playable[]
}

export interface Playable {
  name: string
  seconds: number
  play(loop: boolean): void
}
