/** Gives a page the unsafe edges of a phone with a notch and a home bar. */
import type { Page } from 'playwright-core'

export async function showNotch(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } })
}
