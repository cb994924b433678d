/** Makes a model's way into a table: with an id it gives that row, and without one, or with `noId`, the whole table. */
import type { RowOf, Tables } from '../../tables/generated/Tables.ts'
import { ConfigManager } from './ConfigManager.ts'

export function rowOrTable<Name extends keyof Tables>(name: Name, noId?: number) {
  function lookUp(): Tables[Name] | null
  function lookUp(id: number): RowOf<Name> | null | undefined
  function lookUp(id?: number | null): unknown {
    const wantsTable = id === undefined || id === null || id === noId
    return wantsTable ? ConfigManager.getConfig(name) : ConfigManager.getConfigByKey(name, id)
  }
  return lookUp
}
