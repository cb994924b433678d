/** A node that lies in a Pixi container, so that screens can show nodes. It lives while it is `active`. */
import type { Container } from 'pixi.js'
import { Node } from './Node.ts'

export class NodeHost extends Node {
  constructor(private readonly container: Container) {
    super('host')
    container.addChild(this.display)
    container.once('destroyed', this.destroy, this)
    // Pixi would tear the displays of living nodes apart when the container is destroyed with its children.
    this.display.destroy = () => this.destroy()
    this.refreshActivity()
  }

  protected override isPlaceActive() {
    return true
  }

  protected override dismantle() {
    super.dismantle()
    this.container.off('destroyed', this.destroy, this)
    this.display.removeFromParent()
  }
}
