/** Keeps the people and animals of the village that is shown; each sort of people has a part that brings it in. */
import { footprint } from '../../../rules/building.ts'
import type { NpcPointRow } from '../../../tables/generated/Tables.ts'
import { EventType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { Utils } from '../../core/Utils.ts'
import { friendManorData } from '../../module/friendManor/friendManorData.ts'
import { areaData } from '../area/areaData.ts'
import { buildData } from '../build/buildData.ts'
import { mapMgr } from '../mapMgr.ts'
import { ObjectRegistry } from '../ObjectRegistry.ts'
import { AnimalObject } from './AnimalObject.ts'
import { HelpTaskVillager } from './HelpTaskVillager.ts'
import { PedlarWalkers } from './PedlarWalkers.ts'
import { PeopleObject } from './PeopleObject.ts'
import { peopleData } from './peopleData.ts'
import type { PeopleType, TilePos } from './peopleDefine.ts'
import { StoryPeople } from './StoryPeople.ts'
import { Villagers } from './Villagers.ts'

/** What the parts need to bring their people in, and to send them away. */
export type Inhabitants = Pick<PeopleController, 'addPerson' | 'addFigure' | 'getPeopleObject' | 'destroyPeopleObject'>

/** The `actionType` of an animal that does not just stand. */
const TO_AND_FRO = 1

export class PeopleController {
  readonly villagers = new Villagers(this)
  readonly pedlars = new PedlarWalkers(this)
  readonly stories = new StoryPeople(this)
  readonly helpTask = new HelpTaskVillager(this)
  private readonly people = new ObjectRegistry<PeopleObject>()
  private readonly animals = new ObjectRegistry<AnimalObject>()

  /** The map has destroyed the objects before. */
  init() {
    this.people.reset()
    this.animals.reset()
    this.villagers.init()
    this.leave()
    EventManager.regEvent(EventType.BuildLayoutChange, this.onEventBuildChange, this)
    EventManager.regEvent(EventType.BuildCreate, this.onEventBuildChange, this)
  }

  /** The records came with the player's data. */
  reload() {
    if (this.people.village === 'own') this.pedlars.followRecords()
  }

  initPeoples(isSelf: boolean) {
    this.people.reset(isSelf ? 'own' : 'visited')
    peopleData.initPedlarDealPoint()
    const areaIds = (isSelf ? areaData : friendManorData.areas).getFreeAreaIdList()
    this.villagers.settle([...areaIds].sort((a, b) => a - b))
    if (isSelf) for (const part of this.parts) part.comeHome()
  }

  /** From the info that `peopleData` holds under this id. */
  createPeopleObject(id: number) {
    this.people.destroy(id)
    const person = new PeopleObject(id, this)
    this.people.add(id, person)
    return person
  }

  addPerson(type: PeopleType, confId: number, { x, y }: TilePos) {
    const id = Utils.getUniqueID()
    peopleData.addPeopleInfo(id, { type, confId, tileX: x, tileY: y })
    return this.createPeopleObject(id)
  }

  /** One who stays where he is put, and as he is turned. */
  addFigure(type: PeopleType, confId: number, place: NpcPointRow['points'][number]) {
    const figure = this.addPerson(type, confId, place)
    figure.setDirection(place.direct)
    figure.setTilePosWithAdjust(place.x, place.y, place.offx, place.offy)
    return figure
  }

  getPeopleObject(id: number) {
    return this.people.get(id)
  }

  getAllPeopleObjects() {
    return this.people.all()
  }

  destroyPeopleObject(id: number) {
    if (!this.people.get(id)) return
    this.people.destroy(id)
    peopleData.removePeopleInfo(id)
  }

  destroyAllPeopleObjects() {
    this.people.destroyAll()
    peopleData.clearPeopleInfo()
    this.leave()
  }

  initAnimalObjects() {
    for (const row of Object.values(peopleData.getInitAnimalsConf() ?? {})) {
      const home = { x: row.tileX, y: row.tileY }
      if (!mapMgr.grids.isTileWalkable(home) || !peopleData.getAnimalConf(row.animalID)) continue
      const animal = new AnimalObject(row.animalID, home.x, home.y)
      const route = [home, { x: row.toTileX, y: row.toTileY }]
      if (row.actionType === TO_AND_FRO) animal.doWalkCircle(route, Number.MAX_SAFE_INTEGER)
      else animal.doWaitTime(1)
      this.animals.add(animal.objectID, animal)
    }
  }

  getAllAnimalObjects() {
    return this.animals.all()
  }

  destroyAllAnimalObjects() {
    this.animals.destroyAll()
  }

  private get parts() {
    return [this.pedlars, this.stories, this.helpTask, this.villagers]
  }

  private leave() {
    for (const part of this.parts) part.leave()
  }

  /** Villagers and animals make way until the village is entered again. */
  private onEventBuildChange(buildId: number) {
    if (this.people.village !== 'own') return
    const isInTheWay = isInTheWayOf(buildId)
    for (const id of peopleData.getNpcPeopleIDs()) {
      const villager = this.people.get(id)
      if (villager && isInTheWay(villager)) this.destroyPeopleObject(id)
    }
    for (const animal of this.animals.all().filter(isInTheWay)) this.animals.destroy(animal.objectID)
  }
}

/** A test for who stands on a building's tiles, or one tile behind them. */
function isInTheWayOf(buildId: number): (mover: { tileX: number; tileY: number }) => boolean {
  // By the record: the object of a building that has been moved is still at its old place.
  const build = buildData.getBuildData(buildId)
  const kindId = build && buildData.getBuildingConf(build.buildNo)?.building
  const kind = kindId && buildData.getBuildingDescConf(kindId)
  if (!kind) return () => false
  const { minX, minY, maxX, maxY } = footprint(kind, build)
  return ({ tileX, tileY }) => minX - 1 <= tileX && tileX <= maxX && minY - 1 <= tileY && tileY <= maxY
}

export const peopleCtrl = new PeopleController()
