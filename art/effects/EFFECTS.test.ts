/** What the eye misses in a still picture: jumps in loops, and leftovers at an end. */
import { expect, test } from 'vitest'
import { valueAt } from '../../src/engine/skeleton/valueAt.ts'
import { EFFECTS } from './EFFECTS.ts'
import { framesOf } from './making/framesOf.ts'
import { skeletonOf } from './making/skeletonOf.ts'

const LOOPS = /arrow|light|SpineBtn|select|btnEffect|ribbon/
/** The game takes these away when they have played. */
const REMOVED = /upgrade|card\/ck|flip|frame|skillFlash|goldUp|change/

const effects = Object.values(EFFECTS).flatMap(family => Object.entries(family))

/** For each animation, all that is to be seen at a share of its length: values by slot, bone and channel. */
function seen(path: string, share: number) {
  const { bones, slots, animations } = skeletonOf(new Map(effects).get(path)!(), '')
  const parents = new Map(bones.map(({ name, parent }) => [name, parent]))
  const chain = (bone?: string): string[] => (bone ? [bone, ...chain(parents.get(bone))] : [])
  return Object.entries(animations).flatMap(([name, animation]) =>
    slots.flatMap(slot => {
      const tracks = [
        animation.slots?.[slot.name] ?? { alpha: [[0, 0]] },
        ...chain(slot.bone).map(bone => animation.bones?.[bone] ?? {}),
      ]
      const values = tracks
        .flatMap(track => Object.entries(track))
        .map(([channel, keys]) => ({ channel, value: valueAt(keys, share * animation.seconds) }))
      const hidden = values.some(({ channel, value }) => /alpha|scale/.test(channel) && value === 0)
      return hidden ? [] : values.map(({ channel, value }) => `${name} ${slot.name} ${channel} ${value + 0}`)
    }),
  )
}

const pathsLike = (pattern: RegExp) => effects.map(([path]) => path).filter(path => pattern.test(path))

test.each(pathsLike(LOOPS))('%s ends as it begins', path => {
  expect(seen(path, 0.6)).not.toEqual([])
  expect(seen(path, 1)).toEqual(seen(path, 0))
})

test.each(pathsLike(REMOVED))('%s leaves nothing behind', path => {
  expect(seen(path, 0.6)).not.toEqual([])
  expect(seen(path, 1)).toEqual([])
})

test.each(Object.entries(EFFECTS))('%s holds the pictures of its skeletons, though drawn apart', (atlas, family) => {
  const frames = framesOf(Object.values(family).map(effect => effect()))
  const slots = Object.values(family).flatMap(effect => skeletonOf(effect(), atlas).slots)
  expect(slots.filter(slot => !(slot.picture! in frames))).toEqual([])
})
