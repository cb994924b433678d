/** A shine around the silhouette of a sprite. */
import { Material } from './Material.ts'

export class GlowMaterial extends Material {
  /** 0xrrggbb. */
  glowColor = 0xffe45c
  /** How far it shines, as a part of the sprite's longer side. */
  glowColorSize = 0.05

  /** The more of a spiral of points around a pixel is covered, the nearer is the silhouette. */
  readonly paint = `
    vec4 paint(vec2 at) {
      float cover = 0.0;
      for (int i = 0; i < 24; i++) {
        float angle = float(i) * 2.39996;
        float away = sqrt((float(i) + 0.5) / 24.0);
        cover += picture(at + vec2(cos(angle), sin(angle)) * away * uReach / uSize).a;
      }
      vec4 own = picture(at);
      float glow = smoothstep(0.0, 0.45, cover / 24.0) * (1.0 - own.a) * min(uReach / 2.0, 1.0);
      return own + vec4(uValues[0].rgb, 1.0) * glow;
    }`

  override reach(width: number, height: number) {
    return this.glowColorSize * Math.max(width, height)
  }

  override writeValues(values: Float32Array) {
    for (let i = 0; i < 3; i++) values[i] = ((this.glowColor >> (16 - 8 * i)) & 255) / 255
  }
}
