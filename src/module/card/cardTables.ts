/** What the tables say about cards, their skills and sets. A missing row gives nothing; rows must not be changed. */
import { type CardTables, cardSkills } from '../../../rules/card.ts'
import type { CardRow, CardSkillRow, Tables } from '../../../tables/generated/Tables.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import { rowOrTable } from '../../core/rowOrTable.ts'
import { CardType } from './cardDefine.ts'

export const TOP_STAR = 5
const RANDOM_CARD_CHANCE = 0.8

/** As the rules of cards take them. */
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

/** A card's painted scene: 272 × 308 at twice its size for a large card, at half of it for one in a list. */
export const cardScene = (cardId: number, size: 'big' | 'small') => `texture/card/${size}_${cardId}`

export function getCardConf(): Tables['Card']
export function getCardConf(cardId: number): CardRow | null | undefined
export function getCardConf(cardId?: number) {
  return cardId === undefined ? cardTables().Card : ConfigManager.getConfigByKey('Card', cardId)
}

/** By 1000 × card id + level. */
export const getCardUpGradeConf = (key: number) => ConfigManager.getConfigByKey('CardUpgrade', key)

/** By 10 × card id + star. */
export const getCardUpstarConf = (key: number) => ConfigManager.getConfigByKey('CardUpstar', key)

/** How far a card can be trained with so many stars. */
export const starLevelLimit = (cardId: number, star: number) => getCardUpstarConf(10 * cardId + star)?.level_limit ?? 0

/** What a star adds to the three values beside the one before it. */
export function starGain(cardId: number, star: number) {
  const [before, now] = [star - 1, star].map(each => getCardUpstarConf(10 * cardId + each)?.attrs)
  return [0, 1, 2].map(i => (now?.[i] ?? 0) - (before?.[i] ?? 0))
}

export function getCardSkillConf(): Tables['CardSkill']
export function getCardSkillConf(id: number): CardSkillRow | null | undefined
export function getCardSkillConf(id?: number) {
  return id === undefined ? cardTables().CardSkill : ConfigManager.getConfigByKey('CardSkill', id)
}

export function getCardSkills(cardId: number, star: number, triggerPoint?: number | null) {
  const skills = cardSkills(cardTables(), cardId, star)
  return typeof triggerPoint === 'number' ? skills.filter(skill => skill.trigger_point === triggerPoint) : skills
}

/** The sets of the album. */
export const getCardPartnerConf = rowOrTable('CardPartner')

/** By 100 × set + level. */
export const getCardPartnerUpgradeConf = (levelId: number) =>
  ConfigManager.getConfigByKey('CardPartnerUpgrade', levelId)

export const getCardRollConf = (pool: number) => ConfigManager.getConfigByKey('CardRolls', pool)

/** What a pool can bring, with the chances that are shown. */
export function getPreCardList(pool: number, type: CardType) {
  const chances = getCardRollConf(pool)?.ratio ?? []
  return chances.filter(({ id }) => isOfType(id, type))
}

export const isOfType = (cardId: number, type: CardType) => type === CardType.All || getCardConf(cardId)?.type === type

export function getTemplateCardList() {
  return Object.values(getCardConf())
    .map(({ id, people, quality, type }) => ({ id, people, quality, type }))
    .sort((a, b) => b.quality - a.quality)
}

export function getCardNumsLimit() {
  return setting('mostCards')
}

/** For a person on the map. The earlier a card stands in the table, the likelier it is. */
export function getRandomCard() {
  const rows = Object.values(getCardConf())
  return (rows.find(() => Math.random() < RANDOM_CARD_CHANCE) ?? rows[0]).id
}
