/** The utilities that show or take pictures, with the real assets. */
import { expect, test } from 'vitest'
import { openScreens } from '../../test/browser/openScreens.ts'

/**
 * Functions given to `page.evaluate` run in the browser and can't reach this module's imports, so
 * the utilities are put on `globalThis` there. It has to be `var`, as `let` and `const` add no
 * property to the type of `globalThis`.
 */
declare global {
  var Utils: typeof import('./Utils.ts').Utils
}

/**
 * The sizes are part of the expectations below: the cell's top edge lies at 400, and 210 pixels
 * give each of 21 modules 10.
 */
const SCREEN = `<component screen="yes" layout="stack">
  <graph name="cell" color="#ff0000" width="100" height="60" at="left top" shift="10 400"/>
  <graph name="tip" color="#00ff00" width="300" height="100" at="right bottom"/>
  <graph name="code" width="210" height="210" at="right top"/>
</component>`

async function open() {
  const player = await openScreens({ Win: SCREEN })
  await player.page.evaluate(async () => {
    globalThis.Utils = (await import('/src/core/Utils.ts')).Utils
    const { ResManager } = await import('/src/core/ResManager.ts')
    await new Promise<void>(resolve => ResManager.preloadAllRes(resolve))
  })
  return player
}

test('a picture is fitted into its view, and a working building is ready when its good hangs on it', async () => {
  const { page } = await open()
  const seen = await page.evaluate(async () => {
    const first = Utils.change2Image(at('cell'), 'texture/else/mapmask')
    const image = Utils.change2Image(at('cell'), 'texture/smallitem/item10001')
    // The picture loads after the call has returned, so its height can be measured only once there
    // is a sprite.
    while (!image.sprite) await new Promise(resolve => setTimeout(resolve, 20))
    // The mount is measured inside the callback, so a good that was hung on it later would give
    // false.
    const good = await new Promise(resolve =>
      Utils.createBuildProduceSpineNode(1100001, node => resolve(node.find('tex-10030001/mount')!.width > 0)),
    )
    return { reused: first === image, height: Math.round(image.height * image.scale), good }
  })
  expect(seen).toEqual({ reused: true, height: 60, good: true })
})

test('a capture holds its rectangle top row first, grows around the middle, and is fresh when reused', async () => {
  const { page } = await open()
  const seen = await page.evaluate(() => {
    const { width, height } = engine.Screen
    // `y` counts from the bottom here. The cell's top edge is at height - 400, so these 20 rows
    // lie half above it and half in it: the first pixel is the blue background, the last one the
    // red cell.
    const overCell = () => ({ x: 20, y: Math.floor(height) - 410, width: 1, height: 20 })
    const info = Utils.capture(at(), overCell(), 0x0000ff)
    const ends = () => [...info.data.slice(0, 4), ...info.data.slice(-4)]
    const first = ends()
    at('cell').visible = false
    // Without the cell and a background all bytes must be 0; a pixel left from the first capture
    // would show.
    const reused = Utils.capture(at(), overCell(), null, null, info) === info

    const large = Utils.capture(at(), { x: 0, y: 0, width: width * 2, height: height * 2 })
    // Twice the size around the same middle puts the screen between 0.5 and 1.5 of its width and
    // height. The point is thus 20 pixels inside the right and bottom edges, on the green tip.
    large.rect = { x: Math.floor(width * 1.5) - 20, y: Math.floor(height / 2) + 20, width: 1, height: 1 }
    return { first, reused, second: ends(), tipInLarge: [...large.data] }
  })
  expect(seen).toEqual({
    first: [0, 0, 255, 255, 255, 0, 0, 255],
    reused: true,
    second: [0, 0, 0, 0, 0, 0, 0, 0],
    tipInLarge: [0, 255, 0, 255],
  })
})

test('a QR code fills its view, module for module', async () => {
  const { page } = await open()
  const { drawn, modules } = await page.evaluate(async () => {
    const modules: boolean[][] = (await import('/src/third/encodeQrCode.ts')).encodeQrCode('村')
    await Utils.genQRC(at('code'), '村')
    const { data } = Utils.capture(at('code'), Utils.convertRect(at('code').rectIn()))
    // Looks at the middle of a module. There are 4 bytes to a pixel and the fourth is its opacity,
    // so light modules count as those where nothing is drawn. The modules come from the same
    // encoder, which leaves only the drawing to be tested.
    const isDark = (row: number, column: number) => data[((row * 10 + 5) * 210 + column * 10 + 5) * 4 + 3] > 0
    return { modules, drawn: modules.map((line, row) => line.map((_, column) => isDark(row, column))) }
  })
  expect(drawn).toEqual(modules)
})

test('the tip stands over a pressed item inside the screen; a card opens its window instead', async () => {
  const player = await open()
  const show = (isCard: boolean) =>
    player.page.evaluate(async isCard => {
      const { ConfigManager } = await import('/src/core/ConfigManager.ts')
      const items = Object.values<{ id: number; type: number }>(ConfigManager.getConfig('Item')!)
      const tip = Object.assign(at('tip'), { setItemNo: () => told.push('tip') })
      Utils.openCardInfo = ({ cardList }) => told.push(cardList[0].cardLv)
      Utils.showItemInfo(at('cell'), tip, items.find(({ type }) => (type === 8) === isCard)!.id)
    }, isCard)
  // Both rounds use the same cell. The second tap tells only the card's level, so the later
  // `showItemInfo` must have replaced the earlier one.
  for (const isCard of [false, true]) {
    await show(isCard)
    await player.tap('cell')
  }
  expect(await player.news()).toEqual(['tip', 100])
  // At x 0 the tip, 300 wide, is kept inside the left edge. It is 100 high and ends at 360, which
  // is 40 above the cell.
  expect(await player.page.evaluate(() => [at('tip').x, at('tip').y, at('tip').visible])).toEqual([0, 260, false])
})
