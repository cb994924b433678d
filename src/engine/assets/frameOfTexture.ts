/** Lets a sprite show a texture that is no asset, such as the camera's. */
import type { Texture } from 'pixi.js'
import type { PictureFrame } from './PictureFrame.ts'

export const frameOfTexture = (texture: Texture): PictureFrame => ({
  texture,
  width: texture.width,
  height: texture.height,
  anchor: [0.5, 0.5],
})
