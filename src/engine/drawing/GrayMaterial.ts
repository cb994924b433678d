/** Takes the colour out of a sprite. */
import { Material } from './Material.ts'

export class GrayMaterial extends Material {
  readonly paint = `
    vec4 paint(vec2 at) {
      vec4 own = picture(at);
      return vec4(vec3(dot(own.rgb, vec3(0.299, 0.587, 0.114))), own.a);
    }`
}
