/** Writes the price of land into the unlock window, and marks in colour and words what the player is short of. */

import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import type { AreaCostRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { TextManager } from '../../core/TextManager.ts'
import { ownStanding } from '../../module/building/ctrl/ownStanding.ts'
import type { UI_AreaUnlockWin } from '../../ui/Area/UI_AreaUnlockWin.ts'

export function showPrice(view: UI_AreaUnlockWin, { cost, human, level, time }: AreaCostRow) {
  const { houseLevel, freeWorkers, count } = ownStanding()
  const gold = count(GOLD_ITEM_ID)
  view.m_time_num.text = TextManager.getTimeStr(time)
  view.m_gold_num.text = TextManager.formatNumber(cost, true)
  view.m_people_num.text = String(human)
  view.m_lv_num.text = String(level)

  view.m_gold_state.selectedPage = gold < cost ? 'short' : 'enough'
  view.m_people_state.selectedPage = freeWorkers < human ? 'short' : 'enough'
  view.m_lv_state.selectedPage = houseLevel < level ? 'short' : 'enough'
  view.m_gold_note.text = stock(gold, cost)
  view.m_people_note.text = stock(freeWorkers, human)
  view.m_lv_note.text = CommonText.Area[houseLevel < level ? 'lowLevel' : 'ownLevel'].format(houseLevel)
}

const stock = (have: number, need: number) =>
  have < need
    ? CommonText.Area.missing.format(TextManager.formatNumber(need - have))
    : CommonText.Area.owned.format(TextManager.formatNumber(Math.max(have, 0), true))
