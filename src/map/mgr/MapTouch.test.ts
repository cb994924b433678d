/** Which fingers tap the map, and which move it. */
import { expect, test, vi } from 'vitest'
import { Input, Node, Scene } from '../../engine/index.ts'
import { GuideData } from '../../module/guide/GuideData.ts'
import { MapTouch } from './MapTouch.ts'

test.each([
  ['a drag moves the map', 40, true, ['move']],
  ['a trembling finger moves it a little, and taps', 8, true, ['move', 'tap']],
  ['in the tutorial, a drag does nothing', 40, false, []],
  ['in the tutorial, a trembling finger taps', 8, false, ['tap']],
])('%s', (_, way, isTutorialOver, expected) => {
  vi.spyOn(GuideData, 'guideFinish', 'get').mockReturnValue(isTutorialOver)
  const done: string[] = []
  const mapNode = Scene.addChild(new Node('map'))
  mapNode.setAnchor(0, 0)
  mapNode.setSize(500, 500)
  const touch = new MapTouch({
    layers: { mapNode },
    overlays: { hideArrowNode() {} },
    camera: { moveMap: () => done.push('move') },
    taps: { endLongPress() {}, tap: () => done.push('tap') },
  } as never)
  touch.enableMapTouch()
  Input.press(1, { x: 100, y: 100 })
  Input.move(1, { x: 100 + way, y: 100 })
  Input.release(1, { x: 100 + way, y: 100 })
  mapNode.destroy()
  expect(done).toEqual(expected)
})
