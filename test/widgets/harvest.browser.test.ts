/** Collecting in the running game, with one real stroke over two fields. */
import { expect, test } from 'vitest'
import { buildingsOf } from '../../server/features/building/village.ts'
import { PASSWORD } from '../../tools/client/Door.ts'
import { openBehindProxy } from '../browser/openBehindProxy.ts'
import { FIELD, GROW_RICE, playProducer, RICE } from '../protocol/playProducer.ts'

const PATIENT = { timeout: 30_000 }

/** Runs in the page. The cells are in page pixels. */
async function look(itemNo: number) {
  const { Screen } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { harvest } = await import('/src/map/ui/harvest.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  const cells = [...harvest.trays]
    .flatMap(tray => tray.cells.filter(cell => cell.node.activeInHierarchy))
    .map(cell => cell.node.toWorld({ x: 0, y: 0 }))
    .map(({ x, y }) => ({ x: x * Screen.scale, y: (Screen.height - y) * Screen.scale }))
  return { cells, stock: mainData.getMyItemCount(itemNo), map: mapMgr.camera.convertViewToPixelPos({ x: 0, y: 0 }) }
}

test('a stroke empties every tray that it passes, and the map stands still', async () => {
  const anna = await playProducer([FIELD, FIELD], player => {
    for (const [i, field] of buildingsOf(player).slice(-2).entries())
      Object.assign(field, { posX: 57, posY: 65 + 2 * i })
  })
  await anna.add(101, GROW_RICE)
  await anna.add(102, GROW_RICE, GROW_RICE)
  anna.clock.time += 1000
  const grown = (await anna.queues()).finishProductList.reduce((sum, lot) => sum + lot.productNum, 0)
  const { player } = await openBehindProxy(new URL(anna.login.url).host)
  await player.logIn('anna', PASSWORD)
  await player.isInGame()
  const { page } = player
  await page.evaluate(async () => (await import('/src/map/mapMgr.ts')).mapMgr.camera.moveMapToTile(57, 66))
  const now = () => page.evaluate(look, RICE)
  await expect.poll(async () => (await now()).cells.length, PATIENT).toBe(3)

  const before = await now()
  const [first, ...others] = before.cells
  const finger = await page.context().newCDPSession(page)
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [first] })
  await expect.poll(async () => (await now()).cells.length, PATIENT).toBe(2)
  for (const cell of others) await finger.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [cell] })
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await expect.poll(now, PATIENT).toEqual({ cells: [], stock: before.stock + grown, map: before.map })
})
