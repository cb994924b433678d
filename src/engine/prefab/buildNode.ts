/** From a prefab's data to nodes and components. */
import type { PictureFrame } from '../assets/PictureFrame.ts'
import { Sprite } from '../drawing/Sprite.ts'
import type { NodeData } from '../formats/PrefabData.ts'
import { Align } from '../scene/Align.ts'
import { Node } from '../scene/Node.ts'
import { Skeleton } from '../skeleton/Skeleton.ts'
import type { SkeletonAsset } from '../skeleton/SkeletonAsset.ts'
import { Animation } from '../widgets/Animation.ts'
import { Button } from '../widgets/Button.ts'
import { Label } from '../widgets/Label.ts'
import { Layout } from '../widgets/Layout.ts'
import { Particles } from '../widgets/Particles.ts'
import { ProgressBar } from '../widgets/ProgressBar.ts'
import { TouchBlocker } from '../widgets/TouchBlocker.ts'

export interface Supplies {
  frames: Map<string, PictureFrame>
  skeletons: Map<string, SkeletonAsset>
  /**
   * Called once for each node, children before their parent. PrefabAsset remembers the node's data
   * here, which is what lets `copy` build the node again later.
   */
  onBuilt(node: Node, data: NodeData): void
}

/**
 * Laid under the data's `align`, so that an edge the data does not name is undefined, whatever
 * Align starts with: `{ left: 10 }` leaves top, right and bottom free.
 */
const FREE = { left: undefined, top: undefined, right: undefined, bottom: undefined }

/**
 * Builds depth first: the node's own values, its drawing, its children, then its behaviour.
 * `supplies` goes down unchanged, so the whole tree shares the same frames and skeletons.
 */
export function buildNode(data: NodeData, supplies: Supplies) {
  const { name, x = 0, y = 0, scale = 1, rotation = 0, opacity = 255, hidden, size, anchor, children = [] } = data
  const node = Object.assign(new Node(name), { x, y, scale, rotation, opacity, active: !hidden })
  if (size) node.setSize(...size)
  if (anchor) node.setAnchor(...anchor)
  addDrawing(node, data, supplies)
  for (const child of children) node.addChild(buildNode(child, supplies))
  addBehaviour(node, data)
  supplies.onBuilt(node, data)
  return node
}

function addDrawing(node: Node, data: NodeData, { frames, skeletons }: Supplies) {
  if (data.sprite) {
    const sprite = node.addComponent(Sprite)
    if (data.size) sprite.sizeMode = 'custom'
    // A sprite may have no picture. A name that no atlas has does not get this far, because
    // PrefabAsset refuses it in its constructor.
    if (data.sprite.picture) sprite.picture = frames.get(data.sprite.picture)
    // Comes after the picture is set, and only without an anchor in the data; one that is given
    // there has already been set by `buildNode` and stays.
    if (!data.anchor) sprite.takeAnchor()
  }
  if (data.label) Object.assign(node.addComponent(Label), { look: data.label.look, text: data.label.text })
  if (data.particles) {
    Object.assign(node.addComponent(Particles), { picture: frames.get(data.particles.picture), trail: data.particles })
  }
  if (data.skeleton) {
    const skeleton = node.addComponent(Skeleton)
    skeleton.asset = skeletons.get(data.skeleton.path)
    if (data.skeleton.loop) skeleton.play(data.skeleton.loop, { loop: true })
  }
}

/** After the children, which bars and clips look up. */
function addBehaviour(node: Node, { align, progressBar, button, blocksTouches, layout, animation }: NodeData) {
  if (align) Object.assign(node.addComponent(Align), FREE, align)
  if (progressBar) node.addComponent(ProgressBar).bar = node.find(progressBar.bar)
  if (button) node.addComponent(Button)
  if (blocksTouches) node.addComponent(TouchBlocker)
  // `minWidth` stands after the spread, so the node's width at this moment wins over a value of
  // that name in the data.
  if (layout) Object.assign(node.addComponent(Layout), { ...layout, minWidth: node.width })
  if (animation) node.addComponent(Animation).clip = animation
}
