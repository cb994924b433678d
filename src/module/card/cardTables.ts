/** The client's tables as the rules of cards take them. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import type { CardTables } from '../../rules/card/CardTables.ts'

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
