/** Opens a page on a phone that has never seen it, and waits until everything stands. */
import type { Browser, BrowserContextOptions, Page } from 'playwright-core'

/** The first visit waits for its pictures to be baked. */
const PATIENCE = 600_000

/** Drawn with one pixel for each of the page, since the processor paints them here. */
const LIGHT: BrowserContextOptions = { viewport: { width: 390, height: 844 } }

interface Visit {
  phone?: BrowserContextOptions
  prepare?: (page: Page) => Promise<unknown>
}

export async function visit(browser: Browser, address: string, { phone = LIGHT, prepare }: Visit = {}) {
  const page = await browser.newPage({ ...phone, hasTouch: true })
  // A village with holes would be measured too kindly.
  const failure = new Promise<never>((_, reject) => {
    page.on('pageerror', reject)
    page.on('console', message => message.type() === 'error' && reject(new Error(message.text())))
  })
  // tsx names the functions that are sent to the page with a helper of its own.
  await page.addInitScript('globalThis.__name = named => named')
  await prepare?.(page)
  await page.goto(address)
  await Promise.race([page.waitForSelector('body[data-ready=all]', { state: 'attached', timeout: PATIENCE }), failure])
  return page
}
