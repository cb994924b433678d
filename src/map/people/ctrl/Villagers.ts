/** The part of `peopleCtrl` for those who live in every village: the strollers with their chatter, and the sitters. */
import { Log } from '../../../core/Log.ts'
import { areaData } from '../../area/areaData.ts'
import { peopleData } from '../peopleData.ts'
import { PeopleType } from '../peopleDefine.ts'
import { PeopleRegistry } from './PeopleRegistry.ts'
import { takeRandom } from './takeRandom.ts'
import { walkableTilesOf } from './walkableTilesOf.ts'

export class Villagers extends PeopleRegistry {
  /** It stands still during a visit. */
  private secondsToChatter = 0

  override init() {
    super.init()
    this.secondsToChatter = 0
  }

  /** Called every second. Those who speak at once are different villagers, and say different things. */
  onNPCtoSpeak() {
    if (--this.secondsToChatter > 0) return
    this.secondsToChatter = peopleData.npcShowTipCDTime
    const silent = peopleData.getNpcPeopleIDs()
    const sayings = Object.values(peopleData.getBubbleTalkingConf() ?? {})
    for (let left = peopleData.npcShowTipCount; left > 0; left--) {
      const speaker = takeRandom(silent)
      const saying = takeRandom(sayings)
      if (speaker && saying) this.getPeopleObject(speaker)?.toShowTips(saying.id, peopleData.npcShowTipTime)
    }
  }

  protected addVillagers(areaIds: readonly number[]) {
    const candidates = Object.values(peopleData.getNoramlNpcConf() ?? {}).map(row => row.id)
    for (const areaId of areaIds) this.settleArea(areaId, candidates)
  }

  /** One who draws a place that is taken stays away today. */
  protected addStaticFigures() {
    const taken = new Set<string>()
    for (const { people, point } of Object.values(peopleData.getStaticNpcConf() ?? {})) {
      const pointId = takeRandom([...point])
      const place = pointId && takeRandom([...(peopleData.getNpcPointConf(pointId)?.points ?? [])])
      if (!place) continue
      const key = [place.x, place.y, place.offx, place.offy, place.direct].join()
      if (!taken.has(key)) this.addFigure(PeopleType.StaticNpc, people, place)
      taken.add(key)
    }
  }

  /** Uses up `candidates`, so that nobody is there twice. */
  private settleArea(areaId: number, candidates: number[]) {
    const tiles = walkableTilesOf(areaId)
    if (tiles.length === 0) return Log.log('没有可放置npc点区域:', areaId)
    for (let left = areaData.getInitAreaConf(areaId)?.npc_num ?? 0; left > 0; left--) {
      if (tiles.length === 0) return Log.log('npc可行走点已取完 区域:', areaId)
      if (candidates.length === 0) return Log.log('npc已取完 区域:', areaId)
      const villager = this.addPerson(PeopleType.Npc, takeRandom(candidates)!, takeRandom(tiles)!)
      const goal = takeRandom(tiles)
      if (goal) villager.doWalkToTilePos(goal.x, goal.y)
    }
  }
}
