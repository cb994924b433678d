/** Plain data, such as a table. */
import { Asset } from './Asset.ts'
import { Assets } from './Assets.ts'

export class JsonAsset extends Asset {
  static async load(path: string) {
    Assets.entry(path, 'json')
    return new JsonAsset(path, await Assets.fetchJson(`${path}.json`))
  }

  constructor(
    path: string,
    readonly data: unknown,
  ) {
    super(path)
  }
}
