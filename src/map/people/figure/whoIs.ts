/** Who a person on the map is, worked out from its people info and the tables. */
import { Log } from '../../../core/Log.ts'
import { getCardConf } from '../../../module/card/cardTables.ts'
import { peopleData } from '../peopleData.ts'
import { PeopleType } from '../peopleDefine.ts'

const USUAL_IDLE_SECONDS = 2

export function whoIs(peopleId: number) {
  // Without info the defaults lead to row number 0, so the person gets no `conf`, an empty path
  // and speed 0.
  const { type = PeopleType.StaticNpc, confId = 0, tileX = 0, tileY = 0 } = peopleData.getPeopleInfo(peopleId) ?? {}
  const villager = type === PeopleType.Npc ? peopleData.getNoramlNpcConf(confId) : undefined
  const cardNo = type === PeopleType.MultiStory ? confId : 0
  // What `confId` counts depends on the type: a card for `MultiStory`, a row of `NormalNpc` for
  // `Npc`, and a row of `People` itself for the others.
  const peopleNo = cardNo ? getCardConf(cardNo)?.people : type === PeopleType.Npc ? villager?.people : confId
  const conf = peopleNo ? peopleData.getPeopleConf(peopleNo) : undefined
  if (!conf) Log.w('A person without a row in People is not drawn', peopleId, confId)
  // With an empty path the person still exists, but shows nothing.
  const path = conf ? `spine/people/${conf.spine}/spine` : ''
  return {
    type,
    conf,
    cardNo,
    idleSeconds: villager?.time ?? USUAL_IDLE_SECONDS,
    tile: { x: tileX, y: tileY },
    look: { path, scale: peopleData.peopleScale, speed: conf?.speed ?? 0 },
  }
}
