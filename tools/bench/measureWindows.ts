/** What it costs the processor to open a window of 500 objects: the first time, and from the cache. */
import type { Browser } from 'playwright-core'
import { PACKAGE_PICTURES } from '../../art/screens/PACKAGE_PICTURES.ts'
import { compileScreens } from '../screens/compileScreens.ts'
import { readSources } from '../screens/read/readSources.ts'
import { writeFiles } from '../screens/write/writeFiles.ts'
import { startTrialSite } from '../site/startSite.ts'
import type { Measurement } from './Measurement.ts'

/** 125 cells of a box, two pictures and a text of its own. */
function dialog() {
  const cell = (index: number) =>
    `<stack width="68" height="68"><image src="lock" width="60" height="60"/>
    <image src="plus-mark" width="20" height="20" at="right top"/><text size="20">${index}</text></stack>`
  const row = (first: number) => `<row>${[0, 1, 2, 3, 4, 5, 6, 7, 8].map(next => cell(first + next)).join('')}</row>`
  return `<component>${Array.from({ length: 14 }, (_, index) => row(index * 9)).join('')}</component>`
}

/** It takes a development site of its own, where modules can be reached by their paths. */
export async function measureWindows(browser: Browser): Promise<Measurement[]> {
  const made = writeFiles(compileScreens({ ...readSources(), 'screens/Try/Dialog.xml': dialog() }, PACKAGE_PICTURES))
  const site = await startTrialSite({ development: true })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  try {
    // tsx names the functions that are sent to the page with a helper of its own.
    await page.addInitScript('globalThis.__name = named => named')
    await page.route('**/assets/ui/Try.json', route => route.fulfill({ body: made['art/baked/ui/Try.json'] }))
    await page.goto(`${site.address}/tools/browser/blank.html`)
    const { first, cached } = await page.evaluate(openOften)
    return [lineOf('Opening a new window of 500 objects', first, 60), lineOf('Opening it from the cache', cached, 8)]
  } finally {
    await Promise.all([page.close(), site.close()])
  }
}

function lineOf(what: string, times: { opening: number; drawing: number }[], budget: number): Measurement {
  const median = (part: 'opening' | 'drawing') => times.map(time => time[part]).sort((a, b) => a - b)[times.length >> 1]
  const remark = `${times[0].opening.toFixed(1)} ms the very first time; the next frame takes ${median('drawing').toFixed(1)} ms`
  return { what, value: median('opening'), unit: 'ms', budget, remark }
}

/** Runs in the page. */
async function openOften() {
  const { Engine, Fonts } = await import('/src/engine/index.ts')
  const { Packages } = await import('/src/gui/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinStack, WinType } = await import('/src/core/Define.ts')
  const { Fixture } = await import('/tools/browser/page/Fixture.ts')
  await Engine.start()
  Engine.pause()
  await Promise.all([Packages.loadWhole('Try'), Fonts.settled()])
  UIManager.init()
  UIManager.regWin(WinType.Bag, Fixture, WinStack.Win)

  const open = async () => {
    const before = performance.now()
    UIManager.openWin(WinType.Bag)
    const opened = performance.now()
    Engine.step(0)
    const drawing = performance.now() - opened
    if (!UIManager.getWin(WinType.Bag)?.contentPane) throw new Error('The window did not open at once')
    UIManager.closeWin(WinType.Bag)
    // Waits for the painting, so that it does not hold up the next round.
    const { gl } = Engine.renderer
    gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4))
    await new Promise(resolve => setTimeout(resolve))
    return { opening: opened - before, drawing }
  }
  const first = []
  const cached = []
  for (let round = 0; round < 9; round++) {
    first.push(await open())
    cached.push(await open())
    UIManager.clearCacheWins(true)
  }
  return { first, cached }
}
