/** A new player buys what is missing in a material's cell, and sells it again. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import type { LackItemGrid } from '../../src/module/common/LackItemGrid.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const [COINS, DIAMONDS, WHEAT] = [10000001, 10000002, 10030002]

/** Runs in the page. */
async function open([window, params]: readonly ['ShortTipsWin' | 'ItemDesc', object]) {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  UIManager.closeAllDialogBut()
  UIManager.openWin(WinType[window], params as never)
}

/** Runs in the page. */
async function command(text: string) {
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  gmCtrl.reqGmCommand(text)
}

/** Runs in the page: one swipe over two finished goods, with a full storehouse. */
async function refuseTwice() {
  const { showServerError } = await import('/src/module/main/ctrl/badNews.ts')
  for (const _ of [1, 2]) showServerError(121605)
}

/** Runs in the page, when all requests so far are answered. */
async function counts([ping, ...items]: readonly [typeof CSProtos.SystemTime, ...number[]]) {
  const { NetManger } = await import('/src/core/NetManger.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  await new Promise(done => NetManger.send(ping, {}, done))
  return items.map(itemNo => mainData.getMyItemCount(itemNo))
}

/** Runs in the page: puts a cell over everything, and gives the place of its button. */
async function placeCell([itemNo, needed]: number[]) {
  const { Engine, Screen } = await import('/src/engine/index.ts')
  const { createByName, Root } = await import('/src/gui/index.ts')
  const { LocalData } = await import('/src/core/LocalData.ts')
  LocalData.user.payTip = false
  const cell = Root.instance.addChild(createByName<LackItemGrid>('Common', 'LackItemGrid'))
  Object.assign(cell, { x: 10, y: 10, zIndex: 1e6 }).setItem(itemNo, needed)
  Engine.step(0)
  const { x, y, width, height } = cell.m_btnBuyItem.rectIn()
  return [x + width / 2, y + height / 2].map(place => place * Screen.scale)
}

test('double taps buy and sell once, and the sale brings what it promised', async () => {
  const { page, player } = await enterVillage()
  const stock = () => page.evaluate(counts, [CSProtos.SystemTime, COINS, DIAMONDS, WHEAT] as const)
  const [coins, diamonds, wheat] = await stock()

  await page.evaluate(open, ['ShortTipsWin', { materials: [{ id: COINS, num: 1e6 }] }] as const)
  await player.reads('硬币不足')

  // The row follows the stock, and with it the price.
  await page.evaluate(open, ['ShortTipsWin', { materials: [{ id: WHEAT, num: 900 }] }] as const)
  await player.reads(`${wheat}/900`)
  await page.evaluate(command, `add ${WHEAT} 3`)
  await player.reads(`${wheat + 3}/900`)

  // Both taps arrive before the server can answer the first.
  const doubleTap = ([clientX, clientY]: number[]) => {
    for (const type of ['pointerdown', 'pointerup', 'pointerdown', 'pointerup']) {
      const touch = { clientX, clientY, bubbles: true, pointerType: 'touch', pointerId: 9 }
      document.querySelector('canvas')?.dispatchEvent(new PointerEvent(type, touch))
    }
  }
  await page.evaluate(doubleTap, await page.evaluate(placeCell, [WHEAT, wheat + 10]))
  const [, diamondsLeft, wheatHeld] = await stock()
  expect([wheatHeld, diamondsLeft < diamonds]).toEqual([wheat + 10, true])

  await page.evaluate(open, ['ItemDesc', { itemId: WHEAT, type: 2, isShow: true }] as const)
  await player.tap('ItemDesc', 'btnSell')
  await player.type('ItemSell', 'inputSellCount', '9999')
  expect(await player.texts()).toContain(String(wheatHeld))
  await player.type('ItemSell', 'inputSellCount', '3')
  await player.tap('ItemSell', 'btnAdd')
  const texts = await player.texts()
  const promised = Number(texts[texts.indexOf('可得') + 1])
  await player.tapTwice('ItemSell', 'btnSell')
  expect(await stock()).toEqual([coins + promised, diamondsLeft, wheatHeld - 4])
  expect((await player.windows()).filter(name => name.startsWith('Item'))).toEqual([])

  // A stack that is gone must not show the item of the last opening.
  await page.evaluate(open, ['ItemDesc', { itemId: 1, type: 2, isShow: true }] as const)
  expect(await player.windows()).not.toContain('ItemDesc')

  await page.evaluate(refuseTwice)
  await player.tap('LackTipsWin', 'close')
  expect(await player.windows()).not.toContain('LackTipsWin')
})
