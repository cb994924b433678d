/** Collecting in the running game, with one real stroke over two fields. */
import { expect, test } from 'vitest'
import { linesOf } from '../../server/features/production/lines.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [FIELD, GROW_RICE, RICE] = [20130001, 10200001, 10030001]
const PATIENT = { timeout: 30_000 }

/** Runs in the page. The cells are in page pixels. */
async function look(itemNo: number) {
  const { Screen } = await import('/src/engine/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { harvest } = await import('/src/module/building/harvest.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  const cells = [...harvest.trays]
    .flatMap(tray => tray.cells.filter(cell => cell.node.activeInHierarchy))
    .map(cell => cell.node.toWorld({ x: 0, y: 0 }))
    .map(({ x, y }) => ({ x: x * Screen.scale, y: (Screen.height - y) * Screen.scale }))
  return { cells, stock: mainData.getMyItemCount(itemNo), map: mapMgr.camera.convertViewToPixelPos({ x: 0, y: 0 }) }
}

/** Runs in the page. */
async function sow({ buildIds, product }: { buildIds: number[]; product: number }) {
  const { BuildingCtrl } = await import('/src/module/building/BuildingCtrl.ts')
  for (const buildId of buildIds) BuildingCtrl.AddProductToQueue(buildId, product, 0)
}

test('a stroke empties every tray that it passes, and the map stands still', async () => {
  const fields = [65, 67].map(posY => ({ buildNo: FIELD, posX: 57, posY }))
  const { page, pass, role } = await enterVillage({ level: 12, buildings: fields })
  await page.evaluate(sow, { buildIds: [101, 102, 102], product: GROW_RICE })
  await pass(1000)
  const lots = await role(each => linesOf(each).flatMap(line => line.box.flatMap(lot => lot.goods)))
  const grown = lots.reduce((sum, lot) => sum + lot.itemNum, 0)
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
