/** The kinds of assets that are loaded on demand. */
export enum ResType {
  None = 0,
  Texture = 1,
  Atlas = 2,
  Spine = 3,
  Anim = 4,
  Particle = 5,
  Audio = 6,
  Prefab = 7,
  Material = 10,
  Max = 11,
}
