/** The announcement of an update shows only while it is due, and never holds the login up. */
import { afterEach, expect, test, vi } from 'vitest'
import { HttpUtil } from '../../core/HttpUtil.ts'
import { UIManager } from '../../core/UIManager.ts'
import type { NotifyParams } from '../common/NotifyWin.ts'
import { showUpdateTips } from './showUpdateTips.ts'

// The fixed clock and the replaced methods would otherwise last into the next case.
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const plan = (from: string, to: string, url = 'text') => JSON.stringify({ show: [from, to], url })

// The clock stands at 12:00:30 on 1 May, so the first row shows that the closing minute counts to
// its end. The next two miss by one minute, before and after. A missing text, broken JSON and a
// missing file must all lead straight on.
test.each([
  [plan('2030:5:1:12:0', '2030:5:1:12:0'), ['soon', 'next']],
  [plan('2030:5:1:12:1', '2030:5:2:0:0'), ['next']],
  [plan('2030:4:1:0:0', '2030:5:1:11:59'), ['next']],
  [plan('2030:4:1:0:0', '2030:6:1:0:0', 'missing'), ['next']],
  ['{"show', ['next']],
  [undefined, ['next']],
])('%s, and a tap outside the notice', (tips, expected) => {
  // `Date` counts months from 0, the plan from 1: 4 here is the 5 there.
  vi.setSystemTime(new Date(2030, 4, 1, 12, 0, 30))
  const files: Record<string, string | undefined> = { tips, text: 'soon' }
  const seen: string[] = []
  vi.spyOn(HttpUtil, 'httpGet').mockImplementation((url, answer) => answer(!!files[url], files[url]))
  vi.spyOn(UIManager, 'openWin').mockImplementation((_type, ...[params]) => {
    const { content, close } = params as NotifyParams
    seen.push(content)
    // Closes the notice at once, as a tap beside it would; the login must go on from there,
    // exactly once.
    close?.()
  })
  showUpdateTips('tips', () => seen.push('next'))
  expect(seen).toEqual(expected)
})
