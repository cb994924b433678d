/** A tile map's data. Its pictures, which weigh twenty times as much, come when it is first shown. */
import { Asset } from '../assets/Asset.ts'
import { Assets } from '../assets/Assets.ts'
import type { AtlasData, FrameData } from '../formats/AtlasData.ts'
import type { TileMapData } from '../formats/TileMapData.ts'

export class TileMapAsset extends Asset {
  static async load(path: string) {
    Assets.entry(path, 'tilemap')
    const data = await Assets.fetchJson<TileMapData>(`${path}.json`)
    const atlases = await Promise.all(data.atlases.map(atlas => Assets.fetchJson<AtlasData>(`${atlas}.json`)))
    return new TileMapAsset(path, data, Object.assign({}, ...atlases.map(atlas => atlas.frames)))
  }

  /** `frames` tell how large the objects are before their pictures have come. */
  constructor(
    path: string,
    readonly data: TileMapData,
    readonly frames: Record<string, FrameData>,
  ) {
    super(path)
  }
}
