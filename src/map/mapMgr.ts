/** The map of the village: land, nodes, camera, modes and touch (the links in `mgr/`), and whose village it shows. */
import { EventType } from '../core/Define.ts'
import { EventManager } from '../core/EventManager.ts'
import { guarded } from '../engine/index.ts'
import { loginData } from '../module/login/loginData.ts'
import { areaCtrl } from './area/areaCtrl.ts'
import { buildCtrl } from './build/buildCtrl.ts'
import { mapCtrl } from './mapCtrl.ts'
import { MapMode } from './mapDefine.ts'
import { MapSlides } from './mgr/MapSlides.ts'
import { peopleCtrl } from './people/peopleCtrl.ts'

const LEAVING = [
  () => areaCtrl.destroyAllAreaObjects(),
  () => buildCtrl.destroyAllBuildObjects(),
  () => peopleCtrl.destroyAllPeopleObjects(),
  () => mapCtrl.destroyAllTruckObjects(),
  () => mapCtrl.destroyAllTrainObjects(),
  () => mapCtrl.destroyAllSkyOjbects(),
  () => mapCtrl.destroyAllGiftObjects(),
  () => peopleCtrl.destroyAllAnimalObjects(),
]

const ENTERING: ((isOwn: boolean) => void)[] = [
  isOwn => areaCtrl.initAreas(isOwn),
  isOwn => buildCtrl.initBuilds(isOwn),
  isOwn => peopleCtrl.initPeoples(isOwn),
  isOwn => mapCtrl.initGiftObjects(isOwn),
  () => mapCtrl.initSkyObjects(),
  () => peopleCtrl.initAnimalObjects(),
  isOwn => isOwn && mapCtrl.initTruck(),
  isOwn => isOwn && mapCtrl.initTrain(),
]

class MapManager extends MapSlides {
  readonly grids = this
  readonly layers = this
  readonly land = this
  readonly nodes = this
  readonly overlays = this
  readonly camera = this
  readonly modes = this
  readonly touch = this
  readonly slides = this

  override init() {
    this.stopSteering()
    super.init()
  }

  override destroyMap() {
    this.disableMapTouch()
    super.destroyMap()
    this.stopSteering()
  }

  /** Shows that player's village, on the same land. */
  enterManor(roleId: number) {
    if (!this.mapNode) return
    const isOwn = roleId === loginData.roleId
    this.stopMapSlip()
    this.endLongPress()
    // Each by itself: a village without its animals is better than none.
    for (const step of [...LEAVING, ...ENTERING]) guarded(step, undefined, isOwn)
    this.MapMode = isOwn ? MapMode.normal : MapMode.friendManor
  }

  protected override onMapCreated() {
    this.startCamera()
    this.enableMapTouch()
    this.startModes()
    EventManager.regEvent(EventType.OpenWin, this.stopMapSlip, this)
  }

  private stopSteering() {
    this.disableMapTouch()
    this.forgetSlide()
    this.forgetModes()
    EventManager.unregAllEvent(this)
  }
}

export const mapMgr = new MapManager()
