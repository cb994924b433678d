/** The picture of all tiles in its sizes, as far as they have come. */
import { Texture } from 'pixi.js'
import { Assets } from '../assets/Assets.ts'
import { loadImage } from '../assets/loadImage.ts'
import type { TilesetData } from '../formats/TileMapData.ts'
import type { PictureSource } from '../render/PictureSource.ts'

/** A picture that is enlarged this much still looks better than the next one, which would shimmer. */
const BEARABLE_ENLARGING = 1.2

export class Tileset {
  /** Smallest first. */
  private readonly images: { file: string; scale: number; texture?: Texture<PictureSource> }[]
  private isDestroyed = false

  constructor({ images }: TilesetData) {
    this.images = images.map(image => ({ ...image })).reverse()
  }

  /** Enough to show the ground, if blurred. Unasked, a browser would fetch it after the data of all that stands on it. */
  loadSmallest() {
    return this.load(this.images.slice(0, 1), 'high')
  }

  loadOthers() {
    return this.load(this.images.slice(1))
  }

  /** The best there is for drawing a map pixel this many screen pixels wide. A better one is on its way. */
  textureFor(pixels: number) {
    let best: Texture | undefined
    for (const { scale, texture } of this.images) {
      if (texture && !texture.source.isOnCard) void texture.source.prepare()
      if (!best || texture?.source.isOnCard) best = texture ?? best
      if (best && scale * BEARABLE_ENLARGING >= pixels) break
    }
    return best
  }

  destroy() {
    this.isDestroyed = true
    // Only unloaded: Pixi's one shader for all meshes still holds the last picture that it drew.
    for (const { texture } of this.images.splice(0)) texture?.source.unload()
  }

  private async load(images: Tileset['images'], priority?: RequestPriority) {
    for (const image of images) {
      // In smaller copies the tiles would run into their neighbours on the sheet, and seams would show.
      const source = await loadImage(image.file, Assets.url(image.file), { priority, mipmaps: false })
      if (this.isDestroyed) return source.destroy()
      // The sharp ones go while the player looks from afar. The smallest stands in until they are back.
      source.autoGarbageCollect = image !== this.images[0]
      image.texture = new Texture({ source })
    }
  }
}
