/** The tables and the map's data, which are there before the login and are read without waiting. */

import { Assets, JsonAsset, TileMapAsset } from '../../engine/index.ts'
import { Log } from '../Log.ts'
import type { OnProgress } from './loadTogether.ts'
import { logLoadError } from './logLoadError.ts'
import { TABLE_BUNDLE } from './TABLE_BUNDLE.ts'

const MAP = 'tilemap/map'

export class GameData {
  private readonly held = new Map<string, JsonAsset | TileMapAsset>()

  /** In one file, which saves a phone some fifteen round trips; what that does not bring is fetched singly. */
  async loadTables(report: OnProgress) {
    const paths = Assets.list('json/')
    let done = 0
    report(done, paths.length)
    const all = (await fetchBundle().catch(logLoadError)) ?? new Map()
    const loads = paths.map(async path => {
      const text = all.get(path)
      if (text) this.hold(JsonAsset.fromText(path, text))
      else await Assets.load(path, JsonAsset).then(table => this.hold(table), logLoadError)
      report(++done, paths.length)
    })
    await Promise.all(loads)
  }

  async loadMap(report: OnProgress) {
    report(0, 1)
    await Assets.load(MAP, TileMapAsset).then(map => this.hold(map), logLoadError)
    report(1, 1)
  }

  get(path: string) {
    const asset = this.held.get(path)
    if (asset) return asset
    if (Assets.has(path) && !['json', 'tilemap'].includes(Assets.catalog[path].kind)) {
      Log.e('不允许直接获取除json和tilemap以外的资源')
      return undefined
    }
    Log.e(`${path}资源不存在!`)
    return null
  }

  releaseTable(path: string) {
    const table = this.held.get(path)
    if (!(table instanceof JsonAsset)) return
    table.decRef()
    this.held.delete(path)
  }

  private hold(asset: JsonAsset | TileMapAsset) {
    this.held.get(asset.path)?.decRef()
    this.held.set(asset.path, asset.addRef())
  }
}

async function fetchBundle() {
  const lines = (await (await Assets.fetch(`${TABLE_BUNDLE}.txt`)).text()).split('\n')
  return new Map(lines.flatMap((path, i) => (i % 2 === 0 ? [[path, lines[i + 1]] as const] : [])))
}
