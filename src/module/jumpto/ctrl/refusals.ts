/** The ways in which a jump says no. */
import { CommonText } from '../../../core/CommonText.ts'
import { Log } from '../../../core/Log.ts'
import { toast } from '../../common/toast.ts'
import { mainData } from '../../main/mainData.ts'
import type { FuncEnum } from '../../main/mainDefine.ts'

export function refuse(msg: string) {
  toast(msg)
  return false
}

/** A fault in the data, which the player can do nothing about. */
export function fail(what: string, id?: number) {
  Log.e(what, id)
  return false
}

/** Leaves the main house's level out. Tells the player what is missing. */
export function hasLevelFor(func: FuncEnum) {
  const lv = mainData.getFuncConf(func)?.lv_limit ?? 0
  return mainData.playerInfo.level.value >= lv || refuse(CommonText.Main.limitTip.format({ lv }))
}
