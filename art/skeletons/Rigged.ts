/** A skeleton with the drawings that its slots name, before it is known which atlas they go to. */
import type { SkeletonData } from '../../src/engine/formats/SkeletonData.ts'
import type { Field } from '../baking/Picture.ts'
import type { Sprites } from '../sprites/Sprite.ts'

export interface Rigged {
  data: Omit<SkeletonData, 'atlases'>
  sprites: Sprites
}

export const rounded = (value: number, places = 2) => Math.round(value * 10 ** places) / 10 ** places || 0

export const boundsOf = (field: Field, scale: number) =>
  field.map(value => Math.round(value * scale)) as SkeletonData['bounds']
