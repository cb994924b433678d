/** The photo mode: a picture is downloaded, the map can be panned, and the main screen comes back. */
import { readFileSync } from 'node:fs'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

/** Where the village's name stands in a framed picture of the screen. */
const NAME = { left: 160, top: 1100, width: 240, height: 36 }

/** The largest step between two neighbours in a row, of 255. A name that is drawn for half as many pixels has 88. */
async function sharpnessOf(png: Buffer) {
  const { data, info } = await sharp(png).extract(NAME).grayscale().raw().toBuffer({ resolveWithObject: true })
  const steps = Array.from(data, (value, i) => (i % info.width ? Math.abs(value - data[i - 1]) : 0))
  return Math.max(...steps)
}

test('the screen and the whole village are saved, and the map is where it was', async () => {
  const { page, player } = await enterVillage()
  const placeOfMap = () =>
    page.evaluate(async () => {
      const { x, y } = (await import('/src/map/mapMgr.ts')).mapMgr.layers.mapNode!
      return [Math.round(x), Math.round(y)]
    })
  const save = async () => {
    const [download] = await Promise.all([page.waitForEvent('download'), player.tap('CaptureWin', 'save')])
    const png = readFileSync(await download.path())
    const { width, height } = await sharp(png).metadata()
    return { size: [width, height], png }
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
  const screen = await save()
  expect(screen.size).toEqual([750, 1200])
  expect(await sharpnessOf(screen.png)).toBeGreaterThan(130)
  await player.reads('保存成功')
  await player.tap('CaptureWin', 'exit')
  await player.tap('CaptureWin', 'captureAll')
  await player.find('CaptureWin', 'save')
  expect((await save()).size).toEqual([1950, 1800])
  expect(await placeOfMap()).toEqual(panned)
  await player.tap('CaptureWin', 'exit')
  await player.tap('CaptureWin', 'exit')
  await player.find('MainWin', 'lb.capture')
})

test('an app writes the file once, and asks for the album while the phone keeps it closed', async () => {
  const { page, player } = await enterVillage()
  /** The calls of the page's native side since the last time; of a payload only its path. */
  const calls = (album: { denied: boolean }) =>
    page.evaluate(async album => {
      const { ScriptedNative } = await import('/test/native/ScriptedNative.ts')
      const { Scripts } = await import('/test/native/Scripts.ts')
      const last = globalThis.HandlerMgr as InstanceType<typeof ScriptedNative> | undefined
      ScriptedNative.install(Scripts.gallery(album), Scripts.sharing({ capturePath: '/pictures' }))
      const saving = last?.calls.filter(({ name }) => name.startsWith('utils.save')) ?? []
      return saving.map(({ name, payload }) => {
        const { path, data } = payload.startsWith('{') ? JSON.parse(payload) : { path: payload, data: '' }
        return [name, path.replace(/\d+/, 'TIME'), atob(data).slice(1, 4)]
      })
    }, album)
  await calls({ denied: true })
  await player.tap('MainWin', 'lb.capture')
  await player.tap('CaptureWin', 'capture')
  await player.tap('CaptureWin', 'save')
  await player.reads('您未开启保存图片到相册的权限')
  await player.tap('NotifyWin', 'sure')
  await player.leaves('NotifyWin')
  const file = '/pictures/TIME.png'
  expect(await calls({ denied: false })).toEqual([
    ['utils.save.img.file', file, 'PNG'],
    ['utils.save.img.gallery', file, ''],
    ['utils.save.img.permission', '', ''],
  ])
  await player.tap('CaptureWin', 'save')
  await player.reads('保存成功')
  await player.tapTwice('CaptureWin', 'save')
  expect(await calls({ denied: false })).toEqual([['utils.save.img.gallery', file, '']])
})
