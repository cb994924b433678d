/** Cuts a round hole with a soft rim into a sprite: a dark one becomes a spotlight on what lies behind it. */
import type { Point } from '../math/Point.ts'
import { Material } from './Material.ts'

export class SpotlightMaterial extends Material {
  /** The middle of the hole: 0 to 1 from the sprite's upper left corner. */
  centerUV: Point = { x: 0.5, y: 0.5 }
  /** The size of the sprite, in the units of `radius`. */
  contentSize = { width: 750, height: 1200 }
  radius = 150

  readonly paint = `
    vec4 paint(vec2 at) {
      float away = length((vPlace - uValues[0].xy) * uValues[0].zw / max(uValues[1].x, 1.0));
      return picture(at) * smoothstep(0.9, 1.0, away);
    }`

  override writeValues(values: Float32Array) {
    values[0] = this.centerUV.x
    values[1] = this.centerUV.y
    values[2] = this.contentSize.width
    values[3] = this.contentSize.height
    values[4] = this.radius
  }
}
