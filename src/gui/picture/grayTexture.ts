/** The grey copy of a texture: made once, drawn in one batch with everything else, and destroyed with its original. */
import { CanvasSource, Texture } from 'pixi.js'
import { brightnessOf } from './brightnessOf.ts'

const copies = new WeakMap<Texture, Texture>()

/** A texture whose pixels exist only on the graphics card keeps its colours. */
export function grayTexture(texture: Texture) {
  const { resource } = texture.source
  if (!(resource instanceof HTMLImageElement || resource instanceof HTMLCanvasElement)) return texture

  let copy = copies.get(texture)
  if (!copy) {
    const source = new CanvasSource({ resource: drawGray(resource, texture), autoGenerateMipmaps: true })
    copy = new Texture({ source, orig: texture.orig })
    copies.set(texture, copy)
    texture.once('destroy', () => copies.get(texture)?.destroy(true))
  }
  return copy
}

function drawGray(image: CanvasImageSource, { frame: { x, y, width, height } }: Texture) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  context.drawImage(image, -x, -y)
  const pixels = context.getImageData(0, 0, width, height)
  const { data } = pixels
  for (let red = 0; red < data.length; red += 4) {
    data[red] = data[red + 1] = data[red + 2] = brightnessOf(data[red], data[red + 1], data[red + 2])
  }
  context.putImageData(pixels, 0, 0)
  return canvas
}
