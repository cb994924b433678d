/** Reads a setting by its name, out of whichever copy of the table one has. */
import { SETTINGS } from '../tables/generated/Settings.ts'
import type { Tables } from '../tables/generated/Tables.ts'

type Settings = typeof SETTINGS
export type SettingName = keyof Settings
type Values = { number: number; list: readonly number[]; text: string }

export function settingOf<Name extends SettingName>(Global: Tables['Global'], name: Name) {
  const { param1, param2 } = Global[SETTINGS[name].id]
  const values: Values = { number: param2[0], list: param2, text: param1 }
  const holds: Settings[Name]['holds'] = SETTINGS[name].holds
  return values[holds]
}
