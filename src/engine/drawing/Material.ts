/** A way to paint a sprite other than as it is. Its values may be changed at any time; a sprite needs its own. */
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
