/** The building store and the catalogue (the links in `model/`), with a red point on every kind that is news. */
import { EventType, RedPointType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { LocalData } from '../../core/LocalData.ts'
import { RedPointManager } from '../../core/RedPointManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { DecorationData } from '../decoration/DecorationData.ts'
import { Catalogue } from './model/Catalogue.ts'

const CHANNEL = RedPointType.BuildMake
/** By then the player's record and the buildings are there. */
const LOADS_BEFORE_RED_POINTS = 3

class BuildmakeModel extends Catalogue {
  private loads = 0

  override init() {
    super.init()
    this.loads = 0
    EventManager.regEvent(EventType.GameDataLoadFinish, this.countLoad, this)
    EventManager.regEvent(EventType.UpdateLevel, this.updateRedPoint, this)
  }

  initRedPoint() {
    for (let tab = 0; this.getBuildmakeTypeByIndex(tab).length > 0; tab++) {
      RedPointManager.setGroup(CHANNEL, tab, buildData.getBuildIDsByType(this.getBuildmakeTypeByIndex(tab)[0]))
    }
    showOn(kind => this.checkRedPoint(kind) && (rememberedOf(kind)?.rp ?? true))
  }

  /** The player has seen this tab. A blueprint that waits in the bag keeps its red point. */
  cleanRedPoint(tab: number) {
    const waits = (kind: number) =>
      DecorationData.isDecoration(kind) && DecorationData.checkDecorationRedTips(kind) && this.checkRedPoint(kind)
    const kinds = RedPointManager.getGroup(CHANNEL, tab)?.map(Number) ?? []
    const seen = kinds.filter(kind => !this.isInLock(kind) && !waits(kind))
    if (seen.length === 0) return
    const data = String(buildData.getBuildMainHouseLv())
    const entries = new Map(seen.map(kind => [kind, { rp: false, data }]))
    if (LocalData.setRedPoint(CHANNEL, entries)) LocalData.saveUser()
    RedPointManager.update(CHANNEL, entries)
  }

  /** A kind that has been seen is news again when more of it are allowed than then. */
  updateRedPoint() {
    const renewed = shownKinds().flatMap(kind => {
      const entry = rememberedOf(kind)
      const hasGrown = entry && !entry.rp && this.getBuildingMax(kind) > this.getBuildingMax(kind, Number(entry.data))
      return hasGrown && this.checkRedPoint(kind) ? [entry] : []
    })
    for (const entry of renewed) entry.rp = true
    if (renewed.length > 0) LocalData.saveUser()
    this.initRedPoint()
  }

  private countLoad() {
    if (++this.loads === LOADS_BEFORE_RED_POINTS) this.initRedPoint()
  }
}

const rememberedOf = (kind: number) => LocalData.getRedPoint(CHANNEL).find(({ id }) => Number(id) === kind)

const shownKinds = () =>
  Object.values(buildData.getBuildingDescConf() ?? {}).flatMap(kind => (kind.is_show ? [kind.id] : []))

function showOn(isNews: (kind: number) => boolean) {
  RedPointManager.update(CHANNEL, new Map(shownKinds().map(kind => [kind, isNews(kind)])))
}

export const buildmakeData = new BuildmakeModel()
