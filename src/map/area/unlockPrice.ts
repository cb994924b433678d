/** The price of land: whether the player can pay it, and how the unlock window shows it. */
import { AreaLimitCode, reclaimObstacle } from '../../../rules/area.ts'
import { GOLD_ITEM_ID } from '../../../rules/items.ts'
import type { AreaCostRow } from '../../../tables/generated/Tables.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'
import { TextManager } from '../../core/TextManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { ownStanding } from '../../module/building/ownStanding.ts'
import { toast } from '../../module/common/toast.ts'
import type { UI_AreaUnlockWin } from '../../ui/Area/UI_AreaUnlockWin.ts'

/** Who cannot pay is told the first thing that is short. */
export function checkUnlock(price: AreaCostRow): boolean {
  const standing = ownStanding()
  const obstacle = reclaimObstacle(price, standing)
  if (obstacle === AreaLimitCode.levelLimit) {
    toast(CommonText.Tips.lvLimit.format(price.level))
  } else if (obstacle === AreaLimitCode.goldLimit) {
    UIManager.openWin(WinType.ShortTipsWin, { materials: [{ id: GOLD_ITEM_ID, num: price.cost }] })
  } else if (obstacle === AreaLimitCode.humanLimit) {
    UIManager.openWin(WinType.LackPeopleWin)
  }
  return obstacle === AreaLimitCode.none
}

/** Writes the price of land into the unlock window, and marks in colour and words what the player is short of. */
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
