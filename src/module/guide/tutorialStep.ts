/** Which step the tutorial is at. It follows from the village, so that no reload and no lost line can leave it astray. */
import { STEP } from './GuideDefine.ts'

export interface Field {
  /** Until the player has confirmed that it is finished. */
  isSite: boolean
  /** Jobs in its queue, and finished goods in its box. */
  jobs: number
  goods: number
}

export interface TutorialState {
  /** The furthest step so far: a field that has been harvested looks like one that has yet to be sown. */
  reached: number
  /** What lies over the village. A number means a building's window: that of the field 1 or 2, or 0 for another. */
  view: 'village' | 'catalogue' | 'placing' | 0 | 1 | 2
  fields: (Field | undefined)[]
}

const SOWINGS = 2

/** One behind the last step when all is done. */
export function stepOf({ reached, view, fields: [first, second] }: TutorialState): number {
  if (reached < STEP.openCatalogue || reached > STEP.sweep) return reached
  if (!first) return { catalogue: STEP.chooseField, placing: STEP.placeField }[view as string] ?? STEP.openCatalogue
  if (!second)
    return (
      { catalogue: STEP.chooseFieldAgain, placing: STEP.placeFieldAgain }[view as string] ?? STEP.openCatalogueAgain
    )
  if (first.isSite) return STEP.finishFirst
  if (second.isSite) return STEP.finishSecond
  return reached < STEP.ripen ? sowing(view, first, second) : harvesting(view, first, second)
}

function sowing(view: TutorialState['view'], first: Field, second: Field) {
  const next = isSown(first) ? 2 : 1
  if (isSown(first) && isSown(second)) return STEP.ripen
  if (view === next) return next === 1 ? STEP.sow : STEP.sowAgain
  return typeof view === 'number' ? STEP.goToNextField : STEP.enterField
}

/** The second field is harvested in its window, then the first one from outside. */
function harvesting(view: TutorialState['view'], first: Field, second: Field) {
  const hasCrop = second.jobs + second.goods > 0
  if (hasCrop && (view === 0 || view === 1)) return STEP.goToNextField
  if (hasCrop) return second.jobs > 0 ? STEP.ripen : STEP.collect
  if (typeof view === 'number') return STEP.goBack
  if (first.goods > 0) return STEP.sweep
  return first.jobs > 0 ? STEP.ripen : STEP.sweep + 1
}

export const isSown = ({ jobs, goods }: Field) => jobs + goods >= SOWINGS
