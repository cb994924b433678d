/** A whole building from its plan: a plot with volumes and props. */
import { at } from '../kit/index.ts'
import { frame, shadow } from '../kit/iso.ts'
import { inOrder } from './order.ts'
import type { Prop } from './shed.ts'
import { sprite } from './sprite.ts'
import { type Volume, volume } from './volume.ts'
import { type YardKind, yard } from './yard.ts'

export interface Plan {
  w: number
  l: number
  yard?: YardKind | 'none'
  volumes: Volume[]
  /** Flat things on the ground, under all shadows: ponds, lawns. */
  ground?: Prop[]
  props?: Prop[]
  /** Greenery that gets no contour. */
  green?: Prop[]
  seed?: number
}

/** Where a block stands in the drawing order among the props, which go by x + y. */
const depth = ([x0, y0, x1, y1]: Volume['box']) => Math.min(x1 + y1 - 0.45, (x0 + x1 + y0 + y1) / 2 + 0.4)

const point = ([x, y]: Prop): Volume['box'] => [x, y, x, y]

export function building(plan: Plan) {
  const f = frame(plan.w, plan.l)
  const seed = plan.seed ?? 1
  const ground = plan.yard === 'none' ? '' : yard(f, plan.yard ?? 'earth', seed)
  const shadows = plan.volumes.map(({ box: [x0, y0, x1, y1], storeys = 1 }) =>
    shadow(f, x0, y0, x1, y1, Math.min(0.14 + 0.08 * storeys, plan.w - x1 + 0.12)),
  )
  const place = ([x, y, svg]: Prop) => at(...f(x, y), svg)
  const things = inOrder([
    ...plan.volumes.map(v => ({ box: v.box, z: v.z, depth: depth(v.box), svg: volume(f, { seed: plan.seed, ...v }) })),
    ...(plan.props ?? []).map(prop => ({ box: point(prop), depth: prop[0] + prop[1], svg: place(prop) })),
  ])
  const body = things.map(thing => thing.svg).join('')
  return (
    sprite(body, ground + (plan.ground ?? []).map(place).join('') + shadows.join('')) +
    (plan.green ?? []).map(place).join('')
  )
}
