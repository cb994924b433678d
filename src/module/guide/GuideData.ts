/** Where the player stands in the step tutorial. */
import { ConfigManager } from '../../core/ConfigManager.ts'
import { buildData } from '../../map/build/buildData.ts'
import { MAXGUIDESTEP } from '../main/mainDefine.ts'

export const FIRST_GUIDE_STEP = 10011
const FRUIT_TREE_ROW = 20110067
const FIELD_KIND = 10130001
const FIELD_TILES_SETTING = 52

export const GuideData = {
  guideId: FIRST_GUIDE_STEP,
  /** Taps on the fruit tree in the step that asks for them. */
  clickCount: 0,
  /** While the tutorial runs. */
  guiding: false,
  /** The guide to a function that is running; 0 for none. */
  gfunctionId: 0,

  get guideFinish() {
    return this.guideId > MAXGUIDESTEP
  },

  init() {
    this.guideId = FIRST_GUIDE_STEP
    this.clickCount = 0
    this.guiding = false
    this.gfunctionId = 0
  },

  getFruitTreeOnlyId() {
    return buildData.getBuildList().find(id => buildData.getBuildData(id)?.buildNo === FRUIT_TREE_ROW)
  },

  /** The field on the tutorial's first tile, or on its second. */
  getFarmlandOnlyId(which: number) {
    const tiles = ConfigManager.getConfigByKey('Global', FIELD_TILES_SETTING)?.param2 ?? []
    const [x, y] = tiles.slice(which === 1 ? 0 : 2)
    return buildData.getBuildIDsByBuildingNo(FIELD_KIND).find(id => {
      const field = buildData.getBuildData(id)
      return field?.posX === x && field.posY === y
    })
  },
}
