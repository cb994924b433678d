/** The room inside the main house, furnished with real taps; and the coins of the fruit trees. */
import { expect, test } from 'vitest'
import { DIAMOND_ITEM_ID, GOLD_ITEM_ID } from '../../rules/items.ts'
import { mainHouseOf } from '../../server/features/building/village.ts'
import { treesOf } from '../../server/features/fruitTree.ts'
import { houseOf } from '../../server/features/houseDress.ts'
import { BuildingType } from '../../src/module/building/BuildingDefine.ts'
import type { Player } from '../../tools/browser/Player.ts'
import { enterVillage } from '../browser/enterVillage.ts'

/** Taps a piece, or what the guide would point at, once it stands in the middle of the screen. */
async function tapInRoom(player: Player, key: string) {
  const { page } = player
  // Runs in the page. The key is looked up among the parts of the interface first, and then, as a
  // number, among the pieces of the room. While nothing is there it gives undefined, so the caller
  // can ask again.
  const find = async (key: string) => {
    const { Engine, Screen } = await import('/src/engine/index.ts' as string)
    const { HouseDressCtrl } = await import('/src/module/houseDress/HouseDressCtrl.ts' as string)
    const node = HouseDressCtrl.searchHouseUIObj(key) ?? HouseDressCtrl.getHouseNodeComp()?.getPiece(Number(key))
    if (!node) return undefined
    Engine.step(0)
    const { x, y, width, height } = node.getWorldBounds()
    // Without a width the node has no middle to tap yet, so this counts as not found.
    if (width === 0) return undefined
    const { top } = Engine.renderer.canvas.getBoundingClientRect()
    // The game measures y from the bottom, the page from the top. With a screen 1200 high, a node
    // at y 200 that is 100 high has its middle 950 from the top; at a scale of 0.5 that is 475
    // below the canvas's upper edge.
    return { x: (x + width / 2) * Screen.scale, y: top + (Screen.height - y - height / 2) * Screen.scale }
  }
  let place: { x: number; y: number } | undefined
  // The last answer is kept for the click, which therefore cannot come before a place is found.
  await expect.poll(async () => (place = await page.evaluate(find, key)), { timeout: 60_000 }).toBeTruthy()
  // Sooner, the game would take it for a part of the last tap.
  await player.wait(450)
  await page.mouse.click(place!.x, place!.y)
}

test('a bed is bought, a better one is tried out, bought and saved, and the way out leads to the village', async () => {
  const comfortable = [101, 201, 401, 402, 403, 601, 602, 603]
  const { player, role } = await enterVillage(
    {
      level: 10,
      items: { [GOLD_ITEM_ID]: 300_000 },
      // Bed 301 is not among the owned pieces, so it has to be bought before it can be used.
      arrange: each => Object.assign(houseOf(each), { owned: [...comfortable], use: [101, 201, 401] }),
    },
    { blind: false },
  )
  const buildId = await role(each => mainHouseOf(each).buildId)
  await player.open('BuildingWin', { buildId, type: BuildingType.Dress })
  await player.tapTwice('BuildingWin', 'buildingHouseDress.btnEnter')
  await player.sees('HouseDressMain')
  await tapInRoom(player, '301')
  await tapInRoom(player, '301:ui')
  // The next tap on 301 is meant for a bed that is already in use, so the server's state is
  // awaited first.
  await expect.poll(() => role(each => houseOf(each).use.includes(301))).toBe(true)

  await tapInRoom(player, '301')
  await player.tap('HouseDressLayoutWin', 'listLayout.[1]')
  // The first save belongs to the window of layouts, the second to the whole room; 302 is looked
  // for after both.
  await player.tapTwice('HouseDressLayoutWin', 'btnSave')
  await player.tapTwice('HouseDressMain', 'btnSave')
  await expect.poll(() => role(each => houseOf(each).use.includes(302))).toBe(true)
  // Both prices are paid once in spite of the double taps: 300,000 - 248,000 leaves 52,000.
  expect(await role(each => each.count(GOLD_ITEM_ID))).toBe(300_000 - 8_000 - 240_000)

  await player.tap('HouseDressMain', 'title.btnBack')
  await player.sees('MainWin')
})

test('the coins of the trees are doubled once for two taps', async () => {
  const { player, role } = await enterVillage({
    level: 10,
    items: { [GOLD_ITEM_ID]: 0, [DIAMOND_ITEM_ID]: 200 },
    // At 3600 parts for a coin, 500 coins are waiting, and doubled they make 1000.
    arrange: each => Object.assign(treesOf(each).income, { parts: 3600 * 500 }),
  })
  await player.open('FruitTreeWin', { buildID: 1 })
  await player.tapTwice('FruitTreeWin', 'double')
  await player.tapTwice('CommonUseTipsWin', 'btnSure')
  await player.leaves('FruitTreeWin')
  // Doubling once costs 60 diamonds, 200 - 60 = 140. Paid twice, it would leave 80.
  expect(await role(each => [each.count(GOLD_ITEM_ID), each.count(DIAMOND_ITEM_ID)])).toEqual([1000, 140])
})
