/** Makes its node answer the finger. The node itself tells of the tap: `node.on('click', …)`. */
import { Component } from '../scene/Component.ts'

/** It grows: that shows around the finger, and a touch at its very edge stays inside. */
const PRESSED = 1.07

export class Button extends Component {
  private resting?: [scaleX: number, scaleY: number]

  override onEnable() {
    this.node.on('touchStart', this.press, this)
    this.node.on('touchEnd', this.release, this)
    this.node.on('touchCancel', this.release, this)
  }

  override onDisable() {
    this.node.off('touchStart', this.press, this)
    this.node.off('touchEnd', this.release, this)
    this.node.off('touchCancel', this.release, this)
    this.release()
  }

  private press() {
    this.resting ??= [this.node.scaleX, this.node.scaleY]
    this.node.setScale(this.resting[0] * PRESSED, this.resting[1] * PRESSED)
  }

  private release() {
    if (this.resting) this.node.setScale(...this.resting)
    this.resting = undefined
  }
}
