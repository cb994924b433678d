/** People and animals at what they do. */
import { ANIMALS, animal } from '../../art/animals/index.ts'
import { flip, g } from '../../art/kit/index.ts'
import { EVERYBODY } from '../../art/people/everybody.ts'
import { acting } from '../../art/people/figure.ts'
import { type ClipName, clipsOf } from '../../art/people/index.ts'
import { onPoint } from './things.ts'

/** "left" and "right" look towards the viewer, "away" (to the left) and "back" (to the right) from him. */
export type Facing = 'right' | 'left' | 'back' | 'away'
const VIEWS: Record<Facing, [view: 'front' | 'back', mirrored: boolean]> = {
  right: ['front', false],
  left: ['front', true],
  back: ['back', false],
  away: ['back', true],
}
const ON_MAP = 0.38
const standing = (x: number, y: number, svg: string, mirrored: boolean) =>
  onPoint(x, y, g(mirrored ? flip(svg) : svg, { transform: `scale(${ON_MAP})` }))

const looks = new Map(EVERYBODY.map(one => [one.slug, one.look]))

/** "moment" is the part of the motion that is over, 0 to 1. */
export function person(slug: string, x: number, y: number, clip: ClipName = 'idle', way: Facing = 'right', moment = 0) {
  const look = looks.get(slug)
  if (!look) throw new Error(`nobody called ${slug}`)
  const [view, mirrored] = VIEWS[way]
  const motion = clipsOf(look, view)[clip]
  if (!motion) throw new Error(`${slug} does not ${clip}`)
  return standing(x, y, acting(look, view, motion, moment), mirrored)
}

export function creature(slug: string, x: number, y: number, clip = 'idle', way: Facing = 'right', moment = 0) {
  const found = ANIMALS.find(one => one.slug === slug)
  if (!found) throw new Error(`no animal called ${slug}`)
  const [view, mirrored] = VIEWS[way]
  return standing(x, y, animal(found, view, clip, moment), mirrored)
}
