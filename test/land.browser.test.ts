import { expect, test } from 'vitest'
import { openPage } from './browser/openPage.ts'

test('nothing shines through the land at any scale, also when it is built a second time', async () => {
  const page = await openPage('/tools/browser/blank.html')
  const leaks = await page.evaluate(async () => {
    const { Assets, Engine, Node, Scene, TileMap, TileMapAsset } = await import('/src/engine/index.ts')
    await Engine.start()
    Engine.pause()
    async function build() {
      const built = Scene.addChild(new Node()).addComponent(TileMap)
      built.asset = await Assets.load('tilemap/map', TileMapAsset)
      await built.allLoaded
      Engine.step(0)
      return built
    }
    const first = await build()
    first.node.destroy()
    Engine.step(0)
    const map = await build()
    const { renderer } = Engine
    const { gl } = renderer
    function pictureOn(color: number) {
      const pixels = new Uint8Array(gl.drawingBufferWidth * gl.drawingBufferHeight * 4)
      renderer.background.color = color
      renderer.render(renderer.lastObjectRendered)
      gl.readPixels(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight, gl.RGBA, gl.UNSIGNED_BYTE, pixels)
      return pixels
    }
    function leaksAt(scale: number) {
      map.node.setScale(scale)
      map.node.setPosition(375 - 9800.3 * scale, 667 - 5600.7 * scale)
      Engine.step(0)
      const onWhite = pictureOn(0xffffff)
      return pictureOn(0x000000).filter((value, index) => onWhite[index] - value > 8).length
    }
    const showOnly = (...names: string[]) => {
      for (const part of map.node.children) part.active = names.includes(part.name)
    }
    const scales = [0.35, 0.61, 1.1, 1.3, 2.6]

    showOnly('water', 'earth', 'bank')
    const land = scales.map(leaksAt)
    showOnly('earth')
    const earth = map.getLayer('earth')!
    // Without its water the river must show as a leak, or this test could see none.
    const riverLeaks = leaksAt(0.35) > 0
    const grass = earth.getTile(57, 66)
    for (let y = 0; y < 140; y++) for (let x = 0; x < 140; x++) earth.setTile(x, y, grass)
    return { land, riverLeaks, lawn: scales.map(leaksAt) }
  })
  expect(leaks).toEqual({ land: [0, 0, 0, 0, 0], riverLeaks: true, lawn: [0, 0, 0, 0, 0] })
})
