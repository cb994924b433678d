/** A page of the site on a phone, for one test. It is closed afterwards, and an uncaught error in it fails the test. */
import type { Browser, BrowserContextOptions } from 'playwright-core'
import { expect, inject, onTestFinished } from 'vitest'
import { hideDrawing } from '../../tools/browser/hideDrawing.ts'
import { launchBrowser } from '../../tools/browser/launchBrowser.ts'
import { giveOwnTime } from '../../tools/browser/ownTime.ts'

export interface PageOptions extends BrowserContextOptions {
  /** Loads each module by itself, for a test that lets one fail; otherwise all come as one script. */
  live?: boolean
  /** The game's page waits until a module starts it. */
  paused?: boolean
  /** Nothing appears on the canvas, which saves most of the time; all else goes on as usual. */
  blind?: boolean
}

const PHONE: BrowserContextOptions = { viewport: { width: 375, height: 667 }, hasTouch: true }
/** Vitest rewrites `import()` in test files, also inside the functions that are sent to the page. */
const IMPORT = `globalThis.__vite_ssr_dynamic_import__ = path => globalThis.importModule?.(path) ?? import(path)`
/** On a first run the page waits for its pictures to be baked. */
const PATIENCE = 180_000

/** One for all files that a worker runs; it ends with the worker. */
let browser: Promise<Browser> | undefined

export async function openPage(path: string, { live, paused, blind, ...options }: PageOptions = {}) {
  browser ??= launchBrowser()
  const page = await (await browser).newPage({ baseURL: inject('site'), ...PHONE, ...options })
  const errors: Error[] = []
  page.on('pageerror', error => errors.push(error))
  page.setDefaultTimeout(PATIENCE)
  onTestFinished(async () => {
    await page.context().close()
    expect(errors).toEqual([])
  })
  await page.addInitScript(IMPORT)
  if (blind) await Promise.all([hideDrawing(page), giveOwnTime(page)])
  await page.goto(live ? path : `${path}?${paused ? 'paused' : 'bundled'}`)
  return page
}
