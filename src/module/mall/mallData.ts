/** The paid offers, and how often the player has bought each. */

import { ConfigManager } from '../../core/ConfigManager.ts'
import { type CardGiftType, RechargeId } from './mallDefine.ts'

class MallModel {
  getRechargeCfg(id: number) {
    return ConfigManager.getConfigByKey('Recharge', id)
  }

  /** The game takes no payments yet, so nothing has been bought. */
  getChargeTimes(_id: number): number {
    return 0
  }

  firstGiftEnable() {
    return this.getChargeTimes(RechargeId.FirstGift) === 0
  }

  /** Whether a pack of the series is on offer and not yet bought. */
  cardGiftEnable(series: CardGiftType) {
    const packs = Object.values(ConfigManager.getConfig('CardGift') ?? {})
    return packs.some(pack => pack.type === series && pack.open === 1 && this.getChargeTimes(pack.id) === 0)
  }
}

export const mallData = new MallModel()
