/** Hands out the preloaded tables and their rows, typed by the table's name. */

import { type SettingName, settingOf } from '../../rules/settingOf.ts'
import type { Tables } from '../../tables/generated/Tables.ts'
import { Assets } from '../engine/index.ts'
import { Log } from './Log.ts'
import { ResManager } from './ResManager.ts'
import { whenIdle } from './windows/loadWhenIdle.ts'

class TableCache {
  private readonly tables: Partial<Tables> = {}

  /** The tables outlive a logout: they belong to no player, and this is their only copy. */
  init() {}

  /** The same object on every call; null when the table was not loaded. */
  getConfig<Name extends keyof Tables>(name: Name): Tables[Name] | null {
    return this.tables[name] ?? this.takeOver(name)
  }

  /** For idle time, before the village needs them: a table is read when it is first asked for. */
  async readAll() {
    for (const path of Assets.list('json/')) {
      await whenIdle()
      this.getConfig(path.slice('json/'.length) as keyof Tables)
    }
  }

  /** Null without the table; a missing row is logged and gives nothing. */
  getConfigByKey<Name extends keyof Tables>(name: Name, key: number | string): Tables[Name][string] | null | undefined {
    const table = this.getConfig(name)
    if (!table) return null
    if (Object.hasOwn(table, key)) return table[key] as Tables[Name][string]
    Log.log(`${name} 不存在id ${key}`)
    return undefined
  }

  private takeOver<Name extends keyof Tables>(name: Name) {
    const path = `json/${name}` as const
    const asset = ResManager.getRes(path)
    if (!asset) return null
    const table = asset.data as Tables[Name]
    this.tables[name] = table
    ResManager.releaseJsonRes(path)
    return table
  }
}

export const ConfigManager = new TableCache()

export const setting = <Name extends SettingName>(name: Name) => settingOf(ConfigManager.getConfig('Global')!, name)
