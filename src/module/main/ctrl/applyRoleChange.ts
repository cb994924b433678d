/** Takes the changed fields of a role push into the role record, each followed at once by its event. */
import type { Proto } from '../../../../proto/generated/Proto.ts'
import { EventType } from '../../../core/Define.ts'
import { EventManager } from '../../../core/EventManager.ts'
import { mainData } from '../mainData.ts'

/**
 * Merges a partial role push into `mainData.playerInfo`, where fields that were not sent keep
 * their values. Experience and name come first, then the level, then the fields of `AFTER_LEVEL`
 * in their listed order. `take` stores a field and reports whether it was given, and that answer
 * decides whether its event is sent.
 */
declare module '../../../core/EventManager.ts' {
  interface EventPayloads {
    [EventType.UpdateExp]: { changeValue: number }
    /** The level before. */
    [EventType.UpdateLevel]: number
  }
}

/** Listeners rely on this order: they see the later fields still unchanged. */
const AFTER_LEVEL = [
  ['sign', EventType.UpdateSign],
  ['icon', EventType.UpdateIcon],
  ['curHuman', EventType.UpdateHuman],
  ['humanLimit', EventType.UpdateHuman],
  ['changeCount', EventType.UpdateNameChange],
  ['bag', EventType.UpdataBagCapcity],
  ['bank', EventType.updateStorehouseCapcity],
  ['photos', EventType.UpdatePhotos],
  ['tmpBank', EventType.UpdateTmpBank],
  ['tmpBankNum', EventType.UpdateTmpBankNum],
  ['tmpBankTime', EventType.UpdateTmpBankTime],
] as const

export function applyRoleChange({ roleData }: Proto.Game.G2C_ChangeRoleProperty) {
  if (!roleData) return
  // The old objects are kept because `take` replaces them in the record: 120 followed by 150 gives
  // a change of 30.
  const { exp, level } = mainData.playerInfo
  const take = (field: keyof typeof roleData) => {
    const value = roleData[field]
    // Empty lists count as absent, but a wrapper with the value 0 counts as given.
    const isGiven = Array.isArray(value) ? value.length > 0 : !!value
    if (isGiven) Object.assign(mainData.playerInfo, { [field]: value })
    return isGiven
  }

  if (take('exp')) EventManager.sendEvent(EventType.UpdateExp, { changeValue: roleData.exp!.value - exp.value })
  if (take('nickName')) EventManager.sendEvent(EventType.changeName)
  // A missing level counts as 0 and so never as a rise; a level that has not risen leaves the
  // record untouched.
  const hasRisen = (roleData.level?.value ?? 0) > level.value
  if (hasRisen && take('level')) EventManager.sendEvent(EventType.UpdateLevel, level.value)
  for (const [field, event] of AFTER_LEVEL) if (take(field)) EventManager.sendEvent(event)
}
