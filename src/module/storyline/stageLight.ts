/** The light in which people stand on the stage. They are drawn as in the sun: shade, dusk and lamplight come from here. */
import { defaultFilterVert, Filter, type FilterSystem, GlProgram, type RenderSurface, type Texture } from 'pixi.js'

type Colour = [red: number, green: number, blue: number]

interface Light {
  /** What it leaves of red, green and blue. */
  tint: Colour
  /** The air between them and us, and how much of it. */
  haze: [...Colour, number]
  /** How bright the lamps of the house shine on the edges that face them. */
  lamp: number
}

const FRAGMENT = `
  in vec2 vTextureCoord;
  out vec4 finalColor;
  uniform sampler2D uTexture;
  uniform vec4 uInputClamp;
  uniform vec2 uStepToLamp;
  uniform vec3 uTint;
  uniform vec4 uHaze;
  uniform float uLamp;

  const float STEPS = 6.0;
  const vec3 LAMPLIGHT = vec3(1.12, 0.96, 0.72);
  const vec3 GLOW = vec3(0.2, 0.1, 0.02);

  /** Without the shadow on the ground. */
  float body(float alpha) {
    return smoothstep(0.6, 1.0, alpha);
  }

  /** How little stands between here and the lamp. */
  float nearEdge() {
    float open = 0.0;
    for (float i = 1.0; i <= STEPS; i++) {
      vec2 at = vTextureCoord + uStepToLamp * i;
      open += 1.0 - body(texture(uTexture, clamp(at, uInputClamp.xy, uInputClamp.zw)).a);
    }
    return open / STEPS;
  }

  void main() {
    vec4 drawn = texture(uTexture, vTextureCoord);
    vec3 shown = mix(drawn.rgb * uTint, uHaze.rgb * drawn.a, uHaze.a);
    if (uLamp > 0.0 && drawn.a > 0.6) shown = mix(shown, drawn.rgb * LAMPLIGHT + GLOW, uLamp * nearEdge() * body(drawn.a));
    finalColor = vec4(min(shown, drawn.a), drawn.a);
  }`

/** Pixi's `uInputSize` would do, but a phone without high precision in fragment shaders refuses what the vertex shader has too. */
class LightFilter extends Filter {
  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean) {
    const { width, height } = input.source
    this.resources.light.uniforms.uStepToLamp.set([3.6 / width, -2.7 / height])
    super.apply(system, input, output, clear)
  }
}

const light = ({ tint, haze, lamp }: Light) =>
  new LightFilter({
    glProgram: GlProgram.from({ vertex: defaultFilterVert, fragment: FRAGMENT, preferredFragmentPrecision: 'highp' }),
    resources: {
      light: {
        uTint: { type: 'vec3<f32>', value: new Float32Array(tint) },
        uHaze: { type: 'vec4<f32>', value: new Float32Array(haze) },
        uLamp: { type: 'f32', value: lamp },
        uStepToLamp: { type: 'vec2<f32>', value: new Float32Array(2) },
      },
    },
    // As far as lamplight reaches.
    padding: 30,
    resolution: 'inherit',
  })

/** By day the shade of a cloud lies on those who listen, and in the evening they are further from the lamps. */
export const stageLights = () => ({
  day: { speaks: [], listens: [light({ tint: [1, 1, 1], haze: [0.95, 0.9, 0.86, 0.17], lamp: 0 })] },
  evening: {
    speaks: [light({ tint: [1, 0.88, 0.84], haze: [0.29, 0.25, 0.53, 0.05], lamp: 0.9 })],
    listens: [light({ tint: [0.93, 0.81, 0.88], haze: [0.64, 0.46, 0.6, 0.2], lamp: 0.5 })],
  },
})
