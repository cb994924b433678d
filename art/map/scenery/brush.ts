/** What much of the scenery is painted with. */
import { across, aslant } from '../../kit/index.ts'
import { C } from '../../palette.ts'

export const WOOD = across(C.woodLit, C.wood, C.woodDim)
export const RED = across('#ff8a66', C.red, C.redDim)
export const ROCK = aslant('#e3dccf', C.stone, C.stoneDim)
