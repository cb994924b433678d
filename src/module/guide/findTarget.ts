/** Where each step of the tutorial points just now: nowhere while that is hidden, empty or off the screen. */
import { UIManager } from '../../core/UIManager.ts'
import { enclose, type Node, type Point, type Rect, rectContains, Screen } from '../../engine/index.ts'
import { centreOf, type List } from '../../gui/index.ts'
import type { BuildObject } from '../../map/build/BuildObject.ts'
import { buildCtrl } from '../../map/build/buildCtrl.ts'
import { buildData } from '../../map/build/buildData.ts'
import { BuildState } from '../../map/build/buildDefine.ts'
import { RUNNING_SLOT } from '../../map/ui/TrayCell.ts'
import { BuildingData } from '../building/BuildingData.ts'
import { GuideData } from './GuideData.ts'
import { STEP, type Target } from './GuideDefine.ts'

/** Free room around a target, in design pixels. */
const MARGIN = 8

/** Steps that point at a building, which the map has to bring into view. */
const BUILDINGS: Record<number, () => number | undefined> = {
  [STEP.shakeTree]: () => GuideData.getFruitTreeOnlyId(),
  [STEP.finishFirst]: () => GuideData.getFarmlandOnlyId(1),
  [STEP.finishSecond]: () => GuideData.getFarmlandOnlyId(2),
  [STEP.enterField]: () => GuideData.fieldToSow,
  [STEP.sweep]: () => GuideData.getFarmlandOnlyId(1),
}

const FINDERS: Record<number, () => Target | undefined> = {
  [STEP.shakeTree]: () => building(buildingOf(STEP.shakeTree)),
  [STEP.openCatalogue]: () => button('MainView:cb.build'),
  [STEP.chooseField]: () => button('BuildMakeWin:list.[0]'),
  [STEP.placeField]: () => button('LayoutWin:create'),
  [STEP.openCatalogueAgain]: () => button('MainView:cb.build'),
  [STEP.chooseFieldAgain]: () => button('BuildMakeWin:list.[0]'),
  [STEP.placeFieldAgain]: () => button('LayoutWin:create'),
  [STEP.finishFirst]: () => finishedSite(buildingOf(STEP.finishFirst)),
  [STEP.finishSecond]: () => finishedSite(buildingOf(STEP.finishSecond)),
  [STEP.enterField]: () => field(buildingOf(STEP.enterField)),
  [STEP.sow]: seedAndPlace,
  [STEP.goToNextField]: () => button('BuildingWin:next'),
  [STEP.sowAgain]: seedAndPlace,
  [STEP.collect]: ripeGoods,
  [STEP.goBack]: () => button('BuildingWin:btnBack'),
  [STEP.sweep]: () => tray(buildingOf(STEP.sweep)),
}

export const buildingOf = (step: number) => buildCtrl.getBuildObject(BUILDINGS[step]?.() ?? 0)

export function findTarget(step: number): Target | undefined {
  const target = FINDERS[step]?.()
  if (!target || !isOnScreen(target.point) || (target.end && !isOnScreen(target.end))) return undefined
  return target
}

function button(path: string): Target | undefined {
  const view = UIManager.searchUIObject(path)
  return view?.shown ? { hole: around(view.rectIn()), point: centreOf(view) } : undefined
}

/** A field lies flat, and what stands before it hides its middle. */
const field = (object?: BuildObject) => building(object, 0.3)

/** `height` counts from its top. */
function building(object?: BuildObject, height = 0.5): Target | undefined {
  if (!object?.node.activeInHierarchy) return undefined
  const hole = around(boundsOf(object.model))
  return { hole, point: { x: middleOf(hole).x, y: hole.y + height * hole.height } }
}

/** The bubble over it, which the building belongs to. */
function finishedSite(object?: BuildObject): Target | undefined {
  const bubble = object?.BuildState === BuildState.buildFinish ? object.widgets.uiNode : undefined
  if (!object || !bubble?.activeInHierarchy) return undefined
  const box = boundsOf(bubble)
  return { hole: around(enclose(box, boundsOf(object.model))), point: middleOf(box) }
}

/** From the first product to the place that takes it. */
function seedAndPlace(): Target | undefined {
  const { showingBuildingUID } = BuildingData
  const jobs = buildData.getProductQueue(showingBuildingUID)?.length ?? 0
  const seed = UIManager.searchUIObject('BuildingWin:buildProduceComp.produce_list.[0]')
  const place = UIManager.searchUIObject(`BuildingWin:buildProduceComp.queue_list.[${jobs}]`)
  if (!seed?.shown || !place?.shown) return undefined
  return { hole: around(enclose(seed.rectIn(), place.rectIn())), point: centreOf(seed), end: centreOf(place) }
}

function ripeGoods(): Target | undefined {
  const list = UIManager.searchUIObject('BuildingWin:buildProduceComp.finish_list')
  if (!list?.shown) return undefined
  const slots = buildData.getFinishProduct(BuildingData.showingBuildingUID)?.map(goods => goods.slot) ?? []
  const cells = slots.flatMap(slot => (list as List).itemAt(slot - 1) ?? [])
  return swipe(
    cells.map(cell => cell.rectIn()),
    list.rectIn(),
  )
}

/** The goods over a field, without the job that still runs. */
function tray(object?: BuildObject): Target | undefined {
  const row = object?.widgets.uiNode?.find('ui/produceRoot/itemListBg/itemList')
  if (!row?.activeInHierarchy) return undefined
  const cells = row.children.filter(cell => cell.active && cell.name !== `slot_${RUNNING_SLOT}`)
  return swipe(cells.map(boundsOf), boundsOf(row))
}

/**
 * Over all cells that hold something. One alone is tapped. There is no free room around them: beside the goods, the finger
 * would begin on the field.
 */
function swipe(cells: Rect[], room: Rect): Target | undefined {
  const [first, last] = [cells.at(0), cells.at(-1)]
  if (!first || !last) return undefined
  return { hole: room, point: middleOf(first), end: first === last ? undefined : middleOf(last) }
}

/** Nodes count upwards, windows downwards. */
function boundsOf(node: Node): Rect {
  const { x, y, width, height } = node.getWorldBounds()
  return { x, y: Screen.height - y - height, width, height }
}

const around = ({ x, y, width, height }: Rect): Rect => ({
  x: x - MARGIN,
  y: y - MARGIN,
  width: width + 2 * MARGIN,
  height: height + 2 * MARGIN,
})

const middleOf = ({ x, y, width, height }: Rect): Point => ({ x: x + width / 2, y: y + height / 2 })

const isOnScreen = (point: Point) => rectContains({ x: 0, y: 0, width: Screen.width, height: Screen.height }, point)
