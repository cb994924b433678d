/** The room that cards add to the storehouse: each card once, at its highest star, wherever it works. */
import type { CardRank, CardTables } from './CardTables.ts'
import { highestStars } from './highestStars.ts'
import { SkillEffect } from './SkillEffect.ts'
import { skillEffects } from './skillEffects.ts'

const STOREHOUSE = 10110001

export function storehouseShares(tables: CardTables, ownCards: Iterable<CardRank>) {
  return [...highestStars(ownCards)].flatMap(([cardId, cardStar]) =>
    skillEffects(tables, { cardId, cardStar }, { kind: STOREHOUSE })
      .filter(effect => effect.type === SkillEffect.StorehouseRoom)
      .map(effect => ({ cardId, capcity: effect.param1 })),
  )
}
