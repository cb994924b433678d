/** The player's truck, parked and driving. It is placed on a tile's lowest corner and stands in that tile's middle. */
import type { PlacedPart } from '../house/motion.ts'
import { HY } from '../kit/iso.ts'
import { steam } from '../props/index.ts'
import { partsSkeleton, stillPart } from '../skeletons/partsSkeleton.ts'
import { measure } from '../sprites/measure.ts'
import { DELIVERY, type Dir, RIDERS } from '../vehicles/index.ts'

/** The map shows trucks at 0.4. */
const ENLARGE = 2.5

export function truckSkeleton(look: string) {
  const [down, up] = [truckParts(look, 'px'), truckParts(look, 'ny')]
  return partsSkeleton(
    { stop_rd: [down.parked], run_rd: [down.exhaust, ...down.driving], run_rt: [...up.driving, up.exhaust] },
    { enlarge: ENLARGE, largest: 'run_rt' },
  )
}

function truckParts(look: string, way: Dir) {
  const svg = DELIVERY[look](way)
  // The ground under it is a diamond as wide as the drawing and half as high, whose lowest corner is (0, 0).
  const [left, , width] = measure(svg)
  const [x, y] = [-left - width / 2, width / 4 - HY]
  const parked = stillPart('truck', svg, x, y)
  const moving = (part: PlacedPart, pixels: number): PlacedPart => ({
    ...part,
    motion: { kind: 'bob', seconds: 0.3, pixels },
  })
  const rider = RIDERS[look]?.(way)
  const driving = [moving(parked, 0.8), ...(rider ? [moving(stillPart('rider', rider, x, y), 1.3)] : [])]
  const rear = { x: -width * 0.4, y: -HY + (way === 'px' ? -1 : 1) * width * 0.17 }
  const exhaust: PlacedPart = { ...steam(), ...rear, motion: { kind: 'rise', seconds: 0.9, pixels: 30, copies: 3 } }
  return { parked, driving, exhaust }
}
