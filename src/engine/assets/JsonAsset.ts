/** Plain data, such as a table. */
import { Asset } from './Asset.ts'
import { Assets } from './Assets.ts'

export class JsonAsset extends Asset {
  static async load(path: string) {
    Assets.entry(path, 'json')
    return new JsonAsset(path, await Assets.fetchJson(`${path}.json`))
  }

  /** The text is read when somebody asks for the data. */
  static fromText(path: string, text: string) {
    return new JsonAsset(path, undefined, text)
  }

  constructor(
    path: string,
    private content: unknown,
    private text?: string,
  ) {
    super(path)
  }

  get data() {
    if (this.text !== undefined) this.content = JSON.parse(this.text)
    this.text = undefined
    return this.content
  }
}
