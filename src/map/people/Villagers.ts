/** Those who live in every village: the strollers with their chatter, and the sitters. */
import { Log } from '../../core/Log.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Utils } from '../../core/Utils.ts'
import { areaData } from '../area/areaData.ts'
import { mapMgr } from '../mapMgr.ts'
import type { Inhabitants } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleType } from './peopleDefine.ts'

const SECONDS_TO_FIRST_CHATTER = 10

export class Villagers {
  /** It stands still during a visit. */
  private secondsToChatter = 0

  constructor(private readonly people: Inhabitants) {}

  init() {
    this.secondsToChatter = 0
  }

  settle(areaIds: readonly number[]) {
    const candidates = Object.values(peopleData.getNoramlNpcConf() ?? {}).map(row => row.id)
    for (const areaId of areaIds) this.settleArea(areaId, candidates)
    this.addStaticFigures()
  }

  comeHome() {
    TimerManager.scheduleForver(this.onNPCtoSpeak, this, 1, SECONDS_TO_FIRST_CHATTER)
  }

  leave() {
    TimerManager.unscheduleForTarget(this)
  }

  /** Called every second. Those who speak at once are different villagers, and say different things. */
  onNPCtoSpeak() {
    if (--this.secondsToChatter > 0) return
    this.secondsToChatter = peopleData.npcShowTipCDTime
    const silent = peopleData.getNpcPeopleIDs()
    const sayings = Object.values(peopleData.getBubbleTalkingConf() ?? {})
    for (let left = peopleData.npcShowTipCount; left > 0; left--) {
      const speaker = Utils.takeRandom(silent)
      const saying = Utils.takeRandom(sayings)
      if (speaker && saying) this.people.getPeopleObject(speaker)?.toShowTips(saying.id, peopleData.npcShowTipTime)
    }
  }

  /** Uses up `candidates`, so that nobody is there twice. */
  private settleArea(areaId: number, candidates: number[]) {
    const tiles = mapMgr.grids.walkableTilesOf(areaId)
    if (tiles.length === 0) return Log.log('没有可放置npc点区域:', areaId)
    for (let left = areaData.getInitAreaConf(areaId)?.npc_num ?? 0; left > 0; left--) {
      if (tiles.length === 0) return Log.log('npc可行走点已取完 区域:', areaId)
      if (candidates.length === 0) return Log.log('npc已取完 区域:', areaId)
      const villager = this.people.addPerson(PeopleType.Npc, Utils.takeRandom(candidates)!, Utils.takeRandom(tiles)!)
      const goal = Utils.takeRandom(tiles)
      if (goal) villager.doWalkToTilePos(goal.x, goal.y)
    }
  }

  /** One who draws a place that is taken stays away today. */
  private addStaticFigures() {
    const taken = new Set<string>()
    for (const { people, point } of Object.values(peopleData.getStaticNpcConf() ?? {})) {
      const pointId = Utils.takeRandom([...point])
      const place = pointId && Utils.takeRandom([...(peopleData.getNpcPointConf(pointId)?.points ?? [])])
      if (!place) continue
      const key = [place.x, place.y, place.offx, place.offy, place.direct].join()
      if (!taken.has(key)) this.people.addFigure(PeopleType.StaticNpc, people, place)
      taken.add(key)
    }
  }
}
