/** The order of delivery, and changes to the bus in the middle of one. */
import { afterEach, beforeEach, expect, expectTypeOf, test, vi } from 'vitest'
import { EventType, RedPointType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { TimerManager } from './TimerManager.ts'

const { GamePause, GameResume, RedPoint } = EventType
let heard: string[]

function listen(name: string, target: object, then?: () => void, type = GamePause) {
  const listener = () => {
    heard.push(name)
    then?.()
  }
  EventManager.regEvent(type, listener, target)
}

function fail() {
  throw new Error('broken')
}

beforeEach(() => {
  heard = []
  TimerManager.init()
  EventManager.init()
})
afterEach(() => vi.restoreAllMocks())

test('a delivery reaches listeners that are added on the way, and not those that are removed', () => {
  const leaving = {}
  listen('a', {}, () => listen('added', {}))
  listen('b', leaving, () => EventManager.unregEvent(GamePause, leaving))
  listen('removed', leaving)
  listen('c', {})
  listen('other event', leaving, undefined, GameResume)
  EventManager.sendEvent(GamePause)
  EventManager.sendEvent(GameResume)
  EventManager.unregAllEvent(leaving)
  EventManager.sendEvent(GameResume)
  expect(heard).toEqual(['a', 'b', 'c', 'added', 'other event'])
})

test('a listener gets its target and a typed payload, as often as it is registered', () => {
  const view = { channels: [] as RedPointType[] }
  function note(this: typeof view, channel: RedPointType) {
    this.channels.push(channel)
  }
  EventManager.regEvent(RedPoint, note, view)
  EventManager.regEvent(RedPoint, note, view)
  EventManager.regEvent(RedPoint, channel => expectTypeOf(channel).toEqualTypeOf<RedPointType>(), view)
  EventManager.sendEvent(RedPoint, RedPointType.Mail)
  expect(view.channels).toEqual([RedPointType.Mail, RedPointType.Mail])
  // @ts-expect-error: the callback needs another `this`
  EventManager.regEvent(RedPoint, note, {})
  // @ts-expect-error: the payload is missing
  EventManager.sendEvent(RedPoint, undefined, true)
  // @ts-expect-error: it carries nothing
  EventManager.sendEvent(GamePause, 1)
})

test('an event that is deferred during a flush waits for the next frame', () => {
  listen('pause', {}, () => EventManager.sendEvent(GameResume, undefined, true))
  listen('resume', {}, undefined, GameResume)
  EventManager.sendEvent(GamePause, undefined, true)
  expect(heard).toEqual([])
  TimerManager.doUpdate(0)
  expect(heard).toEqual(['pause'])
  TimerManager.doUpdate(0)
  expect(heard).toEqual(['pause', 'resume'])
})

test('a failing listener ends its delivery and fails the sender, and the bus goes on', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  listen('failing', {}, fail)
  listen('behind it', {})
  listen('resume', {}, undefined, GameResume)
  expect(() => EventManager.sendEvent(GamePause)).toThrow('broken')
  for (const type of [GamePause, GameResume] as const) {
    EventManager.sendEvent(type, undefined, true)
    TimerManager.doUpdate(0)
  }
  expect(heard).toEqual(['failing', 'failing', 'resume'])
  expect(errors).toHaveBeenCalledOnce()
})

test('a logout inside a flush lets nothing of it reach the old or the new listeners', () => {
  listen('logout', {}, () => {
    EventManager.init()
    listen('new', {}, undefined, GameResume)
  })
  listen('old', {})
  EventManager.sendEvent(GamePause, undefined, true)
  EventManager.sendEvent(GameResume, undefined, true)
  TimerManager.doUpdate(0)
  TimerManager.doUpdate(0)
  expect(heard).toEqual(['logout'])
})
