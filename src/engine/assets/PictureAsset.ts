/** One picture by its path, whether it is a file or lies in an atlas, or by an http(s) or absolute address. */
import { Rectangle, Texture } from 'pixi.js'
import type { Edges } from '../formats/AtlasData.ts'
import { Asset } from './Asset.ts'
import { AssetError } from './AssetError.ts'
import { Assets } from './Assets.ts'
import { AtlasAsset } from './AtlasAsset.ts'
import { frameOfTexture } from './frameOfTexture.ts'
import { loadImage } from './loadImage.ts'
import type { PictureFrame } from './PictureFrame.ts'

const ADDRESS = /^(https?:|blob:|data:|\/)/

export class PictureAsset extends Asset implements PictureFrame {
  readonly texture: Texture
  readonly width: number
  readonly height: number
  readonly anchor: PictureFrame['anchor']
  readonly cuts?: Edges
  readonly bleed?: Edges

  /**
   * An address skips the catalog and counts one pixel as one unit.
   */
  static async load(path: string): Promise<PictureAsset> {
    if (ADDRESS.test(path)) return fromFile(path, path, 1)
    const entry = Assets.entry(path, 'picture')
    return 'atlas' in entry ? fromAtlas(path, entry.atlas) : fromFile(path, Assets.url(`${path}.webp`), entry.scale)
  }

  constructor(
    path: string,
    frame: PictureFrame,
    private readonly atlas?: AtlasAsset,
  ) {
    // As a part, the atlas gets a reference here and lives as long as the picture does. It came
    // from `load` without one, so `fromAtlas` must not await anything in between.
    super(path, atlas && [atlas])
    this.texture = frame.texture
    this.width = frame.width
    this.height = frame.height
    this.anchor = frame.anchor
    this.cuts = frame.cuts
    this.bleed = frame.bleed
  }

  protected override free() {
    // A frame's texture belongs to the atlas, which other pictures may use. A file's texture is
    // this picture's own, and `true` destroys its source with it.
    if (!this.atlas) this.texture.destroy(true)
  }
}

async function fromFile(path: string, address: string, scale: number) {
  const source = await loadImage(path, address)
  const frame = new Rectangle(0, 0, source.width, source.height)
  // The size in units: 300 pixels at scale 2 are 150.
  const orig = new Rectangle(0, 0, source.width / scale, source.height / scale)
  return new PictureAsset(path, frameOfTexture(new Texture({ source, frame, orig })))
}

async function fromAtlas(path: string, atlasPath: string) {
  const atlas = await Assets.load(atlasPath, AtlasAsset)
  const frame = atlas.frames.get(path)
  if (frame) return new PictureAsset(path, frame, atlas)
  // An asset enters the unused set through `decRef`. This one came without a reference, so its
  // count goes up and down once; otherwise an atlas that nobody holds would stay loaded.
  atlas.addRef().decRef()
  throw new AssetError(path, `it is not in "${atlasPath}"`)
}
