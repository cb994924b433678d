/** `npm run shoot -- ADDRESS FILE [--size 375x667] [--notch] [--wait MILLISECONDS]`: a picture of a page of the site. */
import { resolve } from 'node:path'
import { parseArgs } from 'node:util'
import { launchBrowser } from './browser/launchBrowser.ts'
import { showNotch } from './browser/showNotch.ts'
import { runTool } from './common/runTool.ts'
import { startTrialSite } from './site/startSite.ts'

await runTool(async () => {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      size: { type: 'string', default: '375x667' },
      notch: { type: 'boolean' },
      wait: { type: 'string', default: '500' },
    },
  })
  const [address = '/', file = 'shot.png'] = positionals
  const [width, height] = values.size.split('x').map(Number)

  const [site, browser] = await Promise.all([startTrialSite({ development: true }), launchBrowser()])
  try {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: width < 800 ? 2 : 1 })
    page.on('pageerror', error => console.error(error))
    page.on('console', message => message.type() === 'error' && console.error(message.text(), message.location().url))
    if (values.notch) await showNotch(page)
    await page.goto(site.address + address, { waitUntil: 'networkidle', timeout: 180_000 })
    await page.waitForFunction(() => document.body.dataset.ready !== 'no', null, { timeout: 180_000 })
    await page.waitForTimeout(Number(values.wait))
    await page.screenshot({ path: resolve(process.env.INIT_CWD ?? '.', file), fullPage: true })
  } finally {
    await Promise.all([browser.close(), site.close()])
  }
})
