/** What much of the scenery is painted with. */
import { across, grad } from '../../kit/index.ts'
import { C } from '../../palette.ts'

export const WOOD = across(C.woodLit, C.wood, C.woodDim)
export const RED = across('#ff8a66', C.red, C.redDim)
export const ROCK = grad(
  [
    [0, '#e3dccf'],
    [0.5, C.stone],
    [1, C.stoneDim],
  ],
  0,
  0,
  1,
  0.6,
)
