import { expect, test } from 'vitest'
import { Engine, Node, Scene, Screen } from '../../engine/index.ts'
import { loadingBG } from './loadingBG.ts'

test('pages of different widths go round without a gap, and never leave the left edge bare', () => {
  const landscape = Scene.addChild(new Node())
  const layout = landscape.addChild(new Node('layout'))
  for (const [name, x, width] of [
    ['page1', 0, 800],
    ['page2', 800, 1250],
    ['page3', 2050, 950],
  ] as const) {
    Object.assign(layout.addChild(new Node(name)), { x, width })
  }
  landscape.addComponent(loadingBG)

  for (let frame = 0; frame < 310; frame++) {
    Engine.step(0.2)
    const [first, second, third] = layout.children.toSorted((a, b) => a.x - b.x)
    expect([second.x, third.x]).toEqual([first.x + first.width, second.x + second.width])
    expect(first.x).toBeLessThanOrEqual(0)
    expect(second.x).toBeGreaterThanOrEqual(0)
  }
  expect(layout.children[0].x).toBe(-200)
})

test('wide screens show the lane in place of the meadow, also when a tablet is turned', () => {
  const landscape = Scene.addChild(new Node())
  const page = landscape.addChild(new Node('layout')).addChild(new Node('page1'))
  const [meadow, lane] = ['meadow', 'lane'].map(name => page.addChild(new Node(name)))
  const shown = (width: number, height: number) => {
    Screen.fit({ width, height })
    return [meadow, lane].filter(each => each.active).map(each => each.name)
  }
  shown(390, 844)
  landscape.addComponent(loadingBG)

  expect(shown(390, 844)).toEqual(['meadow'])
  expect(shown(820, 1180)).toEqual(['lane'])
  expect(shown(600, 960)).toEqual(['meadow'])
})
