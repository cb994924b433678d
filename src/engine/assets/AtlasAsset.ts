/** Many pictures on few sheets, by name, in the order of a picture sequence. */
import { Rectangle, Texture, type TextureSource } from 'pixi.js'
import type { AtlasData, FrameData } from '../formats/AtlasData.ts'
import { Asset } from './Asset.ts'
import { Assets } from './Assets.ts'
import { loadImage } from './loadImage.ts'
import type { PictureFrame } from './PictureFrame.ts'

export class AtlasAsset extends Asset {
  readonly frames = new Map<string, PictureFrame>()

  static async load(path: string) {
    Assets.entry(path, 'atlas')
    const data = await Assets.fetchJson<AtlasData>(`${path}.json`)
    const addresses = Array.from({ length: data.sheets }, (_, sheet) => Assets.url(`${path}.${sheet}.webp`))
    // `Promise.all` keeps the order of the addresses, so `frame.sheet` can serve as an index: 0 is
    // the sheet from `.0.webp`, 1 the one from `.1.webp`.
    return new AtlasAsset(path, data, await Promise.all(addresses.map(address => loadImage(path, address))))
  }

  constructor(
    path: string,
    data: AtlasData,
    readonly sheets: TextureSource[],
  ) {
    super(path)
    for (const [name, frame] of Object.entries(data.frames)) this.frames.set(name, cut(sheets[frame.sheet], frame))
  }

  protected override free() {
    // Without an argument this leaves the source alone, which other frames may share; the sheets
    // go afterwards, once each.
    for (const { texture } of this.frames.values()) texture.destroy()
    for (const sheet of this.sheets) sheet.destroy()
  }
}

/**
 * `rect` is x, y, width and height in sheet pixels, `scale` the pixels for each unit: 200 pixels
 * at scale 2 make a picture 100 units wide. `orig` gives the texture that size.
 */
function cut(source: TextureSource, { rect, scale, anchor, cuts, bleed }: FrameData): PictureFrame {
  const width = rect[2] / scale
  const height = rect[3] / scale
  const texture = new Texture({ source, frame: new Rectangle(...rect), orig: new Rectangle(0, 0, width, height) })
  return { texture, width, height, anchor, cuts, bleed }
}
