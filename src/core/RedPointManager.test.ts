/** How red points are counted. */
import { beforeEach, expect, test } from 'vitest'
import { EventType, RedPointType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { RedPointManager } from './RedPointManager.ts'

const { Task, Mail } = RedPointType

beforeEach(() => RedPointManager.init())

test('ids add up over calls of every form, and a switch overrules them until the next id', () => {
  // Were id 0 taken for a missing one, this would set the switch.
  RedPointManager.setRedPoint(Task, true, 0)
  RedPointManager.setRedPoint(Task, new Map([[9, { rp: true }]]))
  RedPointManager.setRedPoint(Task, { 9: true, 10: { rp: false } })
  // Ids 0 and 9 are on and 10 is off, so the channel counts 2. Keys are kept as text, so `9` and
  // `'9'` are one id.
  expect([undefined, 0, '9', 10].map(id => RedPointManager.getRedPoint(Task, id))).toEqual([2, 1, 1, 0])
  RedPointManager.setRedPoint(Task, true)
  expect(RedPointManager.getRedPoint(Task)).toBe(1)
  // Sets no id, but the count is taken anew from the stored ones, which the switch left alone: 1
  // becomes 2 again.
  RedPointManager.setRedPoint(Task, new Map())
  expect(RedPointManager.getRedPoint(Task)).toBe(2)
  expect(RedPointManager.getRedPoint(Mail)).toBe(0)
})

test('a group counts its own ids, until the channel is reset', () => {
  RedPointManager.setGroup(Task, 1, [7, 8])
  RedPointManager.setRedPoint(Task, { 1: true, 7: true, 8: true })
  // Key 1 names the group of 7 and 8; its own point isn't counted. Key 7 names no group.
  expect([1, 7].map(key => RedPointManager.getRedPoint(Task, key, true))).toEqual([2, 0])
  RedPointManager.reset(Task)
  RedPointManager.setRedPoint(Task, true, 7)
  expect(RedPointManager.getRedPoint(Task, 1, true)).toBe(0)
  expect(RedPointManager.getRedPoint(Task)).toBe(1)
})

test('only `update` tells the views, once and after the change', () => {
  const counts: number[] = []
  // Counts inside the handler: a message sent before the change would give 1, not 3.
  EventManager.regEvent(EventType.RedPoint, type => counts.push(RedPointManager.getRedPoint(type)), {})
  RedPointManager.setRedPoint(Mail, true, 1)
  RedPointManager.update(Mail, { 2: true, 3: true })
  expect(counts).toEqual([3])
})
