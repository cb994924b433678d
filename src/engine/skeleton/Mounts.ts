/** The nodes that ride on the bones of one skeleton. */
import { Node } from '../scene/Node.ts'
import type { Pose } from './Pose.ts'

export class Mounts {
  private mounts: { node: Node; bone: number }[] = []

  constructor(private readonly parent: Node) {}

  /** The node for a bone, made when it is first asked for. */
  at(name: string, pose: Pose) {
    const bone = pose.rig.findBone(name)
    if (bone < 0) return undefined
    this.mounts = this.mounts.filter(({ node }) => node.isValid)
    const known = this.mounts.find(mount => mount.bone === bone)
    if (known) return known.node
    const node = this.parent.addChild(new Node(name))
    this.mounts.push({ node, bone })
    this.follow(pose)
    return node
  }

  follow(pose: Pose) {
    for (const { node, bone } of this.mounts) {
      const { x, y, rotation, scaleX, scaleY } = pose.placeOf(bone)
      node.setPosition(x, y)
      node.setScale(scaleX, scaleY)
      node.rotation = rotation
    }
  }

  destroyAll() {
    for (const { node } of this.mounts.splice(0)) node.destroy()
  }
}
