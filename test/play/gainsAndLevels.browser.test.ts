/** Gains fly to their counters, which end at the truth; the windows that wait come one after the other. */
import { expect, test } from 'vitest'
import { enterVillage } from '../browser/enterVillage.ts'

/** Runs in the page: a debug command of the server. */
async function command(text: string) {
  const { gmCtrl } = await import('/src/module/gm/gmCtrl.ts')
  gmCtrl.reqGmCommand(text)
}

/** Runs in the page, on its own clock: what the coins' counter and the storehouse's gauge show as time passes. */
async function watchFlights() {
  const { Engine } = await import('/src/engine/index.ts')
  const { EventType, WinType } = await import('/src/core/Define.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { BagData } = await import('/src/module/bag/BagData.ts')
  const find = (path: string) => UIManager.searchUIObject(path) as unknown as { text: string; visible: boolean }
  const [coins, gauge] = ['MainView:role_info.gold_num', 'MainEffectView:cangku'].map(find)
  const pass = (seconds: number) => {
    for (let tenth = 0; tenth < seconds * 10 - 0.5; tenth++) Engine.step(0.1)
  }
  const seen: unknown[] = []
  const readAfter = (seconds: number, read: () => unknown = () => coins.text) => {
    pass(seconds)
    seen.push(read())
  }
  const realCount = BagData.getItemCountByItemNo
  let owned = realCount.call(BagData, 10000001)
  BagData.getItemCountByItemNo = () => owned
  const change = (changeValue: number) => {
    owned += changeValue
    EventManager.sendEvent(EventType.MoneyChange, { changeValue, changeType: 1 })
  }
  const collect = () =>
    EventManager.sendEvent(EventType.PlayGetStorehouseEffect, {
      fromPos: { x: 300, y: 300 },
      itemList: [{ itemNo: 10030011, num: 1 }],
    })

  Engine.pause()
  change(500)
  collect()
  readAfter(1.2)
  collect()
  readAfter(0.6)
  readAfter(0.6, () => gauge.visible)
  change(-100)
  readAfter(0.4)
  readAfter(0.8, () => gauge.visible)
  change(50)
  UIManager.closeWin(WinType.MainEffectView)
  readAfter(2.2)

  BagData.getItemCountByItemNo = realCount
  UIManager.openWin(WinType.MainEffectView)
  Engine.resume()
  return seen
}

/** Runs in the page. */
async function letWindowsOpen() {
  const { mainData } = await import('/src/module/main/mainData.ts')
  mainData.enableAutoOpenWin = true
}

/** Runs in the page: shows what the levels above the first have opened, with its button come to rest. */
async function celebrate() {
  const { Engine } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  await new Promise(shown => UIManager.openWin(WinType.LevelTipsWin, 1, shown))
  for (let tenth = 0; tenth < 20; tenth++) Engine.step(0.1)
}

/** Runs in the page. */
async function queueUnknownWindow() {
  const { mainData } = await import('/src/module/main/mainData.ts')
  const { WinType } = await import('/src/core/Define.ts')
  mainData.addAutoOpenWin(9999 as number)
  mainData.addAutoOpenWin(WinType.UnlockProduceWin)
}

test('counters follow their flights, and a new level brings its windows one after the other', async () => {
  const { page, player } = await enterVillage({}, { viewport: { width: 188, height: 334 } })
  await player.sees('MainEffectView')

  // Not before the landing; the gauge waits for the second harvest; a flight that is lost still ends at the truth.
  expect(await page.evaluate(watchFlights)).toEqual(['300', '800', true, '700', false, '750'])

  await page.evaluate(letWindowsOpen)
  await page.evaluate(command, 'level 2')
  await player.sees('TaskMainPassWin')
  await page.evaluate(queueUnknownWindow)
  await page.evaluate(async () => {
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { WinType } = await import('/src/core/Define.ts')
    if (UIManager.isWinShowing(WinType.TaskMainPassWin)) UIManager.closeWin(WinType.TaskMainPassWin)
  })
  await player.reads('4级解锁:')

  await page.evaluate(celebrate)
  expect(await player.texts()).toEqual(expect.arrayContaining(['主屋最高可升到 2 级', '月卡']))
  await player.tap('LevelTipsWin', 'btnSure')
  await expect.poll(() => player.windows(), { timeout: 30_000 }).not.toContain('LevelTipsWin')
})
