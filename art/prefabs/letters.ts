/** How text looks in prefabs. */
import type { LabelLook } from '../../src/engine/formats/PrefabData.ts'
import { C } from '../palette.ts'

/** On the map and on colour. */
export const bright = (size: number, edge: string = C.ink): LabelLook => ({
  face: 'heavy',
  size,
  color: C.white,
  edge: [edge, size < 26 ? 5 : 7],
})

/** On paper. */
export const inked = (size: number): LabelLook => ({ face: 'body', size, color: C.ink })

export const COUNTDOWN: LabelLook = { ...bright(25), ticking: true }
