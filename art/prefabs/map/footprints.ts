/** One tile under a building that is being placed. Shape tells free from blocked as well as colour does. */
import type { Picture } from '../../baking/Picture.ts'
import { dim, g, line, lit, rect } from '../../kit/index.ts'
import { frame, onFloor } from '../../kit/iso.ts'
import { C } from '../../palette.ts'

export const FOOTPRINTS = { free: 'prefab/prefabRes/base_blue', blocked: 'prefab/prefabRes/base_red' }

const BLUE = '#3d9df2'

const tile = (drawing: string): Picture => ({
  svg: onFloor(frame(1, 1), 0, 0, 0, drawing),
  field: [-75, -75, 150, 75],
  scale: 2,
})

const slab = (colour: string, radius: number) =>
  g(rect(4, 4, 92, 92, colour, radius), { opacity: 0.88 }) +
  rect(5, 5, 90, 90, 'none', radius, { stroke: lit(colour, 0.85), strokeWidth: 4.5 })

const CROSS = 'M50 22V78M22 50H78'

export const footprintPictures = () => ({
  [FOOTPRINTS.free]: tile(slab(BLUE, 22)),
  [FOOTPRINTS.blocked]: tile(slab(C.red, 2) + line(CROSS, dim(C.red, 0.6), 18) + line(CROSS, C.white, 10)),
})
