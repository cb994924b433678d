/** The program around a material's `paint`. */
import { GlProgram, Shader, Texture, UniformGroup } from 'pixi.js'
import type { Material } from './Material.ts'

/** Both shaders must declare them with one precision, and the fragment shaders of some phones have no high one. */
const SHARED = `
  #ifdef GL_FRAGMENT_PRECISION_HIGH
  #define SHARED highp
  #else
  #define SHARED mediump
  #endif
  uniform SHARED vec2 uSize;
  uniform SHARED float uReach;`

const VERTEX = `${SHARED}
  in vec2 aPosition;
  in vec2 aUV;
  out vec2 vAt;
  out vec2 vPlace;
  out vec4 vColor;
  uniform mat3 uProjectionMatrix;
  uniform mat3 uWorldTransformMatrix;
  uniform mat3 uTransformMatrix;
  uniform vec4 uWorldColorAlpha;
  uniform vec4 uColor;

  void main() {
    vec2 outwards = aPosition / uSize * 2.0 * uReach;
    vec3 place = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition + outwards, 1.0);
    gl_Position = vec4(place.xy, 0.0, 1.0);
    vAt = aUV + outwards / uSize;
    vPlace = aPosition / uSize + 0.5;
    vColor = uColor * uWorldColorAlpha;
  }`

/** Outside its frame a picture is empty: there lie its neighbours on the sheet. */
const fragment = (paint: string) => `${SHARED}
  in vec2 vAt;
  in vec2 vPlace;
  in vec4 vColor;
  out vec4 finalColor;
  uniform sampler2D uSheet;
  uniform vec4 uFrame;
  uniform vec4 uValues[2];

  vec4 picture(vec2 at) {
    vec2 inside = step(0.0, at) * step(at, vec2(1.0));
    return texture(uSheet, uFrame.xy + at * uFrame.zw) * inside.x * inside.y;
  }
  ${paint}

  void main() {
    finalColor = paint(vAt) * vColor;
  }`

export function materialShader(material: Material) {
  const group = new UniformGroup({
    uSize: { type: 'vec2<f32>', value: new Float32Array(2) },
    uReach: { type: 'f32', value: 0 },
    uFrame: { type: 'vec4<f32>', value: new Float32Array(4) },
    uValues: { type: 'vec4<f32>', size: 2, value: new Float32Array(8) },
  })
  const shader = new Shader({
    glProgram: GlProgram.from({
      vertex: VERTEX,
      fragment: fragment(material.paint),
      preferredFragmentPrecision: 'highp',
    }),
    resources: { uSheet: Texture.EMPTY.source, group },
  })

  function update({ source, uvs }: Texture, width: number, height: number) {
    const { uniforms } = group
    shader.resources.uSheet = source
    uniforms.uFrame.set([uvs.x0, uvs.y0, uvs.x2 - uvs.x0, uvs.y2 - uvs.y0])
    uniforms.uSize.set([width, height])
    uniforms.uReach = material.reach(width, height)
    material.writeValues(uniforms.uValues)
  }
  return { shader, update }
}
