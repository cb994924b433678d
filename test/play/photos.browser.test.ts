/** The photo mode: a picture is downloaded, the map can be panned, and the main screen comes back. */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

/** Width and height stand behind the signature and the name of the first chunk. */
const sizeOf = (png: Buffer) => [png.readUInt32BE(16), png.readUInt32BE(20)]

test('the screen and the whole village are saved, and the map is where it was', async () => {
  const { page, player } = await enterVillage()
  const placeOfMap = () =>
    page.evaluate(async () => {
      const { x, y } = (await import('/src/map/mapMgr.ts')).mapMgr.layers.mapNode!
      return [Math.round(x), Math.round(y)]
    })
  const save = async () => {
    const [download] = await Promise.all([page.waitForEvent('download'), player.tap('CaptureWin', 'save')])
    return sizeOf(readFileSync(await download.path()))
  }
  await player.tap('MainWin', 'lb.capture')
  await player.sees('CaptureWin')
  const before = await placeOfMap()
  await page.mouse.move(200, 300)
  await page.mouse.down()
  await page.mouse.move(180, 300, { steps: 4 })
  await page.mouse.up()
  const panned = await placeOfMap()
  // The page shows two design pixels in each of its own.
  expect(before[0] - panned[0]).toBe(40)

  await player.tap('CaptureWin', 'capture')
  expect(await save()).toEqual([750, 1200])
  await player.reads('保存成功')
  await player.tap('CaptureWin', 'exit')
  await player.tap('CaptureWin', 'captureAll')
  await player.find('CaptureWin', 'save')
  expect(await save()).toEqual([1950, 1800])
  expect(await placeOfMap()).toEqual(panned)
  await player.tap('CaptureWin', 'exit')
  await player.tap('CaptureWin', 'exit')
  await player.find('MainWin', 'lb.capture')
})
