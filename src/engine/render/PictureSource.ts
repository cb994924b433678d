/**
 * The pixels of a picture file. The graphics card holds them while they are seen and for a while after; then only the
 * small file is left, and they come back when they are drawn again.
 */
import { type ExtensionMetadata, ExtensionType, type GLTextureUploader, ImageSource, type WebGLRenderer } from 'pixi.js'

/** Up to this many pixels a picture is unpacked faster than it is handed to another thread. */
const SMALL = 128 * 128
/** The file may have to be fetched again. After this long, the browser's own copy is unpacked, however slow that is. */
const PATIENCE_MS = 2000

/** Those that somebody waits for, until they have been unpacked. */
const awaited = new Set<PictureSource>()

export class PictureSource extends ImageSource {
  static renderer?: WebGLRenderer
  /** Set while the screen is drawn: a picture that is missing there appears a moment later and holds nothing up. */
  static mayWait = false
  /** In a drawing that nobody sees: those that it lacked. */
  private static leftOut?: Set<PictureSource>
  static onArrival = () => {}

  private readonly address: string
  private file?: Blob
  private bitmap?: ImageBitmap
  private coming?: Promise<void>
  /** The card has one clear pixel in its place. */
  private hasStandIn = false
  private readonly waiting: (() => void)[] = []

  /**
   * An image element, not a bitmap: the browser keeps only the small file beside the texture, and can still unpack it
   * again after a lost WebGL context.
   */
  constructor(
    image: HTMLImageElement,
    { label, address, mipmaps }: { label: string; address: string; mipmaps: boolean },
  ) {
    super({ resource: image, label, autoGenerateMipmaps: mipmaps })
    this.address = address
    this.uploadMethodId = 'picture'
    this.on('unload', () => {
      this.hasStandIn = false
      awaited.delete(this)
    })
  }

  /** For renderings that are made only once: puts on the card whatever the screen still waits for. */
  static finishAll() {
    for (const source of awaited) source.putOnCard()
  }

  /** Draws without the pictures that are not on the card yet, and leaves them as they are. */
  static drawWithout(draw: () => void) {
    const leftOut = new Set<PictureSource>()
    PictureSource.leftOut = leftOut
    try {
      draw()
    } finally {
      PictureSource.leftOut = undefined
      for (const source of leftOut) source.unload()
    }
  }

  get isOnCard() {
    const { renderer } = PictureSource
    return !this.hasStandIn && !!renderer && !!this._gpuData[renderer.uid]
  }

  /** Puts it on the card before it is drawn. */
  async prepare() {
    if (!PictureSource.renderer || this.isSmall || this.isOnCard) return
    this.coming ??= this.bring().finally(() => {
      this.coming = undefined
    })
    await this.coming
  }

  /** For what is made of it: at once, or as soon as it has been unpacked without holding a frame up. */
  whenOnCard(callback: () => void) {
    if (this.isSmall || this.isOnCard) return callback()
    this.waiting.push(callback)
    awaited.add(this)
    void this.prepare()
  }

  /** For Pixi: what the card gets now, if anything. */
  takePixels() {
    if (PictureSource.leftOut) {
      PictureSource.leftOut.add(this)
      return undefined
    }
    const waits = PictureSource.mayWait && !this.isSmall
    const pixels = this.bitmap ?? (waits ? undefined : (this.resource as HTMLImageElement))
    this.hasStandIn = !pixels
    if (pixels) awaited.delete(this)
    else awaited.add(this)
    // After the frame: asking for a dozen pictures would hold it up.
    if (!pixels) setTimeout(() => this.prepare())
    return pixels
  }

  private get isSmall() {
    return this.pixelWidth * this.pixelHeight <= SMALL
  }

  private async bring() {
    const tooLate = new Promise(resolve => setTimeout(resolve, PATIENCE_MS))
    await Promise.race([this.unpack().catch(() => {}), tooLate])
    this.putOnCard()
  }

  /** WebGL unpacks an element in the middle of a frame, even one that is decoded. A bitmap is made on another thread. */
  private async unpack() {
    this.file ??= await (await fetch(this.address, { cache: 'force-cache' })).blob()
    const bitmap = await createImageBitmap(this.file, { premultiplyAlpha: 'premultiply' })
    this.bitmap = bitmap
    this.putOnCard()
    this.bitmap = undefined
    bitmap.close()
  }

  private putOnCard() {
    if (this.destroyed) return
    if (!this.isOnCard) {
      if (this.hasStandIn) this.update()
      else PictureSource.renderer?.texture.initSource(this)
      PictureSource.onArrival()
    }
    awaited.delete(this)
    for (const tell of this.waiting.splice(0)) tell()
  }
}

/** To be added to Pixi's extensions. */
export const pictureUploader: GLTextureUploader & { extension: ExtensionMetadata } = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'picture' },
  id: 'picture',
  upload(source, { target, internalFormat, format, type }, gl) {
    const pixels = (source as PictureSource).takePixels()
    if (pixels) gl.texImage2D(target, 0, internalFormat, format, type, pixels)
    else gl.texImage2D(target, 0, internalFormat, 1, 1, 0, format, type, null)
  },
}
