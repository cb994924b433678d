/** Windows under a real finger, on a screen that turns, and with code that comes over a real network. */
import { expect, test } from 'vitest'
import { openScreens } from '../../test/browser/openScreens.ts'

/** On a screen of 750 × 1334, the dialogue's middle is (375, 667); a disc of 300 is all that it draws. */
const FILES = {
  Ground: '<component screen="yes" layout="stack"><Button name="below" at="left top"/></component>',
  Dialog: `<component width="300" height="300" layout="stack">
    <graph color="#ffffff" shape="ellipse" at="fill"/>
    <closeTips name="hint" at="bottom" shift="0 100"/>
  </component>`,
}

declare global {
  // Functions given to `evaluate` run in the page and can't see the test's variables, so the page
  // keeps these helpers as a global. Only `var` adds to the type of `globalThis`.
  var bag: { open(): void; content(): InstanceType<typeof gui.View> | undefined; isEmpty(): boolean }
}

async function openGame() {
  const player = await openScreens(FILES, { live: true })
  await player.page.evaluate(async () => {
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { SoundManager } = await import('/src/core/SoundManager.ts')
    const { feature } = await import('/src/core/feature.ts')
    const { WinStack, WinType } = await import('/src/core/Define.ts')
    SoundManager.play = () => {}
    UIManager.init()
    // Both windows share one view module. It is requested when a window opens, which lets the last
    // test hold that request back.
    const load = () => import('/tools/browser/page/Fixture.ts')
    feature({ windows: { Bag: { stack: WinStack.Win, load }, ItemDesc: { stack: WinStack.Tip, load } } }).init()
    // A tap that gets through the windows to the ground leaves a trace here, which `player.news()`
    // reports.
    at('below').onTap = () => told.push('below')
    globalThis.bag = {
      open: () => UIManager.openWin(WinType.Bag),
      content: () => UIManager.getWin(WinType.Bag)?.contentPane,
      isEmpty: () => UIManager.isWinStackEmpty(),
    }
  })
  const openBag = async () => {
    await player.page.evaluate(() => bag.open())
    await player.page.waitForFunction(() => !!bag.content())
    await player.page.evaluate(() => engine.Engine.step(0))
  }
  return { player, page: player.page, openBag }
}

test('a tap closes a window only where it shows nothing, also after the screen has changed', async () => {
  const { player, page, openBag } = await openGame()
  // Resolves to true if the gesture left no window open. After a false the bag is still there, and
  // the next call goes on with it.
  const closes = async (gesture: () => Promise<void>) => {
    await openBag()
    await gesture()
    return page.evaluate(() => bag.isEmpty())
  }
  expect(await closes(() => player.tap([375, 667])), 'on the disc').toBe(false)
  // The disc reaches from x = 225 to 525: the finger goes down 140 from the middle, inside, and
  // lifts 165 from it, outside.
  expect(await closes(() => player.drag([515, 667], [540, 667])), 'slipping off').toBe(false)
  // Within the square of the component, but about 192 from the middle, where the disc ends at 150.
  expect(await closes(() => player.tap([240, 530])), 'in a clear corner').toBe(true)
  expect(await closes(() => player.tap('below')), 'over a button below').toBe(true)
  expect(await player.news()).toEqual([])

  await openBag()
  await page.setViewportSize({ width: 390, height: 844 })
  // 750 units across 390 pixels make the screen about 1623 high, so the new layout is in place
  // once the height passes 1500.
  await page.waitForFunction(() => engine.Screen.height > 1500)
  const middle = await page.evaluate(() => engine.Screen.height / 2)
  // About y = 941: on the disc now, but below 817, where it ended before. A hit area left at the
  // old place would close the window.
  expect(await closes(() => player.tap([375, middle + 130])), 'on the disc, which has moved').toBe(false)
  const hint = await page.evaluate(() => gui.findView(bag.content()!, 'hint')!.rectIn())
  expect(await closes(() => player.tap([hint.x + hint.width / 2, hint.y + hint.height / 2])), 'on the hint').toBe(true)
})

test('only the top window says that a tap closes it, and a panel over its content closes first', async () => {
  const { player, page, openBag } = await openGame()
  await openBag()
  const hints = await page.evaluate(async () => {
    const { UIManager } = await import('/src/core/UIManager.ts')
    const { WinType } = await import('/src/core/Define.ts')
    // One entry for each open window, the lowest first: whether its hint is drawn.
    const look = () => UIManager.getWinList().map(win => gui.findView(win.contentPane, 'hint')!.renderable)
    const seen = [look()]
    await new Promise(shown => UIManager.openWin(WinType.ItemDesc, { itemNo: 1, count: 1 }, shown))
    seen.push(look())
    UIManager.closeWinAlone(WinType.ItemDesc)
    return [...seen, look()]
  })
  expect(hints).toEqual([[true], [false, true], [true]])

  await page.evaluate(() => {
    const panel = bag.content()!.addChild(new gui.View())
    panel.coversScreen = true
    panel.onTap = () => {
      panel.destroy()
    }
  })
  // The first tap only destroys the panel, the second reaches the bag's own rule and closes it.
  for (const closes of [false, true]) {
    await player.tap('below')
    expect(await page.evaluate(() => bag.isEmpty())).toBe(closes)
  }
})

test('while its code is on the way a window takes the touches; after a failure it can come again', async () => {
  const { player, page, openBag } = await openGame()
  const asked = new Promise<() => void>(resolve => {
    // Holds the request until the test calls the resolved function. With `times: 1` the later
    // attempt goes through.
    page.route('**/Fixture.ts', route => resolve(() => route.abort()), { times: 1 })
  })
  // Not `openBag`, which would wait for content that can't come yet.
  await page.evaluate(() => bag.open())
  await player.tap('below')
  expect(await player.news()).toEqual([])

  ;(await asked)()
  await page.waitForFunction(() => bag.isEmpty())
  await player.tap('below')
  expect(await player.news()).toEqual(['below'])
  page.setDefaultTimeout(15_000)
  // This is the check itself: it times out if the failed load keeps the window from getting its
  // content.
  await openBag()
})
