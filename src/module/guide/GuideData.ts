/** Where the player stands in the tutorial. `GuideAdviseData` has the lessons that come after it. */
import { FARMLAND } from '../../../rules/ids.ts'
import { ConfigManager, setting } from '../../core/ConfigManager.ts'
import type { Point } from '../../engine/index.ts'
import { buildData } from '../../map/build/buildData.ts'
import { MAXGUIDESTEP } from '../main/mainDefine.ts'
import { STEP } from './GuideDefine.ts'
import { type Field, isSown } from './tutorialStep.ts'

const FIRST_GUIDE_STEP = STEP.arrive
const FRUIT_TREE_ROW = 20110067

export const GuideData = {
  /** The step that is shown. It may fall back: whoever closes a window is led to it again. */
  guideId: FIRST_GUIDE_STEP as number,
  /** The furthest step so far, and the one that the server knows. */
  reached: FIRST_GUIDE_STEP as number,
  saved: 0,
  /** Taps on the fruit tree in the step that asks for them. */
  clickCount: 0,
  /** It has been started since the login. */
  guiding: false,
  /** Until the next login the game is free. */
  isSkipped: false,
  /** The guide to a function that is running; 0 for none. */
  gfunctionId: 0,

  get guideFinish() {
    return this.isSkipped || this.guideId > MAXGUIDESTEP
  },

  init() {
    this.guideId = this.reached = FIRST_GUIDE_STEP
    this.saved = this.clickCount = this.gfunctionId = 0
    this.guiding = this.isSkipped = false
  },

  /** At the login, and after every reconnection: then the player may have come further than the server has heard. */
  resume(step: number) {
    this.saved = step
    this.reached = Math.max(this.reached, step)
    this.guideId = Math.max(this.guideId, step)
  },

  getGuideConf(step: number) {
    return ConfigManager.getConfigByKey('Guide', step)
  },

  getFruitTreeOnlyId() {
    return buildData.getBuildList().find(id => buildData.getBuildData(id)?.buildNo === FRUIT_TREE_ROW)
  },

  /** The field on the tutorial's first tile, or on its second. Whoever skipped a step may have built it elsewhere. */
  getFarmlandOnlyId(which: number) {
    const tiles = [fieldTile(1), fieldTile(2)]
    const fields = buildData.getBuildIDsByBuildingNo(FARMLAND)
    const placeOf = (id: number) => {
      const field = buildData.getBuildData(id)
      return tiles.findIndex(tile => tile.x === field?.posX && tile.y === field.posY)
    }
    const elsewhere = fields.filter(id => placeOf(id) < 0)
    const found = tiles.map((_, place) => fields.find(id => placeOf(id) === place) ?? elsewhere.shift())
    return found[which - 1]
  },

  /** What has been done on the two fields. */
  get fields() {
    return [1, 2].map(which => stateOf(this.getFarmlandOnlyId(which)))
  },

  get fieldToSow() {
    return this.getFarmlandOnlyId(1 + this.fields.findIndex(field => field && !isSown(field)))
  },

  /** Where the field belongs that the tutorial has the player build now; nothing in its other steps. */
  get fieldToBuild(): Point | undefined {
    const { guideId } = this
    if (this.guideFinish || guideId < STEP.openCatalogue || guideId > STEP.placeFieldAgain) return undefined
    return fieldTile(guideId < STEP.openCatalogueAgain ? 1 : 2)
  },
}

function fieldTile(which: 1 | 2): Point {
  const tiles = setting('firstFieldTiles')
  return { x: tiles[2 * which - 2], y: tiles[2 * which - 1] }
}

function stateOf(buildId?: number): Field | undefined {
  const row = buildId === undefined ? undefined : buildData.rowOfBuilding(buildId)
  if (buildId === undefined || !row) return undefined
  return {
    isSite: row.level === 0,
    jobs: buildData.getProductQueue(buildId)?.length ?? 0,
    goods: buildData.getFinishProduct(buildId)?.length ?? 0,
  }
}
