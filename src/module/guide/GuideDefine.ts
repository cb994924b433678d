/** The steps of the tutorial by name, and what its windows are opened with. */
import type { WinType } from '../../core/Define.ts'
import type { Point, Rect } from '../../engine/index.ts'

declare module '../../core/UIManager.ts' {
  interface WinParams {
    [WinType.GuideTalk]: { step: number } | undefined
  }
}

export const GUIDE_LIGHT_PATH = 'spine/guide/light/spine'

/** The rows of `Guide`. */
export const STEP = {
  arrive: 10011,
  shakeTree: 10012,
  countCoins: 10013,
  planFields: 10021,
  openCatalogue: 10022,
  chooseField: 10023,
  placeField: 10024,
  openCatalogueAgain: 10025,
  chooseFieldAgain: 10026,
  placeFieldAgain: 10027,
  finishFirst: 10028,
  finishSecond: 10029,
  enterField: 10031,
  sow: 10032,
  goToNextField: 10033,
  sowAgain: 10034,
  ripen: 10035,
  collect: 10041,
  goBack: 10042,
  sweep: 10043,
} as const

/** Where a step takes place on the screen, in design pixels from the upper left corner. */
export interface Target {
  /** What stays free of the shade, and can be touched. */
  hole: Rect
  /** Where the finger taps, or where its way begins. */
  point: Point
  /** Where its way ends, if it doesn't only tap. */
  end?: Point
}
