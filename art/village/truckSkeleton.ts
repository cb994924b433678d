/** The player's truck, parked and driving. It is placed on a tile's lowest corner and stands in that tile's middle. */
import type { PlacedPart } from '../house/motion.ts'
import { HY } from '../kit/iso.ts'
import { steam } from '../props/index.ts'
import { partsSkeleton, stillPart } from '../skeletons/partsSkeleton.ts'
import { measure } from '../sprites/measure.ts'
import { DELIVERY, type Dir } from '../vehicles/index.ts'

/** The map shows trucks at 0.4. */
const ENLARGE = 2.5

export function truckSkeleton(look: string) {
  const [down, up] = [truckParts(look, 'px'), truckParts(look, 'ny')]
  return partsSkeleton(
    { stop_rd: [down.parked], run_rd: [down.exhaust, down.driving], run_rt: [up.driving, up.exhaust] },
    { enlarge: ENLARGE },
  )
}

function truckParts(look: string, way: Dir) {
  const svg = DELIVERY[look](way)
  // The ground under it is a diamond as wide as the drawing and half as high, whose lowest corner is (0, 0).
  const [left, , width] = measure(svg)
  const parked = stillPart('truck', svg, -left - width / 2, width / 4 - HY)
  const driving: PlacedPart = { ...parked, motion: { kind: 'bob', seconds: 0.3, pixels: 0.8 } }
  const rear = { x: -width * 0.4, y: -HY + (way === 'px' ? -1 : 1) * width * 0.17 }
  const exhaust: PlacedPart = { ...steam(), ...rear, motion: { kind: 'rise', seconds: 0.9, pixels: 30, copies: 3 } }
  return { parked, driving, exhaust }
}
