/** The part of `CardData` that only reads the tables. A missing row gives nothing; rows must not be changed. */

import { CARD_LIMIT_SETTING, cardSkills } from '../../../../rules/card.ts'
import type { CardRow, CardSkillRow, Tables } from '../../../../tables/generated/Tables.ts'
import { ConfigManager } from '../../../core/ConfigManager.ts'
import { CardType } from '../cardDefine.ts'
import { cardTables } from '../cardTables.ts'

const RANDOM_CARD_CHANCE = 0.8

export class CardLookups {
  getCardConf(): Tables['Card']
  getCardConf(cardId: number): CardRow | null | undefined
  getCardConf(cardId?: number) {
    return cardId === undefined ? cardTables().Card : ConfigManager.getConfigByKey('Card', cardId)
  }

  /** By 1000 × card id + level. */
  getCardUpGradeConf(key: number) {
    return ConfigManager.getConfigByKey('CardUpgrade', key)
  }

  /** By 10 × card id + star. */
  getCardUpstarConf(key: number) {
    return ConfigManager.getConfigByKey('CardUpstar', key)
  }

  getCardSkillConf(): Tables['CardSkill']
  getCardSkillConf(id: number): CardSkillRow | null | undefined
  getCardSkillConf(id?: number) {
    return id === undefined ? cardTables().CardSkill : ConfigManager.getConfigByKey('CardSkill', id)
  }

  getCardRollConf(pool: number) {
    return ConfigManager.getConfigByKey('CardRolls', pool)
  }

  /** What a pool can bring, with the chances that are shown. */
  getPreCardList(pool: number, type: CardType) {
    const chances = this.getCardRollConf(pool)?.ratio ?? []
    return chances.filter(({ id }) => type === CardType.All || this.getCardConf(id)?.type === type)
  }

  getTemplateCardList() {
    return Object.values(this.getCardConf())
      .map(({ id, people, quality, type }) => ({ id, people, quality, type }))
      .sort((a, b) => b.quality - a.quality)
  }

  getCardNumsLimit() {
    return ConfigManager.getConfigByKey('Global', CARD_LIMIT_SETTING)?.param2[0] ?? 0
  }

  getCardSkills(cardId: number, star: number, triggerPoint?: number | null) {
    const skills = cardSkills(cardTables(), cardId, star)
    return typeof triggerPoint === 'number' ? skills.filter(skill => skill.trigger_point === triggerPoint) : skills
  }

  /** For a person on the map. The earlier a card stands in the table, the likelier it is. */
  getRandomCard() {
    const rows = Object.values(this.getCardConf())
    return (rows.find(() => Math.random() < RANDOM_CARD_CHANCE) ?? rows[0]).id
  }
}
