/** Toasts, questions and the reconnect mask in the running game. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openPage } from '../../../test/browser/openPage.ts'
import { WinType } from '../../core/Define.ts'
import type { TextView } from '../../gui/index.ts'
import type { UI_NotifyWin } from '../../ui/Common/UI_NotifyWin.ts'
import type { NotifyParams } from './NotifyWin.ts'

/** Runs in the page. */
async function makeTools() {
  const { Engine, Fonts, Screen } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { EventManager } = await import('/src/core/EventManager.ts')
  const { EventType, WinType } = await import('/src/core/Define.ts')
  const { mainData } = await import('/src/module/main/mainData.ts')
  const news: string[] = []
  const tell = (what: string) => () => void news.push(what)
  const run = async (seconds = 0) => {
    await Fonts.settled()
    for (let time = 0; time <= seconds; time += 0.1) Engine.step(0.1)
  }
  const notify = (params: NotifyParams, type: WinType.NotifyWin | WinType.SysNotifyWin = WinType.NotifyWin) =>
    new Promise<UI_NotifyWin>(shown => UIManager.openWin(type, params, win => shown(win.contentPane as UI_NotifyWin)))
  const toast = (msg: string) => EventManager.sendEvent(EventType.AddTipsMsg, { msg })
  const toasts = () =>
    UIManager.getWin(WinType.TipsMsg)!
      .contentPane.getChildrenByLabel('txtContent', true)
      .map(view => ({ text: (view as TextView).text, ...(view as TextView).rectIn() }))
  Engine.pause()
  return { UIManager, WinType, Screen, mainData, news, tell, run, notify, toast, toasts }
}
declare const t: Awaited<ReturnType<typeof makeTools>>

async function openGame() {
  const page = await openPage('/', { blind: true })
  await page.waitForFunction(() => document.body.dataset.ready === 'all')
  await page.evaluate(`(${makeTools})().then(tools => { globalThis.t = tools })`)
  await page.waitForFunction(() => t.UIManager.getWin(t.WinType.TipsMsg)?.contentPane)
  await page.evaluate(() => t.run(1))
  return page
}

/** Taps an element of the window's content, and returns what has been told since the last tap. */
async function tap(page: Page, type: WinType, name: string) {
  const [x, y] = await page.evaluate(async path => {
    while (!t.UIManager.searchUIObject(path)) await new Promise(requestAnimationFrame)
    await t.run()
    const { x, y, width, height } = t.UIManager.searchUIObject(path)!.rectIn()
    return [x + width / 2, y + height / 2].map(place => place * t.Screen.scale)
  }, `${type}:${name}`)
  await page.touchscreen.tap(x, y)
  return page.evaluate(async () => {
    await t.run()
    return t.news.splice(0)
  })
}

test('a question runs exactly one of its actions, and keeps nothing for the next', async () => {
  const page = await openGame()
  const ask = () =>
    page.evaluate(async () => {
      const actions = { sure: t.tell('sure'), cancle: t.tell('cancle'), close: t.tell('close') }
      await t.notify({ content: '条款\n'.repeat(80), align: 'left', fontSize: 20, ...actions })
    })
  for (const [element, action] of Object.entries({ sure: 'sure', cancel: 'cancle', closeTips: 'close' })) {
    await ask()
    expect(await tap(page, WinType.NotifyWin, element)).toEqual([action])
  }

  const next = await page.evaluate(async () => {
    const view = await t.notify({ content: '[size=99]小明', blank: false })
    await t.run()
    const row = view.m_list.itemAt(0)!
    const { align, fontSize, height } = row.m_txtContent
    const marks = [view.m_closeTips, view.m_more, view.m_sure].map(mark => mark.shown)
    return { align, fontSize, isOneRow: view.m_list.height === height && height < 50, marks }
  })
  expect(next).toEqual({ align: 'center', fontSize: 28, isOneRow: true, marks: [false, false, false] })
  await page.touchscreen.tap(5, 5)
  expect(await page.evaluate(() => t.UIManager.isWinShowing(t.WinType.NotifyWin))).toBe(true)
  await page.evaluate(() => t.UIManager.closeWin(t.WinType.NotifyWin))
  expect(await page.evaluate(() => t.news)).toEqual([])
})

