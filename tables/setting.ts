/** Reads a setting by its name on the server and in tools. The client asks `ConfigManager.ts`, which loads the table. */

import { type SettingName, settingOf } from '../rules/settingOf.ts'
import { Global } from './data/settings.ts'

export const setting = <Name extends SettingName>(name: Name) => settingOf(Global, name)
