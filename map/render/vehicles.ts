/** Trucks on the road and trains on the tracks. */
import { drawPart } from '../../art/house/index.ts'
import { at } from '../../art/kit/index.ts'
import { chimneySmoke } from '../../art/props/index.ts'
import { DELIVERY, type Dir, loco, wagon } from '../../art/vehicles/index.ts'
import type { Thing } from './things.ts'

const WIDE = 0.8
/** x and y are the front corner of the ground that a vehicle covers. */
function vehicle(svg: string, x: number, y: number, long: number, way: Dir): Thing {
  const [w, l] = way === 'px' || way === 'nx' ? [long, WIDE] : [WIDE, long]
  return { x, y, box: [x - w, y - l, x, y], depth: x + y - (w + l) / 2, svg }
}

const TRUCK = 1.6
export const delivery = (look: string, x: number, y: number, way: Dir) => vehicle(DELIVERY[look](way), x, y, TRUCK, way)

const ENGINE = { long: 2.5, chimney: [-3, -117] }
const WAGON = { long: 1.75, gap: 0.13 }
/** An engine that pulls wagons along +x. */
export function train(x: number, y: number, loads: [colour: string, fruit: string[]][]): Thing[] {
  const [left, top] = ENGINE.chimney
  const smoke = at(left, top, drawPart({ ...chimneySmoke(), x: 0, y: 0 }, 0.4), 1.5)
  const behind = (i: number) => x - ENGINE.long - WAGON.gap - i * (WAGON.long + WAGON.gap)
  return [
    vehicle(loco('px') + smoke, x, y, ENGINE.long, 'px'),
    ...loads.map(([colour, fruit], i) => vehicle(wagon('px', colour, fruit), behind(i), y, WAGON.long, 'px')),
  ]
}
