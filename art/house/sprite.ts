/** The finish: every sprite goes through this once and gets the common contour. */
import { contour, g } from '../kit/index.ts'

/** "under" (yard, shadow) stays outside the contour. */
export const sprite = (body: string, under = '') => under + g(body, { filter: contour(2) })
