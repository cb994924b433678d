/** The cards' share of the storehouse's room. */
import { expect, test } from 'vitest'
import { freshClient } from '../../../test/player/freshClient.ts'
import { CardData } from '../card/CardData.ts'
import { mainData } from '../main/mainData.ts'
import { MonthlyCardData } from '../monthlyCard/MonthlyCardData.ts'
import { StorehouseData } from './StorehouseData.ts'

const KEEPER = 501

test('a card counts once, at its highest star, whatever the card list has grouped last', () => {
  freshClient({}, [mainData, CardData])
  mainData.setPlayerInfo({ bank: { value: 140 } })
  for (const cardStar of [2, 1]) CardData.addCard({ onlyId: cardStar, cardId: KEEPER, cardStar } as never)
  CardData.setSameCardMap([])
  expect(StorehouseData.getSpecialCapcityData()).toEqual({ cardCapcity: [{ cardId: KEEPER, capcity: 40 }], total: 40 })
  expect(StorehouseData.getBaseCapcity()).toBe(100)
})

test.each([
  [1, 700],
  [0, 900],
])('with a large monthly card that has %d days left, %d of 900 places are the base', (mcardDay, base) => {
  freshClient({}, [mainData, CardData, MonthlyCardData])
  mainData.setPlayerInfo({ bank: { value: 900 } })
  MonthlyCardData.setMCardInfo([{ mcardType: 12, mcardDay, drawState: 0 }])
  expect(StorehouseData.getBaseCapcity()).toBe(base)
})
