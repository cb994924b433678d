/** What the main house's window tells of the rooms inside. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'

const OPENING_SETTING = 101

export const HouseDressData = {
  cozy: 0,

  /** Of the main house. */
  get openingLevel() {
    return ConfigManager.getConfigByKey('Global', OPENING_SETTING)?.param2[0] ?? Infinity
  },

  isOpen() {
    return buildData.getBuildMainHouseLv() >= this.openingLevel
  },

  /** That of the band which holds the comfort value; the last band has no upper end. */
  getCozyValueIncome() {
    const bands = Object.values(ConfigManager.getConfig('DecorationCoin') ?? {}).sort((a, b) => a.bottom - b.bottom)
    const band = bands.find(band => band.bottom <= this.cozy && (this.cozy <= band.upper || band === bands.at(-1)))
    return band?.auto ?? 0
  },
}
