/** Orders, set bonus and skills, as the windows ask for them. */
import { beforeEach, expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { StampData } from '../stampalbum/StampData.ts'
import { StorehouseData } from '../storehouse/StorehouseData.ts'
import { CardData } from './CardData.ts'
import { type Card, CardState, CardType, CSTriggerPoint, SortType } from './cardDefine.ts'

const FREE = { cardLv: 1, cardExp: 0, cardStar: 1, buildId: 0, state: 0, borrowId: 0, time: 0 }
/** Ids count from 1. */
const hold = (...cards: (Partial<Card> & { cardId: number })[]) =>
  CardData.updataCardData(cards.map((card, i) => ({ ...FREE, onlyId: i + 1, ...card })))
const ids = (cards: Card[]) => cards.map(card => card.onlyId)

beforeEach(() => {
  freshClient()
  CardData.init()
})

test.each([
  [CardType.All, SortType.Quality, [5, 2, 4, 1, 3]],
  [CardType.All, SortType.Level, [4, 5, 2, 1, 3]],
  [CardType.All, SortType.StarLv, [2, 5, 4, 1, 3]],
  [CardType.Trade, SortType.Quality, [4]],
])('type %i in order %i lists the best copies before the spare ones', (type, sort, expected) => {
  hold(
    { cardId: 401, cardStar: 2, cardLv: 30 },
    { cardId: 401, cardStar: 3 },
    { cardId: 401, cardStar: 2, cardLv: 10 },
    { cardId: 306, cardLv: 9 },
    { cardId: 502 },
  )
  expect(ids(CardData.getCardListByType(type, sort))).toEqual(expected)
})

test('for work come borrowed cards, then skills, then the attribute; one busy copy rules out all', () => {
  hold(
    { cardId: 503 },
    { cardId: 306 },
    { cardId: 302 },
    { cardId: 404, state: CardState.onTruck },
    { cardId: 404 },
    { cardId: 301 },
    { cardId: 301, borrowId: 7, state: 1, buildId: 9 },
    { cardId: 303, time: 5 },
  )
  expect(ids(CardData.getCardListByBuild([3061], CardType.Trade))).toEqual([8, 2, 1, 3])
  expect(ids(CardData.getCardListByBuild([3061], CardType.Trade, CardState.onTruck))).toEqual([8, 2, 1, 4, 3, 5])
})

test('a set counts as far as its weakest own member', () => {
  hold({ cardId: 401, cardStar: 3 }, { cardId: 409, cardStar: 4 }, { cardId: 405, cardStar: 5, borrowId: 7 })
  const alone = CardData.getFinalAttrByCard(1)
  expect([CardData.getFetterAttrs(CardData.getCardData(1)!), StampData.getRedPoint()]).toEqual([null, false])

  CardData.addCard({ ...FREE, onlyId: 4, cardId: 405, cardStar: 2 })
  expect(CardData.getFinalAttrByCard(1).map((value, i) => value - alone[i])).toEqual([256, 256, 0])
  const pointAfter = (claimed: number[]) => {
    StampData.initCollectId(claimed)
    return StampData.getRedPoint()
  }
  expect([[502], [501, 502]].map(pointAfter)).toEqual([true, false])
})

test('skills are those of the star, and the storehouse counts each own card once, whatever was listed last', () => {
  hold(
    { cardId: 404, cardStar: 2, buildId: 9 },
    { cardId: 501 },
    { cardId: 501, cardStar: 2 },
    { cardId: 503, time: 5 },
  )
  expect(CardData.getCurBuildingSkills(9, CSTriggerPoint.Truck).map(skill => skill.id)).toEqual([40412, 40422])
  expect(CardData.getCurBuildingSkillEffects(9, CSTriggerPoint.Pedlar)).toEqual([])
  CardData.getCardListByType(CardType.Trade, SortType.Quality)
  expect(StorehouseData.getSpecialCapcityData()).toEqual({ cardCapcity: [{ cardId: 501, capcity: 40 }], total: 40 })
})
