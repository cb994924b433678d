/** The notice in the running game, with a server that is slow, fails or is up to no good. */
import { expect, test } from 'vitest'
import { openWindows, PATIENT } from '../../../test/browser/openWindows.ts'
import { CommonText } from '../../core/CommonText.ts'
import { WinType } from '../../core/Define.ts'

test('a notice that does not come frees the screen; the next one is shown and marked as read once', async () => {
  let answer: (() => void) | undefined
  let text: string | undefined
  const game = await openWindows(page =>
    page.route('**/getNotice', route => {
      if (text) void route.fulfill({ body: text })
      else answer = () => void route.fulfill({ status: 500 })
    }),
  )
  await game.open(WinType.Notice)
  await expect.poll(game.toasts, PATIENT).toContain(CommonText.Option.noticeLoading)
  answer?.()
  await expect.poll(game.toasts, PATIENT).toContain(CommonText.Option.noticeFail)
  expect(await game.isOpen(WinType.Notice)).toBe(false)

  text = '今晚赶集'
  const read = await game.page.evaluateHandle(async () => {
    const { EventManager } = await import('/src/core/EventManager.ts')
    const { EventType } = await import('/src/core/Define.ts')
    const { LocalData } = await import('/src/core/LocalData.ts')
    const read: string[] = []
    EventManager.regEvent(EventType.NoticeChange, () => read.push(LocalData.user.lastNoticeContent), read)
    return read
  })
  for (const _ of ['first', 'again']) {
    await game.open(WinType.Notice)
    expect(await game.textOf(WinType.Notice, 'listContent.[0].txtContent')).toBe(text)
    await game.tap(WinType.Notice, 'btnClose')
  }
  expect(await read.jsonValue()).toEqual(['', text])
})

test('only links to web pages open, and without a way back to the game', async () => {
  const addresses = ['javascript:alert(1)//https://a', 'data:text/html,a', '/getNotice', 'https://example.org/a?b=1']
  const body = addresses.map(address => `[url=${address}]${'点'.repeat(20)}[/url]`).join('\n')
  const game = await openWindows(page => page.route('**/getNotice', route => route.fulfill({ body })))
  const opened = await game.page.evaluateHandle(() => {
    const opened: unknown[] = []
    Object.assign(window, { open: (...call: unknown[]) => opened.push(call) })
    return opened
  })
  await game.open(WinType.Notice)
  for (const index of addresses.keys()) await game.tap(WinType.Notice, `listContent.[${index}]`)
  expect(await opened.jsonValue()).toEqual([[addresses[3], '_blank', expect.stringContaining('noopener')]])
  expect(await game.toasts()).toEqual(Array(3).fill(CommonText.Option.linkRefused))
})
