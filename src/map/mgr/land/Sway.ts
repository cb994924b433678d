/** Bends a tree to and fro above its foot. Out of view its node is inactive, and it costs nothing. */
import { Component } from '../../../engine/index.ts'

const ROUND_SECONDS = 4.5
const RADIANS = 0.035
/** Map pixels a second: a gust passes along a bank, so neighbours are not in step. */
const GUST_SPEED = 160

export class Sway extends Component {
  private seconds = 0

  override update(seconds: number) {
    this.seconds += seconds
    const moment = (this.seconds - this.node.x / GUST_SPEED) / ROUND_SECONDS
    this.node.display.skew.x = RADIANS * Math.sin(2 * Math.PI * moment)
  }
}
