/** The main screen on all shapes of screens. */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { enterVillage } from '../../../test/browser/enterVillage.ts'
import type { View } from '../../gui/index.ts'
import type { UI_MainView } from '../../ui/Main/UI_MainView.ts'

/** Small phones with the browser's bars, a tall one, a tablet, a phone on its side, a desktop. */
const SIZES = [
  [360, 560],
  [375, 553],
  [375, 812],
  [768, 1024],
  [844, 390],
  [1280, 800],
] as const

// Enters the village at level 30, makes the main screen as crowded as it can be, and looks for
// faults at each size with the right group in both states. The helpers run inside the page:
// showAll turns the buttons on and waits for the layout, then findFaults measures them and returns
// its findings as text. An empty list means a pass. showAll must come before each measurement,
// since a resize or a tap on the switch changes what is shown.
test('with every button shown and one activity more, none lies on another, and each takes its taps', async () => {
  const { page, player } = await enterVillage({ level: 30 })
  await page.evaluate(addActivity)
  for (const [width, height] of SIZES) {
    await page.setViewportSize({ width, height })
    for (const group of ['unfolded', 'folded']) {
      // Size and group stand on both sides only so that a failure names the case it comes from.
      expect([width, height, group, ...(await faults(page))]).toEqual([width, height, group])
      // Two taps for each size bring the group back to where it began, so the next size starts
      // from the same state.
      await player.tap('MainWin', 'rt.switch')
    }
  }
})

async function faults(page: Page) {
  await page.evaluate(showAll)
  return page.evaluate(findFaults)
}

/** Runs in the page. */
async function addActivity() {
  // Imported in here because the function is sent to the page as source text, where this module's
  // own imports do not exist.
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { createByName } = await import('/src/gui/index.ts')
  const { GiftBagData } = await import('/src/module/giftBag/GiftBagData.ts')
  // Replaced in the page's own data, so the gift bag stays on offer with no end to its time.
  GiftBagData.haveGiftBag = () => true
  GiftBagData.getMinBagTime = () => Infinity
  const { m_lt } = UIManager.getWin(WinType.MainWin)!.contentPane as UI_MainView
  m_lt.addArranged(createByName('Main', 'LTBtn6'))
}

/** Runs in the page: everything that can be seen at the same time. Ends when all have found their places. */
async function showAll() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { TimerManager } = await import('/src/core/TimerManager.ts')
  const { Button } = await import('/src/gui/index.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { mainCtrl } = await import('/src/module/main/mainCtrl.ts')
  const screen = UIManager.getWin(WinType.MainWin)!.contentPane as UI_MainView
  const { m_lt, m_rt, m_lb, m_show_all_ui, m_navigation, m_testGroup } = screen
  // Buttons that keep the visibility the game gave them, because they do not belong to the fullest
  // view.
  const left: View[] = [m_lt.m_active, m_lb.m_ui, m_lb.m_road, m_show_all_ui, m_navigation]
  const folded: View[] = [m_rt.m_cardGift1, m_rt.m_cardGift2, m_rt.m_cardGift3]
  // While the group is closed, its card gifts must not be forced into sight.
  if (m_rt.m_fold.selectedPage === 'closed') left.push(...folded)
  // Stops at the outermost button; buttons inside another button are not gathered.
  const buttonsIn = (view: View): View[] =>
    view instanceof Button ? [view] : (view.children as View[]).flatMap(child => buttonsIn(child))
  for (const button of buttonsIn(screen)) if (!left.includes(button)) button.visible = true
  m_lb.m_task_info.visible = m_testGroup.visible = true
  // Four frames let the layout settle before anything is measured.
  const passFrames = () => new Promise<void>(resolve => TimerManager.scheduleOnceByFrame(() => resolve(), {}, 4))
  await passFrames()
  // As after a window that has shown a place far from the main house: the arrow back has to go round the offers.
  mainCtrl.changeMainUIShow(false)
  mapMgr.camera.moveMapToTile(40, 75)
  mainCtrl.changeMainUIShow(true)
  await passFrames()
}

/** Runs in the page. */
async function findFaults() {
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { Screen } = await import('/src/engine/index.ts')
  const { Root } = await import('/src/gui/index.ts')
  const buttonsIn = (view: View): View[] => {
    // A hidden or untouchable view takes its whole subtree out of the search.
    if (!view.visible || !view.touchable) return []
    // An opaque view counts as one area, and its children are not looked at. Others are only
    // passed through.
    return view.opaque ? [view] : (view.children as View[]).flatMap(child => buttonsIn(child))
  }
  // As it rests: some sway.
  const areaOf = (view: View) => {
    const [start, end] = [
      { x: view.x, y: view.y },
      { x: view.x + view.width, y: view.y + view.height },
    ].map(corner => view.parent!.toGlobal(corner))
    return { view, name: `${view.label} ${(view as { title?: string }).title ?? ''}`, start, end }
  }
  const areas = buttonsIn(UIManager.getWin(WinType.MainWin)!.contentPane).map(areaOf)
  // Without a lower bound, a screen that shows hardly any buttons would pass with no overlap
  // found.
  const faults = areas.length < 35 ? [`only ${areas.length} buttons`] : []
  for (const [index, { view, name, start, end }] of areas.entries()) {
    // Starts behind the current one, so each pair is compared once and none with itself.
    for (const other of areas.slice(index + 1)) {
      const common = (axis: 'x' | 'y') =>
        Math.min(end[axis], other.end[axis]) - Math.max(start[axis], other.start[axis])
      // Spans 10 to 50 and 45 to 90 share 5; spans apart give a negative number. Only more than 1
      // on both axes counts, so edges may touch or be off by rounding.
      if (common('x') > 1 && common('y') > 1) faults.push(`${name} and ${other.name} overlap`)
    }
    const middle = { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 }
    // The pointer counts y from the other end of the screen: at height 800, a middle of 100 is
    // asked for as 700.
    let reached = Root.instance.layer.pointer.viewAt({ x: middle.x, y: Screen.height - middle.y })
    // The view found may lie deep inside the button, so the search climbs until it meets the
    // button or runs out of parents.
    while (reached && reached !== view) reached = reached.parent ?? undefined
    const isInside = start.x >= 0 && start.y >= 0 && end.x <= Screen.width && end.y <= Screen.height
    if (!reached || !isInside) faults.push(`${name} takes no tap`)
  }
  return faults
}
