/** The sun falls in through the window of the left wall. */

import { spot } from '../icons/bodies/solids.ts'
import { g, gradAt, path, poly, repeat, within } from '../kit/index.ts'
import { area, type Place } from './solids.ts'

/** From the back to the front, and from the sill up; three panes each way. */
export const WINDOW = { far: 176, near: 392, sill: 160, top: 336 }
/** How far the light runs along x and y while it falls by 1. */
const SLOPE = [2, 0.7]

const fallen = (y: number, z: number, level: number): Place => [
  (z - level) * SLOPE[0],
  y + (z - level) * SLOPE[1],
  level,
]

/** The panes as they lie on a level, seen from a thing that stands at `from`. */
function panes(level: number, from: Place) {
  const [width, height] = [(WINDOW.near - WINDOW.far) / 3, (WINDOW.top - WINDOW.sill) / 3]
  return repeat(9, i => {
    const [y, z] = [WINDOW.far + (i % 3) * width, WINDOW.sill + Math.floor(i / 3) * height]
    const corners = [
      [y + 6, z + 5],
      [y + width - 4, z + 5],
      [y + width - 4, z + height - 4],
      [y + 6, z + height - 4],
    ]
    return area(
      ...corners.map(([y, z]) => fallen(y, z, level + from[2]).map((value, axis) => value - from[axis]) as Place),
    )
  })
}

/** Brightens a level area and leaves its pattern. */
export function sunlight(outline: string, level = 0, from: Place = [0, 0, 0]) {
  const shape = panes(level, from)
  const light = (colour: string, opacity: number) =>
    path(shape, colour, { opacity, stroke: colour, strokeWidth: 2.4, strokeOpacity: 0.4 })
  return (
    g(within(outline, light('#a08a48', 1)), { style: 'mix-blend-mode:screen' }) + within(outline, light('#fff0a0', 0.2))
  )
}

/** The light in the air, from the window to the floor. Many thin layers make its edges soft. */
export function sunbeam() {
  const { near, far, sill, top } = WINDOW
  const shaft = (from: number, to: number) => {
    const onFloor = (y: number, z: number) => spot(...fallen(y, z, 0))
    const inWindow = [spot(0, to, sill), spot(0, to, top), spot(0, from, top)]
    const paint = gradAt(
      [
        [0, '#fff6c8', 0.045],
        [0.5, '#fff6c8', 0.022],
        [1, '#fff6c8', 0],
      ],
      spot(0, (near + far) / 2, 270),
      spot(560, 480),
    )
    return path(poly([...inWindow, onFloor(from, top), onFloor(to, top), onFloor(to, sill)]), paint)
  }
  const soft = (from: number, to: number, layers: number) => repeat(layers, i => shaft(from + i * 4, to - i * 4))
  const pane = (near - far) / 3
  return soft(far, near, 5) + soft(far + 4, far + pane - 4, 3) + soft(near - pane + 4, near - 4, 3)
}
