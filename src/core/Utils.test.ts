/** The utilities that need no picture on a screen. */
import { afterEach, expect, test, vi } from 'vitest'
import { ScriptedNative } from '../../test/native/ScriptedNative.ts'
import { Scripts } from '../../test/native/Scripts.ts'
import { SpriteNode } from './SpriteNode.ts'
import { TimerManager } from './TimerManager.ts'
import { Utils } from './Utils.ts'
import { driveMount } from './utils/driveMount.ts'

// Without this, the fixed `Math.random` of one case would reach the tests after it.
afterEach(() => vi.restoreAllMocks())

test.each([
  [0, true, -2],
  [0.999, true, 2],
  [0.75, false, 1],
])('a draw of %f from -2 to 2 (whole: %s) is %f', (draw, whole, expected) => {
  vi.spyOn(Math, 'random').mockReturnValue(draw)
  // A whole draw counts both ends: 0.999 gives floor(0.999 * 5) = 4, hence -2 + 4 = 2. Unrounded,
  // 0.75 gives -2 + 0.75 * 4 = 1.
  expect(Utils.randomFromTo(-2, 2, whole)).toBe(expected)
})

test('a segment meets a polygon on its first crossed edge, the closing one included', () => {
  const at = (x: number, y: number) => ({ x, y })
  const square = [at(0, 0), at(4, 0), at(4, 4), at(0, 4)]
  // The segment crosses the square at x = 0 and x = 4. The edge from (4, 0) to (4, 4) comes
  // earlier in the list, so it wins although (0, 2) lies nearer to the start.
  expect(Utils.linePolygon(at(-2, 2), at(6, 2), square)).toEqual(at(4, 2))
  expect(Utils.linePolygon(at(-2, 2), at(2, 2), square)).toEqual(at(0, 2))
  expect(Utils.linePolygon(at(1, 1), at(2, 2), square)).toBeUndefined()
})

test('a fade of a mount reaches its target in the given frames, and replaces the one before', () => {
  const mount = new SpriteNode('')
  driveMount(mount, 'changealpha', '255|0|10')
  driveMount(mount, 'changealpha', '0|90|3')
  const opacities = [1, 2, 3, 4].map(() => {
    // One frame of the fade: 90 over 3 frames adds 30 each time, and the fourth update shows that
    // the opacity stays at its target.
    TimerManager.doUpdate(1 / 30)
    return mount.opacity
  })
  expect(opacities).toEqual([30, 60, 90, 90])
})

test.each([
  ['with an album', Scripts.gallery(), undefined, [true]],
  ['whose album refuses', Scripts.gallery({ saves: false }), undefined, [false]],
  ['without an album', {}, false, []],
])('saving in an app %s', (_, script, answer, expected) => {
  const native = ScriptedNative.install(script)
  const told: boolean[] = []
  const answered = Utils.saveImgToGallery('a.png', ok => told.push(ok))
  // Comes before the check, so that a failed expectation does not leave the scripted app to later
  // tests.
  native.uninstall()
  expect([answered, told]).toEqual([answer, expected])
})
