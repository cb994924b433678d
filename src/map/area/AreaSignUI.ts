/** The sign on land that can be reclaimed. It listens to no touch itself, so that the map can be dragged by it. */

import { Camera, type Point } from '../../engine/index.ts'
import type { MapNodes } from '../mgr/MapNodes.ts'
import { BaseUI } from '../ui/BaseUI.ts'

export class AreaSignUI extends BaseUI<number> {}

/** The signs in view, as things that a tap can hit: a sign's board may well stand before the land of another area. */
export function tappableSigns(widgets: MapNodes['AreaUIMap'], onHit: (areaId: number) => void) {
  return [...widgets].flatMap(([areaId, node]) => {
    if (!node?.activeInHierarchy || !node.getComponent(AreaSignUI)) return []
    const picture = node.find('ui/sign')
    const hitTest = (point: Point) => !!picture && Camera.isPaintedAt(picture, point)
    return { node, hitTest, onHit: () => onHit(areaId) }
  })
}
