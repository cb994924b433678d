/** What a second tap does while the first is unanswered, and right after it. */
import { beforeEach, expect, test, vi } from 'vitest'
import { CSProtos, SCProtos } from '../../proto/generated/ProtoDefine.ts'
import { setUpNetwork } from '../../test/network/setUpNetwork.ts'
import { ask } from './ask.ts'
import { endSeries, isSecondTouch, once, singleTap } from './singleTap.ts'

const { SystemTime } = CSProtos
let now = 1000
beforeEach(() => void vi.spyOn(performance, 'now').mockImplementation(() => (now += 0.001)))

test('a payment runs again only when it is answered, and a double tap has passed', () => {
  const { ask, open, pass } = setUpNetwork()
  const socket = open()
  const pay = () => once('well 1', () => ask(SystemTime))
  expect([pay(), pay()]).toEqual([true, false])
  socket.say(SCProtos.SystemTime)
  expect(pay()).toBe(false)
  now += 500
  expect([pay(), once('well 2', () => {})]).toEqual([true, true])
  now += 3000
  expect(pay()).toBe(false)
  pass(5.1)
  expect([pay(), socket.sentIds.length]).toEqual([true, 3])
})

test('on a slow line it is not paid twice, and can be tried again once no answer can come', () => {
  const { open, pass } = setUpNetwork()
  const socket = open()
  const pay = () => {
    now += 500
    return once('mill 1', () => ask(CSProtos.TruckUpgrade, { id: 1 }))
  }
  expect(pay()).toBe(true)
  pass(6)
  expect(pay()).toBe(false)
  ask(SystemTime, {})
  socket.say(SCProtos.SystemTime)
  expect(pay()).toBe(true)
})

test('one that failed at once, or threw, can be tried again', () => {
  const { ask } = setUpNetwork()
  expect(() =>
    once('gate', () => {
      throw new Error('stuck')
    }),
  ).toThrow('stuck')
  now += 500
  expect(once('gate', () => ask(SystemTime))).toBe(true)
  now += 500
  expect(once('gate', () => {})).toBe(true)
})

test('a double tap is two touches of one place in a short time', () => {
  setUpNetwork()
  const touch = (timeStamp: number, clientX = 100) => ({ timeStamp, clientX, clientY: 100 })
  expect(isSecondTouch(touch(0))).toBe(false)
  singleTap('well', () => {})(undefined)
  expect([touch(200, 110), touch(250, 300), touch(500)].map(isSecondTouch)).toEqual([true, false, false])
})

test('who taps a story to its end goes on for a moment, and presses nothing with it', () => {
  const touch = (timeStamp: number, clientX = 100) => ({ timeStamp, clientX, clientY: 100 })
  const end = (tappedAt: number, closedAt = tappedAt) => {
    isSecondTouch(touch(tappedAt))
    now = closedAt
    endSeries()
  }
  end(10_000)
  expect([10_300, 10_800, 11_450].map(each => isSecondTouch(touch(each)))).toEqual([true, true, true])
  expect(isSecondTouch(touch(12_200))).toBe(false)

  end(20_000)
  expect([touch(20_100, 300), touch(20_200)].map(isSecondTouch)).toEqual([false, false])

  // A slow phone still shows the story when the next tap is made.
  end(30_000, 32_600)
  expect([31_000, 32_900, 33_700].map(each => isSecondTouch(touch(each)))).toEqual([true, true, false])
})
