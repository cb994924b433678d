/*
 * Opens the preview page in a real browser and checks the drawn land, first by its pixels and then
 * by how it moves under touch and wheel. Both tests start from `openVillage`, which waits until
 * the page is ready and pauses the engine. What is passed to `page.evaluate` runs inside the page,
 * where `preview` exists but the test's own variables do not, so only plain data comes back.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { SCENERY } from '../map/geometry.ts'
import { openPage } from './browser/openPage.ts'

async function openVillage() {
  const page = await openPage('/preview.html')
  await page.waitForSelector('body[data-ready=all]', { state: 'attached' })
  // With the engine paused nothing moves by itself, so two pictures taken one after the other
  // differ only in what the test changed.
  await page.evaluate(() => preview.engine.pause())
  return page
}

const viewOf = (page: Page) => page.evaluate(() => ({ ...preview.village.map.view, scale: preview.village.node.scale }))

test('nothing shines through the land at any scale, also when it is built a second time', async () => {
  const page = await openVillage()
  await page.evaluate(() => preview.rebuild())
  const leaks = await page.evaluate(() => {
    const { engine, village } = preview
    const { renderer } = engine
    const { gl } = renderer
    // Draws the last scene again on another background. The pixels are read straight after the
    // drawing, as WebGL may clear its buffer once the page has been shown.
    function pictureOn(color: number) {
      const pixels = new Uint8Array(gl.drawingBufferWidth * gl.drawingBufferHeight * 4)
      renderer.background.color = color
      renderer.render(renderer.lastObjectRendered)
      gl.readPixels(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight, gl.RGBA, gl.UNSIGNED_BYTE, pixels)
      return pixels
    }
    // Covered land looks the same on both backgrounds, so its difference is 0; a gap is 255 on
    // white and 0 on black. Differences up to 8 are let pass. The count is of colour channels, not
    // pixels, and the uneven position keeps tile edges off whole pixels.
    function leaksAt(scale: number) {
      village.camera.lookAt({ x: 9800.3, y: 5600.7 }, scale)
      engine.step(0)
      const onWhite = pictureOn(0xffffff)
      return pictureOn(0x000000).filter((value, index) => onWhite[index] - value > 8).length
    }
    const showOnly = (...names: string[]) => {
      for (const part of village.node.children) part.active = names.includes(part.name)
    }
    const scales = [0.35, 0.61, 1.1, 1.3, 2.6]

    showOnly('water', 'earth', 'bank')
    const land = scales.map(leaksAt)
    showOnly('earth')
    const earth = village.map.getLayer('earth')!
    // Without its water the river must show as a leak, or this test could see none.
    const riverLeaks = leaksAt(0.35) > 0
    // Overwrites all 140 by 140 tiles with the grass found at 57, 66, so the earth layer alone has
    // to cover the view. It comes last because the river is gone afterwards.
    const grass = earth.getTile(57, 66)
    for (let y = 0; y < 140; y++) for (let x = 0; x < 140; x++) earth.setTile(x, y, grass)
    return { land, riverLeaks, lawn: scales.map(leaksAt) }
  })
  expect(leaks).toEqual({ land: [0, 0, 0, 0, 0], riverLeaks: true, lawn: [0, 0, 0, 0, 0] })
})

test('the land follows a finger, two fingers and the wheel, and never shows its edge', async () => {
  const page = await openVillage()
  const session = await page.context().newCDPSession(page)
  /** Each step lists the fingers in page pixels, which are two design pixels wide. */
  async function touch(...steps: number[][][]) {
    for (const [index, fingers] of steps.entries()) {
      // A finger's place in the list is its id, so the fingers must keep their order from step to
      // step.
      const touchPoints = fingers.map(([x, y], id) => ({ x, y, id }))
      await session.send('Input.dispatchTouchEvent', { type: index ? 'touchMove' : 'touchStart', touchPoints })
    }
    await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    return viewOf(page)
  }

  const start = await viewOf(page)
  const dragged = await touch([[200, 300]], [[170, 330]], [[140, 345]])
  // The finger went 60 pixels left and 45 down, which is 120 and 90 in design pixels; divided by
  // the scale this is the way of the view. Its y grows upwards, so dragging down raises it.
  expect([dragged.x - start.x, dragged.y - start.y]).toEqual([120, 90].map(way => expect.closeTo(way / start.scale, 0)))

  const pinched = await touch(
    [
      [100, 300],
      [200, 300],
    ],
    [
      [75, 300],
      [225, 300],
    ],
    [
      [50, 300],
      [250, 300],
    ],
  )
  // The fingers go from 100 to 200 pixels apart, so the scale doubles. Their middle stays at page
  // pixel 150, design pixel 300, and the spot of land under it must stay there too.
  expect(pinched.scale).toBeCloseTo(start.scale * 2)
  expect(pinched.x + 300 / pinched.scale).toBeCloseTo(dragged.x + 300 / dragged.scale, 0)

  await page.mouse.move(200, 400)
  // Both turns of the wheel go far beyond the limits, so the scale has to stop at 2.6 and at 0.35.
  // It is polled because the page handles the wheel in its own time.
  for (const [delta, scale] of [
    [-5000, 2.6],
    [5000, 0.35],
  ]) {
    await page.mouse.wheel(0, delta)
    await expect.poll(async () => (await viewOf(page)).scale).toBe(scale)
  }
  // At the smallest scale, three long swipes to the lower right push the view against the left and
  // the top edge, where it must stop.
  for (let swipe = 0; swipe < 3; swipe++) await touch([[10, 300]], [[370, 660]])
  const corner = await viewOf(page)
  expect([corner.x, corner.y + corner.height]).toEqual([SCENERY.left, SCENERY.top].map(edge => expect.closeTo(edge)))
})
