/** The main windows, and what each is opened with in the village of `prepareVillage`. */
import type { WinType } from '../../src/core/Define.ts'

/**
 * `window` must be a key of `WinType`, so a misspelt name fails in the type check. Without
 * `params` the window needs nothing to open.
 */
export interface Opening {
  what: string
  window: keyof typeof WinType
  params?: object
}

/**
 * The rewards at the end of the list count from here: `COINS - 1 + last` turns 1, 2, 5 and 7 into
 * 10000001, 10000002, 10000005 and 10000007.
 */
const COINS = 10000001

/**
 * `BuildingWin` comes twice, with another building and `type`, so `what` tells the rows apart and
 * `window` does not. The speed-up uses the same `field` as the production row.
 */
export const mainWindows = ({ field, house }: { field: number; house: number }): Opening[] => [
  { what: 'Catalogue', window: 'Buildmake' },
  { what: 'Building, production', window: 'BuildingWin', params: { buildId: field, type: 0 } },
  { what: 'Building, upgrade', window: 'BuildingWin', params: { buildId: house, type: 2 } },
  { what: 'Storehouse', window: 'Storehouse' },
  { what: 'Bag', window: 'Bag' },
  { what: 'Tasks', window: 'Task' },
  { what: 'Speed-up', window: 'AccelerateNWin', params: { type: 3, buildID: field } },
  { what: 'Trucks', window: 'TruckWin' },
  { what: 'Pedlar', window: 'Pedelar', params: { pID: 1 } },
  { what: 'Trains', window: 'TrainWin' },
  { what: 'Loading a truck', window: 'TruckLogisticsInfoWin', params: { mapId: 8, orderId: 1 } },
  { what: 'Recruiting', window: 'CardDrawWin' },
  { what: 'Cards', window: 'CardListWin' },
  {
    what: 'A card',
    window: 'CardInfoWin',
    params: { index: 0, cardList: [{ onlyId: 1, cardId: 501, cardLv: 1, cardStar: 1 }] },
  },
  { what: 'Shop', window: 'MallWin' },
  { what: 'Fruit trees', window: 'FruitTreeWin', params: { buildID: 1 } },
  { what: 'Season pass', window: 'PassWin' },
  { what: 'Layout', window: 'LayoutWin' },
  { what: 'Lack of coins', window: 'LackTipsWin', params: { type: COINS, count: 500 } },
  { what: 'Reward', window: 'RewardTips', params: [1, 2, 5, 7].map(last => ({ id: COINS - 1 + last, num: 25 })) },
]
