/** From the address of a picture file to the source of textures. */
import { PictureSource } from '../render/PictureSource.ts'
import { AssetError } from './AssetError.ts'
import { Assets } from './Assets.ts'

interface ImageOptions {
  priority?: RequestPriority
  mipmaps?: boolean
}

export async function loadImage(path: string, address: string, { priority, mipmaps = true }: ImageOptions = {}) {
  // Read before the first `await`: the flag counts as it stood at the request, not when the
  // picture arrives.
  const { loadsAhead } = Assets
  const image = new Image()
  image.fetchPriority = priority ?? 'auto'
  // Has to be set before `src`, which starts the request; without it, a picture from another
  // origin could not become a texture.
  image.crossOrigin = 'anonymous'
  await new Promise((resolve, reject) => {
    image.onload = resolve
    image.onerror = () => reject(new AssetError(path, `${address} is missing or is no picture`))
    image.src = address
  })
  const source = new PictureSource(image, { label: path, address, mipmaps })
  if (!loadsAhead) await source.prepare()
  return source
}
