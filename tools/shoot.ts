/**
 * `npm run shoot -- ADDRESS FILE [--size 375x667] [--notch] [--wait MILLISECONDS]`: a picture of a page of the site.
 * `npm run shoot -- --window Bag,Task FOLDER [--level 15] [--params JSON]`: one of each window, over a village. Their names
 * are those of `WinType`, and the parameters those that the window declares.
 * `npm run shoot -- --tour FOLDER [--window Bag,Task]`: all windows of the game, or these, on contact sheets.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { parseArgs } from 'node:util'
import { systemClock } from '../server/Clock.ts'
import { WinType } from '../src/core/define/WinType.ts'
import { hideDrawing, takePicture } from './browser/hideDrawing.ts'
import { launchBrowser } from './browser/launchBrowser.ts'
import { Player, type WinName } from './browser/Player.ts'
import { showNotch } from './browser/showNotch.ts'
import { Door } from './client/Door.ts'
import { listen } from './client/listen.ts'
import { settle, staging } from './client/staging.ts'
import { runTool, withProgress } from './common/runTool.ts'
import { startTrialSite } from './site/startSite.ts'
import { contactSheets, type Shot } from './tour/contactSheets.ts'
import { settleGrownVillage } from './tour/grownVillage.ts'
import { tour } from './tour/Tour.ts'

await runTool(async () => {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      size: { type: 'string', default: '375x667' },
      notch: { type: 'boolean' },
      wait: { type: 'string', default: '500' },
      window: { type: 'string' },
      level: { type: 'string', default: '15' },
      params: { type: 'string' },
      tour: { type: 'boolean' },
    },
  })
  const [width, height] = values.size.split('x').map(Number)
  const names = (values.window?.split(',') ?? []) as WinName[]
  for (const name of names) if (!(name in WinType)) throw new Error(`WinType has no window "${name}"`)
  const place = (file: string) => resolve(process.env.INIT_CWD ?? '.', file)

  const [site, browser] = await Promise.all([startTrialSite({ development: true }), launchBrowser()])
  try {
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: width < 800 ? 2 : 1 })
    // tsx names the functions that are sent to the page with a helper of its own.
    await page.addInitScript('globalThis.__name = named => named')
    page.setDefaultTimeout(180_000)
    page.on('pageerror', error => console.error(error))
    page.on('console', message => message.type() === 'error' && console.error(message.text(), message.location().url))
    if (values.notch) await showNotch(page)
    let loading = 0
    page.on('request', () => loading++)
    page.on('requestfinished', () => loading--)
    page.on('requestfailed', () => loading--)
    /** A picture is baked at the first wish, which may take a while. */
    const rest = async () => {
      do await page.waitForTimeout(Number(values.wait))
      while (loading > 0)
    }
    const shoot = async (file: string) => {
      await rest()
      await page.screenshot({ path: place(file), fullPage: true })
    }
    if (values.tour) {
      const folder = place(positionals[0] ?? '.')
      mkdirSync(folder, { recursive: true })
      await hideDrawing(page)
      await page.goto(`${site.address}/tools/browser/blank.html`)
      const shots: Shot[] = []
      const photograph = async (door: Door) => {
        const player = await Player.enter(page, await settleGrownVillage(door))
        for await (const { window, problems } of tour(player, names)) {
          if (problems.length > 0) console.error(window, ...problems)
          if (shots.at(-1)?.name === window) continue
          await rest()
          // Texts appear with their font, which is baked at the first wish.
          await page.evaluate(async () => (await import('/src/engine/index.ts')).Fonts.settled())
          shots.push({ name: window, picture: await takePicture(page) })
        }
        await contactSheets(shots, folder)
      }
      await withProgress('Taking pictures', withServer(photograph), () => `${shots.length} windows`)
    } else if (names.length > 0) {
      await page.goto(`${site.address}/tools/browser/blank.html`)
      await withServer(async door => {
        const player = await Player.enter(page, await settle(door, { level: Number(values.level) }))
        for (const name of names) {
          await player.open(name, values.params && JSON.parse(values.params))
          await shoot(join(positionals[0] ?? '.', `${name}.png`))
        }
      })
    } else {
      const [address = '/', file = 'shot.png'] = positionals
      await page.goto(site.address + address, { waitUntil: 'networkidle' })
      await page.waitForFunction(() => document.body.dataset.ready !== 'no')
      await shoot(file)
    }
  } finally {
    await Promise.all([browser.close(), site.close()])
  }
})

async function withServer(act: (door: Door) => Promise<void>) {
  const dataFolder = mkdtempSync(join(tmpdir(), 'village-'))
  // Time stands still, so that nothing ripens while pictures are taken.
  const time = systemClock.now()
  const server = await listen({ dataFolder, clock: { now: () => time }, features: [staging] })
  try {
    await act(new Door(server.port))
  } finally {
    await server.close()
    rmSync(dataFolder, { recursive: true, force: true })
  }
}
