/** Finds the building, person or sign that the eye sees at a point of the screen. */
import type { Node, Point } from '../../../engine/index.ts'
import { tappableSigns } from '../../area/AreaSignUI.ts'
import { buildCtrl } from '../../build/buildCtrl.ts'
import { MapViewMode } from '../../mapDefine.ts'
import { peopleCtrl } from '../../people/peopleCtrl.ts'

const frontFirst = <Thing extends { node?: Node | null }>(things: readonly Thing[]) =>
  things.toSorted((a, b) => (b.node?.zIndex ?? 0) - (a.node?.zIndex ?? 0))

export const firstHit = {
  /** Base plates lie side by side, so their order does not matter. */
  building(point: Point, view: MapViewMode) {
    const buildings = buildCtrl.getAllBuildObjects()
    return (view === MapViewMode.base ? buildings : frontFirst(buildings)).find(one => one.hitTest(point))
  },

  buildingOrPerson(point: Point, view: MapViewMode) {
    const buildings = buildCtrl.getAllBuildObjects()
    const others = [...peopleCtrl.getAllPeopleObjects(), ...tappableSigns()]
    const all =
      view === MapViewMode.base ? [...frontFirst(others), ...buildings] : frontFirst([...buildings, ...others])
    return all.find(one => one.hitTest(point))
  },
}
