/** A page of the site on a phone, for one test. It is closed afterwards, and an uncaught error in it fails the test. */
import type { Browser, BrowserContextOptions } from 'playwright-core'
import { afterAll, expect, inject, onTestFinished } from 'vitest'
import { launchBrowser } from '../../tools/browser/launchBrowser.ts'

const PHONE: BrowserContextOptions = { viewport: { width: 375, height: 667 }, hasTouch: true }
/** Vitest rewrites `import()` in test files, also inside the functions that are sent to the page. */
const PLAIN_IMPORT = 'globalThis.__vite_ssr_dynamic_import__ = path => import(path)'
/** On a first run the page waits for its pictures to be baked. */
const PATIENCE = 90_000

let browser: Promise<Browser> | undefined
afterAll(async () => (await browser)?.close())

export async function openPage(path: string, options: BrowserContextOptions = {}) {
  browser ??= launchBrowser()
  const page = await (await browser).newPage({ baseURL: inject('site'), ...PHONE, ...options })
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  page.setDefaultTimeout(PATIENCE)
  onTestFinished(async () => {
    await page.context().close()
    expect(errors).toEqual([])
  })
  await page.addInitScript(PLAIN_IMPORT)
  await page.goto(path)
  return page
}
