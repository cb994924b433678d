/** Shows what a villager's skills do where he begins to help. `LaunchSkill` follows in any case. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { Card } from './cardDefine.ts'

export function launchSkills(card: Card, skillList: number[]) {
  // A show that runs is not begun anew, and would not tell of these skills.
  if (UIManager.getWin(WinType.skillAniWin)) EventManager.sendEvent(EventType.LaunchSkill, skillList, true)
  else UIManager.openWin(WinType.skillAniWin, { card, skillList })
}