test('a notice that is closed makes way for the next', async () => {
  const page = await openGame()
  await page.evaluate(async () => {
    const close = () => void t.notify({ content: '第二条', close: t.tell('second') })
    await t.notify({ content: '第一条', close })
  })
  await tap(page, WinType.NotifyWin, 'closeTips')
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 450)))
  expect(await tap(page, WinType.NotifyWin, 'closeTips')).toEqual(['second'])
  expect(await page.evaluate(() => t.UIManager.isWinShowing(t.WinType.NotifyWin))).toBe(false)
})

test('a payment runs once, also when it opens a notice; a ticked box ends the asking', async () => {
  const page = await openGame()
  const buy = () =>
    page.evaluate(async () => {
      const callback = () => {
        t.news.push('paid')
        void t.notify({ content: '好了', sure: t.tell('read') })
      }
      t.UIManager.openWin(t.WinType.CommonUseTipsWin, { callback })
      // Sooner, a tap at the same place would belong to the one that has closed the last window.
      await new Promise(resolve => setTimeout(resolve, 450))
    })
  await page.evaluate(() => t.notify({ content: '' }).then(() => t.UIManager.closeAllDialogBut()))
  await buy()
  await tap(page, WinType.CommonUseTipsWin, 'btnSelect')
  expect(await tap(page, WinType.CommonUseTipsWin, 'btnCancel')).toEqual([])
  await buy()
  await tap(page, WinType.CommonUseTipsWin, 'txtSelect')
  expect(await tap(page, WinType.CommonUseTipsWin, 'btnSure')).toEqual(['paid'])
  expect(await tap(page, WinType.NotifyWin, 'sure')).toEqual(['read'])
  await buy()
  expect(await tap(page, WinType.NotifyWin, 'sure')).toEqual(['paid', 'read'])
  expect(await page.evaluate(() => t.UIManager.isWinStackEmpty())).toBe(true)
})

test('toasts keep their order, do not overlap, end, and go on after a system notice', async () => {
  const page = await openGame()
  const { shown, afterNotice, atLast } = await page.evaluate(async () => {
    for (const text of ['一', '很长'.repeat(30), '一']) t.toast(text)
    await t.run(1)
    const shown = t.toasts()
    t.toast('等着')
    await t.notify({ content: '维护' }, t.WinType.SysNotifyWin)
    t.UIManager.closeWinAlone(t.WinType.SysNotifyWin)
    t.toast('后来')
    await t.run(1)
    const afterNotice = t.toasts().map(toast => toast.text)
    await t.run(2.5)
    return { shown, afterNotice, atLast: t.toasts() }
  })
  expect(shown.map(toast => toast.text.length)).toEqual([1, 60, 1])
  for (const index of [1, 2]) expect(shown[index].y).toBeGreaterThan(shown[index - 1].y + shown[index - 1].height)
  expect([afterNotice, atLast]).toEqual([['等着', '后来'], []])
})

test('the mask opens without the network and takes every touch', async () => {
  const page = await openGame()
  await page.context().setOffline(true)
  await page.evaluate(async () => {
    await t.notify({ content: '好吗', sure: t.tell('sure') })
    await new Promise(shown => t.UIManager.openWin(t.WinType.ReconnectMask, undefined, shown))
  })
  expect(await tap(page, WinType.NotifyWin, 'sure')).toEqual([])
  await page.evaluate(() => t.UIManager.closeWinAlone(t.WinType.ReconnectMask))
  expect(await tap(page, WinType.NotifyWin, 'sure')).toEqual(['sure'])
})
