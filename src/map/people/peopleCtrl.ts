/** Peoples the village that is entered and, at home, follows what changes who should stand where. */
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { PedlarData } from '../../module/pedlar/PedlarData.ts'
import { storylineCtrl } from '../../module/storyline/storylineCtrl.ts'
import { storylineData } from '../../module/storyline/storylineData.ts'
import { areaData } from '../area/areaData.ts'
import { isInTheWayOf } from './ctrl/isInTheWayOf.ts'
import { StoryPeople } from './ctrl/StoryPeople.ts'
import { peopleData } from './peopleData.ts'

const SECONDS_TO_FIRST_CHATTER = 10

class PeopleController extends StoryPeople {
  private isAtHome = false

  override init() {
    super.init()
    this.leave()
  }

  initPeoples(isSelf: boolean) {
    this.leave()
    peopleData.initPedlarDealPoint()
    const areaIds = (isSelf ? areaData : friendManorData).getFreeAreaIdList()
    this.addVillagers([...areaIds].sort((a, b) => a - b))
    this.addStaticFigures()
    if (isSelf) this.comeHome()
  }

  /** Villagers and animals make way until the village is entered again. */
  onEventBuildChange(buildId: number) {
    const isInTheWay = isInTheWayOf(buildId)
    for (const id of peopleData.getNpcPeopleIDs()) {
      const villager = this.getPeopleObject(id)
      if (villager && isInTheWay(villager)) this.destroyPeopleObject(id)
    }
    for (const animal of this.getAllAnimalObjects().filter(isInTheWay)) this.destroyAnimalObject(animal.objectID)
  }

  onEventTalkTrigger(uid: number) {
    this.bindStoryPeople(uid)
  }

  onEventTalkDel(uid: number) {
    this.destoryStoryLinePeople(uid)
  }

  private leave() {
    this.isAtHome = false
    this.asker = undefined
    this.waitingPedlars.clear()
    TimerManager.unscheduleForTarget(this)
    EventManager.unregAllEvent(this)
  }

  private comeHome() {
    this.isAtHome = true
    EventManager.regEvent(EventType.BuildLayoutChange, this.onEventBuildChange, this)
    EventManager.regEvent(EventType.BuildCreate, this.onEventBuildChange, this)
    EventManager.regEvent(EventType.EventTalkTrigger, this.onEventTalkTrigger, this)
    EventManager.regEvent(EventType.EventTalkDel, this.onEventTalkDel, this)
    EventManager.regEvent(EventType.TaskTimeLimitUpdate, this.onEventTimeLimitTask, this)
    EventManager.regEvent(EventType.ReconnectLogin, this.callMissedPedlars, this)
    for (const pedlarId of PedlarData.getAllPedlarKeys()) this.addPedlarPeople(pedlarId, true)
    storylineCtrl.queryData(() => {
      // The player may have set off on a visit meanwhile.
      if (this.isAtHome) for (const uid of storylineData.getUIDs()) this.bindStoryPeople(uid)
    })
    this.onEventTimeLimitTask()
    TimerManager.scheduleForver(this.onMakePedlarPeople, this, peopleData.pedlarCD)
    TimerManager.scheduleForver(this.onNPCtoSpeak, this, 1, SECONDS_TO_FIRST_CHATTER)
  }
}

export const peopleCtrl = new PeopleController()
