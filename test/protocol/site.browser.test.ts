/** The codec in a real browser, against the server as the site mounts it. */
import { expect, test } from 'vitest'
import { openPage } from '../browser/openPage.ts'

test('a page registers, logs in and enters the game on its own port', async () => {
  const page = await openPage('/tools/browser/blank.html')
  const { url, info } = await page.evaluate(async () => {
    const { enterFromPage } = await import('/tools/browser/page/enterFromPage.ts')
    return enterFromPage(`page${Date.now()}`, 'harvest_77')
  })
  expect(new URL(url).host).toBe(new URL(page.url()).host)
  expect(info.errorCode).toBe(0)
  expect(info.itemData[0].itemNum).toBeGreaterThan(0)
})
