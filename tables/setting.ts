/** Reads a setting by its name on the server and in tools. The client asks `ConfigManager.ts`, which loads the table. */
import { Global } from './data/settings.ts'
import { type SettingName, settingOf } from './settingOf.ts'

export const setting = <Name extends SettingName>(name: Name) => settingOf(Global, name)
