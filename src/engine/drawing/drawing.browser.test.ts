import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'

const openCanvas = () => openPage('/tools/browser/blank.html', { viewport: { width: 750, height: 1200 } })

test('sprites: slices, parts, flips, tint and materials', async () => {
  const page = await openCanvas()
  const seen = await page.evaluate(async () => {
    const { GlowMaterial, SpotlightMaterial, Sprite } = await import('/src/engine/index.ts')
    const { startCanvas } = await import('/tools/browser/page/startCanvas.ts')
    const { node, picture, colorsAt } = await startCanvas()
    const sprite = node.addComponent(Sprite)
    const row = (...xs: number[]) => colorsAt(xs.map(x => [x, 0]))
    const seen: Record<string, string> = {}

    sprite.picture = picture('red', 'lime', 'lime', 'blue')
    seen.raw = row(-25, -15, 5, 15, 25)
    sprite.flipX = true
    seen.flipped = row(-15, 15)
    sprite.flipX = false
    sprite.gray = true
    seen.gray = row(-15, 5)
    sprite.gray = false
    node.color = 0xff00ff
    seen.tinted = row(-15, 5)
    node.color = 0xffffff
    sprite.material = Object.assign(new GlowMaterial(), { glowColor: 0xffff00, glowColorSize: 0.5 })
    seen.glowing = row(-45, -21, -15)
    sprite.material = undefined

    sprite.sizeMode = 'custom'
    node.setSize(200, 100)
    sprite.picture = { ...sprite.picture, cuts: [15, 0, 15, 0] }
    seen.sliced = row(-95, -85, 85, 95)
    sprite.region = { x: 20, y: 0, width: 20, height: 40 }
    seen.part = row(-50, 50)
    const hole = { centerUV: { x: 0.25, y: 0.25 }, contentSize: { width: 200, height: 100 }, radius: 20 }
    sprite.material = Object.assign(new SpotlightMaterial(), hole)
    seen.spotlight = colorsAt([
      [-50, 25],
      [-35, 25],
      [-50, 10],
      [-25, 25],
      [-50, -25],
    ])
    return seen
  })
  expect(seen).toEqual({
    raw: '000 f00 0f0 00f 000',
    flipped: '00f f00',
    gray: '444 999',
    tinted: 'f00 000',
    glowing: '000 ff0 f00',
    sliced: 'f00 0f0 0f0 00f',
    part: '0f0 00f',
    spotlight: '000 000 000 0f0 0f0',
  })
})

test('skeletons: what is drawn follows bones, pictures, order and the node from frame to frame', async () => {
  const page = await openCanvas()
  const seen = await page.evaluate(async () => {
    const { AtlasAsset, Engine, Skeleton, SkeletonAsset } = await import('/src/engine/index.ts')
    const { startCanvas } = await import('/tools/browser/page/startCanvas.ts')
    const { node, picture, colorsAt } = await startCanvas()
    const atlas = new AtlasAsset('atlas', { sheets: 0, frames: {} }, [])
    for (const color of ['red', 'white', 'blue']) atlas.frames.set(color, picture(color))
    const skeleton = node.addComponent(Skeleton)
    skeleton.asset = new SkeletonAsset(
      'figure',
      {
        atlases: [],
        bounds: [0, 0, 1, 1],
        bones: [{ name: 'body' }, { name: 'arm', parent: 'body' }],
        slots: [
          { name: 'body', bone: 'body', picture: 'red' },
          { name: 'arm', bone: 'arm', picture: 'white', tint: 0x00ffff },
        ],
        animations: {
          reach: {
            seconds: 4,
            bones: {
              arm: {
                x: [
                  [0, 0],
                  [1, 100],
                ],
              },
            },
            slots: {
              arm: {
                picture: [
                  [0, 'white'],
                  [2, ''],
                  [3, 'blue'],
                ],
              },
            },
          },
          turn: { seconds: 1, order: ['arm', 'body'] },
        },
      },
      [atlas],
    )
    const after = (change: () => unknown) => {
      change()
      return colorsAt([
        [0, 0],
        [100, 0],
      ])
    }
    return [
      after(() => skeleton.play('reach')),
      ...[1, 1, 1].map(seconds => after(() => Engine.step(seconds))),
      after(() => skeleton.play('turn')),
      after(() => node.setPosition(node.x + 100, node.y)),
      after(() => Object.assign(node, { opacity: 0 })),
    ]
  })
  expect(seen).toEqual(['0ff 000', 'f00 0ff', 'f00 000', 'f00 00f', 'f00 000', '000 f00', '000 000'])
})
