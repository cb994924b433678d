/** The finger that shows a drag. Its tip stands 10 from the left and the upper edge. */
import { hand } from '../effects/parts/hand.ts'
import { at } from '../kit/index.ts'
import type { Drawings } from './Drawing.ts'

export const ADVICE: Drawings = { finger: { svg: at(10, 10, hand()), size: [130, 130] } }
