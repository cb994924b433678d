/** The pictures of the screens: one atlas for each package. */
import { atlasOf } from '../../src/gui/shared/addresses.ts'
import { atlasJob } from '../baking/atlasJob.ts'
import type { Job } from '../baking/Job.ts'
import type { Picture } from '../baking/Picture.ts'
import type { Drawing } from '../screens/Drawing.ts'
import { PACKAGE_PICTURES } from '../screens/PACKAGE_PICTURES.ts'

/** Phones draw up to 1.15 pixels for each design pixel, tablets 1.7: more would only fill the graphics memory. */
const SCALE = 1.5

function pictureOf({ svg, size: [width, height], cuts, bleed, scale = SCALE }: Drawing): Picture {
  const [left, top, right, bottom] = bleed ?? [0, 0, 0, 0]
  const field = [-left, -top, left + width + right, top + height + bottom] as const
  return { svg: typeof svg === 'string' ? svg : svg(), field, scale, cuts, bleed }
}

export const jobs: Job[] = Object.entries(PACKAGE_PICTURES).map(([pack, drawings]) =>
  atlasJob(atlasOf(pack), () =>
    Object.fromEntries(Object.entries(drawings).map(([name, drawing]) => [name, pictureOf(drawing)])),
  ),
)
