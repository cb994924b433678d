/** The pictures that effects use, each once, under names made from their content. */
import { createHash } from 'node:crypto'
import type { Picture } from '../../baking/Picture.ts'
import type { Effect, Layer } from './Effect.ts'

/**
 * Hashes everything that describes the picture, its field and scale as well as its SVG. Slots
 * refer to their frames by this name too, so both must go through here.
 */
export const frameName = (picture: Picture) =>
  createHash('sha1').update(JSON.stringify(picture)).digest('hex').slice(0, 8)

const picturesOf = ({ picture, children = [] }: Layer): Picture[] => [
  ...(picture ? [picture] : []),
  ...children.flatMap(picturesOf),
]

export function framesOf(effects: Effect[]): Record<string, Picture> {
  const layers = effects.flatMap(effect => Object.values(effect.animations)).flatMap(scene => scene.layers)
  // Equal pictures get equal names, so one that several layers share ends up as a single entry.
  return Object.fromEntries(layers.flatMap(picturesOf).map(picture => [frameName(picture), picture]))
}
