/** The client's tables as the rules of cards take them. */

import type { CardTables } from '../../../rules/card.ts'
import { ConfigManager } from '../../core/ConfigManager.ts'

export function cardTables(): CardTables {
  return {
    Card: ConfigManager.getConfig('Card') ?? {},
    CardUpgrade: ConfigManager.getConfig('CardUpgrade') ?? {},
    CardUpstar: ConfigManager.getConfig('CardUpstar') ?? {},
    CardSkill: ConfigManager.getConfig('CardSkill') ?? {},
    CardPartner: ConfigManager.getConfig('CardPartner') ?? {},
    CardPartnerUpgrade: ConfigManager.getConfig('CardPartnerUpgrade') ?? {},
    BuildingDesc: ConfigManager.getConfig('BuildingDesc') ?? {},
  }
}
