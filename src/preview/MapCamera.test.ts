/*
 * Drags a map with one finger under fake timers, lets go, and steps the engine by hand to see how
 * far the map still travels.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { MAP_H, MAP_W } from '../../map/geometry.ts'
import { Engine, Node, Scene } from '../engine/index.ts'
import { Input } from '../engine/input/Input.ts'
import { MapCamera } from './MapCamera.ts'

test.each([
  ['glides on after a flick, and comes to rest', 0, 300],
  ['stays where a finger has rested', 200, 0],
])('the map %s', (_, rest, way) => {
  vi.useFakeTimers()
  const map = Scene.addChild(new Node())
  onTestFinished(() => {
    vi.useRealTimers()
    map.destroy()
  })
  map.setSize(MAP_W, MAP_H)
  map.setAnchor(0, 0)
  map.addComponent(MapCamera).lookAt({ x: MAP_W / 2, y: MAP_H / 2 }, 1)

  Input.press(1, { x: 100, y: 500 })
  // Steps of 20 pixels every 20 milliseconds make 1000 pixels a second, and times the 0.3 seconds
  // of GLIDE_SECONDS that is a glide of about 300. A rest of 200 milliseconds outlasts FLICK_TIME,
  // so nothing is left to glide on.
  for (let x = 120; x <= 300; x += 20) {
    vi.advanceTimersByTime(20)
    Input.move(1, { x, y: 500 })
  }
  vi.advanceTimersByTime(rest)
  Input.release(1, { x: 300, y: 500 })
  const released = map.x
  for (let frame = 0; frame < 60; frame++) Engine.step(1 / 30)
  const rested = map.x
  Engine.step(1 / 30)
  // The distance may be off by less than 5, as the glide is cut at a low speed; the extra step
  // must not move the map at all.
  expect([rested - released, map.x]).toEqual([expect.closeTo(way, -1), rested])
})
