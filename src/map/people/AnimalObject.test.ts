/** The ways of an animal. */
import { expect, test, vi } from 'vitest'
import { freshPeople } from '../../../test/player/freshPeople.ts'
import { AnimalObject } from './AnimalObject.ts'

const HOME = { x: 55, y: 65 }

test.each([
  ['to and fro until its passes are used', { x: 56, y: 65 }, [55, 56, 56, 55, 55, 56, 56, 55]],
  ['nowhere when the other end cannot be reached', { x: 5, y: 5 }, [55, 55]],
])('a round goes %s', (_, end, reached) => {
  const { pass } = freshPeople()
  const dog = new AnimalObject(1, HOME.x, HOME.y)
  const reach = vi.spyOn(dog, 'reachTilePos')
  dog.doWalkCircle([HOME, end], 2)
  pass(25)
  expect(reach.mock.calls.map(([x]) => x)).toEqual(reached)
  expect(dog.node.spine?.animation).not.toMatch('walk')
})

test('actions run in the order of the list', () => {
  const { pass } = freshPeople()
  const dog = new AnimalObject(1, HOME.x, HOME.y)
  dog.doWalkToTilePos(56, 65)
  dog.doWaitTime(2)
  pass(1.9)
  expect(dog.node.spine?.animation).toBe('idle_t')
  pass(0.4)
  expect(dog.node.spine?.animation).toBe('walk_rt')
})

test('a standing hen faces down, pecks now and then, and takes no round of one tile', () => {
  const { pass } = freshPeople()
  const hen = new AnimalObject(2, HOME.x, HOME.y)
  hen.doWalkCircle([{ x: 56, y: 65 }], 9)
  hen.doWaitTime(1)
  const seen = [2, 1.5, 1].map(seconds => {
    pass(seconds)
    return hen.node.spine?.animation
  })
  expect([...seen, hen.node.scaleX, hen.tile]).toEqual(['idle_t', 'peck', 'idle_t', -0.4, HOME])
})
