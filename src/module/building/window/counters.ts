/** The coins, diamonds and free workers above a building's window. */
import { EventType } from '../../../core/Define.ts'
import { TextManager } from '../../../core/TextManager.ts'
import type { UI_BuildingWin } from '../../../ui/Building/UI_BuildingWin.ts'
import { mainData } from '../../main/mainData.ts'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../main/mainDefine.ts'

export const COUNTER_CHANGES = [EventType.MoneyChange, EventType.DiamondChange, EventType.UpdateHuman]

export function showCounters(view: UI_BuildingWin) {
  view.m_gold.url = mainData.getItemSmallIcon(GOLD_ITEM_ID)
  view.m_diamond.url = mainData.getItemSmallIcon(DIAMOND_ITEM_ID)
  view.m_gold_num.text = TextManager.formatNumber(mainData.getCurGold(), true, false)
  view.m_diamond_num.text = TextManager.formatNumber(mainData.getCurDiamond(), true, false)
  view.m_human_num.text = `${mainData.getCanUseHuman()}/${mainData.playerInfo.humanLimit.value}`
}
