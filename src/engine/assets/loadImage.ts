/** From the address of a picture file to the source of textures. */
import { ImageSource } from 'pixi.js'
import { Painter } from '../render/Painter.ts'
import { AssetError } from './AssetError.ts'

interface ImageOptions {
  priority?: RequestPriority
  mipmaps?: boolean
}

/** Up to this many pixels a picture is unpacked faster than it is handed to another thread. */
const SMALL = 128 * 128
/** Pixi drops what has not been seen for a minute. Icons stay until their asset goes: a window needs dozens at once. */
const ICON = 256 * 256

/**
 * An image element, not a bitmap: the browser keeps only the small file beside the texture, and can still unpack it
 * again after a lost WebGL context.
 */
export async function loadImage(path: string, address: string, { priority, mipmaps = true }: ImageOptions = {}) {
  const image = new Image()
  image.fetchPriority = priority ?? 'auto'
  image.crossOrigin = 'anonymous'
  await new Promise((resolve, reject) => {
    image.onload = resolve
    image.onerror = () => reject(new AssetError(path, `${address} is missing or is no picture`))
    image.src = address
  })
  const source = new ImageSource({ resource: image, label: path, autoGenerateMipmaps: mipmaps })
  const pixels = image.width * image.height
  source.autoGarbageCollect = pixels > ICON
  // Only a head start: where it fails, the element is unpacked when it is first drawn.
  if (pixels > SMALL) await uploadAhead(source, address).catch(() => {})
  return source
}

/** WebGL unpacks an element in the middle of a frame, even one that is decoded. A bitmap is made on another thread. */
async function uploadAhead(source: ImageSource, address: string) {
  const file = await (await fetch(address, { cache: 'force-cache' })).blob()
  const bitmap = await createImageBitmap(file, { premultiplyAlpha: 'premultiply' })
  const element = source.resource
  try {
    source.resource = bitmap
    Painter.renderer?.texture.initSource(source)
  } finally {
    source.resource = element
    bitmap.close()
  }
}
