/** Sizes that follow from age and build: how tall, how wide, where the limbs hang. */
import { n } from '../kit/index.ts'
import type { Look } from './look.ts'

export interface Body {
  /** Scale of the whole person, and of the head on top of that. */
  size: number
  head: number
  /** Half widths of the trunk. */
  shoulder: number
  belly: number
  hem: number
  /** Thickness of arms and legs. */
  limb: number
}

const BUILDS = {
  slim: { shoulder: 24, belly: 24, hem: 25, limb: 0.92 },
  normal: { shoulder: 27, belly: 28, hem: 28, limb: 1 },
  stout: { shoulder: 30, belly: 36, hem: 34, limb: 1.08 },
  strong: { shoulder: 34, belly: 31, hem: 28, limb: 1.2 },
}
const AGES = {
  child: { size: 0.8, head: 1.1 },
  young: { size: 0.95, head: 1.02 },
  adult: { size: 1, head: 1 },
  old: { size: 0.95, head: 1 },
}

export const bodyOf = (look: Look): Body => ({ ...BUILDS[look.build ?? 'normal'], ...AGES[look.age ?? 'adult'] })

/** The trunk from the shoulders (y -62) to the hips (y 0), or further down for gowns and coats. */
export function trunk({ shoulder, belly, hem }: Body, length = 0) {
  const end = length ? hem + 4 + length * 0.12 : hem
  const side = (s: number) => [n(s * (shoulder - 2)), n(s * shoulder), n(s * belly), n(s * (end + (s > 0 ? 1 : 0)))]
  const [l0, l1, l2, l3] = side(-1)
  const [r0, r1, r2, r3] = side(1)
  const low = length
  return `M-15 -62C${l0} -60 ${l1} -50 ${l1} -42C${l2} -30 ${l2} -14 ${l3} ${low}C-20 ${low + 7} 20 ${low + 7} ${r3} ${low}C${r2} -14 ${r2} -30 ${r1} -42C${r1} -52 ${r0} -60 16 -62C8 -65 -8 -65 -15 -62Z`
}
