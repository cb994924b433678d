/** The part of `peopleCtrl` that makes, keeps and destroys the persons and animals of the village that is shown. */
import type { NpcPointRow } from '../../../../tables/generated/Tables.ts'
import { Utils } from '../../../core/Utils.ts'
import { mapMgr } from '../../mapMgr.ts'
import { ObjectRegistry } from '../../ObjectRegistry.ts'
import { AnimalObject } from '../AnimalObject.ts'
import { PeopleObject } from '../PeopleObject.ts'
import { peopleData } from '../peopleData.ts'
import type { PeopleType, TilePos } from '../peopleDefine.ts'

/** The `actionType` of an animal that does not just stand. */
const TO_AND_FRO = 1

/**
 * A person exists twice under one id: as info in `peopleData` and as an object here that is built
 * from it. `addPerson` makes both and `destroyPeopleObject` removes both. Animals have no such
 * info.
 */
export class PeopleRegistry {
  private readonly people = new ObjectRegistry<PeopleObject>()
  private readonly animals = new ObjectRegistry<AnimalObject>()

  init() {
    this.people.reset()
    this.animals.reset()
  }

  /** From the info that `peopleData` holds under this id. */
  createPeopleObject(id: number) {
    // Whoever already stands under this id is replaced. His info must stay, so this is not
    // `destroyPeopleObject`, which would remove it as well.
    this.people.destroy(id)
    const person = new PeopleObject(id)
    this.people.add(id, person)
    return person
  }

  getPeopleObject(id: number) {
    return this.people.get(id)
  }

  getAllPeopleObjects() {
    return this.people.all()
  }

  destroyPeopleObject(id: number) {
    // An id without an object changes nothing, and info that may be held under it is kept.
    if (!this.people.get(id)) return
    this.people.destroy(id)
    peopleData.removePeopleInfo(id)
  }

  destroyAllPeopleObjects() {
    this.people.destroyAll()
    peopleData.clearPeopleInfo()
  }

  initAnimalObjects() {
    for (const row of Object.values(peopleData.getInitAnimalsConf() ?? {})) {
      const home = { x: row.tileX, y: row.tileY }
      // An animal is left out if its first tile cannot be walked on now or its number has no row.
      // The far end of its route is not looked at.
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

  protected destroyAnimalObject(objectID: number) {
    this.animals.destroy(objectID)
  }

  protected addPerson(type: PeopleType, confId: number, { x, y }: TilePos) {
    const id = Utils.getUniqueID()
    // The info has to be there before the object, which reads its type, row and tile from it.
    peopleData.addPeopleInfo(id, { type, confId, tileX: x, tileY: y })
    return this.createPeopleObject(id)
  }

  /** One who stays where he is put, and as he is turned. */
  protected addFigure(type: PeopleType, confId: number, place: NpcPointRow['points'][number]) {
    const figure = this.addPerson(type, confId, place)
    figure.setDirection(place.direct)
    // `setTilePos` would not do: it ignores a tile on which the figure already stands, and it
    // takes no offsets.
    figure.setTilePosWithAdjust(place.x, place.y, place.offx, place.offy)
    return figure
  }
}
