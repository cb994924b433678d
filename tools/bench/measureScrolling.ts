/** What a frame costs while the list of an open window is scrolled through items that have not been seen yet. */
import type { Page } from 'playwright-core'
import type { List } from '../../src/gui/index.ts'
import type { Measurement } from './Measurement.ts'

export interface LongList {
  /** Of what it consists. */
  what: string
  window: 'Storehouse' | 'CardListWin' | 'ChatWin'
  /** The element's name, or the path to it. */
  list: string
}

export async function measureScrolling(page: Page, longList: LongList): Promise<Measurement> {
  const { times, seconds, count } = await page.evaluate(scroll, longList)
  const slow = times.toSorted((a, b) => a - b)[Math.floor(times.length * 0.95)]
  return {
    what: `a frame, scrolling ${count} ${longList.what}`,
    value: times.reduce((sum, time) => sum + time) / times.length,
    unit: 'ms',
    budget: 33,
    remark: `${(times.length / seconds).toFixed(1)} frames a second; 19 of 20 under ${slow.toFixed(1)} ms`,
  }
}

/** Runs in the page. */
async function scroll({ window, list: name }: LongList) {
  const FRAMES = 120
  /** Design pixels a frame: two and a half of the list's heights in a second. */
  const SPEED = 60
  const { Engine } = await import('/src/engine/index.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  const { WinType } = await import('/src/core/Define.ts')
  const { findView } = await import('/src/gui/index.ts')
  const list = findView(UIManager.getWin(WinType[window])!.contentPane, name) as List
  // The chat opens at its end.
  list.scrollTo(0)
  const { step } = Engine
  const times: number[] = []
  const start = performance.now()
  await new Promise<void>(done => {
    Engine.step = seconds => {
      const before = performance.now()
      list.scrollBy(SPEED)
      step.call(Engine, seconds)
      if (times.push(performance.now() - before) === FRAMES || list.atEnd) done()
    }
  })
  Engine.step = step
  return { times, seconds: (performance.now() - start) / 1000, count: list.numItems }
}
