/** A prefab on a phone's screen, with samples where the game would put its own pictures and texts. */
import { Assets, Label, Node, PictureAsset, PrefabAsset, Sprite } from '../../../src/engine/index.ts'
import type { Exhibit } from './Exhibit.ts'

/**
 * Loads the prefab and one sample picture, builds a copy of the prefab under a holding node and
 * fills its gaps. The one animation, `anew`, destroys that copy and builds and fills a new one,
 * while the holding node stays.
 */
const SAMPLE_TEXTS: Record<string, string> = { time: '12分30秒', num: '+12', talk: '今年的稻子真不错', name: '仓' }

export async function prefabExhibit(path: string): Promise<Exhibit> {
  const [samplePath] = Assets.list('texture/item/')
  const sample = (await Assets.load(samplePath, PictureAsset)).addRef()
  const prefab = (await Assets.load(path, PrefabAsset)).addRef()
  const node = new Node()
  if (prefab.data.root.align) node.setSize(750, 1334)

  function fill(part: Node) {
    const [sprite, label] = [part.getComponent(Sprite), part.getComponent(Label)]
    if (sprite && !sprite.picture && part.width < 200) sprite.picture = sample
    // Only an empty text is replaced: an empty label named `num` shows `+12`, and one whose name
    // has no sample stays empty.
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
