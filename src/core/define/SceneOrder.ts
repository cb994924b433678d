/** The roots of the scene, from back to front. */
export enum SceneOrder {
  None = 0,
  Map = 1,
  House = 2,
  UIRoot = 3,
  Guide = 4,
  Canvas = 5,
  Effect = 6,
}
