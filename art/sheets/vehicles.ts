/** Contact sheet of the vehicles in all four driving directions. */

import { rail } from '../ground/index.ts'
import { at, repeat } from '../kit/index.ts'
import { DELIVERY, type Dir, loco, truck, wagon } from '../vehicles/index.ts'
import { caption, heading, save } from './layout.ts'

const DIRECTIONS: Dir[] = ['px', 'py', 'nx', 'ny']
const PAINT = ['#4fa6c9', '#f2a23e', '#e5604f', '#69b35a']
/**
 * Uneven by hand; the index is that of `DIRECTIONS`, as for `PAINT`.
 */
const LOCO_AT = [200, 420, 800, 1040]

/** The front corner of a vehicle lies at (a, .9) of its track, whose first tile ends at (1, 1). */
const TRACK = { x: 110, y: 560, tiles: 8 }
/**
 * One step of `a` is one tile, 75 to the right and 37.5 down, just as the rails are laid. For a =
 * 2.05 the corner lies 86.25 right of the track's origin and 35.625 below it.
 */
const onTrack = (a: number, svg: string) => at(TRACK.x + (a - 0.9) * 75, TRACK.y + (a - 1.1) * 37.5, svg)

/**
 * What comes later covers what came before: first the rails, then the train from its rear wagon to
 * the locomotive, which has the greatest `a` and so stands nearest to the viewer.
 */
export const vehicleSheet = () =>
  save(
    'sheet-vehicles',
    1280,
    1280,
    [
      heading(24, 40, '车辆 Vehicles'),
      ...DIRECTIONS.map(
        (dir, i) => at(150 + i * 300, 175, truck(dir, PAINT[i])) + caption(150 + i * 300, 200, `truck('${dir}')`),
      ),
      ...DIRECTIONS.map((dir, i) => at(LOCO_AT[i], 420, loco(dir)) + caption(LOCO_AT[i], 448, `loco('${dir}')`)),
      repeat(TRACK.tiles, i => at(TRACK.x + i * 75, TRACK.y + i * 37.5, rail('x', i))),
      onTrack(2.05, wagon('px', '#5f9fb8', ['#ffd15c', '#f5a13b'])),
      onTrack(3.93, wagon('px')),
      onTrack(6.55, loco('px')),
      ...Object.entries(DELIVERY).flatMap(([look, draw], i) => [
        at(140 + i * 245, 1040, draw('px')),
        at(140 + i * 245, 1230, draw('ny')) + caption(140 + i * 245, 1262, look),
      ]),
    ].join(''),
  )
