/** A way to paint a sprite other than as it is. Its values may be changed at any time; a sprite needs its own. */
import type { Point } from '../geometry.ts'

export abstract class Material {
  /**
   * GLSL that defines `vec4 paint(vec2 at)`, with `at` from 0 to 1 across the picture and alpha multiplied in. It can
   * use `picture(at)`, `vPlace` (0 to 1 across the sprite, from the upper left), `uSize`, `uReach` and `uValues`.
   */
  abstract readonly paint: string

  /** How far it paints outside a sprite of that size. */
  reach(_width: number, _height: number) {
    return 0
  }

  /** Writes the eight numbers of `uValues[0]` and `uValues[1]`, before each drawing. */
  writeValues(_values: Float32Array) {}
}

/** Takes the colour out of a sprite. */
export class GrayMaterial extends Material {
  readonly paint = `
    vec4 paint(vec2 at) {
      vec4 own = picture(at);
      return vec4(vec3(dot(own.rgb, vec3(0.299, 0.587, 0.114))), own.a);
    }`
}

/** A shine around the silhouette of a sprite. */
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

/** Cuts a round hole with a soft rim into a sprite: a dark one becomes a spotlight on what lies behind it. */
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
