/** From the address of a picture file to the source of textures. */
import { ImageSource } from 'pixi.js'
import { AssetError } from './AssetError.ts'

/**
 * An image element, not a bitmap: the browser keeps only the small file beside the texture, and can still unpack it
 * again after a lost WebGL context.
 */
export async function loadImage(path: string, address: string, priority: RequestPriority = 'auto') {
  const image = new Image()
  image.fetchPriority = priority
  image.crossOrigin = 'anonymous'
  await new Promise((resolve, reject) => {
    image.onload = resolve
    image.onerror = () => reject(new AssetError(path, `${address} is missing or is no picture`))
    image.src = address
  })
  // Only a head start: browsers refuse it when memory is short, and then unpack the file when it is first drawn.
  await image.decode().catch(() => {})
  return new ImageSource({ resource: image, label: path, autoGenerateMipmaps: true })
}
